namespace Ondrel;

/// <summary>What happens at an event node. Maps know it by its name.</summary>
[Kind("events")]
public class CustomEventSetup : DataAsset
{
    /// <summary>Whether the player has what the event needs; where not, another is drawn.</summary>
    public bool CheckConditionToBeSelected() => true;

    public virtual void SetupScene() { }

    protected override void Check(AssetCheck check) => check.That(!Name.Contains(' '), "Maps name their events without blanks");
}

/// <summary>Finds events by the names that maps hold.</summary>
public sealed class CustomEventSetupsList
{
    public static CustomEventSetupsList Instance => World.Current.Get<CustomEventSetupsList>();

    public IReadOnlyList<CustomEventSetup> CustomEventSetups { get; } = World.Current.Assets.All<CustomEventSetup>();

    public CustomEventSetup? GetCustomEventSetups(string customEventSetupsName) => CustomEventSetups.Named(customEventSetupsName);
}
