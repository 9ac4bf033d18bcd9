using System.Text.Json;

namespace Tallbrook;

/// <summary>
/// A figure about all of the player's runs. It has an entry for each character and one for all together, and holds whichever
/// was loaded last: whoever reads or changes an entry loads it first.
/// </summary>
[Kind("statistics")]
public abstract class StatisticsData : DataAsset
{
    /// <summary>Stands in place of a character's name for the entry of all characters together.</summary>
    public const string AllCharacters = "";

    [TextKey]
    public required string ID { get; init; }

    /// <summary>Stands in the players' files. A statistic without one is worked out when it is shown.</summary>
    public string Key { get; init; } = "";

    public StatisticsCustomName? StatisticsCustomName { get; init; }

    public AchievementDataHiddenHandler? AchievementDataHiddenHandler { get; init; }

    /// <summary>The colour of the value.</summary>
    public Color ColorTMP { get; init; } = Colors.GoldLight;

    public bool EnableCustomName => StatisticsCustomName is not null;

    /// <summary>The entry as it was last loaded or saved; empty for one that is missing.</summary>
    public string JsonValueSerialized { get; private set; } = "";

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    protected static string PercentSuffix => LanguagesIndexes.IsLanguageWithSpaceBeforePercentage ? " %" : "%";

    private static SaveSystem Saves => SaveSystem.Instance;

    public abstract string GetValue();

    public virtual void Clear() { }

    public virtual string GetCustomName() =>
        IsHidden() ? Texts.GetLocalizedQuestionMarkSixTimes() : StatisticsCustomName?.GetCustomName(this) ?? Texts.GetLocalizedString(ID);

    public bool IsHidden() => AchievementDataHiddenHandler?.IsHidden() == true;

    /// <summary>A copy that keeps the entry which is loaded now, whatever is loaded next.</summary>
    public StatisticsData Snapshot() => (StatisticsData)MemberwiseClone();

    public virtual void LoadStatisticsData(string characterName)
    {
        if (Key == "")
            return;
        JsonValueSerialized = Saves.LoadKey(SaveKey(characterName), "");
        Clear();
        DeserializeValue(Read(JsonValueSerialized));
    }

    public void SaveStatisticsData(string characterName)
    {
        if (Key == "")
            return;
        var data = new KeyStore();
        SerializeValue(data);
        JsonValueSerialized = data.ToString();
        Saves.SaveKey(SaveKey(characterName), JsonValueSerialized);
    }

    public void DeleteStatisticsData(string characterName) => Saves.DeleteKey(SaveKey(characterName));

    protected virtual void SerializeValue(KeyStore data) { }

    /// <summary>What the entry lacks stays as it is.</summary>
    protected virtual void DeserializeValue(KeyStore data) { }

    protected void ChangeEntry(string characterName, Action change)
    {
        LoadStatisticsData(characterName);
        change();
        SaveStatisticsData(characterName);
    }

    protected void ChangeBothEntries(string characterName, Action change)
    {
        ChangeEntry(AllCharacters, change);
        ChangeEntry(characterName, change);
    }

    /// <summary>A damaged entry counts as missing, so that it can't keep a run from being recorded.</summary>
    private static KeyStore Read(string json)
    {
        try
        {
            return json == "" ? new() : KeyStore.Parse(json);
        }
        catch (JsonException)
        {
            return new();
        }
    }

    private string SaveKey(string characterName) => characterName + Key + "Data";
}
