namespace Ondrel;

/// <summary>
/// The run that every player gets alike on one day, by the date in UTC. All of it is drawn from the day's number, so the
/// order of the draws must not change.
/// </summary>
public sealed class DailyRunHandler
{
    private const int Seeds = 99_999_999;

    public static readonly DateTime FirstDay = new(2024, 4, 4, 0, 0, 0, DateTimeKind.Utc);

    private int dayNumber;

    public static DailyRunHandler Instance => World.Current.Get<DailyRunHandler>();

    public TimeProvider Clock { get; set; } = TimeProvider.System;

    public RangedInt AmountOfDiceToRemoveFromDicePoolRange { get; init; } = new(1, 3);

    public RangedInt AmountOfDiceToAddDicePoolRange { get; init; } = new(2, 4);

    public IReadOnlyList<DiceTier> DiceTiersToAddToDicePool =>
        field ??= [
            .. new[] { DiceTier.Safe, DiceTier.Balanced, DiceTier.Risky }.Select(static tier => AssetsReference.Asset<DiceTier>(tier)),
        ];

    /// <summary>In the order in which they were drawn.</summary>
    public IReadOnlyList<RunModifier> DailyRunRunModifiers { get; private set; } = [];

    /// <summary>Today's midnight.</summary>
    public DateTime StartingDateTime => Now.Date;

    /// <summary>The day on which the run was last set up.</summary>
    public DateTime DayOfRun { get; private set; }

    public RunModifiersHandler RunModifiersHandler => RunModifiersHandler.Instance;

    private static PlayerDiceInventoryData DicePool => PlayerDiceHolder.Instance.DicePool;

    private static DicesRewardsListsList Rewards => DicesRewardsListsList.Instance;

    private DateTime Now => Clock.GetUtcNow().UtcDateTime;

    /// <summary>Until the next day's run.</summary>
    public TimeSpan GetTimeLeft() => TimeSpan.FromDays(1) - Now.TimeOfDay;

    /// <param name="randomizeSeedDebug">Any day in place of today, for developers.</param>
    public void SetupDailyRun(bool randomizeSeedDebug)
    {
        DayOfRun = StartingDateTime;
        dayNumber = randomizeSeedDebug ? RandomUtilities.RandomInt(Seeds) : (DayOfRun - FirstDay).Days;
        RestoreDailyRun();
    }

    /// <summary>Draws the run that was last set up once more.</summary>
    public void RestoreDailyRun()
    {
        GameController.Instance.SetIsDailyRun(true);
        RandomUtilities.SetEngineRandomSeed(dayNumber);
        var runSeed = RandomUtilities.RandomIntWithSeed(Seeds);
        RandomUtilities.SetEngineRandomSeed(runSeed);
        PlayerRunData.Instance.RunSeedIntReference.SetValue(runSeed);
        PlayerData.Instance.CurrentCharacter = CharactersList.Instance.Playable.ToList().PickRandom(seeded: true);
        DailyRunRunModifiers = RunModifiersHandler.GetRandomizedRunModifiers(dailyRun: true);
        RunModifiersHandler.ActiveRunModifiers.Clear();
        RunModifiersHandler.ActiveRunModifiers.AddRange(DailyRunRunModifiers);
        SetupDicePool();
        RandomVirtuesPool.Instance.SetupVirtues(DailyRunRunModifiers);
    }

    /// <summary>The character's own dice are the start, even where the player's last run had those of a mod.</summary>
    public void SetupDicePool()
    {
        Rewards.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: true);
        DicePool.SetInventoryItems(DicePool.DefaultInventoryItems);
        ChangeDiceFromDicePool();
    }

    public void ChangeDiceFromDicePool()
    {
        DicePool.TakeRandomly(DicePool.GetAllDices(), AmountOfDiceToRemoveFromDicePoolRange.Random());
        AddRandomDiceToDicePool(AmountOfDiceToAddDicePoolRange.Random(), tier: null);
    }

    /// <inheritdoc cref="GetRandomDiceWithRandomChanceOfBeingCharacterDice"/>
    public void AddRandomDiceToDicePool(int amount, DiceTier? tier)
    {
        Dice[] drawn = [.. Enumerable.Range(0, amount).Select(_ => GetRandomDiceWithRandomChanceOfBeingCharacterDice(tier))];
        foreach (var die in drawn)
            DicePool.IncreaseDiceAmount(die, 1, insertAsFirst: true, updateDicePoolText: true);
    }

    /// <summary>Without a tier, dice come from all that the daily run adds.</summary>
    public Dice GetRandomDiceWithRandomChanceOfBeingCharacterDice(DiceTier? tier)
    {
        var tiers = tier is null ? DiceTiersToAddToDicePool : [tier];
        List<Dice> own = [.. tiers.SelectMany(static tier => Rewards.GetCurrentCharacterUnlockedDiceTierDiceList(tier)?.DiceList ?? [])];
        List<Dice> shared = [.. tiers.SelectMany(static tier => Rewards.GetAnyCharacterUnlockedDiceTierDiceList(tier)?.DiceList ?? [])];
        var isOwn = RandomUtilities.RandomChanceWithSeed(DiceRewardSettings.Instance.SpecificCharDicePercentage);
        return (isOwn ? own : shared).PickRandom(seeded: true);
    }

    public void StartDailyRunButtonPressed() => GameController.Instance.NewGame();

    /// <summary>After midnight the next try is the new day's run, with the new day's modifiers.</summary>
    public void TryAgain()
    {
        SetupDailyRun(randomizeSeedDebug: false);
        StartDailyRunButtonPressed();
    }
}
