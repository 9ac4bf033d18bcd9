using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// The one place for what no <see cref="Trial"/> can tell: it pays only by chance or after many turns, or depends on faces that
/// a die does not show, or on how a unit stands. A face that has a rule here is not tried. All in points of an enemy's corruption.
/// </summary>
internal static class RulesOfThumb
{
    private const float Hex = 4;

    /// <summary>One cast of a sentinel's die, and the casts that are missed while the sentinel is broken.</summary>
    private const float Cast = 2.5f,
        Break = 2 * Cast;

    /// <summary>What is taken for granted outside any battle.</summary>
    private const float UsualGainOfTurning = 3.5f,
        UsualGainOfThrowing = 2,
        UsualWorthOfDie = 4,
        UsualCorruption = 25;

    private static readonly SentinelState UsualSentinel = new(Corruption: 2, Room: 3, IsUsed: true);

    /// <summary>Effects that the player gains: for the cast, and for each point of the face's value.</summary>
    private static readonly Dictionary<string, (float Once, float Each)> Gains = new()
    {
        ["CheckBrillianceAction"] = (0, .15f),
        ["GainAstriumAction"] = (0, 1),
        ["IndigoSoulAction"] = (6, 0),
        ["PlayerSelfCriticalAction"] = (0, .3f),
        ["PlayerSelfCriticalMultiplierAction"] = (0, 7),
        ["PlayerSelfDodgeAction"] = (0, .13f),
        ["PlayerSelfEolicDivinationAction"] = (0, 3.5f),
        ["PlayerSelfThunderingRiposteAction"] = (0, 5),
        ["PlayerSelfWindReadingAction"] = (0, .4f),
    };

    /// <summary>In the battle at hand. Nothing for a move that a trial judges.</summary>
    public static Outcome? Of(Move move) =>
        move.Target is { } unit && Move.KindOf(unit) is TargetEnum.COMPANION or TargetEnum.COMPANIONFAINTED
            ? Outcome.Soon(Move.KindOf(unit) == TargetEnum.COMPANIONFAINTED ? Break : OnSentinel(move.Face, SentinelState.Of(unit)))
            : Of(move.Face, move.Target, move.Chosen.FirstOrDefault());

    /// <summary>What the cast is worth beyond what its face does: a die that stays in a crowded hand keeps another out of it.</summary>
    public static Outcome Besides(Move move)
    {
        var hand = PlayerDiceHolder.Instance;
        if (move.Thing is not DiceInstance { DisableDiscard: true, DiceOwnerEnum: DiceOwnerEnum.PLAYER })
            return default;
        var room = PlayerDiceManager.Instance.HandLimit - hand.HandDices.Count(static die => die.DisableDiscard);
        return room < hand.DefaultDrawDicesAmount ? Outcome.Soon(UsualWorthOfDie) : default;
    }

    /// <summary>Outside any battle. Nothing for a face that trials judge.</summary>
    public static Outcome? Usual(ActionFace face) =>
        Move.AimsOf(face).ToArray() switch
        {
            [TargetEnum.COMPANIONFAINTED] => Outcome.Soon(Break / 2),
            [_, ..] aims when !aims.Contains(TargetEnum.ENEMY) && !aims.Contains(TargetEnum.PLAYER) => Outcome.Soon(
                OnSentinel(face, UsualSentinel)
            ),
            _ => Of(face, target: null, chosen: null),
        };

    private static Outcome? Of(ActionFace face, SceneObject? target, DiceInstance? chosen)
    {
        var value = Math.Max(1, face.ModifiedActionValue);
        var corruption = target?.Corruption.CurrentCorruption;
        return face.BattleAction! switch
        {
            RerollAction => Outcome.Soon(chosen is null ? UsualGainOfThrowing : FacesOf(chosen).Average() - Shown(chosen)),
            CursedPredictionAction => Outcome.Soon(GainOfTurning(chosen) - Hex * value),
            PrecisionAction or PaidPrecisionAction => Outcome.Soon(GainOfTurning(chosen)),
            CopycatAction => Outcome.Soon(chosen is null ? UsualGainOfTurning : Worth.Of(chosen.Dice)),
            MoonBathAction => Outcome.Soon(chosen is null ? UsualGainOfTurning : Hex + value),
            SeaRequiemAction => Outcome.Purifying(corruption ?? value / 2f),
            AnchorJudgementAction anchor => Outcome.Purifying(
                (int)((corruption ?? UsualCorruption) * anchor.CorruptionPercentToPurify / 100)
            ),
            // A wave frees the enemy that much sooner, and then breaks over the others.
            { Name: "WaveAction" } => Outcome.Purifying(value) + new Outcome { Later = new(0, -value, 0) },
            var action when Gains.TryGetValue(action.Name, out var gain) => Outcome.Soon(gain.Once + gain.Each * value),
            _ => null,
        };
    }

    private static float OnSentinel(ActionFace face, SentinelState sentinel)
    {
        var value = Math.Max(1, face.ModifiedActionValue);
        var (corruption, room, isUsed) = sentinel;
        return face.BattleAction switch
        {
            CorruptAction => value >= room ? -Break : -value / room,
            PurifyAction => Math.Min(value, corruption) / (room + 1),
            RearmAction or RecycleAction => isUsed ? Cast : 0,
            RestorationBurstAction => value * corruption,
            CompanionScrappingAction { UseCompanionCurrentCorruptionAsAmount: true } => value * room - Break,
            CompanionScrappingAction => value * Math.Max(1, CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count) - Break,
            DefaultEffectAction { Effect.NegatableByEffectEnum: ProtectionHollowSkinEnum.PROTECTION } => -value,
            // What is made for sentinels lasts; what anybody could be given mostly does more elsewhere.
            var action => Owners.Of(action!) == "Vadorezo" ? Cast + value : value / 2f,
        };
    }

    private static float GainOfTurning(DiceInstance? die) => die is null ? UsualGainOfTurning : FacesOf(die).Max() - Shown(die);

    private static IEnumerable<float> FacesOf(DiceInstance die) => die.Dice.GetDiceFaces().Select(face => Worth.Of(face, die));

    private static float Shown(DiceInstance die) => Worth.Of(die.ActionFace, die);

    /// <param name="Room">The corruption that would break the sentinel.</param>
    private readonly record struct SentinelState(float Corruption, float Room, bool IsUsed)
    {
        public static SentinelState Of(SceneObject sentinel)
        {
            var meter = sentinel.Corruption;
            return new(meter.CurrentCorruption, meter.MaxCorruption - meter.CurrentCorruption, IsUsed: Move.DiceOf(sentinel).Count == 0);
        }
    }
}
