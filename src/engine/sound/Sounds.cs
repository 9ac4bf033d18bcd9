using System.Diagnostics.CodeAnalysis;

namespace Ondrel.Engine;

/// <summary>
/// A world's sounds. It knows what plays whether or not anybody listens; a <see cref="Speaker"/> makes it heard.
/// </summary>
public sealed class Sounds
{
    private readonly World world;
    private readonly Dictionary<string, SoundBus> buses;
    private readonly Dictionary<string, SoundFader> faders;
    private readonly Dictionary<string, SoundSnapshot> snapshots;

    internal Sounds(World world)
    {
        this.world = world;
        SoundFader master = new(),
            music = new(),
            effects = new();
        faders = new()
        {
            ["vca:/master_fader"] = master,
            ["vca:/music_fader"] = music,
            ["vca:/sfx_fader"] = effects,
        };
        buses = new()
        {
            ["bus:/SFX"] = new(world.Clock, master, effects),
            ["bus:/UI"] = new(world.Clock, master, effects),
            ["bus:/Music"] = new(world.Clock, master, music),
            ["bus:/Amb"] = new(world.Clock, master, music),
        };
        snapshots = new()
        {
            ["snapshot:/snapshot_menu_pause"] = new(Bus("bus:/Music"), Bus("bus:/Amb")) { Gain = .5f, Cutoff = 900 },
        };
    }

    internal IReadOnlyCollection<SoundBus> Buses => buses.Values;

    internal Speaker? Speaker { get; set; }

    public SoundBus Bus(string name) => buses[name];

    public SoundFader Fader(string name) => faders[name];

    public SoundSnapshot Snapshot(string name) => snapshots[name];

    /// <summary>Starts a sound; none is silence. Only who wants to stop it or ask about it needs what comes back.</summary>
    [return: NotNullIfNotNull(nameof(sound))]
    public SoundInstance? Play(SoundEvent? sound)
    {
        if (sound is null)
            return null;
        var bus = Bus($"bus:/{sound.Bus}");
        return new(sound, bus, Speaker?.Play(sound, bus), world.Clock);
    }
}
