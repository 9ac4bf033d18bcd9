using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>
/// Makes sounds in the background, one after another so that the picture keeps the other cores, and keeps them in a
/// folder, so that the next start finds them ready.
/// </summary>
internal sealed class Recordings(string folder, Log log)
{
    private readonly CacheFolder cache = new(folder, log);
    private readonly TaskScheduler oneByOne = new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler;
    private readonly Dictionary<SoundEvent, WeakReference<Task<Recording>>> known = [];
    private readonly List<Task<Recording>> kept = [];

    /// <summary>The recording, or its coming. Music, which is long, is forgotten when nobody plays it any more.</summary>
    public Task<Recording> Get(SoundEvent sound)
    {
        if (known.TryGetValue(sound, out var reference) && reference.TryGetTarget(out var found))
            return found;
        // Music that is wanted now doesn't queue behind all that a first start prepares.
        var made = sound.LoopBeats > 0 ? Task.Run(() => Make(sound)) : Later(() => Make(sound));
        known[sound] = new(made);
        if (sound.LoopBeats == 0)
            kept.Add(made);
        return made;
    }

    /// <summary>Has it ready; for music it is enough to lie in the folder.</summary>
    public void Prepare(SoundEvent sound)
    {
        if (sound.LoopBeats == 0)
            Get(sound);
        else
            Later(() => cache.Has(FileOf(sound)) ? null : Make(sound));
    }

    private Task<T> Later<T>(Func<T> make) => Task.Factory.StartNew(make, CancellationToken.None, TaskCreationOptions.None, oneByOne);

    private static string FileOf(SoundEvent sound) =>
        $"{sound.Name} {Synthesizer.Version}-{Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(sound)))[..16]}";

    /// <summary>Whoever comes second for the same sound waits, and finds it in the folder.</summary>
    private Recording Make(SoundEvent sound)
    {
        lock (sound)
            return ReadOrRender(sound);
    }

    private Recording ReadOrRender(SoundEvent sound)
    {
        var file = FileOf(sound);
        if (cache.TryRead(file, Read) is { } samples)
            return new(samples, (int)(sound.LoopSeconds * Recording.Rate));
        var recording = Synthesizer.Render(sound);
        cache.Remove($"{sound.Name} *");
        cache.Write(file, stream => stream.Write(MemoryMarshal.AsBytes(recording.Samples.AsSpan())));
        return recording;
    }

    private static short[] Read(Stream stream)
    {
        var samples = new short[(stream.Length - stream.Position) / sizeof(short)];
        stream.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        return samples;
    }
}
