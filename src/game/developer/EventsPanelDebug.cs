namespace Ondrel;

/// <summary>Every event of the game, to be jumped into.</summary>
public sealed class EventsPanelDebug : Component
{
    public DropDown Dropdown { get; set; } = null!;

    /// <summary>The first option is only the name of the list.</summary>
    public void EventDropdownValueChanged(int value)
    {
        if (value == 0)
            return;
        var chosen = CustomEventSetupsList.Instance.GetCustomEventSetupsUsingOnlyEventNameDebug(Dropdown.Options[value])!;
        DeveloperJump.To(() => GoToEvent(chosen));
    }

    /// <summary>In a boss's place, the end of the event would be taken for the boss's fall; before the first, there is no place.</summary>
    private static void GoToEvent(CustomEventSetup chosen)
    {
        var map = MapHandler.Instance;
        map.SetEventDebug(chosen);
        if (chosen is AmbushCustomEventSetup && map.FindAmbushers(chosen.Name) is [var first, ..])
            DeveloperJump.ChooseEnemies(first);
        if (!map.IsStartingNewArea && !map.BossBattle)
            return;
        map.MapPlayerTracker.CurrentAreaLevelIndex = 0;
        map.MapPlayerTracker.CurrentNodeIndex = 0;
    }

    protected override void Start()
    {
        var events = CustomEventSetupsList.Instance.CustomEventSetups.Where(static setup => !setup.MuteForDebug);
        Dropdown.SetOptions([
            "Events",
            .. events.Select(static setup => setup.Name.Replace("ButtonCustomEventSetup", "").Replace("CustomEventSetup", "")),
        ]);
        Dropdown.OnValueChanged.Add(EventDropdownValueChanged);
    }
}
