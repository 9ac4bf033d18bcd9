/*
 * Runs the ending as a chain of routines, each started once the screen is black: Begin sets up the
 * talk, ShowFinalCutscene the pictures, and ReturnToVictory brings back the battle and the victory
 * panel. A skip of the pictures, like the end of the credits, goes through JumpToEnd first.
 * Enabled decides whether Step listens for a skip, finalCutsceneStarted which part it skips, and
 * isLeaving, once set, keeps a second way out from starting.
 */
using System.Collections;

namespace Ondrel;

/// <summary>
/// The ending, between the two times that the victory panel is seen: the six talk in the Heart, the last pictures run, and
/// after the first victory the credits roll. The talk and the pictures can each be skipped.
/// </summary>
public sealed class OndrelPurifiedCutsceneHandler : Component
{
    private const float SecondsInBlack = .5f,
        SecondsInBlackBeforeVictory = .1f;

    /// <summary>The blessings lie in the upper bar. The player's signs and Duzuv's circle go with the player.</summary>
    private static readonly string[] HudNames = ["UpperHUDCanvas", "PlayerCorruptionMeterCanvas"];

    /// <summary>
    /// Empty until Begin fills it; before that ToggleSceneObjects has no part of the HUD to hide.
    /// </summary>
    private SceneObject[] hud = [];
    private SceneObject? credits;
    private SoundInstance? finalCutsceneEventInstance;
    private bool finalCutsceneStarted,
        isLeaving;

    public SceneObject CutsceneCharacters { get; set; } = null!;

    public IReadOnlyList<Character> Characters { get; set; } = [];

    /// <summary>In the order of <see cref="Characters"/>, as the speakers are.</summary>
    public IReadOnlyList<PlayerSkeletonTemplateCutscene> PlayerSkeletonTemplateCutscenes { get; set; } = [];

    public IReadOnlyList<UnitDialogue> UnitDialogues { get; set; } = [];

    public DialogueHandler DialogueHandler { get; set; } = null!;

    public SceneObject DialogueInputCanvasSceneObject { get; set; } = null!;

    /// <summary>The black between the parts.</summary>
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public SceneObject FinalCutscene { get; set; } = null!;

    public SceneObject SkipCutsceneButtonCanvasSceneObject { get; set; } = null!;

    /// <summary>The picture with the six signs, on which the ending comes to rest.</summary>
    public Tableau Scene7 { get; set; } = null!;

    /// <summary>The picture with the logo.</summary>
    public Tableau Scene8 { get; set; } = null!;

    public SpriteRendererTweenAnimation SkyBackgroundScene7 { get; set; } = null!;

    public SpriteRendererTweenAnimation BackgroundPurpleScene8 { get; set; } = null!;

    public IReadOnlyList<SceneObject> SceneObjectToTurnOffOnSkipButtonPressed { get; set; } = [];

    /// <summary>Holds <see cref="Scene7"/> and <see cref="Scene8"/>.</summary>
    public SceneObject Part2SceneObject { get; set; } = null!;

    public SoundEvent? FinalCutsceneSFX { get; set; }

    public Template CreditsCanvasTemplate { get; set; } = null!;

    public SceneObject OndrelLogoFinal { get; set; } = null!;

    public SkipButtonJoystickKeyboardGlyph SkipButtonJoystickKeyboardGlyphFirst { get; set; } = null!;

    public SkipButtonJoystickKeyboardGlyph SkipButtonJoystickKeyboardGlyphSecond { get; set; } = null!;

    public VoidEvent OnPlayTitleScreenBGMOndrelPurifiedCutscene { get; } = new();

    private static PlayerLoseVictoryPanel Victory => PlayerLoseVictoryPanel.Instance;

    /// <summary>
    /// A skipped talk goes on by the same path as a finished one, once the dialogue handler has
    /// been told.
    /// </summary>
    public void SkipButtonPressed()
    {
        DialogueHandler.SkipButtonPressed();
        EndDialogueCutsceneGoToFinalCutscene();
    }

