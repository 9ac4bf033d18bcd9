namespace Ondrel;

/// <summary>What holds for the whole platform layer.</summary>
public static class ZRCore
{
    /// <summary>Off, no logger writes anything.</summary>
    public static bool LogDebug
    {
        get => World.Current.Get<Switches>().LogDebug;
        set => World.Current.Get<Switches>().LogDebug = value;
    }

    /// <summary>The game is being torn down.</summary>
    public static bool IsDestroying => World.Current.IsDisposing;

    private sealed class Switches
    {
        public bool LogDebug { get; set; } = true;
    }
}
