namespace Ondrel.Look;

/// <summary>Takes one of the options on an event's page.</summary>
internal sealed class EventBot : ScreenBot
{
    private const int StepsToFade = 16;

    public static EventsPanel? Panel =>
        RewardReferences.Instance.EventsPanel.Value is { IsActive: true } panel ? panel.Get<EventsPanel>() : null;

    public static bool IsWaiting => Panel is { IsOnTop: true } panel && panel.EventButtons.Any(IsOpen);

    public override bool IsUp => IsWaiting && MapManager.InstanceOrNull is not { IsOpened: true };

    public override void Play()
    {
        var buttons = Panel!.EventButtons.Where(IsOpen).ToList();
        var options = buttons.ConvertAll(static button => button.EventButtonData.EventAction);
        var wayOut = Skill.SkipsRewards ? options.Find(static option => option is SkipEventAction) : null;
        Gestures.Wait(StepsToFade);
        Gestures.Click(buttons[options.IndexOf(wayOut ?? Skill.Choose(options))].Object);
        Gestures.Leave();
    }

    private static bool IsOpen(EventButton button) => button.Button.IsUsable;
}
