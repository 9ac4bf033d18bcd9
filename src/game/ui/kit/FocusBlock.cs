namespace Ondrel;

/// <summary>Things in lines of equal length, and which of them keys and pads are on. Each is a control, or lies on one.</summary>
public sealed class FocusBlock
{
    private const float ScrollSeconds = .15f,
        Arrived = .001f;

    private Component[][] lines = [];
    private int line,
        element;
    private Tween? scroll;

    /// <summary>Scrolls from its top at the first line to its foot at the last.</summary>
    public ScrollView? View { get; init; }

    public Component? Current => IsEmpty ? null : lines[line][element];

    public bool IsEmpty => lines.Length == 0;

    public bool IsScrolling => scroll is { IsPlaying: true };

    /// <summary>A block of one line that never changes.</summary>
    public static FocusBlock Of(params IEnumerable<Component> items)
    {
        var block = new FocusBlock();
        block.Fill(items);
        return block;
    }

    public void Fill(IEnumerable<Component> items, int columns = int.MaxValue)
    {
        lines = [.. items.Chunk(columns)];
        Enter(fromBelow: false);
    }

    /// <summary>At the start of the nearest line.</summary>
    public void Enter(bool fromBelow)
    {
        line = fromBelow ? Math.Max(0, lines.Length - 1) : 0;
        element = 0;
    }

    /// <returns>Whether the block holds the thing.</returns>
    public bool MoveTo(Component item)
    {
        var found = Array.FindIndex(lines, items => items.Contains(item));
        if (found < 0)
            return false;
        line = found;
        element = Array.IndexOf(lines[line], item);
        return true;
    }

    /// <returns>False when the move leads out of the block, as only up and down can.</returns>
    public bool Move(Arrow arrow)
    {
        var (down, right) = arrow switch
        {
            Arrow.Up => (-1, 0),
            Arrow.Down => (1, 0),
            Arrow.Left => (0, -1),
            _ => (0, 1),
        };
        if (line + down < 0 || line + down >= lines.Length)
            return false;
        line += down;
        element = Math.Clamp(element + right, 0, lines[line].Length - 1);
        return true;
    }

    public void Select()
    {
        var before = View?.Position ?? 1;
        World.Current.Focus.Select(Current?.Object.GetAbove<Control>());
        if (View is not { } view)
            return;
        // The focus has made the view jump, which is to glide.
        view.Position = before;
        var target = lines.Length > 1 ? 1 - line / (lines.Length - 1f) : 1;
        scroll?.Kill();
        if (view.CanScroll && Math.Abs(target - before) > Arrived)
            scroll = view.TweenPosition(target, ScrollSeconds);
    }
}
