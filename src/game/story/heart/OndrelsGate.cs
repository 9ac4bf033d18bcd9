/*
 * Leads the player from the opened screen to one of two buttons. Begin waits until the screen is
 * on top, starts the seals and the lock, and then chooses: into the Heart, to Duzuv's cutscene, or
 * straight to the end of the run. The seals and the lock call back later, and what they do then
 * depends on duzuvUnlockedAnimation and CurrentButton, which Begin and Show have set by that time.
 * The cutscene is put in and taken out behind the Transition screen, after which the continue
 * button appears.
 */
using System.Collections;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>
/// The gate behind the third area. It shows which characters have come this far, and opens into the Heart or ends the run
/// in victory. Duzuv wakes here once all others have come.
/// </summary>
public sealed class OndrelsGate : Component
{
    private const float DelayToPlayGateMovingSFX = .3f,
        DelayToTurnCharacterIconOn = 1.4f,
        DelayToBlockedDuzuvSlotUnlockingAnimation = 3.2f,
        DelayToPlayOpenGateSFX = .2f,
        TimeToFadeOutToDuzuvUnlockCutscene = .5f;

    private const int FramesBehindCover = 3;

    /// <summary>
    /// Set in Begin when this visit wakes Duzuv. It holds back the continue button until the
    /// cutscene is over, lets the cutscene start, and asks for victory music at the end.
    /// </summary>
    private bool duzuvUnlockedAnimation;
    private SceneObject? duzuvUnlockCutsceneSceneObject;
    private SoundInstance? ambienceSFXEventInstance;

    public Screen Screen { get; set; } = null!;

    /// <summary>Covers the way to Duzuv and back.</summary>
    public Screen Transition { get; set; } = null!;

    public IReadOnlyList<OndrelsGateCharacterIcon> OndrelsGateCharacterIcons { get; set; } = [];

    public BlockedDuzuvSlot BlockedDuzuvSlot { get; set; } = null!;

    public Template DuzuvUnlockCutsceneTemplate { get; set; } = null!;

    public OndrelsGateDoor Door { get; set; } = null!;

    public Button OpenGateButton { get; set; } = null!;

    public Button ContinueButton { get; set; } = null!;

    /// <summary>For recording trailers: nothing gives away Duzuv or the Heart.</summary>
    public bool AnnouncementTrailer { get; set; }

    /// <summary>The button that is seen, once there is one.</summary>
    public Button? CurrentButton { get; private set; }

    private static SoundEvent GateAmbience => AssetsReference.Asset<SoundEvent>();

    private static SoundEvent GateMoves => AssetsReference.Asset<SoundEvent>();

    private static SoundEvent GateSymbolLights => AssetsReference.Asset<SoundEvent>();

    private static SoundEvent GateOpens => AssetsReference.Asset<SoundEvent>();

    private static AchievementData HeartGateAchievementData => AssetsReference.Asset<AchievementData>();

    private static EndOfBattleState EndOfBattle => GameStateManager.Instance.EndOfBattleState;

    private static PlayerData Player => PlayerData.Instance;

    public void OpenGateButtonPressed()
    {
        // Goes first, so that the gate can't be opened a second time while the door moves. The
        // door takes 1.3 + 1.4 + .9 = 3.6 seconds before it calls EnterOndrelsHeart.
        OpenGateButton.Object.SetActive(false);
        this.Invoke(DelayToPlayOpenGateSFX, static () => SFXHandler.InstanceOrNull?.PlaySFX(GateOpens));
        HeartGateAchievementData.Unlock();
        Door.Open(EnterOndrelsHeart);
    }

    public void EnterOndrelsHeart()
    {
        StopAmbience();
        if (AnnouncementTrailer)
            return;
        // The screen is hidden and the gate destroyed only in the callback, so the gate stays
        // until EndOfBattle makes that call.
        EndOfBattle.EnterOndrelsHeart(() =>
        {
            RewardChannels.Current.OnToggleUpperHUDFade.Raise(item: true);
            Screen.Hide();
            Object.Destroy();
        });
    }

    public void ContinueButtonPressed()
    {
        ContinueButton.Object.SetActive(false);
        // On Duzuv's way the music was stopped before this button appeared, so the victory music
        // is called for here. On the plain way the gate has left the music alone.
        if (duzuvUnlockedAnimation)
            BackgroundMusic.InstanceOrNull?.OnPlayerVictory();
        EndOfBattle.RunPlayerFinalVictoryRoutine(ondrelsGate: true);
        RewardChannels.Current.OnToggleUpperHUDFade.Raise(item: true);
    }

    public void CharacterIconTurningOnAnimationEnded()
    {
        // Two cases show no button here: Duzuv's cutscene brings its own later, and an open gate
        // already has one. Otherwise the run can end from now on, 1.4 + 1.1 = 2.5 seconds after
        // the seals were started.
        if (!duzuvUnlockedAnimation && CurrentButton is null)
            Show(ContinueButton);
        RewardChannels.Current.OnUpdateCharacterIconOndrelHeartReached.Raise();
        Player.CurrentCharacter.CharacterAchievement.ChampionAchievementData?.Unlock();
    }

