namespace Ondrel;

/// <summary>
/// A unit as something that keys or a pad can look at: its name stands over it, an enemy's strike out of turn is explained, and
/// from here the focus goes into its effects. The pointer finds each of these by itself.
/// </summary>
public sealed class TargetUnitZoomableInstance : ZoomableInstance
{
    public TargetInstance TargetInstance { get; set; } = null!;

    public UnitEffectsJoystickInput UnitEffectsJoystickInput => Object.Effects.UnitEffectsJoystickInput;

    /// <summary>Only an enemy has one.</summary>
    public CorruptedAnimalOverCorruption? CorruptedAnimalOverCorruption { get; set; }

    public bool UnitHasDetail => UnitEffectsJoystickInput.UnitHasDetail;

    public void EnableInput() => UnitEffectsJoystickInput.EnableInput();

    public void DisableInput() => UnitEffectsJoystickInput.DisableInput();

    protected override void Wake()
    {
        // The unit itself is as large as its state wants.
        // A fine frame stays close to the body, below the name.
        CustomPixelsPerUnitMultiplier = 2;
        TransformToZoom = TargetInstance.TooltipNameInstance!.Transform;
        base.Wake();
        OnHoverEvent.Add(BeginUnitHover);
        OnHoverExitEvent.Add(EndUnitHover);
    }

    private void BeginUnitHover()
    {
        TargetInstance.FadeTooltipName(value: true);
        TargetInstance.SpriteControl.Highlight();
        // The first battle of the tutorial has not told about it yet.
        if (InputManager.Instance.IsOnBattleTutorialOne || CorruptedAnimalOverCorruption is not { } strike)
            return;
        // The frame stays on the unit.
        strike.IgnoreHighlight = true;
        strike.BeginHover();
    }

    private void EndUnitHover()
    {
        TargetInstance.FadeTooltipName(value: false);
        TargetInstance.OnMouseExit();
        if (CorruptedAnimalOverCorruption is not { } strike)
            return;
        strike.EndHover();
        strike.IgnoreHighlight = false;
    }
}
