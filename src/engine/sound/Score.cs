/*
 * Turns the text of a sound's parts into one list of notes. The public Read takes the parts in
 * turn, and a mistake in one doesn't keep the next from being read. The private Read walks the
 * words with a running beat and length and gathers the strength marks, then goes over its own
 * notes again to turn beats into seconds and marks into strengths.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>A note, ready to be played: when, how long, how high in hertz, how strongly from its start to its end.</summary>
internal readonly record struct Note(ScorePart Part, float Start, float Seconds, float Pitch, float Strength, float EndStrength)
{
    public Note Louder(float gain) => this with { Strength = Strength * gain, EndStrength = EndStrength * gain };
}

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
        // The span looks straight into the list's storage, so nothing may be added to the list
        // during this call.
        if (sound.Bus == BusName.Music)
            Players.Play(CollectionsMarshal.AsSpan(notes), 60 / sound.Tempo);
        return notes;
    }

    private static void Read(ScorePart part, float beat, List<Note> notes)
    {
        var first = notes.Count;
        // The mark at beat 0 gives Level something to start from when a part has no marks or its
        // first one comes later.
        List<(float At, float Level)> marks = [(0, 1)];
        float at = 0,
            length = 1;
        var words = Enumerable
            .Repeat(part.Notes, part.Times)
            .SelectMany(static lines => lines)
            .SelectMany(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        foreach (var word in words)
        {
            if (word == "|")
            {
                // The tolerance absorbs rounding from lengths such as thirds. With bars of 4, beat
                // 8 passes, while beat 7.5 lies at 1.875 bars and is refused.
                if (MathF.Abs(at / part.Bar - MathF.Round(at / part.Bar)) > .001f)
                    throw new FormatException($"A bar ends at beat {at}");
                continue;
            }
            if (word is ['<', .. var level, '>'])
            {
                marks.Add((at, float.Parse(level, CultureInfo.InvariantCulture)));
                continue;
            }
            // Strength is cut off first because it stands last: "D4:2*.5" gives .5, then 2, then
            // "D4". Strength falls back to 1 with each word, but length carries over, also from a
            // rest and into the next repeat.
            var (pitches, strength) = Cut(word, '*', 1);
            (pitches, length) = Cut(pitches, ':', length);
            if (pitches != "-")
                foreach (var pitch in pitches.Split('+'))
                    notes.Add(new(part, at, length, Frequency(pitch), strength * part.Volume, strength * part.Volume));
            at += length;
        }
        // This waits until the words are read because a swell may end at a mark behind the note.
        // The slice leaves out earlier parts, which are in seconds already. Levels are looked up
        // with the old Start and Seconds, still in beats; the .001 keeps a note that ends on a
        // mark from taking the level behind it.
        foreach (ref var note in CollectionsMarshal.AsSpan(notes)[first..])
            note = note with
            {
                Start = (part.At + note.Start) * beat,
                Seconds = note.Seconds * beat,
                Strength = note.Strength * Level(marks, note.Start),
                EndStrength = note.Strength * Level(marks, note.Start + note.Seconds - .001f),
            };
    }

    /// <summary>How loud the part is at that beat, on its way from one mark to the next.</summary>
    private static float Level(List<(float At, float Level)> marks, float beat)
    {
        var next = marks.FindIndex(mark => mark.At > beat);
        if (next < 0)
            return marks[^1].Level;
        // The next mark lies strictly later than the beat, so the division is never by zero, even
        // with two marks on one beat. Between (0, 1) and (4, .5), beat 2 gives .75.
        var (from, to) = (marks[next - 1], marks[next]);
        return float.Lerp(from.Level, to.Level, (beat - from.At) / (to.At - from.At));
    }

    private static (string Before, float Number) Cut(string word, char mark, float otherwise) =>
        word.IndexOf(mark) is >= 0 and var at
            ? (word[..at], float.Parse(word.AsSpan(at + 1), CultureInfo.InvariantCulture))
            : (word, otherwise);

    /// <summary>A4 is 440 hertz.</summary>
    private static float Frequency(string pitch)
    {
        // The place of a letter in Steps is its semitone above C, with blanks for the black keys:
        // F is 5, A is 9. An unknown letter gives -1 and is refused below.
        var (step, change) = pitch switch
        {
            [var letter, >= '0' and <= '9'] => (Steps.IndexOf(letter), 0),
            [var letter, '#', >= '0' and <= '9'] => (Steps.IndexOf(letter), 1),
            [var letter, 'b', >= '0' and <= '9'] => (Steps.IndexOf(letter), -1),
            _ => (-1, 0),
        };
        if (step < 0)
            throw new FormatException($"{pitch} is no note");
        // F#4 is 5 + 1 - 9 = -3 semitones from A4, so 440 * 2^(-3/12) = 370 hertz. The last digit
        // counts whole octaves from the fourth.
        return 440 * MathF.Pow(2, (step + change - 9) / 12f + pitch[^1] - '4');
    }
}
