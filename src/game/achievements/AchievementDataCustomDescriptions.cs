/*
 * Words achievements that share one text and differ in a name filled into it. The base class
 * answers each question with an empty string, and a subclass overrides just those it has an answer
 * for. A boss fills one fixed text, while a character fills the text whose id the caller passes
 * and also sets its own save key apart.
 */
namespace Ondrel;

/// <summary>Words achievements that differ only in whom they name.</summary>
public class AchievementDataCustomDescription : DataAsset
{
    public virtual string GetName(string idName) => "";

    public virtual string GetDescription(string idDescription) => "";

    public virtual string GetDescription(string idDescription, int achievementVariableAmount) => "";

    public virtual string GetSaveKey(string idName) => "";
}

/// <summary>Names a boss: by a text, else as an enemy, else by its node on the map.</summary>
public sealed class BossesAchievementDataCustomDescription : AchievementDataCustomDescription
{
    private const string CustomIdDescription = "DefeatEnemyAchievement";

    [TextKey]
    public string? BossNameID { get; init; }

    public CorruptedAnimalData? BossCorruptedAnimalData { get; init; }

    public NodeViewData? BossNodeViewData { get; init; }

    /// <summary>
    /// The passed id plays no part here, since the text is always that of CustomIdDescription.
    /// </summary>
    public override string GetDescription(string idDescription) => LocalizationManager.Instance.Format(CustomIdDescription, GetBossName());

    private string GetBossName()
    {
        if (BossNameID is not null)
            return LocalizationManager.Instance.GetLocalizedString(BossNameID);
        // The boss's own data wins over that of the node. A node without a boss ends in the logged
        // mistake and an empty name.
        if ((BossCorruptedAnimalData ?? BossNodeViewData?.BossData) is { } boss)
            return boss.GetLocalizedName();
        Debug.LogMistake($"[ONDREL] MISSING BOSS DATA 3: {Name}");
        return "";
    }
}

/// <summary>For the achievements that each character earns separately.</summary>
public sealed class CharacterAchievementDataCustomDescription : AchievementDataCustomDescription
{
    public Character Character { get; init; } = null!;

    public override string GetName(string idName) => LocalizationManager.Instance.Format(idName, Character.LocalizedCharacterRaceName);

    public override string GetDescription(string idDescription) =>
        LocalizationManager.Instance.Format(idDescription, Character.LocalizedCharacterName);

    /// <summary>
    /// Built from Name and not from a localized name, so the key does not follow the language: the
    /// id "Win" and the Name "Abc" give "WinAbc". Changing either part cuts the link to keys
    /// already saved.
    /// </summary>
    public override string GetSaveKey(string idName) => idName + Character.Name;
}
