/*
 * Holds what is known of one activity and marks, on each change, which parts differ and still have
 * to be sent; whoever sends them clears the marks.
 */
namespace Brambleway;

public sealed class ActivityData
{
    public bool Available { get; set; }

    public ActivityState ActivityState { get; private set; }

    public ActivityState PreviousActivityState { get; set; }

    public PS5ActivityOutcome ActivityOutcome { get; private set; }

    /// <summary>The console doesn't know yet.</summary>
    public bool NeedsOnlineAvailabilityUpdate { get; set; }

    /// <inheritdoc cref="NeedsOnlineAvailabilityUpdate"/>
    public bool NeedsOnlineStateUpdate { get; set; }

    public void Change(bool available, ActivityState state, PS5ActivityOutcome outcome)
    {
        // Compared before the old value is overwritten, and or-ed so that a mark still waiting
        // survives a change that brings no difference.
        NeedsOnlineAvailabilityUpdate |= available != Available;
        Available = available;
        if (state != ActivityState.None && state != ActivityState)
        {
            // The first state keeps the previous one that was set at creation.
            if (ActivityState != ActivityState.None)
                PreviousActivityState = ActivityState;
            ActivityState = state;
            NeedsOnlineStateUpdate = true;
        }
        ActivityOutcome = outcome;
    }
}
