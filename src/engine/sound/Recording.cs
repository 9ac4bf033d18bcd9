using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>
/// A finished sound: pairs of samples for left and right, in parts of a third of a second. Of a long one that lies in a file, only
/// what will soon be heard is in memory.
/// </summary>
internal sealed class Recording
{
    public const int Rate = 48000,
        SecondsAhead = 2;

    private const int PartFrames = 1 << 14,
        FrameBytes = 2 * sizeof(short);

    private readonly short[]?[] parts;
    private readonly long start;
    private FileStream? file;

    public Recording(ReadOnlySpan<short> samples, int loopFrames)
        : this(samples.Length / 2, loopFrames)
    {
        for (var i = 0; i < parts.Length; i++)
            parts[i] = samples.Slice(i * PartFrames * 2, SamplesOf(i)).ToArray();
    }

    /// <param name="file">Stands where the samples begin. That of a long sound stays open until nobody plays it any more.</param>
    public Recording(FileStream file, int loopFrames)
        : this((int)((file.Length - file.Position) / FrameBytes), loopFrames)
    {
        this.file = file;
        start = file.Position;
        if (Frames > SecondsAhead * Rate)
            return;
        ReadAhead(place: 0);
        file.Dispose();
        this.file = null;
    }

    private Recording(int frames, int loopFrames)
    {
        Frames = frames;
        LoopFrames = loopFrames;
        parts = new short[]?[(frames + PartFrames - 1) / PartFrames];
    }

    public int Frames { get; }

    /// <summary>Where a loop begins again, while what follows still rings. 0 for none.</summary>
    public int LoopFrames { get; }

    /// <summary>The sound at a place between two frames. Where the disk was too slow, there is silence.</summary>
    public (float Left, float Right) At(double place)
    {
        const float scale = 1f / short.MaxValue;
        var frame = (int)place;
        if (parts[frame / PartFrames] is not { } samples)
            return default;
        var at = frame % PartFrames * 2;
        var between = (float)(place - frame);
        return (
            (samples[at] + (samples[at + 2] - samples[at]) * between) * scale,
            (samples[at + 1] + (samples[at + 3] - samples[at + 1]) * between) * scale
        );
    }

    /// <summary>Reads on for somebody who has come to this place, and lets go of what lies behind.</summary>
    public void ReadAhead(double place)
    {
        if (file is null)
            return;
        for (var i = 0; i < parts.Length; i++)
        {
            // A loop begins again while its end still rings.
            if (IsNear(i, place) || IsNear(i, place - LoopFrames) || IsNear(i, place + LoopFrames))
                parts[i] ??= Read(file, i);
            else
                parts[i] = null;
        }
    }

    private static bool IsNear(int part, double place) =>
        part * PartFrames < place + SecondsAhead * Rate && (part + 1) * PartFrames > place;

    /// <summary>One frame more than the part has: its last one leads towards the next part.</summary>
    private int SamplesOf(int part) => Math.Min(PartFrames + 1, Frames - part * PartFrames) * 2;

    private short[]? Read(FileStream from, int part)
    {
        var samples = new short[SamplesOf(part)];
        try
        {
            from.Position = start + (long)part * PartFrames * FrameBytes;
            from.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
            return samples;
        }
        catch (IOException)
        {
            return null;
        }
    }
}
