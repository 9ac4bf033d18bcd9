using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Sound in the making.</summary>
internal sealed class Stereo(int length)
{
    public float[] Left { get; } = new float[length];

    public float[] Right { get; } = new float[length];

    public int Length => length;

    /// <summary>Adds a few samples in one go; what lies beyond the end is dropped.</summary>
    public void Add(int at, Vector<float> left, Vector<float> right)
    {
        if (at + Vector<float>.Count > length) return;
        (new Vector<float>(Left, at) + left).CopyTo(Left, at);
        (new Vector<float>(Right, at) + right).CopyTo(Right, at);
    }

    public void Add(Stereo other, int at)
    {
        for (int i = 0, count = Math.Min(other.Length, length - at); i < count; i++)
        {
            Left[at + i] += other.Left[i];
            Right[at + i] += other.Right[i];
        }
    }

    public void Scale(int at, float gain)
    {
        Left[at] *= gain;
        Right[at] *= gain;
    }

    public float Loudest()
    {
        var loudest = 1e-6f;
        for (var i = 0; i < length; i++) loudest = MathF.Max(loudest, MathF.Max(MathF.Abs(Left[i]), MathF.Abs(Right[i])));
        return loudest;
    }

    /// <summary>Takes away what lies below hearing, a constant offset above all.</summary>
    public void RemoveOffset()
    {
        foreach (var side in (float[][])[Left, Right])
        {
            float before = 0, result = 0;
            for (var i = 0; i < length; i++)
            {
                result = side[i] - before + .997f * result;
                (before, side[i]) = (side[i], result);
            }
        }
    }
}
