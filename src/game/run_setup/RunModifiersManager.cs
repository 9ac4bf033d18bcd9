using System.Collections;

namespace Ondrel;

/// <summary>What the player has chosen to be different in this run.</summary>
public sealed class RunModifiersManager
{
    public static RunModifiersManager Instance => World.Current.Get<RunModifiersManager>();

    /// <summary>The hand stays from turn to turn.</summary>
    public bool TimeDistortionRunModifier { get; set; }

    /// <summary>Nothing has to be used before a turn ends.</summary>
    public bool GoddessTrickeryRunModifierActive { get; set; }

    /// <summary>How many hearts a run begins with instead.</summary>
    public RunModifier? HeartModificationRunModifier { get; set; }

    /// <summary>How many star shards a run begins with; nothing is earned on top.</summary>
    public RunModifier? StellarHeritageRunModifier { get; set; }

    /// <summary>Whatever is earned is double.</summary>
    public bool StarShowerRunModifier { get; set; }

    /// <summary>The share by which enemies begin with more.</summary>
    public float MonstrousVitalityRunModifierAmount { get; set; }

    public GrimExchangeRunModifier? GrimExchangeRunModifier { get; set; }

    /// <summary>Each time the discard pile is shuffled back into the bag.</summary>
    public List<Action> OnShuffleDicePoolRunModifierActions { get; } = [];

    public IEnumerator ActivateStartOfBattleRunModifierActions()
    {
        yield break;
    }

    public IEnumerator ActivateStartOfTurnRunModifierActions()
    {
        yield break;
    }

    public void EndOfBattleInitialize() { }
}
