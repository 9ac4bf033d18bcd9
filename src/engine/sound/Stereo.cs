using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Sound in the making.</summary>
internal sealed class Stereo(int capacity)
{
    public float[] Left { get; } = new float[capacity];

    public float[] Right { get; } = new float[capacity];

    public int Length { get; private set; } = capacity;

    /// <summary>Makes room for another sound that is no longer than the longest.</summary>
    public void Begin(int length)
    {
        Length = length;
        Left.AsSpan(0, length).Clear();
        Right.AsSpan(0, length).Clear();
    }

    /// <summary>Adds a few samples in one go; what lies beyond the end is dropped.</summary>
    public void Add(int at, Vector<float> left, Vector<float> right)
    {
        if (at + Vector<float>.Count > Length)
            return;
        (new Vector<float>(Left, at) + left).CopyTo(Left, at);
        (new Vector<float>(Right, at) + right).CopyTo(Right, at);
    }

    public void Add(Stereo other, int at)
    {
        for (int i = 0, count = Math.Min(other.Length, Length - at); i < count; i++)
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

    /// <summary>Peaks above the bend are pressed together, so that none goes beyond the peak.</summary>
    public void Amplify(float gain, float bend, float peak)
    {
        foreach (var side in (float[][])[Left, Right])
            for (var i = 0; i < Length; i++)
            {
                side[i] *= gain;
                if (MathF.Abs(side[i]) is var size && size > bend)
                    side[i] = MathF.CopySign(bend + (peak - bend) * MathF.Tanh((size - bend) / (peak - bend)), side[i]);
            }
    }

    /// <summary>Takes away what lies below hearing, a constant offset above all.</summary>
    public void RemoveOffset()
    {
        foreach (var side in (float[][])[Left, Right])
        {
            float before = 0,
                result = 0;
            for (var i = 0; i < Length; i++)
            {
                result = side[i] - before + .997f * result;
                before = side[i];
                side[i] = result;
            }
        }
    }

    /// <summary>Lifts the treble by up to 7 decibels: a few pure tones alone sound as if through a wall.</summary>
    public void Brighten()
    {
        const float hertz = 2500,
            lift = 1.5f;
        var pull = 1 - MathF.Exp(-MathF.Tau * hertz / Recording.Rate);
        foreach (var side in (float[][])[Left, Right])
        {
            var low = 0f;
            for (var i = 0; i < Length; i++)
            {
                low += (side[i] - low) * pull;
                side[i] += (side[i] - low) * lift;
            }
        }
    }
}
