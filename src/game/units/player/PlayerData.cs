using System.Globalization;

namespace Ondrel;

/// <summary>The player in this run: character, hearts, star shards, and what is counted along the way.</summary>
public sealed class PlayerData : DataAsset
{
    private const int StartingGold = 50;

    public static PlayerData Instance => World.Current.Get<PlayerData>();

    /// <summary>Vevuvu, until another is chosen.</summary>
    public Character CurrentCharacter
    {
        get => field ??= AssetsReference.Asset<Character>("Vevuvu");
        set;
    }

    /// <summary>Stands for every character, on what belongs to none of them.</summary>
    public Character AnyCharacter => field ??= AssetsReference.Asset<Character>("Any");

    public CharacterProgression CurrentCharacterProgression => CurrentCharacter.CharacterProgression;

    /// <summary>The counter of star shards, on which a gain is shown.</summary>
    public TransformReference StarShardsTransformReference { get; } = new();

    /// <summary>The new sum of star shards, as text.</summary>
    public StringEvent OnModifyGold { get; } = new();

    [Lasts(Span.Run), Saved("CurrentHeartsSave"), Range(1, PlayerHearts.MostHearts)]
    public int CurrentPlayerHearts { get; set; }

    [Lasts(Span.Run), Saved("CurrentMaxHeartsSave"), Range(1, PlayerHearts.MostHearts)]
    public int CurrentPlayerMaxHearts { get; set; }

    [Lasts(Span.Run), Saved(SaveSystem.GoldKey), Range(0, SaveSystem.MostCounted)]
    public int CurrentGold { get; set; }

    /// <summary>Decides how good the sentinels are that are offered next.</summary>
    [Lasts(Span.Run), Saved(SaveSystem.SentinelVisitsKey), Range(0, SaveSystem.MostCounted)]
    public int SentinelShopOrRewardTimesVisitedCounter { get; set; }

    /// <summary>Each one makes the next dearer.</summary>
    [Lasts(Span.Run), Saved("DestroyDiceShopItemBoughtCounterSave"), Range(0, SaveSystem.MostCounted)]
    public int DestroyDiceShopItemBoughtCounter { get; set; }

    [Lasts(Span.Run), Saved("DuplicateDiceShopItemBoughtSave"), Range(0, SaveSystem.MostCounted)]
    public int DuplicateDiceShopItemBoughtCounter { get; set; }

    [Lasts(Span.Run), Saved("HighestPurification"), Range(0, SaveSystem.MostCounted)]
    public int HighestPurification { get; set; }

    [Lasts(Span.Run), Saved("DiceFacesForgedAmount"), Range(0, SaveSystem.MostCounted)]
    public int DiceFacesForgedAmount { get; set; }

    [Lasts(Span.Run), Saved("DiceDestroyedAmount"), Range(0, SaveSystem.MostCounted)]
    public int DiceDestroyedAmount { get; set; }

    [Lasts(Span.Run), Saved("DiceDuplicatedAmount"), Range(0, SaveSystem.MostCounted)]
    public int DiceDuplicatedAmount { get; set; }

    [Lasts(Span.Run), Saved("VirtuesUsedAmount"), Range(0, SaveSystem.MostCounted)]
    public int VirtuesUsedAmount { get; set; }

    [Lasts(Span.Run), Saved(SaveSystem.ShardsSpentKey), Range(0, SaveSystem.MostCounted)]
    public int StarShardsSpentAmount { get; set; }

    /// <summary>The goddess has fallen once: the next battle is the second phase.</summary>
    [Lasts(Span.Run), Saved("OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhaseSave")]
    public bool OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase { get; set; }

    [Lasts(Span.Run), Saved("HiddenAnomalyLevelSecondBossPackageName")]
    public string HiddenAnomalyLevelSecondBossPackageName { get; set; } = "";

    [Lasts(Span.Run), Saved("HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss")]
    public bool HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss { get; set; }

    /// <summary>The last boss has fallen, and all that is left is to see the victory to its end.</summary>
    [Lasts(Span.Run), Saved(SaveSystem.RunWonKey)]
    public bool IsRunWon { get; set; }

    /// <summary>How much harder the run is.</summary>
    [Lasts(Span.Run), Saved("CurrentRunAnomalyLevelSave"), Range(CharacterProgression.NoLevel)]
    public int CurrentRunAnomalyLevel { get; set; } = CharacterProgression.NoLevel;

    /// <inheritdoc cref="CurrentRunAnomalyLevel"/>
    [Lasts(Span.Run), Saved("CurrentRunOndrelLevelSave"), Range(CharacterProgression.NoLevel)]
    public int CurrentRunOndrelLevel { get; set; } = CharacterProgression.NoLevel;

    /// <summary>The player has been told, in this run or an earlier one, that sentinels have dice to use.</summary>
    [Lasts(Span.Run)]
    public bool DisableSentinelDiceTutorialRunWarning { get; set; }

    [Lasts(Span.Run)]
    public bool SentinelShopTutorialShowed { get; set; }

    [Lasts(Span.Run)]
    public bool HandLimitWarningShowedInThisRun { get; set; }

    [Lasts(Span.Run)]
    public bool HandFullWarningShowedInThisRun { get; set; }

    public bool CanEarnGold => !MiscOmensHandler.Instance.CrimsonVaultOmenActive.IsHeld && Modifiers.StellarHeritageRunModifier is null;

