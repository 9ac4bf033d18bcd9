/*
 * Runs the second tutorial battle, from the lessons before it to the antiquarian's purification.
 * Steps of the dialogue script show the overcorruption gauge and the virtues and then start the
 * battle, after which handlers of battle events take over and choose their lesson by the turn
 * counter. Turn 1 refuses to end while a taught virtue waits, turn 2 is held back to introduce the
 * free virtue, and from turn 3 a player who has not converted is shown a die to convert. Pointers
 * at the virtues are kept in one dictionary, which both the taught virtues and the convert lesson
 * use.
 */
using System.Collections;
using Hollowlantern.Core;

namespace Ondrel;

/// <summary>The second battle teaches overcorruption and the virtues.</summary>
public sealed partial class TutorialHandler
{
    /// <summary>
    /// The pointer may come from turn 3. From turn 4 the choices with the virtue lit are counted as
    /// well, and after four of them in one turn the fifth brings the lesson back.
    /// </summary>
    private const int FirstTurnWithConvertPointer = 3,
        FirstTurnWithConvertReminder = 4,
        ChoicesBeforeConvertReminder = 4;

    /// <summary>
    /// Replaces the speaker's usual time for the convert warning alone.
    /// </summary>
    private const float SecondsOfConvertWarning = 5;

    /// <summary>The virtues that are to be cast before the turn may end, and where their pointers lead, in pixels from the meter.</summary>
    private static readonly (int Slot, Vector3 Destination)[] TaughtVirtues =
    [
        (TutorialBattles.DrawSlot, new(60, -10, 0)),
        (TutorialBattles.PurifySlot, new(1066, -70, 0)),
    ];

    /// <summary>
    /// Keyed by virtue slot, with one pointer for each. Check ContainsKey before AddPointer: it
    /// overwrites the entry, and the older pointer would stay in the scene with nothing left here
    /// to destroy it.
    /// </summary>
    private readonly Dictionary<int, RuneInstanceTutorial> pointers = [];
    /// <summary>
    /// The first two let their step happen once in the battle. The third can fall back to false
    /// when a player stops converting, and IsBattleDraggingOn reads it too.
    /// </summary>
    private bool isDrawOfVirtueForced,
        isAreaCorruptDieMoved,
        runeInstanceConvertActionPlayed;
    /// <summary>
    /// Entries into the choosing state in this turn with the convert virtue lit, counted from turn
    /// 4 and set back to zero at each draw turn.
    /// </summary>
    private int choicesWithConvertLit;

    /// <summary>The player has tried to end the turn, and the button is gone until the lit virtues are cast.</summary>
    public bool IsAskingForVirtues { get; private set; }

    /// <summary>
    /// A lit virtue is not enough: the hand must also hold a die whose face must be used, or the
    /// convert task would be given with nothing to do.
    /// </summary>
    private static bool CanConvert => IsWaiting(TutorialBattles.ConvertSlot) && MustUseAny;

    private static PlayerCurrentRunes Virtues => PlayerCurrentRunes.Instance;

    /// <summary>
    /// The free virtue and the convert virtue are one and the same slot, which has to be filled
    /// before this is read.
    /// </summary>
    private RuneInstance FreeVirtue => runesPanel.RuneInstances[TutorialBattles.ConvertSlot]!;

    private SceneObject RunesHolder => runesPanel.RunesPanelInitializer.RunesHolder;

    /// <summary>
    /// The parent of the fill, so that hiding it takes the whole bar away and not just its filled
    /// part.
    /// </summary>
    private SceneObject OverCorruptionBar => Gauge.OverCorruptedGaugeFill.Object.Parent!;

    private SceneObject OverCorruptionBadge => Gauge.CorruptedAnimalOverCorruption.Object;

    public void HighlightOverCorruptionAndEnableIt()
    {
        // Shown first, so that the outline is taken from the gauge in its new place, with both
        // bars.
        ShowOverCorruption(isShown: true);
        MoveLightTo(OverCorruptionBar.GetDrawnOutline(), Wide, PlayNextDialogue);
        // The pad stays off through the talk that follows, until UnblockPlayerInput turns it on as
        // the battle starts.
        AllowPad(isAllowed: false);
    }

