namespace Ondrel.Engine;

/// <summary>What one instrument plays in a score.</summary>
public sealed class ScorePart
{
    public required Instrument Instrument { get; init; }

    /// <summary>
    /// Lines of notes like <c>"D4:2 F#4+A4*.5 -:3 | "</c>: pitches, <c>:</c> beats, <c>*</c> strength. Beats last until
    /// changed, <c>-</c> is a rest, and a <c>|</c> must stand at a whole number of <see cref="Bar"/>s. <c>&lt;.6&gt;</c> marks how
    /// strongly all is played here; from one mark to the next the part swells or sinks, held notes too.
    /// </summary>
    public required IReadOnlyList<string> Notes { get; init; }

    /// <summary>How often the lines are played, one time after another.</summary>
    [Range(1)]
    public int Times { get; init; } = 1;

    /// <summary>The beat it comes in at.</summary>
    public float At { get; init; }

    public float Bar { get; init; } = 4;

    public float Volume { get; init; } = 1;

    /// <summary>-1 is left, 1 is right.</summary>
    public float Pan { get; init; }
}
