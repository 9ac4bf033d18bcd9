namespace Ondrel.Look;

/// <summary>Presses on through the end of a run, and through whatever is unlocked, until only the ways out are left.</summary>
internal sealed class RunEndBot : ScreenBot
{
    public static bool IsRunOver => PlayerLoseVictoryPanel.InstanceOrNull is not null;

    /// <summary>From here on there is nothing to continue.</summary>
    public static bool IsScoreOpen => PlayerLoseVictoryPanel.InstanceOrNull is { VictoryDefeatScorePanel.Screen.IsOpen: true };

    public static bool IsRunClosed => PlayerLoseVictoryPanel.InstanceOrNull is { VictoryDefeatScorePanel.IsRunClosed: true };

    public static StepButton? Button => Waiting is { IsOffered: true } button ? button : null;

    public override bool IsUp => Button is not null;

    /// <summary>Duzuv's cutscene has unlockables of its own, before the run is over.</summary>
    private static StepButton? Waiting =>
        GameStateManager.InstanceOrNull is { IsOnPlayerUnlockablesState: true }
        && ScreenStack.Current.Top?.Object.Get<UnlockablesPanel>() is { } unlockables
            ? unlockables.ContinueButton
        : PlayerLoseVictoryPanel.InstanceOrNull is { } end ? end.VictoryDefeatScorePanel.CurrentButton ?? end.ContinueButton
        : null;

    public override void Play() => Gestures.Click(Button!.Object);
}
