namespace Ondrel;

/// <summary>All run modifiers, those of the run at hand, and the draw of a random set.</summary>
public sealed class RunModifiersHandler
{
    public static RunModifiersHandler Instance => World.Current.Get<RunModifiersHandler>();

    /// <summary>How many a random set holds. Beside its good ones, it has room for four.</summary>
    public RangedInt AmountOfRunModifiersRange { get; init; } = new(3, 5);

    /// <summary>The chance that a random set holds one good modifier instead of two.</summary>
    public int OneGoodModifierPercentage { get; init; } = 60;

    /// <summary>Those of the run at hand, or of the daily run that the player looks at.</summary>
    public List<RunModifier> ActiveRunModifiers { get; } = [];

    /// <summary>In the menus, those that are being chosen for the next run.</summary>
    public IReadOnlyList<RunModifier> ModifiersInForce =>
        GameScenesUtils.IsMainMenu() && !GameController.Instance.IsDailyRun ? ModifiersPanel.ChosenModifiers : ActiveRunModifiers;

    /// <summary>A run with changed rules shows its score, but the character learns nothing from it.</summary>
    public bool EarnsExperience => ActiveRunModifiers.Count == 0 && !GameController.Instance.IsDailyRun;

    /// <summary>Sorted by name, since the daily run's seed draws from it.</summary>
    public IReadOnlyList<RunModifier> AllRunModifiersList { get; init; } =
    [.. World.Current.Assets.All<RunModifier>().OrderBy(static modifier => modifier.Name, StringComparer.Ordinal)];

    public RunModifier? GetRunModifier(string runModifierName) => AllRunModifiersList.Named(runModifierName);

    public List<RunModifier> GetAllRunModifiersListDuplicatedWithoutRunModifiersOnly() =>
        [.. AllRunModifiersList.Where(static modifier => !modifier.RunModifierOnly)];

    /// <summary>The good ones first. The order of the draws gives every player the same daily run.</summary>
    public List<RunModifier> GetRandomizedRunModifiers(bool dailyRun)
    {
        var goodAmount = RandomUtilities.RandomChanceWithSeed(OneGoodModifierPercentage) ? 1 : 2;
        var pool = GetAllRunModifiersListDuplicatedWithoutRunModifiersOnly().FindAll(modifier => dailyRun || !modifier.DailyRunOnly);
        List<RunModifier> drawn = [];
        var canDraw = true;
        while (canDraw && drawn.Count < goodAmount)
            canDraw = Draw(RunModifierType.GOOD);
        var total = RandomUtilities.RandomIntWithSeed(AmountOfRunModifiersRange.MinValue, AmountOfRunModifiersRange.MaxValue + 1);
        List<RunModifierType> bag = [RunModifierType.BAD, RunModifierType.BAD, RunModifierType.NEUTRAL, RunModifierType.NEUTRAL];
        while (canDraw && drawn.Count < total && bag.Count > 0)
            canDraw = Draw(bag.PopRandom(seeded: true));
        return drawn;

        bool Draw(RunModifierType kind)
        {
            var candidates = pool.FindAll(modifier => modifier.RunModifierType == kind);
            if (candidates.Count == 0)
            {
                Debug.Log($"No {kind} run modifier is left to draw: the set ends here.");
                return false;
            }
            var picked = candidates.PopRandom(seeded: true);
            drawn.Add(picked);
            pool.RemoveAll(modifier => modifier == picked || picked.RunModifiersToMute.Contains(modifier));
            return true;
        }
    }
}
