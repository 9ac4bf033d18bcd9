namespace Ondrel;

/// <summary>Tells by its outline whether a thing can or must be used, and shakes it when it can't.</summary>
public abstract class ActionInstanceOutlineHandler : Component
{
    protected const float SecondsToFade = .2f,
        SecondsToLight = .12f,
        SecondsBright = .15f,
        SecondsToDim = .35f;

    private const float ShakeDuration = .3f;

    private Routine? shake;

    public Transform TransformToShake { get; set; } = null!;

    /// <summary>In the units of what shakes.</summary>
    public float ShakeAmount { get; set; } = .09f;

    public ActionInstance ActionInstance { get; set; } = null!;

    /// <summary>The turn can't end before it is used.</summary>
    public bool MustUse { get; private set; }

    public virtual void UpdateOutlineAndMustUse() => MustUse = ActionInstance.ActionFace.MustUse;

    public abstract void ToggleOutline(bool toggle);

    /// <summary>Lights up for a moment.</summary>
    public abstract void PlayActionBrightnessAnimation();

    public void Shake()
    {
        if (ActionInstance.Discarding)
            return;
        StopShakeRoutine();
        shake = Run(RoutineUtility.ShakeRoutineEnumerator(TransformToShake, ShakeDuration, ShakeAmount));
    }

    public void StopShakeRoutine() => shake?.Stop();

    /// <summary>The player points at the button that ends the turn: what must be used first speaks up.</summary>
    public void OnMouseOverEndTurnMustUse()
    {
        if (MustUse && IsWaiting)
            PlayActionBrightnessAnimation();
    }

    /// <summary>The player points at the button that ends the turn: what could still be used speaks up.</summary>
    public void OnMouseOverEndTurn()
    {
        if (IsWaiting && ActionInstance.GetDiceActionLogic() is not null && !ActionInstance.IsUseless)
            PlayActionBrightnessAnimation();
    }

    protected override void Wake() =>
        Object
            .When(DiceChannels.Current.OnHoverEndTurn, OnMouseOverEndTurn)
            .When(DiceChannels.Current.OnHoverEndTurnMustUse, OnMouseOverEndTurnMustUse);

    private bool IsWaiting => ActionInstance is { DiceOwnerEnum: not DiceOwnerEnum.ENEMY, ActionEnabled: true, Dragging: false };
}
