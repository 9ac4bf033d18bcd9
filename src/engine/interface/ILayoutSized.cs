namespace Ondrel.Engine;

public enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>
/// How much room something asks for: never less than the minimum, the preferred size when there is enough, and its
/// share of what is left over.
/// </summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0);

/// <summary>
/// A component that knows how large its rectangle should be. A text that changes says so with
/// <see cref="Layout.MarkChanged"/>.
/// </summary>
public interface ILayoutSized
{
    /// <summary>The height is asked for once the width is final, so a text can break its lines first.</summary>
    LayoutSize SizeAlong(Axis axis);
}
