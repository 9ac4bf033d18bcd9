/*
 * Builds one entry for each sound event in Start, and a click on an entry plays its sound.
 * StopAllSFXButtonPressed silences effects, music and ambience together.
 */
namespace Ondrel;

/// <summary>Plays every sound of the game, to compare how loud they are.</summary>
public sealed class SFXMixingDebug : Component
{
    public Box Content { get; set; } = null!;

    public IReadOnlyList<string> EventPaths { get; private set; } = [];

    public void StopAllSFXButtonPressed()
    {
        SFXHandler.Instance.StopAllSFX();
        BackgroundMusic.Instance.StopAllBGMAndAmbience();
    }

    protected override void Start()
    {
        // The key is bus and name, and two sounds with the same pair would make this throw.
        var sounds = World.Assets.All<SoundEvent>().ToDictionary(static sound => $"{sound.Bus}/{sound.Name}");
        EventPaths = [.. sounds.Keys.Order(StringComparer.Ordinal)];
        foreach (var path in EventPaths)
            Content.Entry(path, icon: null, () => World.Sounds.Play(sounds[path]));
    }
}
