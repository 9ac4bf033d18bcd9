/*
 * Plays the title music and controls the music, ambience and pause sounds of the current world.
 * The first component to wake takes the world's Slot, is kept across scenes and listens for loaded
 * scenes; UpdateBGM then starts the title piece in the scenes it names. Callers reach the
 * component through Instance, which is null until one has woken. GamePause starts a sound snapshot
 * and pauses the effects bus, and GameResume undoes both.
 */
namespace Ondrel;

/// <summary>
/// The music of the whole game. The first scene's goes on through all others; a later scene's leaves at once.
/// </summary>
public sealed class BackgroundMusic : Component
{
    /// <summary>
    /// The first is the piece started last; the other remembers the title piece, so that PlayBGM
    /// can tell whether it still plays.
    /// </summary>
    private SoundInstance? currentEventInstance, titleScreenEventInstance;

    public static BackgroundMusic? Instance => World.Current.Get<Slot>().Holder.OrNull();

    public SoundEvent? TitleScreenEventReference { get; set; }

    private SoundBus MusicBus => World.Sounds.Bus("bus:/Music");

    private SoundBus AmbienceBus => World.Sounds.Bus("bus:/Amb");

    private SoundSnapshot SnapshotMenuPause => World.Sounds.Snapshot("snapshot:/snapshot_menu_pause");

    public void OnPlayTitleScreenBGMOndrelPurifiedCutscene() => PlayBGM(TitleScreenEventReference, ref titleScreenEventInstance);

    public void OnStopCurrentBGM() => StopAll(fade: true);

    public void StopAllBGMAndAmbience() => StopAll(fade: false);

    public void GamePause()
    {
        StartSnapshotMenuPauseEventInstance();
        SFXHandler.Instance?.SetSFXBusPaused(true);
    }

    public void GameResume()
    {
        StopSnapshotMenuPauseEventInstance();
        SFXHandler.Instance?.SetSFXBusPaused(false);
    }

    public void StartSnapshotMenuPauseEventInstance() => SnapshotMenuPause.Start();

    public void StopSnapshotMenuPauseEventInstance() => SnapshotMenuPause.Stop();

    /// <summary>What a scene asks for by its name alone. Music that plays already goes on unbroken.</summary>
    public void UpdateBGM()
    {
        if (World.Scenes.Active.Name is "IntroCutscene" or "MainMenu") PlayBGM(TitleScreenEventReference, ref titleScreenEventInstance);
    }

    protected override void Wake()
    {
        if (Instance is not null)
        {
            // Leaves before it takes the slot or subscribes, so a duplicate never reacts to
            // Loaded.
            Object.Destroy();
            return;
        }
        World.Get<Slot>().Holder = this;
        World.Scenes.Keep(Object);
        World.Scenes.Loaded += _ => UpdateBGM();
    }

    private void PlayBGM(SoundEvent? music, ref SoundInstance? slot)
    {
        // A piece that was stopped or never started begins anew, after the current one is stopped.
        if (slot?.State == SoundState.Playing) return;
        currentEventInstance?.Stop();
        currentEventInstance = slot = World.Sounds.Play(music);
    }

    private void StopAll(bool fade)
    {
        MusicBus.StopAll(fade);
        AmbienceBus.StopAll(fade);
    }

    private sealed class Slot
    {
        public BackgroundMusic? Holder { get; set; }
    }
}
