/*
 * Shows the gate as reached by a given set of characters, waits until its button can be used, and
 * checks which changes were played on the way. Clicking the button must then end the run as a
 * victory.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class GateTests
{
    /// <summary>
    /// Only the third row plays the awakening; in the last, Duzuv is among the names, so the lock
    /// is gone without it.
    /// </summary>
    [Theory]
    [InlineData("Vevuvu", true, false, false)]
    [InlineData("Zarove", false, false, false)]
    [InlineData("Vizuvodad Vadorezo Zarove Ravavi", false, true, true)]
    [InlineData("Vevuvu Vizuvodad Vadorezo Zarove Ravavi Duzuv", true, false, true)]
    public void The_closed_gate_shows_what_has_changed_before_it_ends_the_run(
        string reachedBy,
        bool isAtOnce,
        bool wakesDuzuv,
        bool losesLock
    )
    {
        using var battle = Arena.With("Vevuvu");
        battle.Do(() => GoddessSamples.ShowGate(goddessLevel: 0, reachedBy.Split(' ')));
        var gate = RewardReferences.Instance.OndrelsGate.Value!.Get<OndrelsGate>()!;
        Assert.Equal(isAtOnce, gate.CurrentButton is not null);
        var hasWoken = false;
        battle.Until(() =>
        {
            // Remembers a sighting, as the cutscene need not last until the button appears.
            hasWoken |= gate.Object.GetBelow<DuzuvUnlockCutscene>() is not null;
            return GateBot.Button is not null && !gate.Transition.Content.IsActive;
        });
        Assert.Equal((gate.ContinueButton, wakesDuzuv, losesLock), (gate.CurrentButton, hasWoken, gate.BlockedDuzuvSlot.OrNull() is null));
        battle.Play(gestures => gestures.Click(gate.ContinueButton.Object));
        Assert.True(PlayerLoseVictoryPanel.Instance.Victory);
    }
}
