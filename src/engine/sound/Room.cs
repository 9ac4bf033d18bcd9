namespace Ondrel.Engine;

/// <summary>Eight echoes that feed each other and grow duller: a room that a sound stands in.</summary>
internal sealed class Room
{
    private const int Lines = 8;
    private const float Dullness = .35f;

    private static readonly float[] Milliseconds = [23.1f, 27.7f, 31.3f, 37.9f, 41.1f, 45.7f, 50.3f, 56.9f];

    private readonly float[][] lines = new float[Lines][];
    private readonly float[] fall = new float[Lines], dull = new float[Lines], heard = new float[Lines];
    private readonly int[] places = new int[Lines];

    public Room(float seconds)
    {
        var size = Math.Clamp(.4f + seconds * .35f, .5f, 1.6f);
        for (var i = 0; i < Lines; i++)
        {
            var delay = Milliseconds[i] * size / 1000;
            lines[i] = new float[(int)(delay * Recording.Rate)];
            fall[i] = MathF.Pow(10, -3 * delay / seconds);
        }
    }

    /// <summary>Adds what the room gives back, as a share of the sound itself.</summary>
    public void Fill(Stereo sound, float share)
    {
        for (var frame = 0; frame < sound.Length; frame++)
        {
            var sum = 0f;
            for (var i = 0; i < Lines; i++)
            {
                dull[i] += (lines[i][places[i]] - dull[i]) * (1 - Dullness);
                heard[i] = dull[i] * fall[i];
                sum += heard[i];
            }
            sum *= 2f / Lines;
            var (left, right) = (sound.Left[frame], sound.Right[frame]);
            for (var i = 0; i < Lines; i++)
            {
                lines[i][places[i]] = (i % 2 == 0 ? left : right) + heard[i] - sum;
                if (++places[i] == lines[i].Length) places[i] = 0;
            }
            sound.Left[frame] += share * (heard[0] - heard[2] + heard[4] - heard[6]);
            sound.Right[frame] += share * (heard[1] - heard[3] + heard[5] - heard[7]);
        }
    }
}
