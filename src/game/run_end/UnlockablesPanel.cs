/*
 * Runs the unlock screen through three entrances: Initialize for a level-up,
 * InitializeDifficultyUnlockedOnly for the ladders and InitializeCharacterUnlockedOnly for a lone
 * character. Each calls Show, fills the stage, points the pad at it and stores in continues what
 * the button will do. ContinueButtonPressed runs that action, which either swaps the cards for a
 * character, ends the cutscene, or leaves by way of pause and fade and hands control back to the
 * score panel.
 */
namespace Ondrel;

/// <summary>
/// Shows what has just been opened: the things of a character's level, the next rungs of the ladders, or a character alone.
/// </summary>
public sealed class UnlockablesPanel : Component
{
    private const string StartingTelescopeChestNoteID = "StartingTelescopeChestNote",
        NewDiceActionNoteID = "NewDiceActionNote",
        NewBlessingNoteID = "NewBlessingNote";

    private const float DelayToShowContinueButton = .7f,
        DelayToLeave = .15f,
        DelayToStopLoopInCutscene = .4f,
        TextFadeSeconds = .4f;

    private const int OndrelLevelThatOpensDailyRun = 2;

    /// <summary>
    /// After a level-up this holds pooled cards, after InitializeDifficultyUnlockedOnly the panel's
    /// own badges. StoreCards gives its content to the pool, so it belongs to the level-up path.
    /// </summary>
    private readonly List<SceneObject> unlockablesInstances = [];
    private SoundInstance? unlockScreenLoopEventInstance;
    /// <summary>
    /// Initialize sets this before TakeFaces and TakeBlessings, which read it.
    /// </summary>
    private CharacterLevelUnlockables level = new();

    /// <summary>What the button of whatever is shown leads to.</summary>
    private Action? continues;
    /// <summary>
    /// wasShown is never reset, so the game state is entered on the first showing only. isLooping
    /// lets StopLoop be called twice, by Leave and again on deactivation.
    /// </summary>
    private bool wasShown,
        isLooping;

    public Screen Screen { get; set; } = null!;

    /// <summary>Hides what lies behind, unless the panel shares the picture with a level-up.</summary>
    public SceneObject Backdrop { get; set; } = null!;

    /// <summary>Holds all but the backdrop.</summary>
    public RectTransform Stage { get; set; } = null!;

    public float StageXBesideLevelUp { get; set; }

    public Template DiceFaceInstance2DUnlockableTemplate { get; set; } = null!;

    public Template OmenRewardInstanceUnlockableTemplate { get; set; } = null!;

    public Template NodeViewUnlockableTemplate { get; set; } = null!;

    public UnlockableCardTable UnlockablesHolder { get; set; } = null!;

    public FadeCanvasGroup UnlockablesHolderFadeCanvasGroup { get; set; } = null!;

    /// <summary>The heading, and the note below the cards.</summary>
    public FadeCanvasGroup TextsFadeCanvasGroup { get; set; } = null!;

    public Label UnlockablesNoteText { get; set; } = null!;

    public StepButton ContinueButton { get; set; } = null!;

    public UnlockedCharacterView UnlockedCharacter { get; set; } = null!;

    public DifficultyLevelIconAndLevelPanelUnlockables AnomalyLevelBadge { get; set; } = null!;

    public DifficultyLevelIconAndLevelPanelUnlockables OndrelLevelBadge { get; set; } = null!;

    public SceneObject DailyRunAndRunCustomizationUnlockables { get; set; } = null!;

    /// <summary>The nodes with which a run begins from the first level on.</summary>
    public IReadOnlyList<NodeViewData> NodeViewDatas { get; set; } = [];

    /// <summary>None in Duzuv's cutscene, where the panel stands alone.</summary>
    public VictoryDefeatScorePanel? VictoryDefeatScorePanel { get; set; }

    public bool DuzuvUnlockCutscene { get; set; }

    public VoidEvent OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed { get; } = new();

