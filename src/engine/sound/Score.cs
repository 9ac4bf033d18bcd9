using System.Globalization;

namespace Ondrel.Engine;

/// <summary>A note, ready to be played: when, how long, how high in hertz, how strongly.</summary>
internal readonly record struct Note(ScorePart Part, float Start, float Seconds, float Pitch, float Strength);

/// <summary>Reads the notes of a sound's parts.</summary>
internal static class Score
{
    private const string Steps = "C D EF G A B";

    public static List<Note> Read(SoundEvent sound)
    {
        List<Note> notes = [];
        var beat = 60 / sound.Tempo;
        foreach (var part in sound.Parts)
        {
            float at = 0, length = 1;
            foreach (var word in part.Notes.SelectMany(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            {
                if (word == "|")
                {
                    if (MathF.Abs(at / part.Bar - MathF.Round(at / part.Bar)) > .001f)
                        throw new FormatException($"{sound.Name}: {part.Instrument}'s bar is not full at beat {at}");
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
        return notes;
    }

    private static (string Before, float Number) Cut(string word, char mark, float otherwise) => word.IndexOf(mark) is >= 0 and var at
        ? (word[..at], float.Parse(word.AsSpan(at + 1), CultureInfo.InvariantCulture))
        : (word, otherwise);

    /// <summary>A4 is 440 hertz.</summary>
    private static float Frequency(string pitch)
    {
        var step = Steps.IndexOf(pitch[0]);
        var change = pitch[1..] switch { [_] => 0, ['#', _] => 1, ['b', _] => -1, _ => int.MinValue };
        if (step < 0 || change == int.MinValue || !char.IsAsciiDigit(pitch[^1])) throw new FormatException($"{pitch} is no note");
        return 440 * MathF.Pow(2, (step + change - 9) / 12f + pitch[^1] - '4');
    }
}
