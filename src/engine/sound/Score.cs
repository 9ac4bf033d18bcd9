using System.Globalization;

namespace Ondrel.Engine;

/// <summary>A note, ready to be played: when, how long, how high in hertz, how strongly.</summary>
internal readonly record struct Note(ScorePart Part, float Start, float Seconds, float Pitch, float Strength);

/// <summary>Reads the notes of a sound's parts. A part is heard up to its first mistake.</summary>
internal static class Score
{
    private const string Steps = "C D EF G A B";

    public static List<Note> Read(SoundEvent sound, Action<string>? report = null)
    {
        List<Note> notes = [];
        // One that the content doesn't have was reported by whoever read the content.
        foreach (var part in sound.Parts.Where(static part => part.Instrument is not null))
        {
            try
            {
                Read(part, 60 / sound.Tempo, notes);
            }
            catch (FormatException mistake)
            {
                report?.Invoke($"{part.Instrument}: {mistake.Message}");
            }
        }
        return notes;
    }

    private static void Read(ScorePart part, float beat, List<Note> notes)
    {
        float at = 0,
            length = 1;
        foreach (
            var word in Enumerable
                .Repeat(part.Notes, part.Times)
                .SelectMany(static lines => lines)
                .SelectMany(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        )
        {
            if (word == "|")
            {
                if (MathF.Abs(at / part.Bar - MathF.Round(at / part.Bar)) > .001f)
                    throw new FormatException($"A bar ends at beat {at}");
                continue;
            }
            var (pitches, strength) = Cut(word, '*', 1);
            (pitches, length) = Cut(pitches, ':', length);
            if (pitches != "-")
                foreach (var pitch in pitches.Split('+'))
                    notes.Add(new(part, (part.At + at) * beat, length * beat, Frequency(pitch), strength * part.Volume));
            at += length;
        }
    }

    private static (string Before, float Number) Cut(string word, char mark, float otherwise) =>
        word.IndexOf(mark) is >= 0 and var at
            ? (word[..at], float.Parse(word.AsSpan(at + 1), CultureInfo.InvariantCulture))
            : (word, otherwise);

    /// <summary>A4 is 440 hertz.</summary>
    private static float Frequency(string pitch)
    {
        var (step, change) = pitch switch
        {
            [var letter, >= '0' and <= '9'] => (Steps.IndexOf(letter), 0),
            [var letter, '#', >= '0' and <= '9'] => (Steps.IndexOf(letter), 1),
            [var letter, 'b', >= '0' and <= '9'] => (Steps.IndexOf(letter), -1),
            _ => (-1, 0),
        };
        if (step < 0)
            throw new FormatException($"{pitch} is no note");
        return 440 * MathF.Pow(2, (step + change - 9) / 12f + pitch[^1] - '4');
    }
}
