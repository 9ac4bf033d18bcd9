/*
 * Directs the whole tutorial: it gathers the cast, hides the interface, and leads the player
 * through a fixed list of dialogues and two battles. Start finds the objects, subscribes to the
 * battle's events and plays the first dialogue; from there a dialogue's step or a battle event
 * calls PlayNextDialogue, so the order of the script and of the battle must agree. Where a lesson
 * belongs before the player's turn, that turn is held back and later started by hand. One flag
 * tells the handlers which battle is being fought, and a queue makes tasks wait until passing
 * remarks are over.
 */
namespace Ondrel;

/// <summary>
/// The script of the two battles that teach the game. Each dialogue ends in a step, and each step, or the event of the battle
/// that it waits for, plays the next dialogue. This file has the cast and the scene; each battle has a file of its own, and so have the tasks.
/// </summary>
public sealed partial class TutorialHandler : SpokenLesson
{
    /// <summary>Thresholds of the veil.</summary>
    private const float Narrow = .05f,
        Wide = .1f,
        NotYetShown = 10,
        LiftedInFirstBattle = 15,
        LiftedInSecondBattle = 20;

    /// <summary>
    /// SecondsToNextSubject becomes the base class's HighlightDuration in Start; the two shake
    /// values are used by Scream.
    /// </summary>
    private const float ShakePower = .2f,
        ShakeDuration = 1.3f,
        DelayToNewGame = 1,
        SecondsToNextSubject = .3f;

    /// <summary>
    /// Turns from which Zavez warns that the battle drags on, read by IsBattleDraggingOn.
    /// </summary>
    private const int FirstTurnWithWarning = 4,
        FirstTurnWithWarningInSecondBattle = 6;

    /// <summary>
    /// The first two are places in the scene, while AntiquarianBubble is an offset that AddCast
    /// adds to the position of the single enemy.
    /// </summary>
    private static readonly Vector3 BellKeeperPlace = new(1.2f, -.9f, 0),
        ZavezPlace = new(8.1f, -.9f, 0),
        AntiquarianBubble = new(-1.9f, 2.65f, 0);

    /// <summary>
    /// The cast and the scene's objects are filled in by Start, and nothing here may be used before
    /// that.
    /// </summary>
    private LessonGuide bellKeeper = null!,
        zavez = null!;
    private UnitDialogueGetter veduzu = null!;
    private PlayerUnitDialogueGetter player = null!;
    private CorruptedAnimalSpriteControl antiquarian = null!;
    private RunesPanel runesPanel = null!;
    private PlayerHearts hearts = null!;
    private BattleTable diceTray = null!;
    private EndTurnButton endTurnButton = null!;
    /// <summary>
    /// The first flag is false through the first battle and true in the second, and the shared
    /// handlers branch on it. The second is reset at each draw turn, the third stays set.
    /// </summary>
    private bool corruptedAntiquarianPurifiedFirstTime,
        purifyEnemyWarningPlayedThisTurn,
        isEnding;
    /// <summary>
    /// Tells the held-back turns apart across both battles, so it is not reset between them.
    /// </summary>
    private int skippedTurnStarts;

    public static Template Template { get; } = new(nameof(TutorialHandler), static thing => thing.Add<TutorialHandler>());

    protected override Vector2 HintPlace => new(0, -302);

    private static TutorialSetup Setup => MapHandler.Instance.TutorialSetup;

    private static TutorialBattles Battles => TutorialBattles.Instance;

    private static GameStateManager States => GameStateManager.Instance;

    private static AchievementData VeduzusSaviorAchievementData => AssetsReference.Asset<AchievementData>();

    private static IReadOnlyList<DiceInstance> Hand => PlayerDiceHolder.Instance.HandDices;

    /// <summary>
    /// Zero outside a battle, which matches none of the turns that the lessons compare it with.
    /// </summary>
    private static int BattleTurn => PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter ?? 0;

    /// <summary>
    /// The second battle allows more turns and also waits until the player has converted. In turn 6
    /// without a conversion there is no warning, as the convert pointer is the more useful hint.
    /// </summary>
    private bool IsBattleDraggingOn =>
        corruptedAntiquarianPurifiedFirstTime
            ? BattleTurn >= FirstTurnWithWarningInSecondBattle && runeInstanceConvertActionPlayed
            : BattleTurn >= FirstTurnWithWarning;

    /// <summary>
    /// Looked up at each use; the player must already be in the scene.
    /// </summary>
    private static PlayerCorruptionStats PlayerCorruption => BattleHandler.Instance.PlayerSceneObject!.Get<PlayerCorruptionStats>()!;

