namespace Ondrel;

/// <summary>The sizes of texts on screens, each for its purpose. Numbers that rise from units have their own.</summary>
public static class TextSizes
{
    /// <summary>What the whole screen is about, and whose turn it is.</summary>
    public const float Title = 56;

    public const float Head = 36;

    /// <summary>What can be pressed, names and counts.</summary>
    public const float Button = 30;

    public const float Text = 28;

    public const float Small = 24;

    /// <summary>To this a text may shrink where it has no room. Nothing is smaller, so that all can be read in a small window.</summary>
    public const float Least = 22;
}
