namespace Ondrel;

/// <summary>The pause of a battle: time stands still, and the music steps back.</summary>
public sealed partial class InputManager
{
    private float previouslyTimeScale = 1;

    public VoidEvent OnOptionsButtonPressedAlternative { get; } = new();

    public void OptionsButtonPressed() => InvokeAlternatives.InvokeAfterFrame(this, () =>
        {
            if (IsPaused)
                return;
            SetPauseGame(true);
            previouslyTimeScale = World.Clock.TimeScale;
            World.Clock.TimeScale = 0;

            BackgroundMusic.InstanceOrNull?.GamePause();
            DisableBattleInputs();
            ForceUpdateGlyphs();
            OnOptionsButtonPressedAlternative.Raise();
        });

    /// <summary>The battle goes on at the speed that is set by now.</summary>
    public void OnResumeButtonPressed() => InvokeAlternatives.InvokeAfterFrame(this, () =>
        {
            SetPauseGame(false);

            BackgroundMusic.InstanceOrNull?.GameResume();
            var states = GameStateManager.Instance;
            var gameplay = GameplayHandler.Instance;
            if (IsFast(states))
                gameplay.SetTimeScaleSpeedBasedOnBattleSpeed();
            else
                World.Clock.TimeScale = states.IsOnChooseActionState ? 1 : previouslyTimeScale;
            EnableBattleInputs();
        });

    /// <summary>States that nobody has to watch closely run at the battle's speed.</summary>
    private static bool IsFast(GameStateManager states) =>
        states.CurrentState is { } state
        && (
            state == states.ActionsQueueState
            || state == states.DrawDiceState
            || state == states.EndPlayerTurnState
            || state == states.InitializeBattleState
            || state == states.RerollingDiceState
        );
}
