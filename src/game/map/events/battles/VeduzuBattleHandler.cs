/*
 * Plays a short story around an optional battle, as a chain of callbacks. Start puts both fighters
 * off screen, and ten frames later Zavez slides in; each dialogue then names the method that runs
 * when its lines end, which leads to Veduzu, the question and at last the way out. Helping starts
 * the battle, while leaving dismisses the enemies and goes straight to a parting dialogue.
 * DialogueHandler holds the dialogues of the current branch, so a branch must set its own before
 * it unlocks the next one. Input is blocked except during the question, the battle and the way out
 * after it.
 */
namespace Ondrel;

/// <summary>Zavez flees from his blighted master. The player may help, and is thanked only for dealing the last blow.</summary>
public sealed class VeduzuBattleHandler : EventBattleHandler
{
    private const int FramesBeforeEntrance = 10;

    private static readonly Vector3 ZavezBubble = new(-.9f, 1.5f, 0),
        VeduzuBubble = new(-2, 2.4f, 0);

    private CorruptedAnimalsPanel panel = null!;
    private CorruptedAnimalSpriteControl zavez = null!,
        corruptedAntiquarian = null!;
    private UnitDialogueGetter zavezSpeaker = null!,
        veduzuSpeaker = null!;
    private SceneObject dialogueInputCanvas = null!;
    /// <summary>
    /// Holds the last value given to OnVeduzuPurifiedByPlayer. When the battle ends it decides
    /// whether the victory event or the event's music is raised, and it must agree with the
    /// dialogue set beside it.
    /// </summary>
    private bool playerPurifiedVeduzu;

    public VeduzuBattleCustomEventSetup Setup { get; set; } = null!;

    public DialogueHandler DialogueHandler { get; private set; } = null!;

    private static Vector3 FirstPlace => CorruptedAnimalsPanel.Layouts[1][0];

    private static Vector3 SecondPlace => CorruptedAnimalsPanel.Layouts[1][1];

    /// <summary>
    /// Built anew on each read, so Start must add both speakers before it reads this.
    /// </summary>
    private Dialogue[] EntranceDialogue =>
        [
            new([zavezSpeaker.Says("ZavezCallsForHelp")], FirstDialogueSequenceEnded),
            new(
                [
                    veduzuSpeaker.Says("VeduzuRaves"),
                    zavezSpeaker.Says("ZavezPleads"),
                    veduzuSpeaker.Says("VeduzuRefuses"),
                    zavezSpeaker.Says("ZavezExplains"),
                ],
                SecondDialogueSequenceEnded
            ),
        ];

    private Dialogue[] PlayerPurifiedVeduzuVictoryDialogue =>
        [
            new(
                [veduzuSpeaker.Says("VeduzuWakes"), zavezSpeaker.Says("ZavezThanks"), veduzuSpeaker.Says("VeduzuGives")],
                ThirdDialogueSequenceEndedPlayerPurifiedVeduzu
            ),
        ];

    private Dialogue[] VeduzuOrZavezPurifiedVeduzuVictoryDialogue =>
        [
            new(
                [veduzuSpeaker.Says("VeduzuWakes"), zavezSpeaker.Says("ZavezBoasts"), veduzuSpeaker.Says("VeduzuKeeps")],
                ThirdDialogueSequenceEndedPlayerNonPurifiedVeduzu
            ),
        ];

    private Dialogue[] PlayerLeaveDialogue =>
        [new([zavezSpeaker.Says("ZavezIsLeft"), veduzuSpeaker.Says("VeduzuChases")], ThirdDialogueSequenceEndedLeaveButton)];

    public void BlockPlayerInput() => dialogueInputCanvas.SetActive(true);

    public void FirstDialogueSequenceEnded() => CorruptedAntiquarianEnterSceneAnimation();

    public void CorruptedAntiquarianEnterSceneAnimation() =>
        panel.CorruptedAnimalPositioningAnimation.PositioningAnimation(corruptedAntiquarian.Transform, SecondPlace, () =>
        {
            DialogueHandler.UnlockAndPlayNextDialogue();
            SFXHandler.InstanceOrNull?.PlaySFX(Setup.AntiquarianScreamingSFX);
            ShakeScreen();
        });

    public void SecondDialogueSequenceEnded()
    {
        // The joystick gets the buttons in a callback that Ask runs after .4 seconds. Before Ask
        // has filled EventButtons, there would be only an empty list to hand over.
        Ask("VeduzuBattle_D", "HelpVeduzu", "icons/fight", HelpVeduzuButtonPressed, () =>
            InputManager.Instance.Lead<VeduzuBattleHandlerJoystickInput>(lead => lead.Initialize(this))
        );
        UnblockPlayerInput();
    }

    public void HelpVeduzuButtonPressed()
    {
        EventButtonPressed();
        StartBattle();
        foreach (var enemy in Enemies)
            enemy.SetActive(true);
        // Should Veduzu fall without a word on who did it, the story still has an ending.
        OnVeduzuPurifiedByPlayer(value: false);
    }

    public override void LeaveButtonPressed()
    {
        // The enemies can be dismissed before the farewell is spoken, because the voices hang on
        // this handler's own object and not on theirs.
        DismissEnemies();
        DialogueHandler.SetDialoguesAndResetIndexes(PlayerLeaveDialogue);
        DialogueHandler.UnlockAndPlayNextDialogue();
        EventButtonPressed();
        BlockPlayerInput();
    }

