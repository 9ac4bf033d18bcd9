namespace Ondrel;

/// <summary>An event in which the player chooses one of some options. A shrine shows the options as its prayers.</summary>
public class ButtonCustomEventSetup : CustomEventSetup
{
    /// <summary>The stem of all its text keys.</summary>
    public string EventID { get; init; } = "";

    public IReadOnlyList<EventButtonData> EventButtonDatas { get; init; } = [];

    public virtual IReadOnlyList<EventButtonData> GetEventButtonDatas() => EventButtonDatas;
}
