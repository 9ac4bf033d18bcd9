/*
 * Answers what a ladder of difficulty does to a run at the current level. Nearly all answers start
 * from Applying, which takes the rungs up to that level, and Rungs then narrows them to one kind.
 * The level comes from the run in a battle scene and from the character's progress elsewhere, so
 * the same call can answer differently in the menus. Some kinds are silent on Ondrel's Heart,
 * which RungsOutsideTheHeart sees to. Check holds the asset to what these methods take for
 * granted.
 */
using static Ondrel.DifficultyLevelEnum;

namespace Ondrel;

/// <summary>A ladder of difficulty. At each level, its own rung and all below it apply. The last rung is the hidden one.</summary>
[Kind("ladders")]
public sealed partial class DifficultyLevel : DataAsset
{
    public IReadOnlyList<DifficultyLevelData> DifficultyLevelDatas { get; init; } = [];

    /// <summary>The ladder of the first three areas; the other one is the goddess's.</summary>
    public bool AnomalyLevel { get; init; }

    public OmenLogic? TargetsReceiveCorruptionOmenLogic { get; init; }

    public int TargetsReceiveCorruptionAmount { get; init; }

    public int TurnsToStartActivatingReceiveCorruptionAmount { get; init; }

    public Sprite? NonHiddenLevelSprite { get; init; }

    public Sprite? HiddenLevelSprite { get; init; }

    public Sprite? DefeatedLevelSprite { get; init; }

    /// <summary>Ondrel's Heart, unless a rung brings another.</summary>
    public AreaEnum? NormalArea4AreaEnum { get; init; }

    /// <summary>
    /// Levels count from 0, the base. With the three rungs that Check asks for at least, this is 1
    /// and the hidden level is 2.
    /// </summary>
    public int MaxNonHiddenLevel => DifficultyLevelDatas.Count - 2;

    public int HiddenLevel => DifficultyLevelDatas.Count - 1;

    /// <summary>The highest level that can be chosen for the current character; -1 while the ladder is locked.</summary>
    public int UnlockedLevel => Progress.UnlockedLevel;

    /// <summary>The level that winning the run opens. A run without a level on this ladder opens the first.</summary>
    public int LevelAfterRun => Math.Clamp(RunLevel + 1, 1, HiddenLevel);

    private int RunLevel => AnomalyLevel ? Player.CurrentRunAnomalyLevel : Player.CurrentRunOndrelLevel;

    private static PlayerData Player => PlayerData.Instance;

    private LadderProgress Progress => Player.CurrentCharacterProgression.On(this);

    private static MapHandler Map => MapHandler.Instance;

    /// <summary>
    /// One more than the level, since the level's own rung counts: level 2 takes rungs 0, 1 and 2,
    /// and level -1 takes none.
    /// </summary>
    private IEnumerable<DifficultyLevelData> Applying => DifficultyLevelDatas.Take(GetCurrentDifficultyLevelIndex() + 1);

    /// <summary>The run's level in a run; in the menus, the one that is chosen for the character.</summary>
    public int GetCurrentDifficultyLevelIndex() => GameScenesUtils.IsBattleScene() ? RunLevel : Progress.CurrentLevel;

    /// <summary>As a share: 25 and 10 percent give 0.35.</summary>
    public float GetDifficultyLevelIncreaseMaxCorruptionPercentage() =>
        Rungs(INCREASEMAXCORRUPTION).Sum(static rung => rung.GetIncreaseMaxCorruptionPercentagePerArea(Map)) / 100f;

    /// <summary>
    /// With startOfBattle false, the rungs marked StartOfBattle are left out; with true, both sorts
    /// are given. The amount is worked out for each animal.
    /// </summary>
    public List<StartingEffect> GetDifficultyLevelStartingEffects(CorruptedAnimalData corruptedAnimalData, bool startOfBattle) =>
        [
            .. Rungs(STARTINGEFFECT)
                .Where(rung => startOfBattle || !rung.StartOfBattle)
                .Select(rung => new StartingEffect(rung.Effect, rung.GetEffectAmount(corruptedAnimalData))),
        ];

    /// <summary>
    /// The number of such rungs that apply serves as the index, so none gives 0 and two give 2.
    /// </summary>
    public int GetDifficultyLevelModifyEnemiesHighestIndex() => Rungs(MODIFYENEMIES).Count();

    public bool IsBrokenShrinesDifficultyLevelActive() => Rungs(BROKENSHRINES).Any();

    public bool IsDoubleBossDifficultyLevelActive() => Rungs(DOUBLEBOSS).Any();

