using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Makes a rectangle as large as what is on it asks for.</summary>
public sealed class SizeFitter : Component
{
    private bool fitsWidth, fitsHeight;
    private float maxWidth = -1, maxHeight = -1;

    public bool FitsWidth { get => fitsWidth; set => Set(ref fitsWidth, value); }

    public bool FitsHeight { get => fitsHeight; set => Set(ref fitsHeight, value); }

    /// <summary>Below zero there is no limit.</summary>
    public float MaxWidth { get => maxWidth; set => Set(ref maxWidth, value); }

    /// <inheritdoc cref="MaxWidth"/>
    public float MaxHeight { get => maxHeight; set => Set(ref maxHeight, value); }

    protected internal override void OnActivated() => World.Layout.MarkChanged((RectTransform)Transform);

    internal void Fit(Axis axis)
    {
        if (SizeAlong(axis) is not { } fitted) return;
        var rect = (RectTransform)Transform;
        var size = rect.Size;
        size[(int)axis] = fitted;
        rect.SetSize(size);
    }

    /// <summary>Nothing where it leaves the size alone.</summary>
    internal float? SizeAlong(Axis axis)
    {
        var (fits, max) = axis == Axis.Horizontal ? (fitsWidth, maxWidth) : (fitsHeight, maxHeight);
        if (!fits) return null;
        var wanted = Layout.Measure((RectTransform)Transform, axis).Preferred;
        return max < 0 ? wanted : Math.Min(wanted, max);
    }

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        World.Layout.MarkChanged((RectTransform)Transform);
    }
}
