namespace Ondrel.Engine;

/// <summary>
/// Adds up everything that plays. It runs on the device's own thread, where it neither allocates nor waits for the game.
/// </summary>
internal sealed class Mixer(IEnumerable<SoundBus> buses)
{
    private const int Most = 64,
        Part = 512;

    /// <summary>Above this level all sounds step back together, and return slowly, so that many at once never clip.</summary>
    private const float Loud = .75f,
        StepBack = 1 / (.001f * Recording.Rate),
        Return = 1 / (.2f * Recording.Rate);

    /// <summary>What comes too fast for that is bent below this one.</summary>
    private const float Loudest = .94f;

    private readonly Voice?[] voices = new Voice?[Most];
    private readonly Way[] ways = [.. buses.Select(static bus => new Way(bus))];
    private readonly float[] sum = new float[Part * 2];
    private float gain = 1;

    /// <summary>Called by the game. When sixty-four sounds play, nobody misses another one.</summary>
    public void Add(Voice voice)
    {
        for (var i = 0; i < Most; i++)
            if (Interlocked.CompareExchange(ref voices[i], voice, null) is null)
                return;
    }

    /// <summary>Has long sounds read from the disk at every tick, for which the device's thread can't wait.</summary>
    public async Task ReadAhead(PeriodicTimer timer)
    {
        while (await timer.WaitForNextTickAsync())
            foreach (var voice in voices)
                voice?.ReadAhead();
    }

    public void Fill(Span<float> output)
    {
        output.Clear();
        for (; output.Length > 0; output = output[Math.Min(output.Length, Part * 2)..])
        {
            var part = output[..Math.Min(output.Length, Part * 2)];
            foreach (var way in ways)
                Mix(way, part);
            for (var i = 0; i < part.Length; i += 2)
            {
                var wanted = Loud / MathF.Max(Loud, MathF.Max(MathF.Abs(part[i]), MathF.Abs(part[i + 1])));
                gain += (wanted - gain) * (wanted < gain ? StepBack : Return);
                part[i] = Bend(part[i] * gain);
                part[i + 1] = Bend(part[i + 1] * gain);
            }
        }
    }

    private static float Bend(float sample) =>
        MathF.Abs(sample) is > Loud and var size
            ? MathF.CopySign(Loud + (Loudest - Loud) * MathF.Tanh((size - Loud) / (Loudest - Loud)), sample)
            : sample;

    private void Mix(Way way, Span<float> output)
    {
        var part = sum.AsSpan(0, output.Length);
        part.Clear();
        if (!way.IsSilent)
            for (var i = 0; i < Most; i++)
                if (Volatile.Read(ref voices[i]) is { } voice && voice.Bus == way.Bus && !voice.Mix(part))
                    Volatile.Write(ref voices[i], null);
        way.Pass(part, output);
    }

    /// <summary>A bus as it sounds: it follows what the game sets within a few hundredths of a second, without clicks.</summary>
    private sealed class Way(SoundBus bus)
    {
        private const float Haste = 1 / (.03f * Recording.Rate),
            Open = 1;

        private float gain = bus.Gain,
            opening = Open,
            left,
            right,
            left2,
            right2;

        public SoundBus Bus => bus;

        public bool IsSilent => bus.IsPaused && gain < .001f;

        public void Pass(ReadOnlySpan<float> from, Span<float> to)
        {
            var wanted = bus.IsPaused ? 0 : bus.Gain;
            var wantedOpening = bus.Snapshot is { Cutoff: > 0 } snapshot
                ? 1 - MathF.Exp(-MathF.Tau * snapshot.Cutoff / Recording.Rate)
                : Open;
            for (var i = 0; i < from.Length; i += 2)
            {
                gain += (wanted - gain) * Haste;
                opening += (wantedOpening - opening) * Haste;
                left += (from[i] - left) * opening;
                right += (from[i + 1] - right) * opening;
                left2 += (left - left2) * opening;
                right2 += (right - right2) * opening;
                to[i] += left2 * gain;
                to[i + 1] += right2 * gain;
            }
        }
    }
}