    public void EndDialogueCutsceneGoToFinalCutscene()
    {
        // Step stays off while the black falls, so the joystick can't ask for the same skip twice.
        // ShowFinalCutscene turns it on again.
        Enabled = false;
        BackgroundMusic.InstanceOrNull?.OnStopCurrentBGM();
        SFXHandler.InstanceOrNull?.PlaySFXWithEventInstanceReference(ref finalCutsceneEventInstance, FinalCutsceneSFX);
        InBlack(ShowFinalCutscene());
    }

    public void Scene7AnimationEnded()
    {
        Scene8.Object.SetActive(true);
        BackgroundPurpleScene8.Play();
    }

    public void Scene8OndrelLogoAppeared() => OnPlayTitleScreenBGMOndrelPurifiedCutscene.Raise();

    public void FinalCutsceneEnded()
    {
        if (isLeaving)
            return;
        // Read before it is set below: on the first victory it is false and the credits roll, on
        // later ones the way leads straight back. It is saved as the credits start, so skipping
        // them doesn't bring them back next time.
        if (SaveSystem.Instance.IsOndrelDefeated.Load())
        {
            Leave(ReturnToVictory());
            return;
        }
        OndrelLogoFinal.SetActive(false);
        credits = CreditsCanvasTemplate.Create();
        var roll = credits.Get<CreditsCanvas>()!;
        credits.When(roll.OnCreditsScrollingEnded, OnCreditsScrollingEnded);
        roll.InitializeFinalCutscene();
        SaveSystem.Instance.IsOndrelDefeated.Save(value: true);
    }

    /// <summary>
    /// Takes the skip's path, which stops the sound and destroys the credits before the return.
    /// </summary>
    public void OnCreditsScrollingEnded() => SkipFinalCutsceneButtonPressed();

    public void SkipFinalCutsceneButtonPressed()
    {
        if (isLeaving)
            return;
        SFXHandler.InstanceOrNull?.StopSFX(finalCutsceneEventInstance);
        Leave(JumpToEnd());
    }

    /// <param name="value">The battle is seen, and not the cutscene.</param>
    public void ToggleSceneObjects(bool value)
    {
        // Begin calls this with false and ReturnToVictory with true, both while the screen is
        // black, so the change isn't seen.
        CutsceneCharacters.SetActive(!value);
        // Hidden, not switched off: the upper bar must still hear that the goddess is purified.
        foreach (var part in hud)
            part.IsHidden = !value;
        var table = World.Scenes.FindFirst<BattleTable>()!;
        if (value)
        {
            table.PutUp();
            MenuManagerCanvasGroup.Instance.EnablePlayer();
            MapChannels.Current.OnChangeToOndrelPurifiedScenario.Raise();
        }
        else
        {
            table.PutAway();
            MenuManagerCanvasGroup.Instance.DisablePlayer();
            MapChannels.Current.OnChangeToOndrelPurifiedCutsceneScenario.Raise();
        }
    }

    /// <summary>There is nothing to skip before the talk.</summary>
    protected override void Start()
    {
        Enabled = false;
        InBlack(Begin());
    }

    /// <summary>
    /// Only the joystick's skip is handled here. Each part has its own prompt, and
    /// finalCutsceneStarted chooses both the prompt and the skip that belongs to it.
    /// </summary>
    protected override void Step()
    {
        if (InputManager.Instance.IsPauseOrIsJoystickNotBeingUsed())
            return;
        var prompt = finalCutsceneStarted ? SkipButtonJoystickKeyboardGlyphSecond : SkipButtonJoystickKeyboardGlyphFirst;
        prompt.FollowCancel();
        if (!prompt.IsSkipConfirmed())
            return;
        prompt.Reset();
        if (finalCutsceneStarted)
            SkipFinalCutsceneButtonPressed();
        else
            SkipButtonPressed();
    }

