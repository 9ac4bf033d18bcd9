namespace Ondrel;

/// <summary>Works out a button's name from the state of the game.</summary>
[Kind("buttons")]
public class CustomButtonNameData : DataAsset
{
    protected static LocalizationManager Texts => LocalizationManager.Instance;

    public virtual string GetLocalizedName(string id) => "";
}

public sealed class CharacterCustomButtonNameData : CustomButtonNameData
{
    public Character Character { get; init; } = null!;

    public override string GetLocalizedName(string id) => Character.LocalizedCharacterName;
}

/// <summary>Works out a button's description from the state of the game.</summary>
[Kind("buttons")]
public class CustomButtonDescriptionData : DataAsset
{
    protected static LocalizationManager Texts => LocalizationManager.Instance;

    public virtual string GetLocalizedDescription(string id) => "";
}

/// <summary>Says how many star shards there are to gain: none for a player who has inherited all of them.</summary>
public sealed class StarShardsCustomButtonDescriptionData : CustomButtonDescriptionData
{
    [Range(0)]
    public int StarShardsAmount { get; init; }

    public override string GetLocalizedDescription(string id)
    {
        var amount = RunModifiersManager.Instance.StellarHeritageRunModifier is null ? StarShardsAmount : 0;
        return SmartText.Format(Texts.GetLocalizedString(id), amount);
    }
}

public sealed class LockedCharacterCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) => Texts.GetLocalizedString(id);
}
