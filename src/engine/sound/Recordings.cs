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
    /// <summary>Some fifty megabytes: a whole battle's. After that, all are read anew when they are next heard.</summary>
    private const int MostHeard = 256;

    private readonly CacheFolder cache = new(folder, log);
    private readonly TaskScheduler oneByOne = new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler;
    private readonly Dictionary<(SoundEvent, int), Task<Recording>> heard = [];

    /// <summary>
    /// The recording, or its coming: what is wanted now doesn't queue behind all that a first start prepares. Short ones
    /// stay in memory for a while, each long one belongs to who plays it.
    /// </summary>
    public Task<Recording> Get(SoundEvent sound, int take, int firstFrame)
    {
        if (!sound.IsShort)
            return Task.Run(() => Begin(sound, take, firstFrame));
        if (heard.TryGetValue((sound, take), out var found))
            return found;
        if (heard.Count == MostHeard)
            heard.Clear();
        return heard[(sound, take)] = Task.Run(() => Begin(sound, take, firstFrame));
    }

    /// <summary>Has it lie ready in the folder, if there is such a take.</summary>
    public void Prepare(SoundEvent sound, int take) =>
        Task.Factory.StartNew(
            () =>
            {
                if (take >= sound.Takes || cache.Has(FileOf(sound, take)))
                    return;
                Make(sound, take);
                // A piece of music leaves some hundred megabytes behind, which would pile up until memory runs short.
                if (!sound.IsShort)
                    GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            },
            CancellationToken.None,
            TaskCreationOptions.None,
            oneByOne
        );

    private static string FileOf(SoundEvent sound, int take) =>
        $"{NameOf(sound, take)} {Synthesizer.Version}-{Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(sound)))[..16]}";

    private static string NameOf(SoundEvent sound, int take) => take == 0 ? sound.Name : $"{sound.Name}.{take + 1}";

    private Recording Begin(SoundEvent sound, int take, int firstFrame)
    {
        var recording = Make(sound, take);
        recording.ReadAhead(firstFrame);
        return recording;
    }

    /// <summary>Whoever comes second for the same sound waits, and finds it in the folder.</summary>
    private Recording Make(SoundEvent sound, int take)
    {
        lock (sound)
            return ReadOrRender(sound, take, (int)(sound.LoopSeconds * Recording.Rate));
    }

    private Recording ReadOrRender(SoundEvent sound, int take, int loopFrames)
    {
        var name = FileOf(sound, take);
        if (cache.TryOpen(name) is { } file)
            return new(file, loopFrames);
        var samples = Synthesizer.Render(sound, take);
        cache.Remove($"{NameOf(sound, take)} *");
        cache.Write(name, stream => stream.Write(MemoryMarshal.AsBytes(samples.AsSpan())));
        return new(samples, loopFrames);
    }
}