    /// <summary>
    /// Calling an iterator method runs none of its body, so the steps begin only when the fade's
    /// callback hands them to Run. The steps must lift the black themselves, or the screen stays
    /// dark.
    /// </summary>
    private void InBlack(IEnumerator steps) => FadeCanvasGroup.Fade(toggle: true, () => Run(steps));

    /// <summary>The pictures and the credits run on while the black falls, and must not lead anywhere else meanwhile.</summary>
    private void Leave(IEnumerator steps)
    {
        isLeaving = true;
        Enabled = false;
        InBlack(steps);
    }

    private IEnumerator Begin()
    {
        VFXHandler.Instance.StoreAllVFX();
        CurrentCompanions.Instance.StoreAllCompanions();
        OnPlayTitleScreenBGMOndrelPurifiedCutscene.Raise();
        DialogueInputCanvasSceneObject.SetActive(true);
        Victory.Screen.Hide();
        // Characters sets the count; a shorter list of templates or speakers would throw here.
        for (var i = 0; i < Characters.Count; i++)
        {
            PlayerSkeletonTemplateCutscenes[i].Initialize(Characters[i]);
            UnitDialogues[i].InitializeCharacter(Characters[i]);
        }
        // Must come before ToggleSceneObjects, which walks this list. Only the top objects of the
        // active scene are looked at.
        hud = [.. World.Scenes.Active.Objects.Where(static thing => HudNames.Contains(thing.Name))];
        ToggleSceneObjects(value: false);
        yield return Wait.Seconds(SecondsInBlack);
        // Skipping is possible from here on, while the first line of the talk waits until the
        // black has lifted.
        Enabled = true;
        DialogueHandler.Enabled = true;
        FadeCanvasGroup.Fade(toggle: false, DialogueHandler.UnlockAndPlayNextDialogue);
    }

    private IEnumerator ShowFinalCutscene()
    {
        yield return Wait.Seconds(SecondsInBlack);
        DialogueInputCanvasSceneObject.SetActive(false);
        FinalCutscene.SetActive(true);
        FadeCanvasGroup.Fade(toggle: false);
        SkipCutsceneButtonCanvasSceneObject.SetActive(true);
        finalCutsceneStarted = true;
        Enabled = true;
    }

    /// <summary>
    /// A skip can come early in the pictures, so this makes up for what they hadn't reached: the
    /// title music is asked for even if the logo never appeared, and the object that holds Scene7
    /// is switched on. The credits are null unless they had begun to roll.
    /// </summary>
    private IEnumerator JumpToEnd()
    {
        OnPlayTitleScreenBGMOndrelPurifiedCutscene.Raise();
        yield return Wait.EndOfStep;
        credits?.Destroy();
        Part2SceneObject.SetActive(true);
        foreach (var thing in SceneObjectToTurnOffOnSkipButtonPressed)
            thing.Destroy();
        yield return ReturnToVictory();
    }

    private IEnumerator ReturnToVictory()
    {
        SkipCutsceneButtonCanvasSceneObject.SetActive(false);
        Scene8.Object.SetActive(false);
        Scene7.Object.SetActive(true);
        // Scene7 is finished at once instead of played, so the ending rests on the same picture
        // whichever way it was reached.
        Scene7.Finish();
        SkyBackgroundScene7.SetLerpToOne();
        Victory.Screen.Open();
        Victory.FinalCutsceneEnded();
        ToggleSceneObjects(value: true);
        RewardChannels.Current.OnUpdateCharacterIconOndrelDefeated.Raise();
        yield return Wait.Seconds(SecondsInBlackBeforeVictory);
        // IsEndingShown is cleared only when the black is gone, not when the battle comes back
        // behind it.
        FadeCanvasGroup.Fade(toggle: false, static () => GameStateManager.Instance.IsEndingShown = false);
    }
}
