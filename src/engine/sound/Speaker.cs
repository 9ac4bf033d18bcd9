using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>Makes a world's sounds heard on the player's sound device.</summary>
public sealed unsafe class Speaker : IDisposable
{
    /// <summary>Samples a device takes at once: a hundredth of a second.</summary>
    private const int Hurry = Recording.Rate / 100;

    /// <summary>Linux makes sounds with one of these. Without any, a device is found all the same, and nothing is heard of it.</summary>
    private static readonly string[] LibrariesOfLinux = ["libasound.so.2", "libpulse.so.0", "libjack.so.0"];

    private readonly World world;
    private readonly Mixer mixer;
    private readonly Recordings recordings;
    private readonly AudioStream stream;
    private readonly Fill fill;
    private readonly PeriodicTimer reading = new(TimeSpan.FromSeconds(.25));
    private readonly Dictionary<SoundEvent, int> timesStarted = [];

    /// <summary>The speaker's own, since listening must not change a world.</summary>
    private readonly RandomStream chance = new(1);

    private Speaker(World world, string cacheFolder)
    {
        this.world = world;
        mixer = new(world.Sounds.Buses);
        recordings = new(cacheFolder, world.Log);
        fill = (buffer, frames) => mixer.Fill(new(buffer, (int)frames * 2));
        Raylib.SetAudioStreamBufferSizeDefault(Hurry);
        stream = Raylib.LoadAudioStream(Recording.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(fill));
        Raylib.PlayAudioStream(stream);
        world.Sounds.Speaker = this;
        _ = mixer.ReadAhead(reading);
    }

    /// <summary>What a Linux lacks that can make no sounds.</summary>
    public static string? MissingLibrary =>
        OperatingSystem.IsLinux() && !LibrariesOfLinux.Any(static name => NativeLibrary.TryLoad(name, out _)) ? LibrariesOfLinux[0] : null;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Fill(float* buffer, uint frames);

    /// <summary>None, after a line in the log, on a machine that can't make sounds: the game then plays in silence.</summary>
    public static Speaker? Open(World world, string cacheFolder)
    {
        if (MissingLibrary is { } missing)
        {
            world.Log.Write($"{missing} is missing: the game is silent.");
            return null;
        }
        // The libraries below would each report a missing device in many lines.
        if (
            NativeLibrary.TryLoad("libasound.so.2", out var system)
            && NativeLibrary.TryGetExport(system, "snd_lib_error_set_handler", out var report)
        )
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)report)(&Ignore);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (Raylib.IsAudioDeviceReady())
            return new(world, cacheFolder);
        world.Log.Write("There is no sound device: the game is silent.");
        return null;
    }

    /// <summary>Has these sounds ready before they are asked for, in this order.</summary>
    public void Prepare(params IEnumerable<SoundEvent> sounds)
    {
        var all = sounds.ToList();
        for (var take = 0; take < SoundEvent.MostTakes; take++)
            foreach (var sound in all)
                recordings.Prepare(sound, take);
    }

    public void Dispose()
    {
        world.Sounds.Speaker = null;
        reading.Dispose();
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    internal Voice Play(SoundEvent sound, SoundBus bus)
    {
        var speed = 1 + chance.Float(-sound.PitchVariation, sound.PitchVariation);
        var gain = MathF.Pow(10, chance.Float(-sound.VolumeVariation, sound.VolumeVariation) / 20);
        var times = timesStarted.GetValueOrDefault(sound);
        timesStarted[sound] = times + 1;
        var entry = EntryFrame(sound, times);
        var recording = recordings.Get(sound, take: times % sound.Takes, entry);
        var voice = new Voice(recording, bus, speed, gain, sound.LoopBeats > 0, entry);
        mixer.Add(voice);
        return voice;
    }

    /// <summary>The frame at which the sound comes in this time.</summary>
    private static int EntryFrame(SoundEvent sound, int times) =>
        sound.EntryBeats.Count == 0 ? 0 : (int)(sound.EntryBeats[times % sound.EntryBeats.Count] * 60 / sound.Tempo * Recording.Rate);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
