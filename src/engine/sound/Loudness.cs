namespace Ondrel.Engine;

/// <summary>Loudness as people hear it (ITU-R BS.1770), in LUFS.</summary>
internal static class Loudness
{
    private const int Window = Recording.Rate * 2 / 5,
        Hop = Window / 4,
        Long = Recording.Rate * 10;

    /// <summary>The loudest 0.4 seconds of a short sound, or a long piece as a whole without its quiet passages.</summary>
    public static float Measure(Stereo sound)
    {
        var hops = new double[sound.Length / Hop + 4];
        foreach (var side in (float[][])[sound.Left, sound.Right])
            AddPower(side, hops);
        var windows = new double[hops.Length - 3];
        for (var i = 0; i < windows.Length; i++)
            windows[i] = (hops[i] + hops[i + 1] + hops[i + 2] + hops[i + 3]) / Window;
        if (sound.Length < Long)
            return Level(windows.Max());
        var gate = windows.Average() / 10;
        return Level(windows.Where(window => window > gate).Average());
    }

    private static float Level(double power) => (float)(-.691 + 10 * Math.Log10(power + 1e-12));

    /// <summary>Weighs a channel as the ear does, by the standard's two filters for 48000 samples a second.</summary>
    private static void AddPower(float[] side, double[] hops)
    {
        double x1 = 0,
            x2 = 0,
            y1 = 0,
            y2 = 0,
            z1 = 0,
            z2 = 0;
        for (var i = 0; i < side.Length; i++)
        {
            double x = side[i];
            var y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2 + 1.69065929318241 * y1 - .73248077421585 * y2;
            var z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - .99007225036621 * z2;
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            z2 = z1;
            z1 = z;
            hops[i / Hop] += z * z;
        }
    }
}