    private SceneObject PlayerCorruptionMeterCanvas => runesPanel.Object.Parent!;

    /// <summary>
    /// Played strictly from top to bottom, so moving an entry also means moving the step or event
    /// that leads to it. An entry without a step stops there until something else goes on, as with
    /// the one about opening the preview. The lines come from the cast, so Start may read this only
    /// after AddCast.
    /// </summary>
    private Dialogue[] Script =>
        [
            new([Keeper("Welcome")], LetAntiquarianIn),
            // The antiquarian raves in passing.
            new([], ThrowFirstDice),
            // How dice are used is the first task, and needs no words before.
            new([Keeper("Turns")], HighlightPlayerDice) { MeanwhileSceneActions = [HighlightEnemyDie] },
            new([Keeper("Faces")], HighlightEnemyCorruptionMeterAndEnableIt) { MeanwhileSceneActions = [HighlightPlayerCorruptDice] },
            new([Keeper("Meters")], StartTutorialBattle)
            {
                MeanwhileSceneActions = [HighlightPlayerCorruptionMeterAndEnableIt, HighlightHearts],
            },
            new([Keeper("OpenPreview")]),
            new([Keeper("Preview")], StartHeldBackPlayerTurn),
            new([Veduzu("Relapses")], HighlightOverCorruptionAndEnableIt),
            new([Keeper("OverCorruption")], HighlightVirtuesAndEnableIt) { MeanwhileSceneActions = [HighlightOverCorruptionAction] },
            new([Keeper("Virtues")], LiftVeil),
            // No more words: the dice come.
            new([], StartSecondBattle),
            new([Keeper("FreeVirtue")], StartTurnWithFreeVirtue),
            new([Veduzu("Thanks"), Zavez("Invites"), Keeper("Farewell")], EndTutorialAndGoToStartOfRun),
        ];

    /// <summary>
    /// Leaves the pad as it is. A caller that wants it off as well has to call AllowPad, although
    /// UnblockPlayerInput turns it on in either case.
    /// </summary>
    public void BlockPlayerInput()
    {
        DialogueInputCanvas.SetActive(true);
        endTurnButton.Show(isShown: false);
    }

    /// <summary>
    /// Only the hit areas are switched: both buttons stay in sight but do not answer.
    /// </summary>
    public void ToggleDrawPoolAndDiscard(bool value)
    {
        var references = BattleReferences.Instance;
        references.DiceBagButton.Value!.Object.Get<HitArea>()!.Enabled = value;
        references.DiscardPoolButton.Value!.Object.Get<HitArea>()!.Enabled = value;
    }

    /// <summary>Everything comes back with its lesson, or with the first real run. Only the way to the pause stays.</summary>
    public void DisableUIForTutorial()
    {
        PlayerCorruptionMeterCanvas.IsHidden = true;
        // Both locks are needed, since the free virtue is updated apart from the others. The first
        // is released when the second battle starts, the second in its turn 2.
        runesPanel.SetDisableUpdateRunes(true);
        runesPanel.SetDisableUpdateNoConditionRune(true);
        // The free virtue is open by now, and its key would pick it up unseen.
        PlayerCurrentRunes.Instance.ResetUsedActiveAndRefreshedRunes();
        FreeVirtue.OnToggleActionButton(toggle: false);
        FreeVirtue.Object.IsHidden = true;
        // This also gives the player's meter its shorter description, without the virtues.
        ShowVirtues(areShown: false);
        World.Scenes.FindFirst<CurrentTurnText>()!.OnDisableTurnCounterText();
        var references = BattleReferences.Instance;
        TransformReference[] optionsFrame =
        [
            references.HeartPreviewButton,
            references.DicePoolButton,
            references.CompanionPreviewButton,
            references.MapButton,
        ];
        // Buttons that are not in the scene are skipped.
        foreach (var button in optionsFrame)
            button.Value?.Object.SetActive(false);
        ShowDiceTray(isShown: false);
        BlockPlayerInput();
    }

    /// <summary>
    /// Called instead of the player's normal start of turn after HoldBackPlayerTurn. The turn then
    /// stands still until StartHeldBackPlayerTurn runs at the end of the lesson.
    /// </summary>
    public void OnPlayerTurnTutorialStartedSkipPlayerStartTurn()
    {
        GameplayHandler.Instance.ResetTimeScale();
        ClearTheView();
        // Counted before the choice: the first call shows the opening hand, the second is turn 2
        // of the first battle with its preview lesson, and the third is turn 2 of the second
        // battle with the free virtue.
        switch (++skippedTurnStarts)
        {
            case 1:
                // The antiquarian's words stay up for this delay and are taken away just before
                // the light moves to the hand.
                this.Invoke(DelayToHighlightHand, () =>
                {
                    veduzu.UnitDialogue!.HideDialogueBox();
                    HighlightPlayerHand();
                });
                break;
            case 2:
                BeginDicePreviewLesson();
                break;
            default:
                HighlightFreeVirtueAndEnableIt();
                break;
        }
    }

