using System.Collections;

namespace Ondrel;

/// <summary>
/// An error while dice are drawn or thrown can leave the battle waiting for a die that never comes. The player is then
/// taken to the title, where the run goes on from its last save.
/// </summary>
public sealed class StalledRollGuard : Component
{
    /// <summary>Far more than the longest draw takes.</summary>
    private const float SecondsOfPatience = 12;

    private Routine? watching;

    private static bool AreDiceAwaited =>
        GameStateManager.InstanceOrNull is { CurrentState: { } state } states
        && (state == states.DrawDiceState || state == states.RerollingDiceState);

    protected override void OnActivated() => World.Log.Failed += OnFailed;

    protected override void OnDeactivated() => World.Log.Failed -= OnFailed;

    private void OnFailed(string _)
    {
        if (watching is not { HasEnded: false })
            watching = Run(Watch());
    }

    private IEnumerator Watch()
    {
        for (var waited = 0f; waited < SecondsOfPatience; waited += World.Clock.Delta)
        {
            yield return null;
            if (!AreDiceAwaited)
                yield break;
        }
        World.Scenes.Abandon();
    }
}