    public bool IsDontRecoverHeartsDifficultyLevelActive() => Rungs(DONTRECOVERHEARTS).Any();

    /// <summary>
    /// Without a current battle the turn counter is null, and comparing null with a number gives
    /// false.
    /// </summary>
    public bool IsTargetsReceivesCorruptionDifficultyLevelActive() =>
        Rungs(TARGETSRECEIVECORRUPTION).Any()
        && PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter >= TurnsToStartActivatingReceiveCorruptionAmount;

    /// <summary>
    /// Checks neither the level nor the turn, so ask
    /// IsTargetsReceivesCorruptionDifficultyLevelActive first. The logic may be null on a ladder
    /// that has no such rung.
    /// </summary>
    public void ActivateTargetsReceivesCorruptionDifficultyLevel() =>
        TargetsReceiveCorruptionOmenLogic!.ActivateOmen(battleAction: null, TargetsReceiveCorruptionAmount);

    /// <summary>
    /// Overwrites the last area in the caller's own array, which must not be empty.
    /// </summary>
    public void InitializeOndrelsHeartLevelAreaOrder(AreaEnum[] areaOrder) => areaOrder[^1] = GetOndrelsHeartAreaEnum();

    /// <summary>
    /// The highest applying rung that brings another Heart wins over those below it; without one,
    /// the ladder's normal area is used.
    /// </summary>
    public AreaEnum GetOndrelsHeartAreaEnum() =>
        Applying.LastOrDefault(static rung => rung.IsFightMoreThanOneCorruptedOracle)?.FightMoreThanOneCorruptedOracleAreaEnum
        ?? NormalArea4AreaEnum!;

    public void InitializeDifficultyLevelEveryXTurnsEffect()
    {
        foreach (var rung in RungsOutsideTheHeart(EVERYXTURNSEFFECT))
            rung.EveryXTurnsOmenData!.Initialize(omenInstance: null);
    }

    /// <summary>
    /// Unlike the set-up, this does not leave out the Heart, so omens begun in an earlier area are
    /// still removed there. It goes by the level at the time of the call: were that lower than at
    /// set-up, the upper rungs would stay subscribed.
    /// </summary>
    public void UnsubscribeDifficultyLevelEveryXTurnsEffect()
    {
        foreach (var rung in Rungs(EVERYXTURNSEFFECT))
            rung.EveryXTurnsOmenData!.OmenRemoved();
    }

    /// <summary>
    /// The number of actions between two triggers is passed as the effect's amount.
    /// </summary>
    public List<StartingEffect> GetDifficultyLevelPlayerStartingEffects() =>
        [
            .. RungsOutsideTheHeart(EVERYXACTIONS)
                .Select(static rung => new StartingEffect(rung.EveryXActionsCorruptActionEffect, rung.EveryXActionsTrigger)),
        ];

    public List<OmenLogicActionFace> GetDifficultyLevelPlayerStartingAction() => Faces(STARTINGACTION);

    public List<OmenLogicActionFace> GetDifficultyLevelOnShuffleDicePoolAction() => Faces(ISONSHUFFLEDICEPOOLACTION);

    protected override void Check(AssetCheck check)
    {
        check.That(DifficultyLevelDatas.Count >= 3, "A ladder has its base, a level and the hidden level", nameof(DifficultyLevelDatas));
        foreach (var (level, rung) in DifficultyLevelDatas.Index())
        {
            // The null-forgiving reads of a rung's data elsewhere rely on this.
            check.That(rung.IsComplete, $"Level {level} lacks what a {rung.DifficultyLevelEnum} needs", nameof(DifficultyLevelDatas));
            check.That(
                rung.DifficultyLevelEnum != TARGETSRECEIVECORRUPTION || TargetsReceiveCorruptionOmenLogic is { IsDirect: true },
                $"Level {level} needs a logic that corrupts by itself"
            );
        }
        // GetOndrelsHeartAreaEnum falls back on this area, so the goddess's ladder can't do
        // without it.
        check.That(AnomalyLevel || NormalArea4AreaEnum is not null, "The goddess's ladder names her Heart");
    }

    private IEnumerable<DifficultyLevelData> Rungs(DifficultyLevelEnum kind) => Applying.Where(rung => rung.DifficultyLevelEnum == kind);

    private IEnumerable<DifficultyLevelData> RungsOutsideTheHeart(DifficultyLevelEnum kind) => Map.IsOnOndrelsHeart ? [] : Rungs(kind);

    private List<OmenLogicActionFace> Faces(DifficultyLevelEnum kind) =>
        [.. RungsOutsideTheHeart(kind).Select(static rung => rung.OmenLogicActionFace!)];
}
