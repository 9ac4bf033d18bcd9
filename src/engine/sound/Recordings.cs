using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>
/// Makes sounds in the background, one after another so that the picture keeps the other cores, and keeps them in a
/// folder, so that the next start finds them ready.
/// </summary>
internal sealed class Recordings(string folder)
{
    private readonly TaskScheduler oneByOne = new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler;
    private readonly Dictionary<SoundEvent, WeakReference<Task<Recording>>> known = [];
    private readonly List<Task<Recording>> kept = [];

    /// <summary>The recording, or its coming. Music, which is long, is forgotten when nobody plays it any more.</summary>
    public Task<Recording> Get(SoundEvent sound)
    {
        if (known.TryGetValue(sound, out var reference) && reference.TryGetTarget(out var found)) return found;
        var made = Task.Factory.StartNew(() => Make(sound), CancellationToken.None, TaskCreationOptions.None, oneByOne);
        known[sound] = new(made);
        if (sound.LoopBeats == 0) kept.Add(made);
        return made;
    }

    private Recording Make(SoundEvent sound)
    {
        var recipe = Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(sound)))[..16];
        var file = $"{sound.Name} {Synthesizer.Version}-{recipe}";
        if (TryRead(file) is { } samples) return new(samples, (int)(sound.LoopSeconds * Recording.Rate));
        var recording = Synthesizer.Render(sound);
        Write(sound, file, recording.Samples);
        return recording;
    }

    private short[]? TryRead(string file)
    {
        try
        {
            using var stream = File.OpenRead(Path.Combine(folder, file));
            var samples = new short[stream.Length / sizeof(short)];
            stream.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
            return samples;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Takes the place of what an older recipe made. A full disk or a locked folder only costs time at the next start.</summary>
    private void Write(SoundEvent sound, string file, short[] samples)
    {
        try
        {
            foreach (var old in Directory.CreateDirectory(folder).GetFiles($"{sound.Name} *")) old.Delete();
            var draft = Path.Combine(folder, $"{file}.{Environment.ProcessId}");
            File.WriteAllBytes(draft, MemoryMarshal.AsBytes(samples.AsSpan()));
            File.Move(draft, Path.Combine(folder, file), overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }
}
