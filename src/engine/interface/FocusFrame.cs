using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Lays the graphic on its object round the control that has the focus, while keys or a pad are used.</summary>
public sealed class FocusFrame : Component
{
    private Graphic frame = null!;

    /// <summary>How far the frame reaches beyond the control.</summary>
    public float Margin { get; set; } = 10;

    /// <summary>Round something that is still to appear a frame would be empty. Of what is half seen, all of it is.</summary>
    public static float AlphaRound(SceneObject thing)
    {
        var alpha = 1f;
        for (var group = thing.GetAbove<CanvasGroup>(); group is not null; group = group.Object.Parent?.GetAbove<CanvasGroup>())
        {
            alpha *= group.Alpha;
            if (group.IgnoresParents)
                break;
        }
        return Math.Min(1, 2 * alpha);
    }

    protected internal override void Wake()
    {
        frame = Object.Get<Graphic>()!;
        frame.IsPointerTarget = false;
        frame.Enabled = false;
    }

    protected internal override void LateStep()
    {
        frame.Enabled = World.Focus.Shown is not null;
        if (World.Focus.Shown is not { Rect: var target })
            return;
        frame.Color = frame.Color with { A = AlphaRound(target.Object) };
        var scale = target.WorldScale / frame.Rect.WorldScale;
        frame.Rect.Position = target.PointToWorld(new(target.Rect.Center, 0));
        frame.Rect.AnchoredPosition += new Vector2(World.Focus.Shake, 0);
        frame.Rect.SetSize(target.Size * new Vector2(scale.X, scale.Y) + new Vector2(2 * Margin));
    }
}
