using System.Globalization;

namespace Ondrel;

/// <summary>The player in this run: character, hearts, star shards, and what is counted about him.</summary>
public sealed class PlayerData : DataAsset
{
    private const int StartingGold = 50;

    public static PlayerData Instance => World.Current.Get<PlayerData>();

    public Character CurrentCharacter { get; set; } = null!;

    /// <summary>The new sum of star shards, as text.</summary>
    public StringEvent OnModifyGold { get; } = new();

    public int CurrentPlayerHearts { get; set; }

    public int CurrentPlayerMaxHearts { get; set; }

    public int CurrentGold { get; set; }

    /// <summary>Decides how good the sentinels are that are offered next.</summary>
    public int SentinelShopOrRewardTimesVisitedCounter { get; set; }

    /// <summary>Each one makes the next dearer.</summary>
    public int DestroyDiceShopItemBoughtCounter { get; set; }

    public int DuplicateDiceShopItemBoughtCounter { get; set; }

    public int HighestPurification { get; private set; }

    public int DiceFacesForgedAmount { get; set; }

    public int DiceDestroyedAmount { get; set; }

    public int DiceDuplicatedAmount { get; set; }

    public int VirtuesUsedAmount { get; set; }

    public int StarShardsSpentAmount { get; set; }

    /// <summary>The goddess has fallen once: the next battle is her second.</summary>
    public bool OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase { get; set; }

    public string HiddenAnomalyLevelSecondBossPackageName { get; set; } = "";

    public bool HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss { get; set; }

    /// <summary>How much harder the run is; -1 before the first.</summary>
    public int CurrentRunAnomalyLevel { get; set; } = -1;

    /// <inheritdoc cref="CurrentRunAnomalyLevel"/>
    public int CurrentRunOndrelLevel { get; set; } = -1;

    public bool HandLimitWarningShowedInThisRun { get; set; }

    public bool HandFullWarningShowedInThisRun { get; set; }

    public bool CurrentRunAnomalyLevelActive => CurrentRunAnomalyLevel > 0;

    public bool CurrentRunOndrelsHeartEnabled => CurrentRunOndrelLevel > 0;

    public AchievementData ShardSpenderAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    private static RunModifiersManager Modifiers => RunModifiersManager.Instance;

    public void OnResetToStartRunState()
    {
        CurrentPlayerHearts = CurrentPlayerMaxHearts = Modifiers.HeartModificationRunModifier?.RunModifierVariableAmount
            ?? CurrentCharacter.StartingHearts;
        CurrentGold = Modifiers.StellarHeritageRunModifier?.RunModifierVariableAmount ?? StartingGold;
        OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase = HandLimitWarningShowedInThisRun = HandFullWarningShowedInThisRun = false;
        StarShardsSpentAmount =
            SentinelShopOrRewardTimesVisitedCounter =
            DestroyDiceShopItemBoughtCounter =
            DuplicateDiceShopItemBoughtCounter =
                0;
        HighestPurification = DiceFacesForgedAmount = DiceDestroyedAmount = DiceDuplicatedAmount = VirtuesUsedAmount = 0;
        Debug.Log($"OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase: {OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase}");
    }

    public void OnResetToStartRunStateBeforeMapPopulate()
    {
        CurrentRunAnomalyLevel = CurrentRunOndrelLevel = 0;
        HiddenAnomalyLevelSecondBossPackageName = "";
        HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss = false;
    }

    /// <summary>Lets the counter of a new scene show the sum.</summary>
    public void OnReset() => InvokeAlternatives.Invoke(RoutineHost.Instance, .1f, ShowGold);

    /// <summary>Spending always works; what is earned may be nothing, or double.</summary>
    public void ModifyGold(int amount)
    {
        if (amount > 0 && (MiscOmensHandler.Instance.CrimsonVaultOmenActive || Modifiers.StellarHeritageRunModifier is not null))
            return;
        if (amount <= 0)
            CountSpending(-amount);
        else if (Modifiers.StarShowerRunModifier)
            amount *= 2;
        CurrentGold += amount;
        ShowGold();
        SFXHandler.InstanceOrNull?.PlaySFX(World.Current.Assets.Find<SoundEvent>(amount > 0 ? "ShardsGained" : "ShardsSpent"));
    }

    public void GainOneHeart() => CurrentPlayerHearts++;

    public void SentinelShopOrRewardVisited() => SentinelShopOrRewardTimesVisitedCounter++;

    public void DecreaseSentinelShopOrRewardVisited() => SentinelShopOrRewardTimesVisitedCounter--;

    public void DestroyDiceShopItemBought() => DestroyDiceShopItemBoughtCounter++;

    public void DuplicateDiceShopItemBought() => DuplicateDiceShopItemBoughtCounter++;

    public void SetHighestPurification(int value) => HighestPurification = Math.Max(HighestPurification, value);

    public int GetAnomalyLevelUnlockedNumberForUnlockables() => Math.Max(0, CurrentRunAnomalyLevel) + 1;

    public int GetOndrelLevelUnlockedNumberForUnlockables() => Math.Max(0, CurrentRunOndrelLevel) + 1;

    private void CountSpending(int amount)
    {
        StarShardsSpentAmount += amount;
        if (!ShardSpenderAchievementData.IsUnlocked() && StarShardsSpentAmount >= ShardSpenderAchievementData.AchievementVariableAmount)
            ShardSpenderAchievementData.Unlock();
    }

    private void ShowGold() => OnModifyGold.Raise(CurrentGold.ToString(CultureInfo.InvariantCulture));
}
