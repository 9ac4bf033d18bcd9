using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>Renders sounds in the background and keeps them in a folder, so that the next start finds them ready.</summary>
internal sealed class Recordings(string cacheFolder)
{
    private readonly Dictionary<SoundEvent, WeakReference<Task<Recording>>> known = [];
    private readonly List<Task<Recording>> kept = [];

    /// <summary>The recording, or its coming. A long one is forgotten when nobody plays it any more.</summary>
    public Task<Recording> Get(SoundEvent sound)
    {
        if (known.TryGetValue(sound, out var reference) && reference.TryGetTarget(out var found)) return found;
        var made = Task.Run(() => Make(sound));
        known[sound] = new(made);
        if (sound.LoopBeats == 0) kept.Add(made);
        return made;
    }

    private Recording Make(SoundEvent sound)
    {
        var file = Path.Combine(cacheFolder, $"{Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(sound)))[..24]}-{Synthesizer.Version}.pcm");
        var loopFrames = (int)(sound.LoopSeconds * Recording.Rate);
        if (TryRead(file) is { } samples) return new(samples, loopFrames);
        var recording = Synthesizer.Render(sound);
        Write(file, recording.Samples);
        return recording;
    }

    private static short[]? TryRead(string file)
    {
        try
        {
            using var stream = File.OpenRead(file);
            var samples = new short[stream.Length / sizeof(short)];
            stream.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
            return samples;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>A full disk or a locked folder only costs time at the next start.</summary>
    private void Write(string file, short[] samples)
    {
        try
        {
            Directory.CreateDirectory(cacheFolder);
            var draft = $"{file}.{Environment.ProcessId}";
            File.WriteAllBytes(draft, MemoryMarshal.AsBytes(samples.AsSpan()));
            File.Move(draft, file, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }
}
