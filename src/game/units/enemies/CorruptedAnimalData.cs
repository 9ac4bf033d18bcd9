using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// A kind of enemy. Lists grow with the difficulty: the last entry holds for every step beyond them.
/// </summary>
[Kind("enemies")]
public sealed class CorruptedAnimalData : DataAsset
{
    /// <summary>The key of its name, without "_N".</summary>
    [TextKey("_N")]
    public string CorruptedAnimalName { get; init; } = null!;

    public AnimationData AnimationData { get; init; } = null!;

    public UnitsMiscData? UnitsMiscData { get; init; }

    public EnemySFXData? EnemySFXData { get; init; }

    /// <summary>At the first battle of an area and at the last one. 999 never ends.</summary>
    public IReadOnlyList<RangedInt> StartingCorruptionList { get; init; } = [];

    /// <summary>The enemy's corruption goes by the area instead of the difficulty.</summary>
    public bool EventHealth { get; init; }

    public IReadOnlyList<int> MaxOverCorruptionList { get; init; } = [];

    /// <summary>What it does out of turn once it has taken in too much corruption.</summary>
    public IReadOnlyList<OverCorruptionAction> OverCorruptionActionList { get; init; } = [];

    public IReadOnlyList<StartingEffectsList> StartingEffectsList { get; init; } = [];

    public IReadOnlyList<Dice> DiceList { get; init; } = [];

    /// <summary>The enemy corrupts the others: it stands in their middle, and its fall ends the battle.</summary>
    public bool CorruptionSource { get; init; }

    public bool IgnoreCorruptionSourcePositioning { get; init; }

    public bool AlwaysSpawnInTheMiddle { get; init; }

    /// <summary>Others stand on both sides of it, or can still be called there.</summary>
    public bool StandsInTheMiddle => AlwaysSpawnInTheMiddle || (CorruptionSource && !IgnoreCorruptionSourcePositioning);

    /// <summary>Whom it can call.</summary>
    public IReadOnlyList<Minion> Minions { get; init; } = [];

    /// <summary>Leads a pad through the icons of its effects.</summary>
    public UnitDetailJoystickInput? UnitDetailJoystickInput { get; init; }

    /// <summary>The list says it all: no percentage is added for the difficulty.</summary>
    public bool IgnoreAnomalyLevelStartingCorruptionModifier => StartingCorruptionList.Count >= 2 && !EventHealth;

    public string GetLocalizedName() =>
        LocalizationManager.InstanceOrNull?.GetLocalizedString(CorruptedAnimalName + "_N") ?? CorruptedAnimalName;

    public RangedInt GetStartingCorruption(int currentDifficultyLevelModifyEnemiesHighestIndex, int currentAreaIndex) =>
        AtLevel(StartingCorruptionList, EventHealth ? currentAreaIndex : currentDifficultyLevelModifyEnemiesHighestIndex);

    public int GetMaxOverCorruption(int currentDifficultyLevelModifyEnemiesHighestIndex) =>
        AtLevel(MaxOverCorruptionList, currentDifficultyLevelModifyEnemiesHighestIndex);

    /// <summary>Each kind as often as its entry says.</summary>
    public List<CorruptedAnimalData> GetAllMinions() =>
        [.. Minions.SelectMany(static minion => Enumerable.Repeat(minion.MinionData, minion.MinionAmount))];

    /// <summary>The entry for the difficulty of this run.</summary>
    public static T AtCurrentLevel<T>(IReadOnlyList<T> list) =>
        AtLevel(list, DifficultyLevels.Instance.GetCurrentDifficultyLevelModifyEnemiesHighestIndex());

    public static T AtLevel<T>(IReadOnlyList<T> list, int level) => list[Math.Min(level, list.Count - 1)];

    protected override void Check(AssetCheck check)
    {
        check.That(StartingCorruptionList.Count > 0, "An enemy has some corruption", nameof(StartingCorruptionList));
        check.That(MaxOverCorruptionList.Count > 0, "An enemy can take in too much corruption", nameof(MaxOverCorruptionList));
        check.That(OverCorruptionActionList.Count > 0, "An enemy has an extra attack", nameof(OverCorruptionActionList));
        check.That(
            StartingEffectsList.Count > 0,
            "An enemy has a list of starting effects, even if it is empty",
            nameof(StartingEffectsList)
        );
        check.That(DiceList.Count > 0, "An enemy has a die", nameof(DiceList));
        foreach (var extra in OverCorruptionActionList)
            extra.BattleAction?.CheckCast(check, extra.BattleAction.EnemyActionLogic, extra.ActionAmount, nameof(OverCorruptionActionList));
    }
}

/// <summary>An enemy's die.</summary>
[Kind("enemy_dice")]
public sealed class CorruptedAnimalDice : Dice
{
    public override string? FindMistake(DiceFace face) =>
        face.BattleAction?.FindCastMistake(face.BattleAction.EnemyActionLogic, face.ActionValue)
        ?? face.SecondBattleAction?.FindCastMistake(face.SecondBattleAction.EnemyActionLogic, face.SecondActionValue);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.HasText(GetNameID(), nameof(DiceName));
    }
}

/// <summary>Whom an enemy can call, and how likely beside the others.</summary>
public sealed class Minion
{
    public int MinionAmount { get; init; } = 1;

    public CorruptedAnimalData MinionData { get; init; } = null!;
}

/// <summary>What an enemy does once it has taken in too much corruption.</summary>
public sealed class OverCorruptionAction
{
    public OverCorruptionAction() { }

    public OverCorruptionAction(BattleAction? battleAction, int actionAmount)
    {
        BattleAction = battleAction;
        ActionAmount = actionAmount;
    }

    public BattleAction? BattleAction { get; init; }

    public int ActionAmount { get; init; } = EffectsValues.NO_VALUE;
}
