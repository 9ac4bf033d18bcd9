namespace Ondrel;

/// <summary>The screens and panels that are open, in the order in which they were opened. Only the last hears that the player wants back.</summary>
public sealed class ScreenStack
{
    private readonly List<Component> open = [];
    private long changedAt = -1;

    public static ScreenStack Current => World.Current.Get<ScreenStack>();

    public bool Contains(Component screen) => open.Contains(screen);

    public Component? Top => open.FindLast(static other => other.IsActive);

    public bool IsOnTop(Component screen) => Top == screen;

    /// <summary>The press that has opened or closed one screen is not meant for the next.</summary>
    public bool HearsBack(Component screen) => IsOnTop(screen) && changedAt != screen.World.Clock.Steps && !screen.World.Focus.HasCancelled;

    /// <summary>The screen on top has a way back, which Escape takes in place of pausing the game.</summary>
    public bool CanGoBack => Top is Screen { Back.IsUsable: true } or DestroyDuplicateForgeDicePoolPanel { BackButton.IsUsable: true };

    public void Set(Component screen, bool isOpen)
    {
        open.RemoveAll(other => other == screen || !other.IsAlive());
        if (isOpen)
            open.Add(screen);
        changedAt = screen.World.Clock.Steps;
    }
}
