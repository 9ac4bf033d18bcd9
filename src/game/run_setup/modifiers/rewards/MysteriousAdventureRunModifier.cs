/*
 * Makes itself reachable through a hook and picks the event location by the current area's index,
 * so the order of the list is that of the areas.
 */
namespace Ondrel;

/// <summary>Events stand where star shards lay.</summary>
public sealed class MysteriousAdventureRunModifier : RunModifier
{
    public required IReadOnlyList<EventLocation> EventLocations { get; init; }

    public override void Initialize() => Hooks.MysteriousAdventureRunModifier = this;

    public EventLocation GetCurrentEventLocation() => EventLocations[MapHandler.Instance.CurrentAreaIndex];

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // The Heart's index must itself be valid: were it 3, four entries would be needed.
        check.That(EventLocations.Count > MapHandler.OndrelsHeartIndex, "Each area needs one, the Heart too", nameof(EventLocations));
    }
}
