namespace Ondrel.Look;

/// <summary>Takes one of the options on an event's page.</summary>
internal sealed class EventBot : ScreenBot
{
    private const int StepsToFade = 16;

    /// <summary>
    /// After so many presses in one event the bot takes any option: its favorite may find no die to work on, and lead back.
    /// </summary>
    private const int Patience = 12;

    private (int Area, int Level) place;
    private int presses;

    public static EventsPanel? Panel =>
        RewardReferences.Instance.EventsPanel.Value is { IsActive: true } panel ? panel.Get<EventsPanel>() : null;

    public static bool IsWaiting => Panel is { IsOnTop: true } panel && panel.EventButtons.Any(IsOpen);

    public override bool IsUp => IsWaiting && MapManager.InstanceOrNull is not { IsOpened: true };

    public override void Play()
    {
        var buttons = Panel!.EventButtons.Where(IsOpen).ToList();
        var options = buttons.ConvertAll(static button => button.EventButtonData.EventAction);
        var wayOut = Skill.SkipsRewards ? options.Find(static option => option is SkipEventAction) : null;
        var here = (MapHandler.Instance.CurrentAreaIndex, MapHandler.Instance.CurrentAreaLevelIndex);
        presses = here == place ? presses + 1 : 0;
        place = here;
        var chosen = wayOut ?? (presses < Patience ? Skill.Choose(options) : Skill.Any(options));
        Gestures.Wait(StepsToFade);
        Gestures.Click(buttons[options.IndexOf(chosen)].Object);
        Gestures.Leave();
    }

    private static bool IsOpen(EventButton button) => button.Button.IsUsable;
}
