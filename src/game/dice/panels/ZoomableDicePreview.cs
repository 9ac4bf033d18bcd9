namespace Ondrel;

/// <summary>Lets a card grow while the pointer is anywhere on it, also on one of its faces, which have hovers of their own.</summary>
public sealed class ZoomableDicePreview : ZoomableInstance, IPointerHover
{
    public ZoomableDicePreview() => ZoomScale = 1.04f;

    public void OnPointerEnter(PointerEvent pointer) => base.BeginHover();

    public void OnPointerExit(PointerEvent pointer) => base.EndHover();

    public void OnMouseOverJoystick() => base.BeginHover();

    public void OnMouseExitJoystick() => base.EndHover();

    public override void BeginHover() { }

    public override void EndHover() { }
}
