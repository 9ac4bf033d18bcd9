using Tallbrook;

namespace Ondrel;

/// <summary>
/// The title for keys and pads: any button starts it, and each direction leads along the ring to the planet that is nearest there.
/// </summary>
public sealed partial class MainMenuPlatformSpecific : PlatformSpecificUtility
{
    /// <summary>On the ring. The cursor is on a planet that it is no further away from.</summary>
    private const float Reach = 20;

    public Button TitleButton { get; set; } = null!;

    public TitleMenuCursor CursorScript { get; set; } = null!;

    /// <summary>The planet to which the focus comes back from beside the ring.</summary>
    public TitleMenuItem CurrentMenuItem
    {
        get => field ?? ItemUnderCursor ?? NewGameMenuItem;
        private set;
    }

    protected override Arrow[] MoveOrder => UpLeftDownRight;

    /// <summary>What newcomers don't see yet is not there for them.</summary>
    private IEnumerable<TitleMenuItem> TitleMenuItems =>
        CursorScript.MenuItems.Where(static item => item.Object.IsActive && !item.IsDontShowLabel());

    private Vector2 Cursor => PlaceOf(CursorScript);

    /// <summary>None while the cursor is on its way.</summary>
    private TitleMenuItem? ItemUnderCursor => TitleMenuItems.FirstOrDefault(item => Vector2.Distance(PlaceOf(item), Cursor) < Reach);

    /// <summary>The first press also begins when it is the one that takes the lead from another device.</summary>
    protected override void Wake() => Object.When(Input.OnInputChangedToMouseToggleObjects, _ => Begin());

    protected override void Start()
    {
        // Another scene may have led here for it.
        if (GameController.Instance.LaunchingActivity)
            this.InvokeAfterMultipleFrames(ButtonLock.FramesUntilProfileIsLoaded, LaunchActivity);
    }

    protected override void Step()
    {
        if (Input.GetAnyInput())
            Begin();
    }

    protected override void Move(Arrow arrow)
    {
        if (IsLaunching)
            return;
        if (CurrentSelectedObject is { } focus && IsBesideRing(focus))
            MoveBesideRing(focus, arrow);
        else if (PlaceInDirection.Find(TitleMenuItems.Select(static item => (item, PlaceOf(item))), Cursor, arrow, Reach) is { } next)
        {
            CurrentMenuItem = next;
            ChangeSelectedItem(next.Object);
        }
        else if (arrow == Arrow.Right && ModSettingsButton is { IsActive: true } mods)
            ChangeSelectedItem(mods);
    }

    protected override void Submit(Control control)
    {
        if (IsLaunching)
            return;
        if (!ClickItem(IsBesideRing(control.Object) ? control.Object : ItemUnderCursor?.Object))
            World.Focus.Refuse();
    }

    private void Begin()
    {
        if (!CursorScript.ItemsVisible && !IsLaunching)
            TitleButton.Click();
    }

    private static Vector2 PlaceOf(Component item) => item.Transform.LocalPosition.ConvertToVector2();
}
