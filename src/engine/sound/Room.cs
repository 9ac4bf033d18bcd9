/*
 * Adds reverberation to a stereo mix with eight delay lines of different lengths. The constructor
 * turns the decay time into line lengths and losses. Fill then takes the frames in order: it reads
 * what each line held one delay ago, dulls and weakens it, mixes it across the lines and writes it
 * back with the dry sound. The memory is not cleared between calls, so one Room serves one mix.
 */
using System.Runtime.Intrinsics;

namespace Ondrel.Engine;

/// <summary>Eight echoes that feed each other and grow duller: a room that a sound stands in.</summary>
internal sealed class Room
{
    private const int Echoes = 8,
        Longest = 8192;
    private const float Dullness = .35f;

    private static readonly float[] Milliseconds = [23.1f, 27.7f, 31.3f, 37.9f, 41.1f, 45.7f, 50.3f, 56.9f];

    /// <summary>Every second echo stands on the left.</summary>
    private static readonly Vector256<float> FromLeft = Vector256.Create(1f, 0, 1, 0, 1, 0, 1, 0),
        FromRight = Vector256.Create(0f, 1, 0, 1, 0, 1, 0, 1),
        ToLeft = Vector256.Create(1f, 0, -1, 0, 1, 0, -1, 0),
        ToRight = Vector256.Create(0f, 1, 0, -1, 0, 1, 0, -1);

    private readonly float[] memory = new float[Longest * Echoes];
    private readonly int[] delays = new int[Echoes];
    private readonly Vector256<float> fall;

    public Room(float seconds)
    {
        var size = Math.Clamp(.4f + seconds * .35f, .5f, 1.6f);
        for (var i = 0; i < Echoes; i++)
        {
            var delay = Milliseconds[i] * size / 1000;
            delays[i] = (int)(delay * Recording.Rate);
            // A line loses 60 decibels in the given seconds, whatever its length. For .5 seconds
            // the first line takes 13.3 milliseconds and keeps .83 a round; for 0 seconds it keeps
            // nothing.
            fall = fall.WithElement(i, MathF.Pow(10, -3 * delay / seconds));
        }
    }

    /// <summary>Adds what the room gives back, as a share of the sound itself.</summary>
    public void Fill(Stereo sound, float share)
    {
        var dull = Vector256<float>.Zero;
        Span<float> late = stackalloc float[Echoes];
        for (var frame = 0; frame < sound.Length; frame++)
        {
            // The mask wraps negative indices too: frame 0 with a delay of 637 reads slot 7555,
            // still silent. That needs Longest to be a power of two above the longest delay, about
            // 4369.
            for (var i = 0; i < Echoes; i++)
                late[i] = memory[(frame - delays[i] & Longest - 1) * Echoes + i];
            dull += (Vector256.Create<float>(late) - dull) * (1 - Dullness);
            var heard = dull * fall;
            // Taking a quarter of the sum from each line spreads the echoes without adding energy.
            // The dry sound must be read before the echo is added to it below.
            var fresh =
                heard - Vector256.Create(Vector256.Sum(heard) * 2 / Echoes) + FromLeft * sound.Left[frame] + FromRight * sound.Right[frame];
            fresh.CopyTo(memory, (frame & Longest - 1) * Echoes);
            sound.Left[frame] += share * Vector256.Dot(heard, ToLeft);
            sound.Right[frame] += share * Vector256.Dot(heard, ToRight);
        }
    }
}