    public void OnStartDrawTurn()
    {
        // Both flags last for one turn: the warning may come again, and tasks are shown again
        // after the words of comfort.
        purifyEnemyWarningPlayedThisTurn = false;
        isComforted = false;
        if (corruptedAntiquarianPurifiedFirstTime)
            OnStartDrawTurnOfSecondBattle();
        else if (BattleTurn == 2)
            HoldBackPlayerTurn();
    }

    /// <summary>
    /// Runs at every return to choosing, so several times in a turn. It rebuilds the queue of
    /// things to say from the present state of the battle.
    /// </summary>
    public void OnStartChooseActionState()
    {
        // Once he is purified there is nothing left to ask for.
        if (!CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
            return;
        // Anything still waiting was meant for an earlier choice and may no longer be true.
        toSay.Clear();
        if (IsBattleDraggingOn && !purifyEnemyWarningPlayedThisTurn)
            toSay.Enqueue(WarnThatBattleDragsOn);
        // Comes before the task is queued, because it can end the request for the virtues and can
        // make the player's character speak, and the task has to take account of both.
        if (corruptedAntiquarianPurifiedFirstTime)
            OnStartChooseActionStateOfSecondBattle();
        // Queued after the warning. While Zavez speaks it stays in the queue, and Step lets it out
        // when he is done.
        toSay.Enqueue(UpdateTask);
        SpeakInTurn();
    }

    public void OnStartEndPlayerTurnState()
    {
        HideTask();
        // If the draw virtue was not cast, its die must not be the whole of the next hand.
        if (corruptedAntiquarianPurifiedFirstTime && BattleTurn == 1)
            States.DrawDiceState.OverrideDiceDraw([]);
    }

    public void OnCorruptedAntiquarianPurified()
    {
        HideAllBubbles();
        if (corruptedAntiquarianPurifiedFirstTime)
            EndSecondBattle();
        else
            EndFirstBattle();
    }

    public void OnTutorialBattleEnded()
    {
        // Previews and bubbles are closed first, so that they do not cover the dialogue.
        ClearTheView();
        PlayNextDialogue();
    }

    /// <summary>The hearts are back already. A lesson that has begun meanwhile is not interrupted.</summary>
    public void OnPlayerLoseAllHeartsOnTutorial()
    {
        // Checked before anything is changed, so a lesson in progress keeps its speaker's words.
        if (!DialogueHandler.LockNextDialogue)
            return;
        // No task takes the place of these words in this turn.
        isComforted = true;
        bellKeeper.UnitDialogue!.Initialize(AssetsReference.Asset<DialogueData>("TutorialPlayerLoseGame"));
        bellKeeper.UnitDialogue.ShowDialogueBoxRandomDialogue(DialogueTypeEnum.DIALOGUE, warningDialogueBox: true);
    }

    public void EndTutorialAndGoToStartOfRun()
    {
        // Step calls this on every frame while the skip key is held, and the new game starts only
        // after a delay. Without the flag, several new games would be scheduled.
        if (isEnding)
            return;
        isEnding = true;
        this.Invoke(DelayToNewGame, static () =>
        {
            // A game that is closed before the real run has been saved must not offer to continue the tutorial's.
            SaveSystem.Instance.DeleteRunSeedSave(savingFeedback: false);
            // Stored, and the tutorial's input modes ended, before the new game begins.
            SaveSystem.Instance.PlayedTutorial.Save(value: true);
            Input.IsOnBattleTutorialOne = false;
            Input.IsOnBattleTutorialTwo = false;
            GameController.Instance.NewGame();
        });
    }

    /// <summary>
    /// The order matters: Listen needs the antiquarian, the hearts and the cast,
    /// DisableUIForTutorial needs the panel, the tray and the button, and Script needs the cast.
    /// </summary>
    protected override void Start()
    {
        HighlightDuration = SecondsToNextSubject;
        SetHighlight(Threshold, NotYetShown);
        // The tutorial has a single enemy, who must already be active when this runs. He is kept
        // for both battles.
        antiquarian = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0].EnemySpriteControl;
        runesPanel = RunesPanelInitializer.Instance.RunesPanel;
        hearts = World.Scenes.FindFirst<PlayerHearts>()!;
        diceTray = World.Scenes.FindFirst<BattleTable>()!;
        endTurnButton = World.Scenes.FindFirst<EndTurnButton>()!;
        AddCast();
        Listen();
        DisableUIForTutorial();
        // Overcorruption is kept out of the first battle, in its rules here and in the gauge
        // below. StartTutorialSecondBattle and the overcorruption lesson bring it back.
        antiquarian.CorruptedAnimalCorruptionStats.DisableOverCorruptionForTutorial = true;
        antiquarian.DisablePurifiedAnimationForTutorial = true;
        ShowOverCorruption(isShown: false);
        DialogueHandler.SetDialoguesAndResetIndexes(Script);
        this.Invoke(DelayToFirstWords, PlayNextDialogue);
    }

