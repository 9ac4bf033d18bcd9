namespace Ondrel;

/// <summary>Tells the screens what mods have brought.</summary>
public sealed class ModChannels
{
    public static ModChannels Current => World.Current.Get<ModChannels>();

    public VoidEvent OnDiceModificationModLoaded { get; } = new();

    public VoidEvent OnSentinelModificationModLoaded { get; } = new();

    /// <summary>There are sets to choose for a character.</summary>
    public VoidEvent OnEnableSetsModsButton { get; } = new();
}
