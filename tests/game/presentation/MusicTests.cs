/*
 * Checks written music in two ways. The first test reads the scores of all looping pieces, cuts
 * them into bars and measures how much each instrument repeats. The second records a single note
 * and compares its loudness early and late.
 */
using System.Text.RegularExpressions;

namespace Ondrel.Tests;

public sealed partial class MusicTests
{
    /// <summary>
    /// A share of bars: 20 bars with 12 different ones give 1 - 12 / 20 = .4 and pass, with 10 they
    /// give .5 and fail. Repeats through Times count too.
    /// </summary>
    private const double MostRepeated = .45;

    /// <summary>An hour of play hears a piece many times over.</summary>
    [Fact]
    public void What_an_instrument_plays_is_mostly_new()
    {
        using var world = Game.NewWorld(1);
        var pieces = world.Assets.All<SoundEvent>().Where(static sound => sound is { Bus: BusName.Music, LoopBeats: > 0 }).ToList();
        Assert.NotEmpty(pieces);
        Assert.Empty(
            from piece in pieces
            from parts in piece.Parts.GroupBy(static part => part.Instrument.Name)
            let bars = parts.SelectMany(Bars).ToList()
            let repeated = 1 - (double)bars.Distinct().Count() / bars.Count
            where repeated > MostRepeated
            select $"{piece.Name}: {repeated:P0} of what {parts.Key} plays was heard before"
        );
    }

    [Fact]
    public void A_held_note_swells_from_one_mark_to_the_next()
    {
        var pipe = new Instrument { Partials = [new(1, 1, 0)] };
        var sound = new SoundEvent { Parts = [new() { Instrument = pipe, Notes = ["<0.1> A4:1 <1>"] }], Room = 0 };
        var samples = sound.Record();
        // The marks differ tenfold, but both windows lie inside the note, so less is heard. A
        // second holds 96000 values, 48000 for each side, and a window .1 seconds.
        Assert.InRange(Loudest(.8f) / Loudest(.1f), 3, 8);

        double Loudest(float second) =>
            samples.AsSpan((int)(second * 96000), 9600).ToArray().Max(static sample => Math.Abs((double)sample));
    }

    /// <summary>The notes of each bar in which there are any, however strongly they are played.</summary>
    private static IEnumerable<string> Bars(ScorePart part) =>
        Enumerable
            .Repeat(Strength.Replace(string.Join(' ', part.Notes), ""), part.Times)
            .SelectMany(static notes => notes.Split('|', StringSplitOptions.TrimEntries))
            .Where(static bar => bar.Any(char.IsLetter));

    /// <summary>
    /// Takes neighbouring spaces along, so "&lt;0.1&gt; A4:1 &lt;1&gt;" becomes "A4:1" and equals
    /// the same bar without marks.
    /// </summary>
    [GeneratedRegex(@"\*[\d.]+|<[\d.]+> ?| <[\d.]+>")]
    private static partial Regex Strength { get; }
}
