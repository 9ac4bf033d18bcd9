using Hollowlantern.Core;

namespace Ondrel;

/// <summary>The first battle teaches the dice, both meters, the hearts and the preview.</summary>
public sealed partial class TutorialHandler
{
    private const float DelayToFirstWords = .2f,
        DelayToHighlightHand = .5f,
        DelayAfterPreview = .3f,
        DelayToModifyCorruptedAntiquarianCorruptionAndScreenshake = 2.5f,
        RefillDuration = 3;

    /// <summary>Not so near that the tooltips of virtues would cover what is said.</summary>
    private const float BesidePlayer = -.7f;

    private const float WalkDuration = .8f;

    private readonly CorruptedAnimalPositioningAnimation entrance = new() { SpawningAndLeavingMovementDuration = .9f };
    private DicePreviewLesson dicePreviewLesson;
    private SceneObject? inspectPrompt;

    private enum DicePreviewLesson
    {
        NotBegun,
        Asked,
        Opened,
        Done,
    }

    /// <summary>The turn waits until the player has looked at a die.</summary>
    public bool IsAskingForDicePreview => dicePreviewLesson == DicePreviewLesson.Asked;

    protected override bool HoldsPlayer => base.HoldsPlayer || IsAskingForDicePreview;

    private CorruptedAnimalCorruptionGauge Gauge => antiquarian.CorruptedAnimalCorruptionGauge;

    private Rect EnemyMeter => Gauge.GaugeFill.Object.GetDrawnOutline();

    private Rect PlayerMeter => runesPanel.Gauge!.Object.GetWholeOutline();

    public void LetAntiquarianIn()
    {
        AllowPad(isAllowed: false);
        bellKeeper.WalkTo(BesidePlayer, WalkDuration).Eased(Ease.InOutSine).OnComplete(bellKeeper.TurnRound);
        bellKeeper.UnitDialogue!.InvertedDialogueBox = true;
        CorruptedAntiquarianEnterSceneAnimation();
    }

    public void CorruptedAntiquarianEnterSceneAnimation() =>
        entrance.PositioningAnimation(antiquarian.Transform, TutorialSetup.SingleEnemyPosition, () =>
        {
            // Nobody waits until he has done raving: the dice are thrown meanwhile, and he can be read until they lie there.
            veduzu.UnitDialogue!.ShowDialogueBox(UnitDialogue.GetLocalizedDialogue("TutorialRaves"));
            Scream();
            PlayNextDialogue();
        });

    public void ThrowFirstDice()
    {
        ShowDiceTray(isShown: true);
        StartBattle(Battles.TutorialDiceToDrawOnFirstTurnInventoryItems);
    }

    public void HighlightPlayerHand() => MoveLightTo(OutlineOf(Hand), Wide, PlayNextDialogue);

    public void HighlightEnemyDie() =>
        MoveLightsTo(
            OutlineOf(Hand),
            antiquarian.CorruptedAnimalActivation.BasicDiceInstance!.Object.GetOutline(),
            Narrow,
            afterHighlightAction: null
        );

    public void HighlightPlayerDice() => MoveLightTo(OutlineOf(Hand), Wide, HighlightPlayerPurifyDice);

    public void HighlightPlayerPurifyDice() => MoveLightTo(OutlineOfDice(corrupt: false), Narrow, PlayNextDialogue);

    public void HighlightPlayerCorruptDice() =>
        MoveLightsTo(OutlineOfDice(corrupt: false), OutlineOfDice(corrupt: true), Narrow, afterHighlightAction: null);

    public void HighlightEnemyCorruptionMeterAndEnableIt()
    {
        antiquarian.Object.IsHidden = false;
        MoveLightTo(EnemyMeter, Narrow, PlayNextDialogue);
    }

    public void HighlightPlayerCorruptionMeterAndEnableIt()
    {
        PlayerCorruptionMeterCanvas.IsHidden = false;
        runesPanel.OnUpdatePlayerCorruption();
        MoveLightsTo(EnemyMeter, PlayerMeter, Wide, afterHighlightAction: null);
    }

    /// <summary>They join the meter that costs them.</summary>
    public void HighlightHearts()
    {
        var row = hearts.Object.Get<HeartRow>()!.Hearts.Where(static heart => heart.IsActive);
        var outline = Union(row.Select(static heart => heart.Object.GetDrawnOutline()));
        MoveLightsTo(EnemyMeter, PlayerMeter.Union(outline), Wide, afterHighlightAction: null);
    }

