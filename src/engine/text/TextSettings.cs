namespace Ondrel.Engine;

/// <summary>What all texts of a world have in common.</summary>
public sealed class TextSettings
{
    private Writing writing;

    /// <summary>Set with the game's language.</summary>
    public Writing Writing
    {
        get => writing;
        set
        {
            if (writing == value) return;
            writing = value;
            Version++;
        }
    }

    /// <summary>Finds the picture that a text names. What it does not know leaves a gap in the line.</summary>
    public Func<string, Sprite?>? FindIcon { get; set; }

    /// <summary>Grows with every change that all texts must follow.</summary>
    internal int Version { get; private set; }
}