    public void StartDuzuvUnlockedAnimation()
    {
        BlockedDuzuvSlot.Object.Destroy();
        // The lock also opens when the run may go on into the Heart. Begin then left the flag
        // false, and the cutscene is passed over in favour of the open gate button.
        if (!duzuvUnlockedAnimation)
            return;
        ChangeBehindCover(() =>
        {
            StopAmbience();
            BackgroundMusic.InstanceOrNull?.OnPlayMapBGM();
            duzuvUnlockCutsceneSceneObject = DuzuvUnlockCutsceneTemplate.Create(Object);
            var unlockables = duzuvUnlockCutsceneSceneObject.Get<DuzuvUnlockCutscene>()!.UnlockablesPanel;
            duzuvUnlockCutsceneSceneObject.When(
                unlockables.OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed,
                OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed
            );
        });
    }

    public void OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed() =>
        ChangeBehindCover(() =>
        {
            // Brings back the ambience and the button while the cover still hides the change from
            // cutscene to gate.
            DuzuvUnlockedAnimationEnded();
            duzuvUnlockCutsceneSceneObject?.Destroy();
        });

    public void DuzuvUnlockedAnimationEnded()
    {
        StopCurrentBGMAndPlayGateAmbience();
        Show(ContinueButton);
    }

    public void StopCurrentBGMAndPlayGateAmbience()
    {
        BackgroundMusic.InstanceOrNull?.OnStopCurrentBGM();
        PlayAmbience();
    }

    protected override void Start()
    {
        Screen.Open();
        Run(Begin());
    }

    protected override void OnDeactivated() => StopAmbience();

    /// <summary>Nothing happens at the gate before it is seen.</summary>
    private IEnumerator Begin()
    {
        yield return Wait.Until(() => Screen.IsOnTop);
        this.Invoke(DelayToPlayGateMovingSFX, static () => SFXHandler.InstanceOrNull?.PlaySFX(GateMoves));
        // Each seal decides for itself whether it is lit, dark or about to light. The current one
        // is done after 2.5 seconds, before the lock begins to open at 3.2.
        foreach (var icon in OndrelsGateCharacterIcons)
            icon.Initialize(DelayToTurnCharacterIconOn, GateSymbolLights, CharacterIconTurningOnAnimationEnded);
        if (AnnouncementTrailer)
            BlockedDuzuvSlot.Object.SetActive(false);
        else
            BlockedDuzuvSlot.Initialize(DelayToBlockedDuzuvSlotUnlockingAnimation, StartDuzuvUnlockedAnimation);
        // The way into the Heart is asked for first and so wins over Duzuv's awakening when both
        // are possible.
        if (Player.CurrentRunOndrelsHeartEnabled)
        {
            StopCurrentBGMAndPlayGateAmbience();
            Show(OpenGateButton);
        }
        else if (!AnnouncementTrailer && BlockedDuzuvSlot.IsDuzuvEarnedNow)
        {
            StopCurrentBGMAndPlayGateAmbience();
            duzuvUnlockedAnimation = true;
        }
        else
        {
            PlayAmbience();
            // A seal that was lit before makes no callback, so the button must be shown here. For
            // a newly lit one it comes with CharacterIconTurningOnAnimationEnded.
            if (Player.CurrentCharacterProgression.OndrelHeartReached)
                Show(ContinueButton);
        }
    }

    private void Show(Button button)
    {
        button.Object.SetActive(true);
        // Must be set before the joystick input is initialized, which reads CurrentButton and
        // relies on its not being null.
        CurrentButton = button;
        Screen.FirstFocus = button;
        InputManager.Instance.Lead<OndrelsGateJoystickInput>(lead => lead.Initialize(this));
    }

    /// <summary>
    /// The field goes in by reference, so that StopAmbience can reach the sound that was started.
    /// Before the first one there is nothing to stop.
    /// </summary>
    private void PlayAmbience() => SFXHandler.InstanceOrNull?.PlaySFXWithEventInstanceReference(ref ambienceSFXEventInstance, GateAmbience);

    private void StopAmbience() => ambienceSFXEventInstance?.Stop();

    /// <summary>
    /// Covers the screen, waits half a second, makes the change and gives it three frames to be
    /// drawn before the cover is closed.
    /// </summary>
    private void ChangeBehindCover(System.Action change)
    {
        Transition.Fade.Fade(toggle: true, () => Run(Change()));

        IEnumerator Change()
        {
            yield return Wait.Seconds(TimeToFadeOutToDuzuvUnlockCutscene);
            change();
            yield return Wait.Frames(FramesBehindCover);
            Transition.Close();
        }
    }
}
