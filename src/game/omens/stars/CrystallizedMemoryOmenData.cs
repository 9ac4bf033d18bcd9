/*
 * Registers itself, not a callback, with the handler, so whoever reads that slot can reach the
 * amounts and actions configured here.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The karmic orb purifies more, and gives more karma.</summary>
public sealed class CrystallizedMemoryOmenData : OmenData
{
    public int PurifyAmount { get; init; }

    public PurifyWithBadEffectAction PurifyWithBadEffectAction { get; init; } = null!;

    public KarmicOrbStarAbility KarmicOrbStarAbility { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(DuzuvOmensHandler.Instance.CrystallizedMemoryOmenActive, this);
    }

    /// <summary>
    /// Shows differences, not totals: PurifyAmount 8 against the orb's ActionValue of 5 reads as 3,
    /// and an EffectAmount of 2 as 1.
    /// </summary>
    public override string OmenConvertedDescription() =>
        SmartText.Format(GetBaseDescription(), PurifyAmount - KarmicOrbStarAbility.ActionValue, PurifyWithBadEffectAction.EffectAmount - 1);
}
