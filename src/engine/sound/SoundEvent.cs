namespace Ondrel.Engine;

/// <summary>Effects, the interface, music and ambience: each is <c>bus:/</c> and its name.</summary>
public enum BusName
{
    SFX,
    UI,
    Music,
    Amb,
}

/// <summary>
/// A sound by name: a short score for synthesised instruments and how it is played. Compared by identity; none is
/// silence.
/// </summary>
[Kind("sound")]
public sealed class SoundEvent : DataAsset
{
    internal const int MostTakes = 4;

    /// <summary>Beats a minute. At 60 all times of the score are seconds.</summary>
    [Range(1, 1000)]
    public float Tempo { get; init; } = 60;

    public IReadOnlyList<ScorePart> Parts { get; init; } = [];

    /// <summary>How much of the sound the room gives back, and for how many seconds.</summary>
    public float Room { get; init; } = .15f;

    [Range(0, 30)]
    public float RoomSeconds { get; init; } = .5f;

    /// <summary>
    /// How loud the sound is made, in LUFS: a long piece as a whole, a short sound in its loudest moment.
    /// </summary>
    public float Loudness { get; init; } = -16;

    /// <summary>Each time it is played it differs by up to this share in pitch and these decibels.</summary>
    public float PitchVariation { get; init; } = .03f;

    public float VolumeVariation { get; init; } = 1.5f;

    /// <summary>In beats: from here it begins again while its end is still ringing. 0 for a sound that is played once.</summary>
    public float LoopBeats { get; init; }

    /// <summary>Where a loop comes in, one after another each time it is started, so that all of it is heard in short plays.</summary>
    public IReadOnlyList<float> EntryBeats { get; init; } = [];

    /// <summary>The parameter that, once above zero, lets a loop run out.</summary>
    public string ReleasedBy { get; init; } = "release";

    public float FadeOutSeconds { get; init; } = .15f;

    public BusName Bus { get; init; }

    /// <summary>Recordings of the same notes. A short sound that is often heard would tire with one.</summary>
    public int Takes => IsShort ? MostTakes : 1;

    /// <summary>Until the last note and the room are silent.</summary>
    internal float Seconds => field > 0 ? field : field = Synthesizer.Seconds(this);

    internal bool IsShort => LoopBeats == 0 && Seconds <= Recording.SecondsAhead;

    internal float LoopSeconds => LoopBeats * 60 / Tempo;

    /// <summary>Makes one of its takes: samples for left and right in turn, 48000 of each a second.</summary>
    public short[] Record(int take = 0) => Synthesizer.Render(this, take);

    protected internal override void Check(AssetCheck check)
    {
        var notes = Score.Read(this, mistake => check.That(holds: false, mistake, nameof(Parts)));
        check.That(notes.Count > 0, $"{Name} has no notes", nameof(Parts));
        check.That(EntryBeats.All(beat => beat >= 0 && beat < LoopBeats), $"{Name} comes in outside its loop", nameof(EntryBeats));
    }
}
