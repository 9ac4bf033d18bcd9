namespace Ondrel.Engine;

/// <summary>Children in a line, each with the room it asks for and a share of the rest.</summary>
public abstract class LinearLayout(Axis along) : LayoutGroup
{
    private float spacing;
    private bool controlWidth,
        controlHeight,
        expandWidth,
        expandHeight,
        scaleWidth,
        scaleHeight;

    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Sets the children's width; else they keep their own.</summary>
    public bool ChildControlWidth
    {
        get => controlWidth;
        set => Set(ref controlWidth, value);
    }

    public bool ChildControlHeight
    {
        get => controlHeight;
        set => Set(ref controlHeight, value);
    }

    /// <summary>Every child takes a share of the room that is left over.</summary>
    public bool ChildForceExpandWidth
    {
        get => expandWidth;
        set => Set(ref expandWidth, value);
    }

    public bool ChildForceExpandHeight
    {
        get => expandHeight;
        set => Set(ref expandHeight, value);
    }

    /// <summary>Counts children as large as their scale makes them.</summary>
    public bool ChildScaleWidth
    {
        get => scaleWidth;
        set => Set(ref scaleWidth, value);
    }

    public bool ChildScaleHeight
    {
        get => scaleHeight;
        set => Set(ref scaleHeight, value);
    }

    public override LayoutSize SizeAlong(Axis axis)
    {
        var (before, after) = PaddingAlong(axis);
        var total = default(LayoutSize);
        var items = Items;
        foreach (var child in items)
        {
            var (min, preferred, flexible) = Measure(child, axis);
            total =
                axis == along
                    ? new(total.Min + min, total.Preferred + preferred, total.Flexible + flexible)
                    : new(Math.Max(total.Min, min), Math.Max(total.Preferred, preferred), Math.Max(total.Flexible, flexible));
        }
        var extra = before + after + (axis == along ? spacing * Math.Max(0, items.Count - 1) : 0);
        return total with { Min = total.Min + extra, Preferred = total.Preferred + extra };
    }

    protected internal override void Place(Axis axis)
    {
        var room = Rect.Size[(int)axis];
        var before = PaddingAlong(axis).Before;
        var alignment = AlignmentAlong(axis);
        var (min, preferred, flexible) = SizeAlong(axis);
        var share = room > preferred && flexible > 0 ? (room - preferred) / flexible : 0;
        var fullness = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 0;
        var position = before + (flexible > 0 ? 0 : Math.Max(0, room - preferred) * alignment);
        var inside = room - before - PaddingAlong(axis).After;
        foreach (var child in Items)
        {
            var wanted = Measure(child, axis);
            var scale = IsScaled(axis) ? child.LocalScale[(int)axis] : 1;
            var slot =
                axis == along
                    ? wanted.Min + (wanted.Preferred - wanted.Min) * fullness + wanted.Flexible * share
                    : Math.Clamp(inside, wanted.Min, Math.Max(wanted.Min, wanted.Flexible > 0 ? inside : wanted.Preferred));
            var from = axis == along ? position : before + (inside - slot) * alignment;
            if (IsControlled(axis))
                SetChild(child, axis, from, scale == 0 ? 0 : slot / scale, scale);
            else
                SetChild(child, axis, from + (slot - OwnSize(child, axis) * scale) * alignment, null, scale);
            position += slot + spacing;
        }
    }

    private LayoutSize Measure(RectTransform child, Axis axis)
    {
        var own = IsControlled(axis) ? 0 : OwnSize(child, axis);
        var size = IsControlled(axis) ? Layout.Measure(child, axis) : new(own, own);
        if (axis == Axis.Horizontal ? expandWidth : expandHeight)
            size = size with { Flexible = Math.Max(1, size.Flexible) };
        if (!IsScaled(axis))
            return size;
        var scale = child.LocalScale[(int)axis];
        return new(size.Min * scale, size.Preferred * scale, size.Flexible * scale);
    }

    /// <summary>A child that fits itself to its content may not have done so yet.</summary>
    private static float OwnSize(RectTransform child, Axis axis) =>
        child.Object.Get<SizeFitter>() is { Enabled: true } fitter && fitter.SizeAlong(axis) is { } fitted ? fitted : child.Size[(int)axis];

    private bool IsControlled(Axis axis) => axis == Axis.Horizontal ? controlWidth : controlHeight;

    private bool IsScaled(Axis axis) => axis == Axis.Horizontal ? scaleWidth : scaleHeight;
}

public sealed class HorizontalLayout() : LinearLayout(Axis.Horizontal);

public sealed class VerticalLayout() : LinearLayout(Axis.Vertical);
