/*
 * Finds the sounds whose name contains the text given with --of, and writes each of their takes as
 * a 16-bit stereo WAV file. The world is made only to reach its assets. The public Write pairs
 * sounds with takes and records them in parallel; the private one puts the header before the
 * samples.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Ondrel.Look;

/// <summary>The game's sounds as files that any program plays.</summary>
internal static class SoundFiles
{
    private const int Rate = 48000,
        Channels = 2,
        SampleBytes = sizeof(short);

    public static void Write(string folder, Words words)
    {
        using var world = Game.NewWorld(1);
        var word = words.Text("--of", "");
        var recordings =
            from sound in world.Assets.All<SoundEvent>()
            where sound.Name.Contains(word)
            from take in Enumerable.Range(0, sound.Takes)
            select (sound, take);
        Parallel.ForEach(recordings, recording =>
        {
            var (sound, take) = recording;
            // Takes count from 0 but folders from 1, so take 0 lands in "1". A sound's file has
            // the same name in each folder, and only the folder tells its takes apart.
            var place = Directory.CreateDirectory(Path.Combine(folder, $"{take + 1}"));
            Write(Path.Combine(place.FullName, sound.Name + ".wav"), sound.Record(take));
        });
    }

    private static void Write(string path, short[] samples)
    {
        // What follows the size field besides the samples: 4 bytes of "WAVE", 24 of the format
        // chunk and 8 of the data chunk's head.
        const int headBytes = 36;
        using var file = new BinaryWriter(File.Create(path));
        var bytes = samples.Length * SampleBytes;
        file.Write(Encoding.ASCII.GetBytes("RIFF"));
        file.Write(headBytes + bytes);
        file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        file.Write(16);
        file.Write((short)1);
        file.Write((short)Channels);
        file.Write(Rate);
        file.Write(Rate * Channels * SampleBytes);
        file.Write((short)(Channels * SampleBytes));
        file.Write((short)(SampleBytes * 8));
        file.Write(Encoding.ASCII.GetBytes("data"));
        file.Write(bytes);
        file.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
    }
}
