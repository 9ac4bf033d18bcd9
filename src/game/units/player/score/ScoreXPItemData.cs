namespace Ondrel;

/// <summary>Something that counts for the score. Saves know it by the asset's name.</summary>
[Kind("score_items")]
public class ScoreXPItemData : DataAsset
{
    [TextKey]
    public string ScoreXPItemLocalizationID { get; init; } = "";

    /// <summary>For each time that it is counted; a penalty is negative.</summary>
    public int ScoreXPItemValue { get; init; }

    /// <summary>The smaller, the higher it stands on the score sheet.</summary>
    public int PriorityOnScoreXPList { get; init; }

    public bool DisableScoreXPItemTextAmountIfOnlyOne { get; init; }

    public virtual int GetScoreXPItemValue() => ScoreXPItemValue;

    public string GetScoreXPItemLocalizedName(int amount)
    {
        var count = DisableScoreXPItemTextAmountIfOnlyOne && amount < 2 ? "" : $"({amount})";
        return $"{LocalizationManager.Instance.GetLocalizedString(ScoreXPItemLocalizationID)} {count}";
    }
}

/// <summary>Worth more in a run with Vadorezo.</summary>
public sealed class VadorezoModifierScoreXPItemData : ScoreXPItemData
{
    public required Character Vadorezo { get; init; }

    public float Multiplier { get; init; } = 1;

    public override int GetScoreXPItemValue() =>
        (int)(ScoreXPItemValue * (PlayerData.Instance.CurrentCharacter == Vadorezo ? Multiplier : 1));
}

/// <summary>How often something has been counted in this run.</summary>
public sealed class ScoreXPItemDataRuntime(ScoreXPItemData scoreXPItemData, int scoreXPItemAmount)
{
    public ScoreXPItemData ScoreXPItemData => scoreXPItemData;

    public int ScoreXPItemAmount { get; set; } = scoreXPItemAmount;

    public int Score => ScoreXPItemAmount * scoreXPItemData.GetScoreXPItemValue();
}

/// <summary>All that can count for the score.</summary>
public static class ScoreXPItemDataList
{
    public static IReadOnlyList<ScoreXPItemData> ScoreXPItemDatas => World.Current.Assets.All<ScoreXPItemData>();

    public static ScoreXPItemData? GetScoreXPItemData(string scoreXPItemDataName) => ScoreXPItemDatas.Named(scoreXPItemDataName);
}
