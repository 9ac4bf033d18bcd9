namespace Ondrel;

/// <summary>On which events, blessings and bosses change the player's hearts, without knowing the row that shows them.</summary>
public sealed class HeartChannels
{
    public static HeartChannels Current => World.Current.Get<HeartChannels>();

    public VoidEvent OnPlayerSacrificeHeart { get; } = new();

    public VoidEvent OnPlayerGainHeart { get; } = new();

    public VoidEvent OnRecoverAllHearts { get; } = new();

    /// <summary>The new maximum.</summary>
    public IntEvent OnModifyMaxHearts { get; } = new();
}