    /// <summary>The cards that are shown. Each holds something to hover.</summary>
    public IReadOnlyList<SceneObject> UnlockablesInstances => unlockablesInstances;

    private static SoundEvent UnlockScreenLoop => AssetsReference.Asset<SoundEvent>();

    private static PlayerData Player => PlayerData.Instance;

    /// <summary>
    /// Null in Duzuv's cutscene, so just the ways back to the score panel may use it; EndCutscene
    /// does without.
    /// </summary>
    private VictoryDefeatScorePanel Score => VictoryDefeatScorePanel!;

    /// <summary>
    /// Levels count from 1 and the list from 0: reaching level 3 reads entry 2, and 0 would be out
    /// of range.
    /// </summary>
    public void Initialize(int characterLevelUPLevel)
    {
        level = Player.CurrentCharacterProgression.CharacterLevelUnlockables[characterLevelUPLevel - 1];
        Show(isBesideLevelUp: true, hasCards: true);
        if (level.StartingBlessingAndDice)
        {
            foreach (var node in NodeViewDatas)
                TakeCard(NodeViewUnlockableTemplate).ShowNode(node);
            WriteNote(StartingTelescopeChestNoteID);
        }
        else
        {
            // The order of taking is also the order in which the pad walks through the cards.
            if (level.ShowDieFaceBeforeOmen)
                TakeFaces();
            TakeBlessings();
            if (!level.ShowDieFaceBeforeOmen)
                TakeFaces();
            WriteNote(level.DiceFaces.Count > 0 ? NewDiceActionNoteID : null, level.OmenDatas.Count > 0 ? NewBlessingNoteID : null);
        }
        // Dealing waits until the last card is taken, since the count decides rows, sizes and
        // pauses.
        UnlockablesHolder.Deal();
        // With a character the button is pressed twice: first it swaps the cards for the
        // character, then ReplaceCardsWith has set it to leave. Without one, the first press
        // leaves.
        continues = level.Character is { } character ? () => AfterPause(() => ReplaceCardsWith(character)) : () => Leave(CloseLevelUp);
        InputManager.Instance.Lead<UnlockablesPanelJoystickInput>(lead => lead.Initialize(this));
    }

    public void InitializeDifficultyUnlockedOnly(bool anomalyLevelUnlocked, bool ondrelLevelUnlocked, bool hiddenDifficultyLevelUnlocked)
    {
        // The match is exact: with the number at 2 the daily run is announced, at 3 it no longer
        // is.
        var opensDailyRun = ondrelLevelUnlocked && Player.GetOndrelLevelUnlockedNumberForUnlockables() == OndrelLevelThatOpensDailyRun;
        WriteNote(
            hiddenDifficultyLevelUnlocked ? "HiddenDifficultyLevelNote" : "NewDifficultyLevelUnlocked",
            opensDailyRun ? "DailyRunAndRunCustomizationUnlocked" : null
        );
        continues = () => Leave(CloseDifficulty);
        Show(isBesideLevelUp: false, hasCards: true);
        // Cleared without storing, because the badges added next are not from the pool.
        unlockablesInstances.Clear();
        if (anomalyLevelUnlocked)
            ShowBadge(AnomalyLevelBadge);
        if (ondrelLevelUnlocked)
            ShowBadge(OndrelLevelBadge);
        DailyRunAndRunCustomizationUnlockables.SetActive(opensDailyRun);
        UnlockablesHolder.Deal();
        InputManager.Instance.Lead<UnlockablesPanelJoystickInput>(lead => lead.Initialize(this));

        void ShowBadge(DifficultyLevelIconAndLevelPanelUnlockables badge)
        {
            badge.Initialize(hiddenDifficultyLevelUnlocked);
            badge.Object.Get<UnlockableCard>()!.ShowRung(badge.DifficultyLevel);
            unlockablesInstances.Add(badge.Object);
        }
    }

