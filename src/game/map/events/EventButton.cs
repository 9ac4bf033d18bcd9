namespace Ondrel;

/// <summary>The button of an event's option, or of a shrine's prayer.</summary>
public sealed class EventButton : ZoomableInstance
{
    private Label loreText = null!;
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
            button.OnClick.Add(() => option.pressed?.Invoke());
        });
    }

    public void InitializeShrine(EventButtonData eventButtonData, ShrineProp shrineProp)
    {
        EventButtonData = eventButtonData;
        eventButtonData.EventAction.Initialize(this);
        UpdateIsEventButtonEnabled();
        loreText.Text = eventButtonData.GetEventButtonLoreText();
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
