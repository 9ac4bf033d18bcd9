using Ondrel.BattleActions;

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

/// <summary>Lists the dice with which the current character begins, and all that they can show.</summary>
public sealed class StartingDiceCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id)
    {
        var dice = PlayerDiceInventoryData.StartingItems;
        var title = Texts.Format("DiceAmount", dice.Sum(static held => held.Amount));
        return string.Join("\n", [Texts.GetLocalizedString(id), "", title.Bold(), .. dice.Select(Describe)]);
    }

    private static string Describe(InventoryItem held)
    {
        // A number stays in the line of its action.
        var blank = Texts.GetLocalizedString("Space").Replace(' ', '\u00A0');
        var faces = held.Dice.DiceFaces.Select(face =>
            Name(face.BattleAction!, face.ActionValue)
            + (face.EnableSecondAction ? " + " + Name(face.SecondBattleAction!, face.SecondActionValue) : "")
        );
        return $"{held.Amount} x {held.Dice.GetLocalizedName()}: {Texts.List(faces.Distinct())}";

        string Name(BattleAction action, int value) => action.GetActionName() + blank + ActionFace.ValueText(value);
    }
}

public sealed class LockedCharacterCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) => Texts.GetLocalizedString(id);
}
