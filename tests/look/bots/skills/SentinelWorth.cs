using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>What a move on a sentinel is worth, in points of an enemy's corruption. A trial is too short for a sentinel to break and come back, so these are rules of thumb.</summary>
internal static class SentinelWorth
{
    /// <summary>One cast of a sentinel's die, and the casts that are missed while the sentinel is broken.</summary>
    private const float Cast = 2.5f,
        Break = 2 * Cast;

    /// <summary>Nothing for a move that is aimed at no sentinel.</summary>
    public static float? Of(Move move)
    {
        if (move.Target is not { } target || Move.KindOf(target) is not (TargetEnum.COMPANION or TargetEnum.COMPANIONFAINTED))
            return null;
        if (Move.KindOf(target) == TargetEnum.COMPANIONFAINTED)
            return Break;
        var value = Math.Max(1, move.Face.ModifiedActionValue);
        var corruption = target.Corruption.CurrentCorruption;
        var room = target.Corruption.MaxCorruption - corruption;
        var isUsed = Move.DiceOf(target).Count == 0;
        return move.Face.BattleAction switch
        {
            CorruptAction => value >= room ? -Break : -value / room,
            PurifyAction => Math.Min(value, corruption) / (room + 1),
            RearmAction => isUsed ? Cast : 0,
            RestorationBurstAction => value * corruption,
            CompanionScrappingAction { UseCompanionCurrentCorruptionAsAmount: true } => value * room - Break,
            CompanionScrappingAction => value * CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count - Break,
            RecycleAction => isUsed ? Cast : 0,
            DefaultEffectAction { Effect.NegatableByEffectEnum: ProtectionHollowSkinEnum.PROTECTION } => -value,
            _ => value,
        };
    }
}
