namespace Ondrel.Engine;

/// <summary>What all texts of a world have in common.</summary>
public sealed class TextSettings
{
    /// <summary>Set with the game's language.</summary>
    public Writing Writing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Finds the picture that a text names. What it does not know leaves a gap in the line.</summary>
    public Func<string, Sprite?>? FindIcon
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Grows with every change that all texts must follow.</summary>
    internal int Version { get; private set; }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Version++;
    }
}
