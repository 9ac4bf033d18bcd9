namespace Ondrel;

/// <summary>
/// The screens that are open, by their layers and then in the order of their opening: a shop that opens below the dice pool
/// doesn't get ahead of it. Only the topmost hears that the player wants back.
/// </summary>
public sealed class ScreenStack
{
    private readonly List<Screen> open = [];
    private long changedAt = -1;

    public static ScreenStack Current => World.Current.Get<ScreenStack>();

    public bool Contains(Screen screen) => open.Contains(screen);

    /// <summary>The topmost last.</summary>
    public IReadOnlyList<Screen> Open => open;

    public Screen? Top => open.FindLast(static other => other.IsActive);

    /// <summary>The press that has opened or closed one screen is not meant for the next.</summary>
    public bool HearsBack(Screen screen) => Top == screen && changedAt != screen.World.Clock.Steps && !screen.World.Focus.HasCancelled;

    /// <summary>Escape is meant for the screen on top, or for one that was there until this step, and doesn't pause the game.</summary>
    public bool TakesEscape => changedAt == World.Current.Clock.Steps || Top is { Back.IsUsable: true } or { TakesEscape: true };

    public void Set(Screen screen, bool isOpen)
    {
        open.RemoveAll(other => other == screen || !other.IsAlive());
        if (isOpen)
            open.Insert(open.FindLastIndex(other => !other.Layer.IsAbove(screen.Layer)) + 1, screen);
        changedAt = screen.World.Clock.Steps;
    }
}
