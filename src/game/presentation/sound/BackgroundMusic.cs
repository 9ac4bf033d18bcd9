/*
 * Plays one piece of music at a time, with the ambience of the map beside it. Each kind of music
 * has a slot, and the public methods hand theirs to PlayBGM, which leaves a slot that plays alone,
 * or else stops the current music and starts the new. The ambience has a slot that PlayBGM doesn't
 * touch, so whoever wants it gone stops it separately. Each loaded scene also leads to UpdateBGM.
 */
namespace Ondrel;

/// <summary>The music of the whole game.</summary>
public sealed class BackgroundMusic : PersistentSingleton<BackgroundMusic>
{
    /// <summary>
    /// The first is a second reference to whichever slot PlayBGM filled last; the ambience never
    /// becomes current.
    /// </summary>
    private SoundInstance? currentEventInstance,
        titleScreenEventInstance,
        mapEventInstance,
        mapAmbienceEventInstance,
        shrineEventInstance,
        battleEventInstance,
        fanfareDefeatEventInstance,
        fanfareWinEventInstance;

    public SoundEvent? TitleScreenEventReference { get; set; }

    public SoundEvent? MapEventReference { get; set; }

    public SoundEvent? ShrineEventReference { get; set; }

    public SoundEvent? FanfareDefeatEventReference { get; set; }

    public SoundEvent? FanfareWinEventReference { get; set; }

    private SoundBus MusicBus => World.Sounds.Bus("bus:/Music");

    private SoundBus AmbienceBus => World.Sounds.Bus("bus:/Amb");

    private SoundSnapshot SnapshotMenuPause => World.Sounds.Snapshot("snapshot:/snapshot_menu_pause");

    public void OnPlayMapBGM() => PlayBGM(MapEventReference, ref mapEventInstance);

    /// <summary>A boss's too: whichever of them plays already goes on.</summary>
    public void PlayBattleMusic(SoundEvent? music) => PlayWithoutAmbience(music, ref battleEventInstance);

    public void OnStopBattleBGM() => battleEventInstance?.Stop();

    public void OnPlayShrineBGM() => PlayWithoutAmbience(ShrineEventReference, ref shrineEventInstance);

    public void OnPlayerCompletelyCorrupted() => PlayBGM(FanfareDefeatEventReference, ref fanfareDefeatEventInstance);

    public void OnPlayerVictory() => PlayBGM(FanfareWinEventReference, ref fanfareWinEventInstance);

    public void OnPlayTitleScreenBGMOndrelPurifiedCutscene() => PlayBGM(TitleScreenEventReference, ref titleScreenEventInstance);

    /// <summary>The ambience goes on.</summary>
    public void StopMusic() => currentEventInstance?.Stop();

    /// <summary>None is silence.</summary>
    public void PlayMapAmbience(SoundEvent? ambience)
    {
        // Only the state of the slot counts, not which ambience is in it: while one plays, another
        // that is asked for doesn't start.
        if (ambience is null)
            mapAmbienceEventInstance?.Stop();
        else if (mapAmbienceEventInstance?.State != SoundState.Playing)
            mapAmbienceEventInstance = World.Sounds.Play(ambience);
    }

    /// <summary>
    /// Works on the buses and leaves the slots filled; a later request goes by the state of the
    /// instance in its slot.
    /// </summary>
    public void OnStopCurrentBGM() => StopAll(fade: true);

    public void StopAllBGMAndAmbience() => StopAll(fade: false);

    public void GamePause()
    {
        StartSnapshotMenuPauseEventInstance();
        SFXHandler.InstanceOrNull?.SetSFXBusPaused(true);
    }

    public void GameResume()
    {
        StopSnapshotMenuPauseEventInstance();
        SFXHandler.InstanceOrNull?.SetSFXBusPaused(false);
    }

    public void StartSnapshotMenuPauseEventInstance() => SnapshotMenuPause.Start();

    public void StopSnapshotMenuPauseEventInstance() => SnapshotMenuPause.Stop();

    /// <summary>What a scene asks for by its name alone. Music that plays already goes on unbroken.</summary>
    public void UpdateBGM()
    {
        // In any other scene the music goes on until somebody asks for something else.
        if (!GameScenesUtils.IsIntroCutscene() && !GameScenesUtils.IsMainMenu())
            return;
        if (GameScenesUtils.IsMainMenu())
            mapAmbienceEventInstance?.Stop();
        // The intro and the main menu share this slot, so going from one to the other doesn't
        // start the piece again.
        PlayBGM(TitleScreenEventReference, ref titleScreenEventInstance);
    }

    protected override void Wake()
    {
        base.Wake();
        if (Instance == this)
            World.Scenes.Loaded += _ => UpdateBGM();
    }

    private void PlayWithoutAmbience(SoundEvent? music, ref SoundInstance? slot)
    {
        // Comes before the check in PlayBGM, so the ambience stops even when the music already
        // plays and nothing new starts.
        mapAmbienceEventInstance?.Stop();
        PlayBGM(music, ref slot);
    }

    private void PlayBGM(SoundEvent? music, ref SoundInstance? slot)
    {
        if (slot?.State == SoundState.Playing)
            return;
        // From map to battle: the battle slot doesn't play, so the map music stops and the battle
        // music fills both the slot and currentEventInstance. Back on the map, the map slot no
        // longer plays, so its music starts anew.
        currentEventInstance?.Stop();
        currentEventInstance = slot = World.Sounds.Play(music);
    }

    private void StopAll(bool fade)
    {
        MusicBus.StopAll(fade);
        AmbienceBus.StopAll(fade);
    }
}