    public void HighlightOverCorruptionAction() =>
        MoveLightsTo(OverCorruptionBar.GetDrawnOutline(), OverCorruptionBadge.GetDrawnOutline(), Wide, afterHighlightAction: null);

    public void HighlightVirtuesAndEnableIt()
    {
        ShowVirtues(areShown: true);
        // The light covers both taught virtues and the player's meter as one area.
        var virtues = TaughtVirtues.Select(virtue => runesPanel.RuneInstances[virtue.Slot]!.Object.GetOutline());
        MoveLightTo(Union(virtues).Union(PlayerMeter), Wide, PlayNextDialogue);
    }

    public void LiftVeil() => HighLightAnimation(Threshold, LiftedInSecondBattle, PlayNextDialogue);

    public void StartSecondBattle() => Run(StartTutorialSecondBattle());

    public void HighlightFreeVirtueAndEnableIt()
    {
        // Start had locked this update to keep the free virtue away. It must be unlocked here,
        // because StartTurnWithFreeVirtue asks for that very update.
        runesPanel.SetDisableUpdateNoConditionRune(false);
        FreeVirtue.Object.IsHidden = false;
        MoveLightTo(FreeVirtue.Object.GetOutline(), Wide, PlayNextDialogue);
    }

    public void StartTurnWithFreeVirtue()
    {
        runesPanel.UpdateNoConditionRune();
        // The veil lifts while the turn already begins; nothing waits for the end of the
        // animation.
        HighLightAnimation(Threshold, LiftedInSecondBattle, afterHighlightAction: null);
        StartHeldBackPlayerTurn();
    }

    public void SetEndTurnButtonPressedSecondBattleFirstTurn() => endTurnButton.PressAction = EndTurnUnlessVirtuesWait;

    /// <summary>
    /// Removes the convert pointer alone. Pointers at the taught virtues stay while their virtue
    /// waits, even when the player makes another move.
    /// </summary>
    public void OnEndChooseActionState() => RemovePointer(TutorialBattles.ConvertSlot);

    public void OnRollDices()
    {
        if (!corruptedAntiquarianPurifiedFirstTime || BattleTurn != 2 || isAreaCorruptDieMoved)
            return;
        // Set before the search, so a hand without this die is not searched again at later rolls
        // of the turn.
        isAreaCorruptDieMoved = true;
        var name = Battles.AreaCorruptTutorialDieForLastHandPositionSecondBattle.DiceName;
        // The last place matters because PointAtDieToConvert also searches the hand from its end.
        if (Hand.LastOrDefault(die => die.Dice.DiceName == name) is { } areaCorrupt)
            PlayerDiceHolder.Instance.SwitchWithLastInHand(areaCorrupt);
    }

    /// <summary>The virtue is lit, and has not been cast in this turn.</summary>
    private static bool IsWaiting(int slot) => Virtues.ActiveRuneIndexes.Contains(slot) && !Virtues.UsedRuneIndexes.Contains(slot);

    private IEnumerator StartTutorialSecondBattle()
    {
        // OnStartChooseActionState does nothing while no enemy is active, so he is entered before
        // the battle begins.
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Add(antiquarian.Object);
        // Takes back what Start had switched off for the first battle. The update of the free
        // virtue is left locked, since its lesson comes only in turn 2.
        antiquarian.CorruptedAnimalCorruptionStats.DisableOverCorruptionForTutorial = false;
        antiquarian.CorruptedAnimalActivation.Initialize(Battles.StrongerCorruptedAntiquarian.DiceList[0]);
        antiquarian.DisablePurifiedAnimationForTutorial = false;
        runesPanel.SetDisableUpdateRunes(false);
        // The battle starts only after the dice bag has been reset; the first hand is drawn after
        // that.
        yield return States.EndOfBattleState.ResetPlayerDiceBag(makeDiceBagMatchDicePoolAfterMovingDice: false);
        UnblockPlayerInput();
        StartBattle(Battles.TutorialDiceToDrawOnFirstTurnSecondBattleInventoryItems);
        Setup.SetupPlayerTutorialDiceSecondBattle();
        Input.IsOnBattleTutorialTwo = Input.IsJoystickBeingUsed;
        Input.IsOnBattleTutorialOne = false;
    }

