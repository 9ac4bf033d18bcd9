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
