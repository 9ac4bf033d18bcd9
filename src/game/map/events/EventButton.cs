namespace Ondrel;

/// <summary>The button of an event's option, or of a shrine's prayer.</summary>
public sealed class EventButton : ZoomableInstance
{
    private const float IconSize = 64,
        IconRoom = 84;

    private Label loreText = null!;
    private Image icon = null!;
    private Action? pressed;

    public EventButton() => ZoomScale = 1.03f;

    public Button Button { get; private set; } = null!;

    public EventButtonData EventButtonData { get; private set; } = null!;

    /// <summary>As large as the box makes it.</summary>
    public static EventButton Add(Box box)
    {
        var button = box.Object.NewButton(nameof(EventButton), 0, 0);
        return button.Object.Add<EventButton>(option =>
        {
            option.Button = button;
            option.loreText = button.Object.GetBelow<Label>(withInactive: true)!;
            option.loreText.Left().Rect.OffsetMin += new Vector2(IconRoom, 0);
            option.icon = button.Object.NewPicture("icons/star").Pinned(new(0, .5f), x: 56);
            option.icon.Rect.SizeDelta = new(IconSize);
            option.icon.PreservesAspect = true;
            button.OnClick.Add(() => option.pressed?.Invoke());
        });
    }

    public void InitializeShrine(EventButtonData eventButtonData, ShrineProp shrineProp)
    {
        EventButtonData = eventButtonData;
        eventButtonData.EventAction.Initialize(this);
        UpdateIsEventButtonEnabled();
        loreText.Text = eventButtonData.GetEventButtonLoreText();
        icon.Sprite = eventButtonData.Icon;
        icon.Enabled = eventButtonData.Icon is not null;
        icon.SetAlpha(Button.Interactable ? 1 : .45f);
        pressed = () =>
        {
            eventButtonData.EventAction.ExecuteAction(this);
            shrineProp.EventButtonPressed();
        };
    }

    public void UpdateIsEventButtonEnabled() => ToggleButton(EventButtonData.IsEventButtonEnabled());

    public void ToggleButton(bool value) => Button.Interactable = value;

    protected override void InitializeActionDescriptionPanel()
    {
        if (EventButtonData.EventAction.EventActionWithTooltip)
            EventButtonData.EventAction.InitializeActionDescriptionPanel(ActionDescriptionPanel!);
    }
}