    public void StartTutorialBattle()
    {
        Input.IsOnBattleTutorialOne = Input.IsJoystickBeingUsed;
        AllowPad(isAllowed: true);
        HighLightAnimation(Threshold, LiftedInFirstBattle, StartHeldBackPlayerTurn);
    }

    public void OnShowDicePreview()
    {
        if (dicePreviewLesson != DicePreviewLesson.Asked)
            return;
        dicePreviewLesson = DicePreviewLesson.Opened;
        inspectPrompt?.Destroy();
        DialogueHandler.UnlockAndProcessNextDialogue();
        HighLightAnimation(Threshold, LiftedInFirstBattle, afterHighlightAction: null);
        BlockPlayerInput();
    }

    public void OnHideDicePreview()
    {
        if (dicePreviewLesson != DicePreviewLesson.Opened)
            return;
        dicePreviewLesson = DicePreviewLesson.Done;
        AllowPad(isAllowed: false);
        this.Invoke(DelayAfterPreview, () =>
        {
            ToggleDrawPoolAndDiscard(value: true);
            PlayNextDialogue();
        });
    }

    /// <summary>The light ends with the dice. What the pointer hits of the last one reaches over to the next.</summary>
    private static Rect OutlineOf(IEnumerable<DiceInstance> dice)
    {
        var whole = Union(dice.Select(static die => die.Object.GetOutline()));
        return new(whole.X, whole.Y, whole.Width - 2 * Margin, whole.Height);
    }

    /// <summary>A blessing may have changed the faces: with no die of the kind, the whole hand is lit.</summary>
    private static Rect OutlineOfDice(bool corrupt)
    {
        List<DiceInstance> dice = [.. Hand.Where(die => die.ActionFace.IsPurifyCorruptAction(corrupt))];
        return OutlineOf(dice.Count > 0 ? dice : Hand);
    }

    private void BeginDicePreviewLesson()
    {
        BlockPlayerInput();
        ToggleDrawPoolAndDiscard(value: false);
        AllowPad(isAllowed: false);
        // Their own light says that they can be used: it comes back with the player's turn.
        foreach (var die in Hand)
            die.ToggleOutline(value: false);
        MoveLightTo(OutlineOf(Hand.Take(1)), Narrow, () =>
        {
            dicePreviewLesson = DicePreviewLesson.Asked;
            States.SetState(States.ChooseActionTutorialDicePreviewState);
            DialogueInputCanvas.SetActive(false);
            PlayNextDialogue();
            // Only the preview ends this line, not a pad's Select.
            DialogueHandler.LockNextDialogue = true;
            AllowPad(isAllowed: true);
            AddInspectPrompt();
        });
    }

    private void AskForDicePreviewAgain()
    {
        bellKeeper.UnitDialogue!.StartUnitDialogue();
        bellKeeper.UnitDialogue.SkipTypeWritting();
    }

    /// <summary>The prompts beside the hand lie under the veil, where nobody finds the button that is asked for.</summary>
    private void AddInspectPrompt()
    {
        var prompt = new Box(SpeechCanvas.NewRect("InspectPrompt", HintPlace.X, HintPlace.Y, 900, 50).Object).Row(12);
        prompt.Glyph(InputConsts.Action.Inspect);
        prompt.Text("Inspect", 30).Bold().Inked().Color = Colors.GoldLight;
        prompt.ShownWithoutMouse();
        inspectPrompt = prompt.Object;
    }

    private void EndFirstBattle()
    {
        PlayerCorruption.EndOfBattleInitialize();
        corruptedAntiquarianPurifiedFirstTime = true;
        BlockPlayerInput();
        this.Invoke(DelayToModifyCorruptedAntiquarianCorruptionAndScreenshake, () =>
        {
            var corruption = Battles.StrongerCorruptedAntiquarian.StartingCorruptionList[0].MinValue;
            antiquarian.CorruptedAnimalCorruptionStats.ModifyMaxCorruption(
                corruption,
                corruption,
                RefillDuration,
                changingToInfinityCorruption: false
            );
            Scream();
        });
    }
}