    protected override void Step()
    {
        // The one who explains stands in the light, but never before the dice while they are played.
        (IsDark ? Layers.LessonGuide with { Space = Space.Stage } : Layers.Props).ApplyTo(bellKeeper.Canvas);
        // Remarks and tasks are moved along only while the player can choose; in other states the
        // queue waits.
        if (States.IsOnChooseActionState)
        {
            // Goes first: it hides the task and queues it again, and SpeakInTurn then leaves it
            // waiting while the player's character speaks. With the task hidden, the next frame
            // does not queue it twice.
            MakeWayForPlayer();
            SpeakInTurn();
        }
        // Skips the tutorial by Q or by left shoulder with inspect, and only in a release build
        // with debugging.
        var isSkipped = World.Devices.IsHeld(Key.Q) || (Input.GetLeftShoulderButtonHeld() && Input.GetInspectButtonDown());
        if (isSkipped && GameController.Instance.IsReleaseBuildWithDebug)
            EndTutorialAndGoToStartOfRun();
    }

    /// <summary>Once all others have had the chance to answer the press.</summary>
    protected override void LateStep()
    {
        base.LateStep();
        if (IsAskingForDicePreview && !Input.IsPaused && Input.IsAnythingTried())
            AskForDicePreviewAgain();
    }

    private static void AllowPad(bool isAllowed)
    {
        // With mouse and keyboard there is no pad input to switch, so the call does nothing.
        if (!Input.IsJoystickBeingUsed)
            return;
        if (isAllowed)
            Input.EnableBattleInputs();
        else
            Input.DisableBattleInputs();
    }

    /// <summary>The battle's first hand is the same for everybody.</summary>
    private static void StartBattle(IReadOnlyList<InventoryItem> firstHand)
    {
        TurnManager.Instance.AmbushBattle = false;
        PlayerDiceHolder.Instance.InitializeBattle();
        States.ResetGameStateSOs();
        States.InitializeBattle();
        // Each item is repeated by its amount: amounts of 2 and 1 make a hand of three dice. This
        // comes last, after the states have been reset and initialized.
        States.DrawDiceState.OverrideDiceDraw(firstHand.SelectMany(static item => Enumerable.Repeat(item.Dice, item.Amount)));
    }

    /// <summary>What the player has opened while waiting, and what was said in passing, would lie over the lesson.</summary>
    private void ClearTheView()
    {
        Input.CheckOpenedUICloseIt();
        Input.OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        HideAllBubbles();
    }

    private void HideAllBubbles()
    {
        // The event alone would close the bubble but leave shownTask set, and UpdateTask would
        // then take the task for one still in sight and not say it again.
        HideTask();
        DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
    }

    /// <summary>
    /// The subject is the end of a dialogue's key: "Welcome" becomes "TutorialWelcome".
    /// </summary>
    private DialogueSequence Keeper(string subject) => bellKeeper.Says("Tutorial" + subject);

    private DialogueSequence Zavez(string subject) => zavez.Says("Tutorial" + subject);

    private DialogueSequence Veduzu(string subject) => veduzu.Says("Tutorial" + subject);

    private void AddCast()
    {
        bellKeeper = LessonGuide.Add(
            SpeechCanvas,
            "people/bellkeeper",
            "BellKeeperVoice",
            BellKeeperPlace,
            scale: .55f,
            new(.7f, 2.85f, 0)
        );
        bellKeeper.UnitDialogue!.DialogueBoxTemplate = DialogueBox.LessonTemplate;
        zavez = LessonGuide.AddZavez(SpeechCanvas, ZavezPlace, bubblePlace: new(-.48f, 2.45f, 0));
        // Between the merchant and the edge of the picture.
        zavez.UnitDialogue!.DialogueBoxTemplate = DialogueBox.NarrowTemplate;
        // The antiquarian already stands in the scene as an enemy, so he gets only a place for his
        // bubble, measured from where a single enemy stands.
        veduzu = SelfTransformUnitDialogueGetter.Add(Object, TutorialSetup.SingleEnemyPosition + AntiquarianBubble, "VeduzuVoice");
        player = Object.Add<PlayerUnitDialogueGetter>();
    }

