/*
 * Records sounds from the game's assets and measures the samples, which hold left and right in
 * turn. Faults checks one take for loudness, clicks and clipping, with Loudness weighing it
 * through two filters. Colour turns a recording into band levels by way of Spectrum, and Distance
 * compares two of them. The measuring methods keep nothing between calls, so the sounds can be
 * worked through in parallel.
 */
using System.Numerics;

namespace Ondrel.Tests;

/// <summary>Hears the game's short sounds as they are recorded.</summary>
public sealed class RecordingTests : IDisposable
{
    /// <summary>
    /// Samples a second for each side, and the .4 seconds of the loudness window: 48000 * 2 / 5 =
    /// 19200.
    /// </summary>
    private const int Rate = 48000,
        Fleeting = Rate * 2 / 5;

    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    [Fact]
    public void Each_short_sound_is_as_loud_as_it_asks_for_and_begins_and_ends_without_a_click()
    {
        var mistakes = world
            .Assets.All<SoundEvent>()
            .Where(static sound => sound.Takes > 1)
            .AsParallel()
            .SelectMany(static (sound, index) => Faults(sound, take: index % sound.Takes).Select(fault => $"{sound.Name} {fault}"));
        Assert.Empty(mistakes);
    }

    [Fact]
    public void A_short_sound_is_never_recorded_alike_and_a_long_one_once()
    {
        var knock = world.Assets.Find<SoundEvent>("DieKnock")!;
        var takes = Enumerable.Range(0, knock.Takes).Select(knock.Record).ToList();
        Assert.Equal(4, takes.Count);
        Assert.Equal(
            4,
            takes
                .Select(static take => BitConverter.ToString([.. take.Take(Fleeting).Select(static sample => (byte)sample)]))
                .Distinct()
                .Count()
        );
        // The same take number gives the same samples again.
        Assert.Equal(takes[1], knock.Record(1));
        Assert.Equal(1, world.Assets.Find<SoundEvent>("TitleMusic")!.Takes);
    }

    [Fact]
    public void No_two_beasts_sound_alike()
    {
        const double alike = 2.5;
        var voices = world
            .Assets.All<EnemySFXData>()
            .Select(static beast => beast.EnemyAttack)
            .OfType<SoundEvent>()
            .AsParallel()
            .Select(static sound => (sound.Name, Colour: Colour(sound.Record())))
            .ToList();
        var pairs =
            from one in voices
            from other in voices
            where string.CompareOrdinal(one.Name, other.Name) < 0 && Distance(one.Colour, other.Colour) < alike
            select $"{one.Name} and {other.Name}";
        Assert.Empty(pairs);
        Assert.Distinct(voices.Select(static voice => voice.Name));
    }

    private static IEnumerable<string> Faults(SoundEvent sound, int take)
    {
        const int silence = 40;
        var samples = sound.Record(take);
        // Off in either direction counts; the message gives only the amount.
        if (Math.Abs(Loudness(samples) - sound.Loudness) is > .3 and var missing)
            yield return $"is {missing:0.0} decibels off";
        // The first and last value of each side. The cast matters, since Math.Abs throws on the
        // lowest short.
        if (samples[..2].Concat(samples[^2..]).Any(static sample => Math.Abs((int)sample) > silence))
            yield return "clicks";
        if (samples.Max() >= short.MaxValue)
            yield return "is cut off at the top";
    }

    /// <summary>The loudest 0.4 seconds, as the ear weighs them (ITU-R BS.1770).</summary>
    private static double Loudness(short[] samples)
    {
        var power = new double[samples.Length / 2 + Fleeting];
        foreach (var side in (int[])[0, 1])
        {
            // Filters remember earlier samples, so each side needs new ones. These coefficients
            // hold only at 48000 samples a second.
            Filter shelf = new(1.53512485958697, -2.69169619, 1.19839281085285, -1.69065929318241, .73248077421585),
                bass = new(1, -2, 1, -1.99004745483398, .99007225036621);
            for (var i = 0; i < samples.Length / 2; i++)
                power[i] += Math.Pow(bass.Pass(shelf.Pass(samples[i * 2 + side] / (double)short.MaxValue)), 2);
        }
        double sum = 0,
            loudest = 0;
        for (var i = 0; i < power.Length; i++)
        {
            // A running sum: the newest value enters and the one 19200 places back leaves.
            sum += power[i] - (i >= Fleeting ? power[i - Fleeting] : 0);
            loudest = Math.Max(loudest, sum);
        }
        // Divides by the full window even if the sound is shorter. Silence gives minus infinity,
        // which Faults reports.
        return -.691 + 10 * Math.Log10(loudest / Fleeting);
    }

    /// <summary>The share of each third of an octave from 100 hertz on, in decibels.</summary>
    private static double[] Colour(short[] samples)
    {
        // Must be a power of two for Spectrum. It spans about .68 seconds; shorter sounds are
        // filled up with zeros, longer ones cut.
        const int size = 1 << 15;
        var waves = new Complex[size];
        for (var i = 0; i < Math.Min(size, samples.Length / 2); i++)
            waves[i] = samples[i * 2] + samples[i * 2 + 1];
        var bands = new double[20];
        foreach (var (i, wave) in Spectrum(waves).Take(size / 2).Index())
            if (Math.Floor(3 * Math.Log2(i * (double)Rate / size / 100)) is >= 0 and < 20 and var band)
                bands[(int)band] += wave.Magnitude * wave.Magnitude;
        // Shares take overall loudness out of the comparison. The small addend stops an empty band
        // at -40 decibels.
        return [.. bands.Select(band => 10 * Math.Log10(band / bands.Sum() + 1e-4))];
    }

    /// <summary>
    /// A fast Fourier transform that halves its input until one value is left, so the length must
    /// be a power of two. Two values a and b give a + b and a - b.
    /// </summary>
    private static Complex[] Spectrum(Complex[] waves)
    {
        if (waves.Length == 1)
            return waves;
        var half = waves.Length / 2;
        var even = Spectrum([.. waves.Where(static (_, i) => i % 2 == 0)]);
        var odd = Spectrum([.. waves.Where(static (_, i) => i % 2 == 1)]);
        var result = new Complex[waves.Length];
        for (var i = 0; i < half; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.PI * i / half) * odd[i];
            result[i] = even[i] + turned;
            result[i + half] = even[i] - turned;
        }
        return result;
    }

    private static double Distance(double[] one, double[] other) => Math.Sqrt(one.Zip(other, static (a, b) => (a - b) * (a - b)).Average());

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first,
            second;

        public double Pass(double sample)
        {
            var result = b0 * sample + first;
            // Needs second from the sample before, so it must come ahead of the next line.
            first = b1 * sample - a1 * result + second;
            second = b2 * sample - a2 * result;
            return result;
        }
    }
}
