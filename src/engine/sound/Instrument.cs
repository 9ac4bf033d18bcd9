namespace Ondrel.Engine;

/// <summary>One pure tone of an instrument. It sinks by 60 decibels in its ring, given for middle C; 0 holds the note.</summary>
public readonly record struct Partial(float Ratio, float Level, float Ring);

/// <summary>A band of noise around a multiple of the note, some octaves wide.</summary>
public readonly record struct Noise(float Ratio, float Octaves, float Level, float Ring);

/// <summary>A band of noise that stays where it is whatever the note, as a blow's crack does. 0 seconds hold it.</summary>
public readonly record struct Hiss(float Hertz, float Octaves, float Level, float Seconds);

/// <summary>A resonance of a throat, in hertz at the beginning and at the end of a note.</summary>
public readonly record struct Formant(float From, float To, float Octaves, float Level);

/// <summary>How often a second a voice falters, and by what share.</summary>
public readonly record struct Growl(float Hertz, float Depth);

/// <summary>How a note becomes sound: a few pure tones and bands of noise that come and go, or a voice.</summary>
[Kind("instruments")]
public sealed class Instrument : DataAsset
{
    public IReadOnlyList<Partial> Partials { get; init; } = [];

    public IReadOnlyList<Noise> Noises { get; init; } = [];

    public IReadOnlyList<Hiss> Hisses { get; init; } = [];

    /// <summary>With these the note is also spoken, howled or growled by a throat.</summary>
    public IReadOnlyList<Formant> Formants { get; init; } = [];

    public Growl Growl { get; init; }

    /// <summary>How much air a voice has beside its tone.</summary>
    public float Breath { get; init; }

    /// <summary>The share by which each swing of a voice strays from its pitch.</summary>
    public float Unsteady { get; init; }

    public float Attack { get; init; } = .002f;

    /// <summary>Lets higher partials come in later, by this many attacks per octave, as breath builds up in brass.</summary>
    public float Bloom { get; init; }

    /// <summary>How much duller yet a soft note is, in each octave above it.</summary>
    public float Touch { get; init; }

    /// <summary>How long a held note takes to go once it is over.</summary>
    public float Release { get; init; } = .3f;

    /// <summary>Semitones from the note where it starts, and the seconds it takes to arrive.</summary>
    public float Slide { get; init; }

    public float SlideSeconds { get; init; } = .1f;

    /// <summary>In cents, five times a second, once a note has been held for a while.</summary>
    public float Vibrato { get; init; }

    /// <summary>In cents: every tone sounds twice, a little apart, on both sides.</summary>
    public float Chorus { get; init; }

    /// <summary>How far the instrument's notes are strewn between left and right.</summary>
    public float Width { get; init; }
}
