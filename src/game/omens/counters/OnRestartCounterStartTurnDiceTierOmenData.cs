/*
 * Passes dice of the chosen tier to the once-per-turn counter of the base class, which acts when
 * full and then ignores further dice until the next turn.
 */
namespace Ondrel;

/// <summary>Counts the cast dice of one tier.</summary>
public sealed class OnRestartCounterStartTurnDiceTierOmenData : OncePerTurnOmenData
{
    public DiceTier DiceTier { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnSpecificDiceUsedActions, CountDie);
    }

    private void CountDie(DiceTier tier)
    {
        if (tier == DiceTier)
            Count();
    }
}
