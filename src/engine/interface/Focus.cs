using System.Numerics;

namespace Ondrel.Engine;

public enum Arrow
{
    Up,
    Down,
    Left,
    Right,
}

/// <summary>Keys and pads don't lead out of here: an open list, a question that must be answered.</summary>
public sealed class FocusGroup : Component;

/// <summary>A line of a page: up and down lead to what stands in it from anywhere along it.</summary>
public sealed class FocusRow : Component;

/// <summary>What the player asks of the focus in one step. The game knows by which keys and buttons.</summary>
/// <param name="IsLeading">Keys or a pad lead, not the mouse: the focus is worth a frame.</param>
public readonly record struct FocusInput(bool IsLeading, Arrow? Move = null, bool Submits = false, bool Cancels = false);

/// <summary>The control that keys and pads act on.</summary>
public sealed class Focus(World world)
{
    private const double SecondsOfShaking = .3;

    private const float ShakeWidth = 7,
        ShakesPerSecond = 10;

    private readonly SceneOrder order = new();
    private Control? current;
    private bool isLeading;
    private double refusedAt = -SecondsOfShaking;

    /// <summary>Asked once in each step. Without it, only code moves the focus.</summary>
    public Func<FocusInput>? Input { get; set; }

    /// <summary>Heard when a press does nothing.</summary>
    public SoundEvent? RefusalSound { get; set; }

    /// <summary>In this step the cancelling key has closed a list and means nothing else.</summary>
    public bool HasCancelled { get; private set; }

    public Control? Current => current is { IsActive: true } ? current : null;

    /// <summary>The focus as long as it is worth a frame: keys or a pad lead.</summary>
    public Control? Shown => isLeading ? Current : null;

    /// <summary>How far the frame is to the side of its place, in its own units, while it shakes.</summary>
    public float Shake
    {
        get
        {
            var seconds = world.Clock.RealSeconds - refusedAt;
            var rest = 1 - seconds / SecondsOfShaking;
            return rest > 0 ? ShakeWidth * (float)(rest * Math.Sin(Math.Tau * ShakesPerSecond * seconds)) : 0;
        }
    }

    /// <summary>The list that is open round the focus, and has it to itself.</summary>
    private DropDown? OpenList => Current?.Object.Parent?.GetAbove<DropDown>() is { IsExpanded: true } list ? list : null;

    private FocusGuide? Guide => OpenList is null ? Current?.Object.GetAbove<FocusGuide>() : null;

    /// <summary>Puts the focus on a control, or on none.</summary>
    public void Select(Control? control)
    {
        var before = current;
        current = control;
        before?.ShowState();
        control?.ShowState();
        if (control?.Object.GetAbove<ScrollView>() is { } view)
            view.Reveal(control.Rect);
    }

    /// <summary>To the nearest control in a direction. Without a focus yet, to the uppermost one.</summary>
    public void Move(Arrow arrow)
    {
        if (Current is { } control && control.Steer(arrow))
            return;
        if (Guide is { } guide)
            guide.Steer(arrow);
        else
            MoveByPlace(arrow);
    }

    /// <summary>To the nearest control, whoever leads.</summary>
    public void MoveByPlace(Arrow arrow)
    {
        if ((Next(arrow) ?? Current) is { } next)
            Select(next);
    }

    public void Submit()
    {
        if (Current is not { } control)
            return;
        if (Guide is { } guide)
            guide.Submit(control);
        else
            control.Submit();
    }

    /// <summary>Tells the player that what has the focus can't be used.</summary>
    public void Refuse()
    {
        refusedAt = world.Clock.RealSeconds;
        world.Sounds.Play(RefusalSound);
    }

    /// <summary>Closes an open list around the focus.</summary>
    public void Cancel()
    {
        if (OpenList is not { } list)
            return;
        list.Hide();
        Select(list);
        HasCancelled = true;
    }

    internal void Step()
    {
        HasCancelled = false;
        var input = Input?.Invoke() ?? default;
        if (input.IsLeading != isLeading)
        {
            isLeading = input.IsLeading;
            current?.ShowState();
        }
        if (input.Move is { } arrow)
            Move(arrow);
        if (input.Submits)
            Submit();
        if (input.Cancels)
            Cancel();
    }

    private Control? Next(Arrow arrow)
    {
        var from = Current;
        var group = from?.Object.GetAbove<FocusGroup>();
        var best = default(Control);
        var least = float.MaxValue;
        foreach (var (what, around) in order.Collect(world))
        {
            if (
                around.Alpha <= 0
                || what.Object.GetAbove<Control>() is not { IsFocusable: true, IsUsable: true } control
                || control == from
            )
                continue;
            if (group is not null && control.Object.GetAbove<FocusGroup>() != group)
                continue;
            var distance = from is null ? -Middle(control).Y * 100 + Middle(control).X : Distance(from, control, arrow);
            if (distance < least)
            {
                best = control;
                least = distance;
            }
        }
        return best;
    }

    /// <summary>Straight ahead counts once, sideways three times, and what lies behind is out of reach.</summary>
    private static float Distance(Control from, Control to, Arrow arrow)
    {
        var way = Middle(to) - Middle(from);
        var (ahead, aside) = arrow switch
        {
            Arrow.Up => (way.Y, way.X),
            Arrow.Down => (-way.Y, way.X),
            Arrow.Right => (way.X, way.Y),
            _ => (-way.X, way.Y),
        };
        if (arrow is Arrow.Up or Arrow.Down && to.Object.GetAbove<FocusRow>() is { Transform: RectTransform row })
        {
            var reach = row.Size.X / 2 * row.WorldScale.X;
            // The nearer one of those that share a row.
            aside = Math.Max(0, Math.Abs(row.Position.X - Middle(from).X) - reach) + .01f * Math.Abs(aside);
        }
        return ahead <= .01f || Math.Abs(aside) > 3 * ahead ? float.MaxValue : ahead + 3 * Math.Abs(aside);
    }

    private static Vector2 Middle(Control control)
    {
        var middle = control.Rect.PointToWorld(new(control.Rect.Rect.Center, 0));
        return new(middle.X, middle.Y);
    }
}