    public void InitializeCharacterUnlockedOnly(Character character)
    {
        // Chosen by DuzuvUnlockCutscene, which therefore has to be set before this call. Score is
        // looked up when the button is pressed, not here.
        continues = DuzuvUnlockCutscene
            ? EndCutscene
            : () => Leave(Score.AfterScoreXPAndCharacterUnlockedAnimationShowButtonsAndResetStartRun);
        // With no cards in the list, the pad finds nothing but the button.
        unlockablesInstances.Clear();
        Show(isBesideLevelUp: false, hasCards: false);
        InputManager.Instance.Lead<UnlockablesPanelJoystickInput>(lead => lead.Initialize(this));
        PopulateCharacterUnlocked(character);
    }

    public void PopulateCharacterUnlocked(Character character) => UnlockedCharacter.Show(character);

    public void ContinueButtonPressed()
    {
        // Withdrawn first, so that a second press can't run the same step again during the pause
        // and fade. One of the entrances must have set continues, or the call below throws.
        ContinueButton.Withdraw();
        continues!();
    }

    /// <summary>The music outlives the scene, and must not stay muffled.</summary>
    protected override void OnDeactivated() => StopLoop();

    private void Show(bool isBesideLevelUp, bool hasCards)
    {
        if (!wasShown)
            EnterScene();
        StartLoop();
        Backdrop.SetActive(!isBesideLevelUp);
        Stage.AnchoredPosition = new(isBesideLevelUp ? StageXBesideLevelUp : 0, 0);
        Screen.Open();
        // ReplaceCardsWith may have faded out texts and cards at an earlier level; both are put
        // back at once here, without a visible fade.
        TextsFadeCanvasGroup.CanvasGroup.Alpha = hasCards ? 1 : 0;
        UnlockablesHolderFadeCanvasGroup.Fade(hasCards, fadeDurationOverride: 0);
        // The button is offered .7 seconds later, so a hasty press can't skip what has only just
        // appeared.
        this.Invoke(DelayToShowContinueButton, ContinueButton.Offer);
    }

    /// <summary>In this state tooltips speak of no battle. It is the only one that follows the player's death.</summary>
    private void EnterScene()
    {
        wasShown = true;
        var states = GameStateManager.Instance;
        states.SetState(states.PlayerUnlockablesState);
    }

    private void TakeFaces()
    {
        var catalogue = DicesRewardsListsList.Instance;
        foreach (var (index, face) in level.DiceFaces.Index())
        {
            // The dice are looked up by the face's position in the level. If there are none, the
            // card gets a null die and ShowFace uses the name of the action instead.
            var family = level.GetDiceOfFace(index, Player.CurrentCharacter);
            TakeCard(DiceFaceInstance2DUnlockableTemplate).ShowFace(face, family.FirstOrDefault());
            // Discovering a die also unlocks it, and the epic dice of later levels begin with the same faces.
            if (family.Count > 0)
                catalogue.DiceDiscovered(family, dontGetOtherTiersDiscover: true);
            else
                catalogue.DiceFacesDiscovered([face]);
        }
    }

    private void TakeBlessings()
    {
        foreach (var blessing in level.OmenDatas)
            TakeCard(OmenRewardInstanceUnlockableTemplate).ShowBlessing(blessing);
        OmensListsList.Instance.BlessingsDiscovered(level.OmenDatas);
    }

    /// <summary>
    /// Puts a pooled card below the table, where Deal finds it, and notes it for the pad and for
    /// StoreCards. The template must carry an UnlockableCard.
    /// </summary>
    private UnlockableCard TakeCard(Template template)
    {
        var card = PoolHandler.Instance.GetObject(template, UnlockablesHolder.Object);
        unlockablesInstances.Add(card);
        return card.Get<UnlockableCard>()!;
    }

