using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The pause of a battle: time stands still, and the music steps back.</summary>
public sealed partial class InputManager
{
    private float previouslyTimeScale = 1;

    public VoidEvent OnOptionsButtonPressedAlternative { get; } = new();

    /// <summary>Time stands still.</summary>
    public VoidEvent OnPaused { get; } = new();

    /// <summary>Time is about to go on.</summary>
    public VoidEvent OnResumed { get; } = new();

    /// <summary>Whoever has a pad's focus adds to these two. Only the last to come is called.</summary>
    public System.Action? OnAfterOptionPressed { get; set; }

    public System.Action? OnAfterResumePressed { get; set; }

    public void OptionsButtonPressed() =>
        this.InvokeAfterFrame(() =>
        {
            if (IsPaused)
                return;
            SetPauseGame(true);
            previouslyTimeScale = World.Clock.TimeScale;
            World.Clock.TimeScale = 0;

            OnPaused.Raise();
            DisableBattleInputs();
            TellFocusOwner(OnAfterOptionPressed, isHovered: false);
            ForceUpdateGlyphs();
            OnOptionsButtonPressedAlternative.Raise();
        });

    /// <summary>The battle goes on at the speed that is set by now.</summary>
    public void OnResumeButtonPressed() =>
        this.InvokeAfterFrame(() =>
        {
            SetPauseGame(false);

            OnResumed.Raise();
            var states = GameStateManager.Instance;
            var gameplay = GameplayHandler.Instance;
            if (states.Allows(Allow.BattleSpeed) && !SpokenLesson.IsPlayerHeld)
                gameplay.SetTimeScaleSpeedBasedOnBattleSpeed();
            else
                World.Clock.TimeScale = states.IsOnChooseActionState ? 1 : previouslyTimeScale;
            EnableBattleInputs();
            TellFocusOwner(OnAfterResumePressed, isHovered: true);
        });

    /// <summary>With no panel open, the focus is in the battle.</summary>
    private void TellFocusOwner(System.Action? reactions, bool isHovered)
    {
        if (reactions is null && isHovered)
            CurrentZoomableInstance?.BeginHover();
        else if (reactions is null)
            CurrentZoomableInstance?.EndHover();
        else if (IsJoystickBeingUsed)
            ((System.Action)reactions.GetInvocationList()[^1]).Invoke();
    }
}
