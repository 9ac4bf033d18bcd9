using Ondrel.BattleActions;

namespace Ondrel;

public enum DifficultyLevelEnum
{
    /// <summary>Every enemy starts with an effect.</summary>
    STARTINGEFFECT,
    INCREASEMAXCORRUPTION,

    /// <summary>Enemies take the next entry of their lists.</summary>
    MODIFYENEMIES,
    BROKENSHRINES,

    /// <summary>From a certain turn on, the player's turns end in corruption.</summary>
    TARGETSRECEIVECORRUPTION,
    FIGHTTWOCORRUPTEDORACLES,
    FIGHTSIXCORRUPTEDORACLES,
    DONTRECOVERHEARTS,
    LEVELZERO,
    TURNONONDRELNOCHANGES,
    EVERYXTURNSEFFECT,
    EVERYXACTIONS,
    DOUBLEBOSS,
    STARTINGACTION,
    ISONSHUFFLEDICEPOOLACTION,
}

/// <summary>One rung of a ladder. Each kind reads only its own fields.</summary>
public sealed class DifficultyLevelData
{
    [TextKey]
    public string DifficultyLevelDescriptionID { get; init; } = "";

    public DifficultyLevelEnum DifficultyLevelEnum { get; init; }

    /// <summary>Explains the rung in place of its effect.</summary>
    public Tag? Tag { get; init; }

    public bool UseTagForDescription => Tag is not null;

    /// <summary>The tag lights its word in the text, but gets no block of its own.</summary>
    public bool UseTagOnlyForTinting { get; init; }

    /// <summary>Enemies that arrive later in the battle don't get the effect.</summary>
    public bool StartOfBattle { get; init; }

    public BattleAction? StartOfBattleBattleActionForDescription { get; init; }

    public Effect? Effect { get; init; }

    public int EffectAmount { get; init; }

    /// <summary>The amount goes by the kind of battle and of enemy.</summary>
    public bool VariableAmount { get; init; }

    public int NormalEnemyEffectAmount { get; init; }

    public int HardEnemyEffectAmount { get; init; }

    public int BossEffectAmount { get; init; }

    public int MinionEffectAmount { get; init; }

    public int IncreaseMaxCorruptionPercentage { get; init; }

    /// <summary>The six values below count in place of the one above.</summary>
    public bool IncreaseMaxCorruptionPercentageCustomPerArea { get; init; }

    public int IncreaseMaxCorruptionPercentageHighReef { get; init; }

    public int IncreaseMaxCorruptionPercentageHighReefBosses { get; init; }

    public int IncreaseMaxCorruptionPercentageVarudedeveRuins { get; init; }

    public int IncreaseMaxCorruptionPercentageVarudedeveRuinBosses { get; init; }

    public int IncreaseMaxCorruptionPercentageGroundZero { get; init; }

    public int IncreaseMaxCorruptionPercentageGroundZeroBosses { get; init; }

    /// <summary>Takes the place of Ondrel's Heart.</summary>
    public AreaEnum? FightMoreThanOneCorruptedOracleAreaEnum { get; init; }

    public OnStartOfTurnOmenData? EveryXTurnsOmenData { get; init; }

    public int EveryXActionsTrigger { get; init; }

    public EveryXActionsCorruptActionEffect? EveryXActionsCorruptActionEffect { get; init; }

    /// <summary>Cast at the start of a battle, or at every reshuffle.</summary>
    public OmenLogicActionFace? OmenLogicActionFace { get; init; }

    public bool IsFightMoreThanOneCorruptedOracle =>
        DifficultyLevelEnum is DifficultyLevelEnum.FIGHTTWOCORRUPTEDORACLES or DifficultyLevelEnum.FIGHTSIXCORRUPTEDORACLES;

    /// <summary>The effect that the blessing of every few turns gives, if it gives one.</summary>
    public Effect? EveryXTurnsEffect => (EveryXTurnsOmenData?.BattleAction as DefaultEffectAction)?.Effect;

    /// <summary>In the order in which the rung's text names them.</summary>
    public IEnumerable<object> EffectAmounts =>
        VariableAmount ? [NormalEnemyEffectAmount, HardEnemyEffectAmount, BossEffectAmount, MinionEffectAmount] : [EffectAmount];

    /// <summary>In the order in which the rung's text names them: in most battles, and in those against bosses.</summary>
    public IEnumerable<object> MaxCorruptionPercentages =>
        IncreaseMaxCorruptionPercentageCustomPerArea
            ?
            [
                Span(
                    IncreaseMaxCorruptionPercentageHighReef,
                    IncreaseMaxCorruptionPercentageVarudedeveRuins,
                    IncreaseMaxCorruptionPercentageGroundZero
                ),
                Span(
                    IncreaseMaxCorruptionPercentageHighReefBosses,
                    IncreaseMaxCorruptionPercentageVarudedeveRuinBosses,
                    IncreaseMaxCorruptionPercentageGroundZeroBosses
                ),
            ]
            : [IncreaseMaxCorruptionPercentage];

    /// <summary>Whether the content gives what this kind reads.</summary>
    public bool IsComplete =>
        DifficultyLevelEnum switch
        {
            DifficultyLevelEnum.STARTINGEFFECT => Effect is not null
                && !EffectAmounts.Contains(0)
                && (StartOfBattle ? StartOfBattleBattleActionForDescription is not null : HasText),
            DifficultyLevelEnum.EVERYXTURNSEFFECT => EveryXTurnsOmenData is not null,
            DifficultyLevelEnum.EVERYXACTIONS => EveryXActionsCorruptActionEffect is not null && EveryXActionsTrigger > 0,
            DifficultyLevelEnum.STARTINGACTION or DifficultyLevelEnum.ISONSHUFFLEDICEPOOLACTION => OmenLogicActionFace is not null,
            _ => HasText && (!IsFightMoreThanOneCorruptedOracle || FightMoreThanOneCorruptedOracleAreaEnum is not null),
        };

    private bool HasText => DifficultyLevelDescriptionID != "";

    public int GetIncreaseMaxCorruptionPercentagePerArea(MapHandler map) =>
        !IncreaseMaxCorruptionPercentageCustomPerArea
            ? IncreaseMaxCorruptionPercentage
            : map.CurrentAreaIndex switch
            {
                0 => map.BossBattle ? IncreaseMaxCorruptionPercentageHighReefBosses : IncreaseMaxCorruptionPercentageHighReef,
                1 => map.BossBattle ? IncreaseMaxCorruptionPercentageVarudedeveRuinBosses : IncreaseMaxCorruptionPercentageVarudedeveRuins,
                _ => map.BossBattle ? IncreaseMaxCorruptionPercentageGroundZeroBosses : IncreaseMaxCorruptionPercentageGroundZero,
            };

    public int GetEffectAmount(CorruptedAnimalData enemy) =>
        !VariableAmount
            ? EffectAmount
            : MapHandler.Instance.CurrentNodeData.NodeEnum switch
            {
                NodeEnum.BATTLENORMAL or NodeEnum.EVENT => NormalEnemyEffectAmount,
                NodeEnum.BATTLEHARD => HardEnemyEffectAmount,
                _ => enemy.CorruptionSource ? BossEffectAmount : MinionEffectAmount,
            };

    /// <summary>The areas may differ: "8", or "8–12".</summary>
    private static string Span(params int[] areas) => areas.Min() == areas.Max() ? $"{areas[0]}" : $"{areas.Min()}–{areas.Max()}";
}
