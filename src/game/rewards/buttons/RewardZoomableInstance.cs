namespace Ondrel;

/// <summary>Lets an offered card grow while the pointer is anywhere on it, unless a shop has no more of what it shows.</summary>
public sealed class RewardZoomableInstance : ZoomableInstance, IPointerHover
{
    public RewardZoomableInstance() => ZoomScale = 1.04f;

    public bool DisableZoom { get; set; }

    /// <summary>Only asked of a shop's card: its die or sentinel is bought, or the sentinel can rise no further.</summary>
    public Func<bool>? IsSoldOut { get; set; }

    public bool CheckIfZoom() => !DisableZoom && IsSoldOut?.Invoke() != true;

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (CheckIfZoom())
            base.BeginHover();
    }

    /// <summary>A card that was bought under the pointer must shrink all the same.</summary>
    public void OnPointerExit(PointerEvent pointer) => base.EndHover();

    public void OnMouseOverJoystick() => base.BeginHover();

    public void OnMouseExitJoystick() => base.EndHover();

    public override void BeginHover() { }

    public override void EndHover() { }

    protected override void OnDeactivated() => base.EndHover();
}
