/*
 * Dresses the graphic on its own object for the state of a control. Activation finds both and adds
 * this look to the control, and deactivation removes it again. Show applies sprite and shift
 * immediately, while the colour fades unless told otherwise.
 */
using System.Numerics;

namespace Ondrel.Engine;

/// <summary>How a graphic looks in one state. Without a sprite it keeps the one it has.</summary>
public sealed record StateStyle(Color Color, Sprite? Sprite = null, Vector2 Shift = default);

/// <summary>Changes a graphic with the state of the control that it belongs to.</summary>
public sealed class StateLook : Component
{
    private const float HoverSeconds = .09f,
        PressSeconds = .06f;

    private Control? control;
    private Graphic? graphic;
    private Tween? change;
    private Vector2 shift;

    public StateStyle Normal { get; set; } = new(Color.White);

    public StateStyle? Hovered { get; set; }

    public StateStyle? Pressed { get; set; }

    public StateStyle? Disabled { get; set; }

    protected internal override void OnActivated()
    {
        graphic = Object.Get<Graphic>();
        control = Object.GetAbove<Control>();
        control?.Add(this);
    }

    protected internal override void OnDeactivated() => control?.Remove(this);

    internal void Show(ControlState state, bool atOnce)
    {
        if (graphic is null)
            return;
        // Without a style of its own, Pressed looks like Hovered; whatever is still missing falls
        // back to Normal.
        var style = state switch
        {
            ControlState.Disabled => Disabled,
            ControlState.Pressed => Pressed ?? Hovered,
            ControlState.Hovered => Hovered,
            _ => null,
        } ?? Normal;
        if (style.Sprite is not null && graphic is Image image)
            image.Sprite = style.Sprite;
        // Adds only the difference to the last shift, so a position set elsewhere survives: going
        // from a shift of 2 to 0 adds -2.
        graphic.Rect.AnchoredPosition += style.Shift - shift;
        shift = style.Shift;
        // A fade still running would go on writing its colour over the new one.
        change?.Kill();
        if (atOnce)
            graphic.Color = style.Color;
        else
            change = World
                .Tweens.To(
                    graphic,
                    () => graphic.Color,
                    color => graphic.Color = color,
                    style.Color,
                    state == ControlState.Pressed ? PressSeconds : HoverSeconds
                )
                .Realtime();
    }
}
