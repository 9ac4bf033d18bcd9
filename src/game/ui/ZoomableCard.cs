namespace Ondrel;

/// <summary>
/// A card that grows while the pointer is anywhere on it, also on one of its parts, which have hovers of their own. Keys and
/// pads have their own way to it.
/// </summary>
public abstract class ZoomableCard : ZoomableInstance, IPointerHover
{
    protected ZoomableCard() => ZoomScale = 1.04f;

    public virtual bool CheckIfZoom() => true;

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (CheckIfZoom())
            base.BeginHover();
    }

    /// <summary>A card that was bought under the pointer must shrink all the same.</summary>
    public void OnPointerExit(PointerEvent pointer) => base.EndHover();

    public void OnMouseOverJoystick() => base.BeginHover();

    public void OnMouseExitJoystick() => base.EndHover();

    /// <summary>The card hears of the pointer itself: whoever looks for what lies under it would hover the card twice.</summary>
    public override void BeginHover() { }

    /// <inheritdoc cref="BeginHover"/>
    public override void EndHover() { }

    protected override void OnDeactivated() => base.EndHover();
}
