using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Lays the graphic on its object round the control that has the focus, while keys or a pad are used.</summary>
public sealed class FocusFrame : Component
{
    private Graphic frame = null!;

    /// <summary>How far the frame reaches beyond the control.</summary>
    public float Margin { get; set; } = 10;

    protected internal override void Wake()
    {
        frame = Object.Get<Graphic>()!;
        frame.IsPointerTarget = false;
        frame.Enabled = false;
    }

    protected internal override void LateStep()
    {
        // The rows of an open list light up by themselves.
        frame.Enabled = World.Focus.Shown is { } control && control.Object.Parent?.GetAbove<DropDown>() is null;
        if (!frame.Enabled || World.Focus.Shown is not { Rect: var target })
            return;
        var scale = target.WorldScale / frame.Rect.WorldScale;
        frame.Rect.Position = target.PointToWorld(new(target.Rect.Center, 0));
        frame.Rect.AnchoredPosition += new Vector2(World.Focus.Shake, 0);
        frame.Rect.SetSize(target.Size * new Vector2(scale.X, scale.Y) + new Vector2(2 * Margin));
    }
}