    /// <summary>
    /// Pointers at cast virtues are removed in the queue and draw states too, and not only at the
    /// next choice, so that they do not linger while the virtue takes effect. The last entry makes
    /// Zavez answer the event that WarnThatBattleDragsOn raises.
    /// </summary>
    private void Listen() =>
        Object
            .When(Setup.PlayerTurnTutorial.OnPlayerTurnTutorialStartedSkipPlayerStartTurn, OnPlayerTurnTutorialStartedSkipPlayerStartTurn)
            .When(Setup.OnTutorialBattleEnded, OnTutorialBattleEnded)
            .When(TurnManager.Instance.DrawTurn.OnStartTurnEvent, OnStartDrawTurn)
            .When(States.ChooseActionState.OnStateChangeVoid, OnStartChooseActionState)
            .When(States.ChooseActionState.OnEndStateEvent, OnEndChooseActionState)
            .When(States.ActionsQueueState.OnStateChangeVoid, RemovePointersOfCastVirtues)
            .When(States.DrawDiceState.OnStateChangeVoid, RemovePointersOfCastVirtues)
            .When(States.DrawDiceState.OnRollDices, OnRollDices)
            .When(States.EndPlayerTurnState.OnStateChangeVoid, OnStartEndPlayerTurnState)
            .When(DiceChannels.Current.OnShowDicePreview, _ => OnShowDicePreview())
            .When(DiceChannels.Current.OnHideDicePreview, OnHideDicePreview)
            .When(antiquarian.UnitsMiscData!.OnReceiveFatalDamage, OnCorruptedAntiquarianPurified)
            .When(hearts.OnPlayerLoseAllHeartsOnTutorial, OnPlayerLoseAllHeartsOnTutorial)
            // The bubbles would cover the slots of dice and virtues, and the banner that says what to do there.
            .When(States.DiceTargetCastState.OnStateChangeVoid, HideAllBubbles)
            .When(PromptChannels.Current.OnStartNoTargetSelectionCastStateJoystick, HideAllBubbles)
            .When(
                DialogueChannels.Current.OnShowThenHideDialogueCustomizedZavez,
                zavez.UnitDialogue!.OnShowThenHideDialogueCustomizedZavez
            );

    private void ShowDiceTray(bool isShown)
    {
        if (isShown)
            diceTray.PutUp();
        else
            diceTray.PutAway();
        // The button's parent is hidden with the tray, so showing the button itself has no visible
        // effect until the tray is put up.
        endTurnButton.Object.Parent!.IsHidden = !isShown;
    }

    /// <summary>The dice are drawn as always, but a lesson comes before the player's turn.</summary>
    private void HoldBackPlayerTurn()
    {
        BlockPlayerInput();
        // Has to be set during the draw turn, before the player's turn begins, for the skip to
        // take the place of its start.
        Setup.PlayerTurnTutorial.SkipPlayerStartTurn = true;
    }

    private void UnblockPlayerInput()
    {
        DialogueInputCanvas.SetActive(false);
        endTurnButton.Show(isShown: true);
        AllowPad(isAllowed: true);
    }

    private void StartHeldBackPlayerTurn()
    {
        UnblockPlayerInput();
        // Input is open again before this. The current turn must still be the one whose start was
        // skipped.
        TurnManager.Instance.CurrentTurn!.OnStartTurn();
    }

    private void Scream()
    {
        // Without a sound handler the scream is silent, but the screen still shakes.
        SFXHandler.InstanceOrNull?.PlaySFX(Battles.AntiquarianScreamingSFX);
        ScreenShake.Instance.OnScreenShake.Raise(ShakePower, ShakeDuration);
    }

    private void WarnThatBattleDragsOn()
    {
        // Set when the warning is spoken, not when it is queued. If the queue is cleared before
        // its time comes, the next choice queues it again.
        purifyEnemyWarningPlayedThisTurn = true;
        // Makes room for Zavez and forgets the task, so that the UpdateTask queued behind this
        // warning says it anew.
        HideTask();
        DialogueChannels.Current.OnShowThenHideDialogueCustomizedZavez.Raise(UnitDialogue.GetLocalizedDialogue("PurifyEnemyWarning"));
    }
}
