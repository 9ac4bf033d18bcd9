namespace Ondrel;

/// <summary>What happens at an event node. Maps know it by its name.</summary>
[Kind("events")]
public class CustomEventSetup : DataAsset
{
    /// <summary>The event starts over when the player backs out of a panel that an option has opened.</summary>
    public bool CanInitializeAgain { get; init; }

    /// <summary>A developer who asks for a part of its name doesn't get it.</summary>
    public bool MuteForDebug { get; init; }

    public CustomEventSetupConditionToBeSelected? CustomEventSetupConditionToBeSelected { get; init; }

    /// <summary>Whether the player has what the event needs; where not, another is drawn.</summary>
    public bool CheckConditionToBeSelected() => CustomEventSetupConditionToBeSelected?.CheckConditionToBeSelected() ?? true;

    public virtual void SetupScene() { }

    protected override void Check(AssetCheck check) => check.That(!Name.Contains(' '), "Maps name their events without blanks");
}
