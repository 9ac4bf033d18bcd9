/*
 * Hands initializing, saving and resetting on to each volume in the order of the list, so a list
 * left empty makes all three do nothing.
 */
namespace Ondrel;

/// <summary>How loud everything is, the music, and the effects.</summary>
public sealed class AudioSettings : Component
{
    public IReadOnlyList<VolumeSetting> Volumes { get; set; } = [];

    public void InitializeSounds()
    {
        foreach (var volume in Volumes)
            volume.Initialize();
    }

    public void SaveAudioSetting()
    {
        foreach (var volume in Volumes)
            volume.Save();
    }

    public void ResetAudioSettings()
    {
        foreach (var volume in Volumes)
            volume.Reset();
    }
}