    private void ShowOverCorruption(bool isShown)
    {
        // Bar, badge, position, hit area and description change together, so that what answers the
        // pointer matches what is seen.
        OverCorruptionBar.IsHidden = !isShown;
        OverCorruptionBadge.IsHidden = !isShown;
        // Alone, the upper bar stands in the middle below his die, and later makes room for the badge.
        Gauge.Transform.LocalPosition = Gauge.Transform.LocalPosition with
        {
            X = isShown ? 0 : -CorruptedAnimalCorruptionGauge.UpperBar.Center.X,
        };
        Gauge.Object.Get<HitArea>()!.Rect = isShown ? CorruptedAnimalCorruptionGauge.BothBars : CorruptedAnimalCorruptionGauge.UpperBar;
        Gauge.Object.Get<MouseOverButtons>()!.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>(
            isShown ? "EnemyGauge" : "FirstEnemyGauge"
        );
    }

    private void ShowVirtues(bool areShown)
    {
        RunesHolder.IsHidden = !areShown;
        foreach (var stem in runesPanel.RuneSlots)
            stem.Object.IsHidden = !areShown;
        runesPanel.Gauge!.Object.Get<MouseOverButtons>()!.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>(
            areShown ? "PlayerMeter" : "FirstPlayerMeter"
        );
    }

    private void OnStartDrawTurnOfSecondBattle()
    {
        // The limit of choices holds for a single turn. Without this, moves of several turns would
        // add up and bring the reminder too early.
        if (BattleTurn >= FirstTurnWithConvertReminder)
            choicesWithConvertLit = 0;
        if (BattleTurn == 1)
            SetEndTurnButtonPressedSecondBattleFirstTurn();
        else if (BattleTurn == 2)
        {
            // HoldBackPlayerTurn does not switch the pad off itself. StartHeldBackPlayerTurn gives
            // it back.
            AllowPad(isAllowed: false);
            HoldBackPlayerTurn();
        }
    }

    private void OnStartChooseActionStateOfSecondBattle()
    {
        // The first hand has been drawn by now, so this override is left for the die that the draw
        // virtue brings. The flag keeps later choices of the turn from setting it again.
        if (BattleTurn == 1 && !isDrawOfVirtueForced)
        {
            isDrawOfVirtueForced = true;
            States.DrawDiceState.OverrideDiceDraw([Battles.NonCorruptTutorialDieForDrawFirstTurnSecondBattle]);
        }
        RemovePointersOfCastVirtues();
        // The button returns once no taught virtue waits. The caller updates the task afterwards,
        // so the request to use the virtues gives way to the next task.
        if (IsAskingForVirtues && !TaughtVirtues.Any(static virtue => IsWaiting(virtue.Slot)))
        {
            IsAskingForVirtues = false;
            Input.SetIsOnBattleTutorialTwoRuneTutorial(value: false);
            endTurnButton.Show(isShown: true);
        }
        FollowConvertLesson();
    }

    private void EndTurnUnlessVirtuesWait()
    {
        if (!TaughtVirtues.Any(static virtue => IsWaiting(virtue.Slot)))
        {
            endTurnButton.OnEndTurnButtonPressed();
            return;
        }
        EndTurnButtonPressedWithoutUsingVirtues();
        // A second press must not add a second pointer, and a virtue already cast gets none.
        foreach (var (slot, destination) in TaughtVirtues)
            if (IsWaiting(slot) && !pointers.ContainsKey(slot))
                AddPointer(slot, RunesHolder).FinalPosition = destination;
    }

