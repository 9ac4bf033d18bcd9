/*
 * Runs the stage on which a chosen character is shown. Choosing one makes it the player's current
 * character, sends the old planet and mist away and brings in the new planet and figure; going
 * back shrinks the figure and clears planet and mist. The field for the current planet also tells
 * whether a character is shown, so it is emptied as soon as a planet starts to leave. Planets and
 * mists come from a pool and return to it when their leaving animation completes.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Brings the chosen character on: the planet swings in through its mist, and the figure grows on top of it.</summary>
public sealed class CharacterSelectionScreen : Component
{
    public const float TweenDuration = .75f;

    private const float DelayToShowPlanetPanel = .2f,
        PlanetFadeOutDuration = .5f,
        PlanetMovementDuration = .7f,
        MistFadeOutDuration = .4f;

    /// <summary>A planet comes from the right, rests upright above its holder, and leaves to the left.</summary>
    private const float SpawningRotation = PlanetCharSelectionScreen.UprightRotation - 75,
        FinalRotation = PlanetCharSelectionScreen.UprightRotation,
        LeavingRotation = PlanetCharSelectionScreen.UprightRotation + 85;

    /// <summary>
    /// OutBack runs a little past its goal and settles there. Shrinking takes an ease without
    /// overshoot, since going past zero would turn the scale negative and mirror the figure.
    /// </summary>
    private const Ease TweenEase = Ease.OutBack,
        BackwardsTweenEase = Ease.InOutQuad,
        PlanetSpawningTweenEase = Ease.OutQuart,
        PlanetLeavingTweenEase = Ease.InOutQuad;

    private Tween? tween;
    private Routine? delayToShowPlanetPanelRoutine,
        delayDoShowMistRoutine;
    private SceneObject? charSelectionZizadudavInstance;
    private PlanetCharSelectionScreen? currentPlanetCharSelectionScreen;
    private PlanetMist? currentPlanetMist;
    private SoundInstance? characterTalkingEventInstance;

    public List<CharacterAvatarSlot> CharacterAvatarSlots { get; } = [];

    public FigureRenderer PreviewSkeleton { get; set; } = null!;

    public Transform PreviewSkeletonRoot { get; set; } = null!;

    public FadeCanvasGroup PlanetPanelFadeCanvasGroup { get; set; } = null!;

    public SceneObject PlanetCharSelectionScreenHolder { get; set; } = null!;

    public SceneObject PlanetMistHolder { get; set; } = null!;

    public VoidEvent OnInitializeCharacterLorePanel { get; } = new();

    public VoidEvent OnCharSelectFXSequencerPlay { get; } = new();

    /// <summary>This goes by the planet: a figure that has only begun to grow, or to shrink, would give the wrong answer.</summary>
    public bool IsCharacterShown => currentPlanetCharSelectionScreen is not null;

    private static PlayerData Player => PlayerData.Instance;

    private static PoolHandler Pools => PoolHandler.Instance;

    public void ChooseCharacterButtonPressed(Character character)
    {
        // This is asked before PlanetInAnimation makes it true. The panel needs to fade in only
        // when nothing was shown; a second click on the character already shown does nothing, but
        // after going back the same one can be chosen again.
        if (!IsCharacterShown)
            delayToShowPlanetPanelRoutine = this.Invoke(DelayToShowPlanetPanel, ShowPlanetPanel);
        else if (character == Player.CurrentCharacter)
            return;
        // Set first, because InitializeSkeleton and PlayScalingAnimation read the character from
        // the player instead of taking it as an argument.
        Player.CurrentCharacter = character;
        // The old planet has to go before the new one comes: PlanetInAnimation overwrites the
        // field, and the old planet could then no longer be reached to be stored.
        PlanetOutAnimation();
        PlanetInAnimation(character);
        InitializeSkeleton();
        SpawnCharSelectionZizadudavTemplate(character);
        PlayScalingAnimation(playBackwards: false);
        OnInitializeCharacterLorePanel.Raise();
        OnCharSelectFXSequencerPlay.Raise();
        SFXHandler.Instance.PlayOneInstanceOnlySFX(ref characterTalkingEventInstance, character.CharacterSFXData?.Talking);
    }

    public void BackButtonLoreToMainPressed()
    {
        // Without this, going back within the first .2 seconds would let the panel fade in after
        // it had been told to fade out.
        delayToShowPlanetPanelRoutine?.Stop();
        PlayScalingAnimation(playBackwards: true);
        PlanetPanelFadeCanvasGroup.Fade(toggle: false, fadeDurationOverride: PlanetFadeOutDuration);
        PlanetOutAnimation();
    }

    public void PlanetOutAnimation()
    {
        delayDoShowMistRoutine?.Stop();
        // The callbacks hold the local planet and mist, not the fields, which are empty or already
        // name the next ones by the time the animations end.
        if (currentPlanetCharSelectionScreen is { } planet)
            planet
                .Swing(LeavingRotation, PlanetMovementDuration, PlanetLeavingTweenEase)
                .OnComplete(() => Pools.StoreObject(planet.Object));
        if (currentPlanetMist is { } mist)
            mist.Fade(0, MistFadeOutDuration, PlanetLeavingTweenEase).OnComplete(() => Pools.StoreObject(mist.Object));
        currentPlanetCharSelectionScreen = null;
        currentPlanetMist = null;
    }

    public void PlanetInAnimation(Character character)
    {
        var planet = Pools.GetObject(PlanetCharSelectionScreen.Template, PlanetCharSelectionScreenHolder).Get<PlanetCharSelectionScreen>()!;
        planet.Initialize(character);
        // A pooled planet may still have the angle at which it left, so it is put back to 151.8
        // degrees before it swings to 226.8.
        planet.Rotation = SpawningRotation;
        currentPlanetCharSelectionScreen = planet;
        planet.Swing(FinalRotation, PlanetMovementDuration, PlanetSpawningTweenEase);
        delayDoShowMistRoutine?.Stop();
        delayDoShowMistRoutine = Run(DelayDoShowMistRoutine(character));
    }

    public void InitializeSkeleton() => Player.CurrentCharacter.AnimationData!.ShowIdle(PreviewSkeleton);

    public void SpawnCharSelectionZizadudavTemplate(Character character)
    {
        Pools.StoreObject(charSelectionZizadudavInstance);
        charSelectionZizadudavInstance = character.CharSelectionZizadudavTemplate is { } template
            ? Pools.GetObject(template, PreviewSkeletonRoot.Object)
            : null;
    }

    public void PlayScalingAnimation(bool playBackwards)
    {
        var character = Player.CurrentCharacter;
        PreviewSkeletonRoot.LocalPosition = new(character.SkeletonPositionOffset, 0);
        tween?.Kill();
        // Growing restarts from (0, 0, 1), even if an earlier figure was still in mid-tween;
        // shrinking starts from whatever scale has been reached.
        if (!playBackwards)
            PreviewSkeletonRoot.LocalScale = Vector3.UnitZ;
        tween = PreviewSkeletonRoot
            .TweenScale(playBackwards ? Vector3.Zero : character.SkeletonFinalScale, TweenDuration)
            .Eased(playBackwards ? BackwardsTweenEase : TweenEase);
    }

    protected override void Start()
    {
        foreach (var slot in CharacterAvatarSlots)
            slot.Initialize(this);
    }

    private void ShowPlanetPanel() => PlanetPanelFadeCanvasGroup.Fade(toggle: true, fadeDurationOverride: TweenDuration);

    private IEnumerator DelayDoShowMistRoutine(Character character)
    {
        // The mist starts .2 seconds after the planet and fades in for .7, so it is full at .9
        // seconds, while the planet comes to rest at .7. Until the wait is over there is no mist
        // for PlanetOutAnimation to fade, only this routine to stop.
        yield return Wait.Seconds(DelayToShowPlanetPanel);
        currentPlanetMist = Pools.GetObject(PlanetMist.Template, PlanetMistHolder).Get<PlanetMist>()!;
        currentPlanetMist.Initialize(character);
        currentPlanetMist.Fade(1, PlanetMovementDuration, PlanetSpawningTweenEase);
    }
}