    public bool CurrentRunAnomalyLevelActive => CurrentRunAnomalyLevel > 0;

    public bool CurrentRunOndrelsHeartEnabled => CurrentRunOndrelLevel > 0;

    public AchievementData ShardSpenderAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    public VarideruvidivuzoAchievementData VarideruvidivuzoAchievementData =>
        field ??= AssetsReference.Asset<VarideruvidivuzoAchievementData>();

    /// <summary>The different sentinels that the run has had; none once their achievement needs no more counting.</summary>
    public List<string>? SentinelsCollected =>
        VarideruvidivuzoAchievementData.IsUnlocked() ? null : VarideruvidivuzoAchievementData.VarideruvidivuzoCompanionsCollectedList;

    private static RunModifiersManager Modifiers => RunModifiersManager.Instance;

    public void OnResetToStartRunState()
    {
        CurrentPlayerMaxHearts = Modifiers.HeartModificationRunModifier?.RunModifierVariableAmount ?? CurrentCharacter.StartingHearts;
        CurrentPlayerHearts = CurrentPlayerMaxHearts;
        CurrentGold = Modifiers.StellarHeritageRunModifier?.RunModifierVariableAmount ?? StartingGold;
        Debug.Log($"OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase: {OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase}");
        SentinelsCollected?.Clear();
        DisableSentinelDiceTutorialRunWarning = SaveSystem.Instance.IsSentinelTutorialWarningPlayed();
        SentinelShopTutorialShowed = SaveSystem.Instance.SentinelShopTutorialShowed.Load();
    }

    /// <summary>
    /// Once the map stands again. If it has changed, the player may stand before the boss anew whose battle was half or wholly won.
    /// </summary>
    public void OnContinueRun()
    {
        var map = MapHandler.Instance;
        OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase &= map is { BossBattle: true, IsOnOndrelsHeart: true };
        HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss &= map is { BossBattle: true, IsOnOndrelsHeart: false };
        IsRunWon &= map is { BossBattle: true, IsInLastArea: true };
    }

    public void OnResetToStartRunStateBeforeMapPopulate()
    {
        State.Begin(Span.Run, this);
        if (GameController.Instance.IsDailyRun)
        {
            CurrentRunAnomalyLevel = 0;
            CurrentRunOndrelLevel = Modifiers.OndrelsHeartActive ? 1 : 0;
        }
        else
        {
            CurrentRunAnomalyLevel = CurrentCharacterProgression.Anomaly.CurrentLevel;
            CurrentRunOndrelLevel = CurrentCharacterProgression.Ondrel.CurrentLevel;
        }
    }

    /// <summary>Lets the counter of a new scene show the sum.</summary>
    public void OnReset() => RoutineHost.Instance.Invoke(.1f, ShowGold);

    /// <summary>Spending always works; what is earned may be nothing, or double.</summary>
    public void ModifyGold(int amount)
    {
        if (amount <= 0)
            Spend(-amount);
        else if (CanEarnGold)
            Earn(GetEarnings(amount));
    }

    /// <summary>What a gain really comes to.</summary>
    public int GetEarnings(int amount) => CanEarnGold ? Modifiers.GetModifiedEarnings(amount) : 0;

    /// <summary>The player is spared some tricky offers at the first two levels, but a daily run offers everybody the same.</summary>
    public bool IsNewcomer() => CurrentCharacter.GetCharacterLevel() <= 1 && !GameController.Instance.IsDailyRun;

    /// <summary>This character is played, and has never earned experience.</summary>
    public bool IsFirstRunOf(string characterName) =>
        CurrentCharacter.CharacterName == characterName && CurrentCharacter.CharacterProgression.CharacterXP == 0;

    public void SentinelShopOrRewardVisited() => SentinelShopOrRewardTimesVisitedCounter++;

    public void DestroyDiceShopItemBought() => DestroyDiceShopItemBoughtCounter++;

    public void DuplicateDiceShopItemBought() => DuplicateDiceShopItemBoughtCounter++;

    public void SetHighestPurification(int value) => HighestPurification = Math.Max(HighestPurification, value);

    public int GetOndrelLevelUnlockedNumberForUnlockables() => Math.Max(0, CurrentRunOndrelLevel) + 1;

    private void Spend(int amount)
    {
        StarShardsSpentAmount += amount;
        if (!ShardSpenderAchievementData.IsUnlocked() && StarShardsSpentAmount >= ShardSpenderAchievementData.AchievementVariableAmount)
        {
            SaveSystem.Instance.DeleteStarShardsSpentAmountSaveString();
            ShardSpenderAchievementData.Unlock();
        }
        CurrentGold -= amount;
        ShowGold();
        SFXHandler.InstanceOrNull?.PlaySFX(AssetsReference.Asset<SoundEvent>("ShardsSpent"));
    }

    private void Earn(int amount)
    {
        if (StarShardsTransformReference.Value is { } counter)
            VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.StarShardsGained.Template, counter.Position);
        SFXHandler.InstanceOrNull?.PlaySFX(AssetsReference.Asset<SoundEvent>("ShardsGained"));
        CurrentGold += amount;
        ShowGold();
    }

    private void ShowGold() => OnModifyGold.Raise(CurrentGold.ToString(CultureInfo.InvariantCulture));
}
