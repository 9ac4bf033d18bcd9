namespace Ondrel;

/// <summary>The run begins with the amount of star shards and earns none: chests stand where they lay.</summary>
public sealed class StellarHeritageRunModifier : RunModifier
{
    public required IReadOnlyList<DiceClearingReward> DiceClearingRewards { get; init; }

    public override void Initialize() => Hooks.StellarHeritageRunModifier = this;
}
