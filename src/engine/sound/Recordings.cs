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
    private readonly Dictionary<SoundEvent, Task<Recording>> heard = [];

    /// <summary>
    /// The recording, or its coming: what is wanted now doesn't queue behind all that a first start prepares. Short ones
    /// stay in memory, each long one belongs to who plays it.
    /// </summary>
    public Task<Recording> Get(SoundEvent sound, int firstFrame)
    {
        if (sound.LoopBeats > 0 || sound.Seconds > Recording.SecondsAhead)
            return Task.Run(() => Begin(sound, firstFrame));
        if (!heard.TryGetValue(sound, out var found))
            heard[sound] = found = Task.Run(() => Begin(sound, firstFrame));
        return found;
    }

    /// <summary>Has it lie ready in the folder.</summary>
    public void Prepare(SoundEvent sound) =>
        Task.Factory.StartNew(
            () =>
            {
                if (!cache.Has(FileOf(sound)))
                    Make(sound);
            },
            CancellationToken.None,
            TaskCreationOptions.None,
            oneByOne
        );

    private static string FileOf(SoundEvent sound) =>
        $"{sound.Name} {Synthesizer.Version}-{Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(sound)))[..16]}";

    private Recording Begin(SoundEvent sound, int firstFrame)
    {
        var recording = Make(sound);
        recording.ReadAhead(firstFrame);
        return recording;
    }

    /// <summary>Whoever comes second for the same sound waits, and finds it in the folder.</summary>
    private Recording Make(SoundEvent sound)
    {
        lock (sound)
            return ReadOrRender(sound, (int)(sound.LoopSeconds * Recording.Rate));
    }

    private Recording ReadOrRender(SoundEvent sound, int loopFrames)
    {
        var name = FileOf(sound);
        if (cache.TryOpen(name) is { } file)
            return new(file, loopFrames);
        var samples = Synthesizer.Render(sound);
        cache.Remove($"{sound.Name} *");
        cache.Write(name, stream => stream.Write(MemoryMarshal.AsBytes(samples.AsSpan())));
        return new(samples, loopFrames);
    }
}