    private void EndTurnButtonPressedWithoutUsingVirtues()
    {
        // Set before UpdateTask, which reads it to choose the request for the virtues.
        // HideAllBubbles also comes first, because it forgets the shown task and lets the new one
        // be said.
        IsAskingForVirtues = true;
        endTurnButton.Show(isShown: false);
        HideAllBubbles();
        UpdateTask();
        if (!Input.IsJoystickBeingUsed)
            return;
        Input.SetIsOnBattleTutorialTwoRuneTutorial(value: true);
        // First cannot fail here, as the caller has made sure that a taught virtue is waiting.
        GiveFocusTo(runesPanel.RuneInstances[TaughtVirtues.First(static virtue => IsWaiting(virtue.Slot)).Slot]!);
    }

    private static void GiveFocusTo(RuneInstance virtue)
    {
        // Repeated here because UpdateTask calls this for the convert task without checking for a
        // joystick.
        if (!Input.IsJoystickBeingUsed)
            return;
        Input.CurrentZoomableInstance?.EndHover();
        Input.GoToZoomableInstance(virtue);
        PromptChannels.Current.OnMovedToRuneInstance.Raise();
    }

    /// <summary>A player who never converts is shown how, and so is one who has stopped and makes many other moves in a turn.</summary>
    private void FollowConvertLesson()
    {
        var isLit = Virtues.ActiveRuneIndexes.Contains(TutorialBattles.ConvertSlot);
        if (isLit && BattleTurn >= FirstTurnWithConvertReminder)
        {
            // Compared before counting: the first four choices find 0 to 3 and change nothing, the
            // fifth finds 4 and clears the flag, and later ones find 5 or more.
            runeInstanceConvertActionPlayed &= choicesWithConvertLit != ChoicesBeforeConvertReminder;
            choicesWithConvertLit++;
        }
        // From turn 2 on, a virtue that is no longer lit is taken as played. In turn 1 it has not
        // been introduced, so being unlit proves nothing.
        runeInstanceConvertActionPlayed |= !isLit && BattleTurn > 1;
        if (
            !runeInstanceConvertActionPlayed
            && BattleTurn >= FirstTurnWithConvertPointer
            && !pointers.ContainsKey(TutorialBattles.ConvertSlot)
        )
            PointAtDieToConvert();
    }

    private void PointAtDieToConvert()
    {
        // Without a die to corrupt there is nothing to point at. The next choice tries again,
        // since no pointer was stored.
        if (Hand.LastOrDefault(static die => die.Dice.GetDiceFaces()[0].IsPurifyCorruptAction(corrupt: true)) is not { } target)
            return;
        var pointer = AddPointer(TutorialBattles.ConvertSlot, BattleReferences.Instance.DragCanvas.Value!.Object);
        pointer.SetDynamicFinalPosition(new(target.Object.GetOutline().Center, 0));
        var speaker = player.UnitDialogue!;
        // The usual time is put back right after the event, so that other lines of the player keep
        // it.
        var usualSeconds = speaker.OverrideTimeToHideDialogueBox;
        speaker.OverrideTimeToHideDialogueBox = SecondsOfConvertWarning;
        BattleHandler.Instance.OnShowThenHideDialogueCustomizedPlayer.Raise(UnitDialogue.GetLocalizedDialogue("VevuvuConvertWarning"));
        speaker.OverrideTimeToHideDialogueBox = usualSeconds;
    }

    private RuneInstanceTutorial AddPointer(int slot, SceneObject parent) =>
        pointers[slot] = RuneInstanceTutorial.Add(parent, runesPanel.RuneInstances[slot]!);

    private void RemovePointersOfCastVirtues()
    {
        foreach (var (slot, _) in TaughtVirtues)
            if (!IsWaiting(slot))
                RemovePointer(slot);
    }

    private void RemovePointer(int slot)
    {
        // For a slot without a pointer this yields null and nothing is destroyed, so callers need
        // not check.
        pointers.Remove(slot, out var pointer);
        pointer.OrNull()?.Object.Destroy();
    }

    private void EndSecondBattle()
    {
        // He can be purified while the virtues are still being asked for, so the request ends here
        // as well.
        IsAskingForVirtues = false;
        PurifiedAntiquarian.Show(antiquarian, Object);
        VeduzusSaviorAchievementData.Unlock();
        DialogueInputCanvas.SetActive(true);
    }
}
