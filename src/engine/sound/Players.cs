namespace Ondrel.Engine;

/// <summary>People who play together: they lean on the beat, and none of them is exactly on it.</summary>
internal static class Players
{
    private const float Seconds = .01f,
        Decibels = 1.5f;

    public static void Play(Span<Note> notes, float beat)
    {
        var chance = new RandomStream(notes.Length);
        foreach (ref var note in notes)
        {
            var lean = Lean((note.Start / beat - note.Part.At) % note.Part.Bar);
            note = (note with { Start = MathF.Max(0, note.Start + chance.Float(-Seconds, Seconds)) }).Louder(
                lean * MathF.Pow(10, chance.Float(-Decibels, Decibels) / 20)
            );
        }
    }

    /// <summary>How strongly a note is played at that beat of a bar.</summary>
    private static float Lean(float beat) =>
        beat < .01f ? 1
        : beat % 1 is < .01f or > .99f ? .9f
        : beat % .5f is < .01f or > .49f ? .82f
        : .76f;
}
