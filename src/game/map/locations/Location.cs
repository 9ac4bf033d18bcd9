namespace Ondrel;

/// <summary>Makes a node that is no battle. Whatever it draws comes from the seeded generator.</summary>
[Kind("locations")]
public abstract class Location : DataAsset
{
    protected static RunModifiersManager Modifiers => RunModifiersManager.Instance;

    /// <summary>A new node each time: what is drawn for it counts as used.</summary>
    public abstract NodeData GetNodeData();
}

/// <summary>Always the same event.</summary>
public sealed class FixedEventLocation : Location
{
    public required CustomEventSetup CustomEventSetup { get; init; }

    public override NodeData GetNodeData() => new() { NodeEnum = NodeEnum.NOTRANDOMEVENT, Event = CustomEventSetup.Name };
}

/// <summary>One of several locations.</summary>
public sealed class RandomLocation : Location
{
    public required IReadOnlyList<Location> Locations { get; init; }

    public Location GetLocation() => Locations.PickRandom(seeded: true);

    public override NodeData GetNodeData() => GetLocation().GetNodeData();

    protected override void Check(AssetCheck check) => check.That(Locations.Count > 0, "There is nothing to pick from", nameof(Locations));
}