    /// <summary>
    /// HelpVeduzuButtonPressed calls this with false, and the channel may call it again during the
    /// battle. Each call replaces the whole dialogue, so the last one wins: false and then true
    /// gives the thanks and the reward.
    /// </summary>
    public void OnVeduzuPurifiedByPlayer(bool value)
    {
        playerPurifiedVeduzu = value;
        DialogueHandler.SetDialoguesAndResetIndexes(
            value ? PlayerPurifiedVeduzuVictoryDialogue : VeduzuOrZavezPurifiedVeduzuVictoryDialogue
        );
    }

    /// <summary>
    /// Runs on Veduzu's fatal damage and strikes Zavez down with him, as his minion. Afterwards the
    /// list of active enemies is cleared, so later steps must use the zavez and
    /// corruptedAntiquarian fields, not Enemies.
    /// </summary>
    public void OnCorruptedAntiquarianPurified()
    {
        zavez.CorruptedAnimalCorruptionStats.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: true);
        CurrentCorruptedAnimals.Instance.ClearActiveCorruptedAnimals();
        PurifiedAntiquarian.Show(corruptedAntiquarian, Object);
    }

    /// <summary>Input is blocked only now: the blow that freed Veduzu may have asked the player something, or ended the run.</summary>
    public void OnVeduzuBattleEnded()
    {
        BlockPlayerInput();
        (playerPurifiedVeduzu ? States.EndOfBattleState.OnPlayerVictory : MapHandler.Instance.EventSetup.OnPlayBGM).Raise();
        // Zavez was defeated along with Veduzu but still speaks in both endings, so his idle
        // animation is forced.
        zavez.PlayAnimationForced(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
        DialogueHandler.UnlockAndPlayNextDialogue();
    }

    /// <summary>
    /// Replaces the fake clearing reward with the real one, and marks the victory before the move
    /// to the end-of-battle state.
    /// </summary>
    public void ThirdDialogueSequenceEndedPlayerPurifiedVeduzu()
    {
        UnblockPlayerInput();
        States.EndOfBattleState.EventBattleVictory = true;
        MapHandler.Instance.SetClearingReward(Setup.VeduzuBattlePlayerPurifiedVeduzuClearingReward, goToEndOfBattleState: true);
    }

    /// <summary>
    /// The victory is marked here too, but the state changes without a new clearing reward.
    /// </summary>
    public void ThirdDialogueSequenceEndedPlayerNonPurifiedVeduzu()
    {
        UnblockPlayerInput();
        States.EndOfBattleState.EventBattleVictory = true;
        States.SetEndOfBattleStateWithQueueLockFalse();
    }

    public void ThirdDialogueSequenceEndedLeaveButton() => LeaveWithoutReward();

    protected override void Start()
    {
        panel = World.Scenes.FindFirst<CorruptedAnimalsPanel>()!;
        // The two speak before and after they are enemies, so their voices belong to the scene.
        zavezSpeaker = SelfTransformUnitDialogueGetter.Add(Object, FirstPlace + ZavezBubble, "ZavezVoice");
        veduzuSpeaker = SelfTransformUnitDialogueGetter.Add(Object, SecondPlace + VeduzuBubble, "VeduzuVoice");
        DialogueHandler = Object.Add<DialogueHandler>();
        DialogueHandler.SetDialoguesAndResetIndexes(EntranceDialogue);
        dialogueInputCanvas = DialogueInputCanvas.Add(DialogueHandler).Object;
        MapHandler.Instance.EventSetup.OnPlayBGM.Raise();
        BlockPlayerInput();
        PopulateEnemies(Setup.VeduzuBattleBattleCorruptedAnimals);
        // Enemies can be read only once PopulateEnemies has run. The asset lists Veduzu first, yet
        // as the source of corruption he stands second, so he is Enemies[1] and Zavez is
        // Enemies[0].
        corruptedAntiquarian = panel.PutOutsideScreen(Enemies[1], SecondPlace);
        zavez = panel.PutOutsideScreen(Enemies[0], FirstPlace);
        zavez.SetLightToBlue();
        zavez.Skeleton!.Figure.Blight = 0;
        Object
            .When(EnemyChannels.Current.OnVeduzuPurifiedByPlayer, OnVeduzuPurifiedByPlayer)
            .When(corruptedAntiquarian.UnitsMiscData!.OnReceiveFatalDamage, OnCorruptedAntiquarianPurified)
            .When(RewardChannels.Current.OnVeduzuBattleEnded, OnVeduzuBattleEnded);
        this.InvokeAfterMultipleFrames(FramesBeforeEntrance, EnterZavez);
    }

    private void UnblockPlayerInput() => dialogueInputCanvas.SetActive(false);

    /// <summary>Until the battle only the bodies are seen, without gauges and effects.</summary>
    private void EnterZavez()
    {
        foreach (var enemy in Enemies)
            enemy.SetActive(false);
        panel.CorruptedAnimalPositioningAnimation.PositioningAnimation(
            zavez.Transform,
            FirstPlace,
            DialogueHandler.UnlockAndPlayNextDialogue
        );
    }
}
