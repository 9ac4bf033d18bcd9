namespace Ondrel;

/// <summary>The screens that are open, in the order in which they were opened. Only the last hears that the player wants back.</summary>
public sealed class ScreenStack
{
    private readonly List<Screen> open = [];
    private long changedAt = -1;

    public static ScreenStack Current => World.Current.Get<ScreenStack>();

    public bool Contains(Screen screen) => open.Contains(screen);

    public Screen? Top => open.FindLast(static other => other.IsActive);

    /// <summary>The press that has opened or closed one screen is not meant for the next.</summary>
    public bool HearsBack(Screen screen) => Top == screen && changedAt != screen.World.Clock.Steps && !screen.World.Focus.HasCancelled;

    /// <summary>The screen on top has a way back, which Escape takes in place of pausing the game.</summary>
    public bool CanGoBack => Top is { Back.IsUsable: true };

    public void Set(Screen screen, bool isOpen)
    {
        open.RemoveAll(other => other == screen || !other.IsAlive());
        if (isOpen)
            open.Add(screen);
        changedAt = screen.World.Clock.Steps;
    }
}
