namespace Ondrel.Engine;

/// <summary>A finished sound: pairs of samples for left and right.</summary>
internal sealed class Recording(short[] samples, int loopFrames)
{
    public const int Rate = 48000;

    public short[] Samples => samples;

    public int Frames => samples.Length / 2;

    /// <summary>Where a loop begins again, while what follows still rings. 0 for none.</summary>
    public int LoopFrames => loopFrames;
}