    private void StoreCards()
    {
        foreach (var card in unlockablesInstances)
            PoolHandler.Instance.StoreObject(card);
        // An emptied list makes a second call harmless: after ReplaceCardsWith has stored the
        // cards, CloseLevelUp calls this again and nothing is stored twice.
        unlockablesInstances.Clear();
    }

    /// <summary>
    /// Null keys drop out, so callers can pass a condition's result directly: two keys give two
    /// lines, one key and a null give one line without a break.
    /// </summary>
    private void WriteNote(params string?[] keys) =>
        UnlockablesNoteText.Text = string.Join(
            '\n',
            keys.OfType<string>().Select(key => LocalizationManager.Instance.GetLocalizedString(key))
        );

    private void ReplaceCardsWith(Character character)
    {
        TextsFadeCanvasGroup.Fade(toggle: false, fadeDurationOverride: TextFadeSeconds);
        // The cards go back to the pool in the callback of their fade, as storing them earlier
        // would take them away while still visible.
        UnlockablesHolderFadeCanvasGroup.Fade(toggle: false, () =>
        {
            StoreCards();
            PopulateCharacterUnlocked(character);
            // Replaced before the button is offered again; otherwise the next press would repeat
            // the swap.
            continues = () => Leave(CloseLevelUp);
            ContinueButton.Offer();
            // The pad is led anew because its row still names the cards that were just stored.
            InputManager.Instance.Lead<UnlockablesPanelJoystickInput>(lead => lead.Initialize(this));
        });
    }

    private void EndCutscene()
    {
        // The event is raised at once, while the loop plays on for .4 seconds. If the panel is
        // deactivated sooner, OnDeactivated stops the loop and the later call finds nothing to do.
        this.Invoke(DelayToStopLoopInCutscene, StopLoop);
        OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed.Raise();
    }

    /// <summary>
    /// Runs as the callback of the screen's fade. Hiding the character is right also when none was
    /// shown, as it merely deactivates the object.
    /// </summary>
    private void CloseLevelUp()
    {
        Score.LevelUpPanel.UnlockablesPanelFadeOutEnded();
        Score.CharacterXPGaugePanel.UnlockablesPanelFadeOutEnded();
        StoreCards();
        UnlockedCharacter.Hide();
    }

    private void CloseDifficulty()
    {
        // Deal skips inactive cards, so a badge left on would be able to join a later deal.
        AnomalyLevelBadge.Object.SetActive(false);
        OndrelLevelBadge.Object.SetActive(false);
        DailyRunAndRunCustomizationUnlockables.SetActive(false);
        // May offer the button that opens this panel again for a character; otherwise it closes
        // the run.
        Score.ScoreAndXPAnimationsEndedCheckCharacterUnlocked();
    }

    /// <summary>
    /// Sparkles stop first, then after .15 seconds the sound stops and the screen fades, and then
    /// is passed on as the callback of that fade.
    /// </summary>
    private void Leave(Action then) =>
        AfterPause(() =>
        {
            StopLoop();
            Screen.Fade.Fade(toggle: false, then);
        });

    private void AfterPause(Action then)
    {
        foreach (var sparkle in Object.AllBelow<UnlockableVFX>())
            sparkle.OnDisableUnlockableVFXParticleEmissionController();
        // Waits on RoutineHost and not on this panel, unlike the delays in Show and EndCutscene.
        RoutineHost.Instance.Invoke(DelayToLeave, then);
    }

    private void StartLoop()
    {
        isLooping = true;
        BackgroundMusic.InstanceOrNull?.StartSnapshotMenuPauseEventInstance();
        SFXHandler.Instance.PlayLoopableSFX(ref unlockScreenLoopEventInstance, UnlockScreenLoop);
    }

    private void StopLoop()
    {
        // Without this check, deactivating a panel that never played would still stop the muffling
        // of the music.
        if (!isLooping)
            return;
        isLooping = false;
        BackgroundMusic.InstanceOrNull?.StopSnapshotMenuPauseEventInstance();
        unlockScreenLoopEventInstance?.Stop();
    }
}
