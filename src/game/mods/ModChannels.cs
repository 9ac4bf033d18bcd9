namespace Ondrel;

/// <summary>Tells the screens that show dice and sentinels that mods have changed them.</summary>
public sealed class ModChannels
{
    public static ModChannels Current => World.Current.Get<ModChannels>();

    public VoidEvent OnDiceModificationModLoaded { get; } = new();

    public VoidEvent OnSentinelModificationModLoaded { get; } = new();
}
