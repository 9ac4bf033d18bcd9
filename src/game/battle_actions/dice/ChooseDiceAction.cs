namespace Ondrel.BattleActions;

/// <summary>
/// An action that works on dice which the player chooses. Blessings and other actions cast it without a choice: most then
/// take every die that lies in the hand.
/// </summary>
public abstract class ChooseDiceAction : BattleAction
{
    /// <summary>How many dice it takes, so that its value is free for something else. With zero the value is the number.</summary>
    [Range(0)]
    public int DiceToSelectAmount { get; init; }

    public bool OverrideDiceToSelectAmount => DiceToSelectAmount > 0;

    /// <summary>The last cast is not through with the dice that it has chosen.</summary>
    public static bool IsAnyDieBeingWorkedOn => Hand.Concat(UsableUnitDice).Any(static die => die.IsBeingWorkedOn);

    /// <summary>Chosen so far, in this order.</summary>
    protected List<DiceInstance> DiceList { get; } = [];

    protected static IReadOnlyList<DiceInstance> Hand => PlayerDiceHolder.Instance.HandDices;

    /// <summary>The dice that can still be used at the enemies, then those at the sentinels.</summary>
    protected static IEnumerable<DiceInstance> UsableUnitDice => GetUnitDice(ignoreDisabledActions: true);

    /// <summary>Whether this die may be chosen.</summary>
    public virtual bool CheckCondition(DiceInstance diceInstance) => true;

    /// <summary>Whether this die, which may be chosen, would be the better for it.</summary>
    public virtual bool Improves(DiceInstance diceInstance) => true;

    /// <summary>What this die, which may be chosen, would show. Empty where the action's own text tells it.</summary>
    public virtual string DescribeOutcome(DiceInstance diceInstance) => "";

    /// <summary>The choice begins.</summary>
    public virtual void ActionSelected(int amount)
    {
        if (GetDiceActionLogic(EffectsValues.UNLOCKABLES_VALUE) is DiceActionLogic_ChooseDice logic)
            States.SetState(logic.ChooseDicesState);
        ResetVariables();
    }

    /// <summary>The player has thought better of it, and its die is home again.</summary>
    public virtual void ActionCanceled() { }

    public virtual int GetNonOverrideDiceToSelectAmount(ActionFace actionFace) => actionFace.ModifiedActionValue;

    public virtual void ResetVariables() => DiceList.Clear();

    public virtual void DiceSelected(DiceInstance diceInstance) => DiceList.Add(diceInstance);

    public virtual void DiceDeselected(DiceInstance diceInstance) => DiceList.Remove(diceInstance);

    /// <summary>Whether too few dice are left to cast it.</summary>
    public virtual bool DiceDeselectedTurnOffCastButton() => DiceList.Count == 0;

    public int GetDiceSelectionAmount(ActionFace actionFace) =>
        OverrideDiceToSelectAmount ? DiceToSelectAmount : GetNonOverrideDiceToSelectAmount(actionFace);

    /// <summary>Chosen dice leave their slots. Whatever gives control back waits until the last of them is home.</summary>
    public static void SendHome(IReadOnlyList<DiceInstance> dice, Action<DiceInstance>? arrived = null)
    {
        foreach (var die in dice)
            die.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, () => arrived?.Invoke(die));
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
    }

    /// <summary>
    /// For an action that kept the queue locked during its choice. Its face's second action may still join the queue in this step.
    /// </summary>
    public static void CastWithPossibleRandomPurifyAsSecondAction()
    {
        States.SetNoInteractionState();
        States.SetActionQueueLock(false);
        RoutineHost.Instance.InvokeAfterFrame(ContinueWithQueueOrChoice);
    }

    protected static void ContinueWithQueueOrChoice()
    {
        if (States.ActionsQueueState.IsAnyActionOnQueuesOrAnyActionsExecuting())
            States.SetActionsQueueState();
        else
            States.SetChooseActionState();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            BaseBattleActionData?.HasMandatoryBattleActionInteractionEnum() != true,
            "It must not have to be used: without a die to choose, the turn could never end",
            nameof(BaseBattleActionData)
        );
    }

    /// <summary>The hand holds a die besides the one that is cast from it.</summary>
    protected static bool HasAnotherDie(bool playerHand) => Hand.Count > (playerHand ? 1 : 0);

    protected static IEnumerable<DiceInstance> GetUnitDice(bool ignoreDisabledActions) =>
        CurrentCorruptedAnimals
            .Instance.ActiveCorruptedAnimals.Concat(CurrentCompanions.Instance.ActiveCompanions)
            .SelectMany(unit => unit.Get<UnitsDiceActivation>()?.GetDiceInstancesToRoll(ignoreDisabledActions) ?? []);

    /// <summary>The end of most casts: after the delay these dice show what has become of them, chosen ones as they come home.</summary>
    protected void ShowAndEnd(IReadOnlyList<DiceInstance> dice, bool areChosen, float delay, Action? afterwards = null)
    {
        InvokeAlternatives.InvokeNowOrLater(delay, () =>
        {
            if (areChosen)
                SendHome(dice, Redraw);
            else
                foreach (var die in dice)
                    Redraw(die);
            End(afterwards);
        });
    }

    /// <summary>The cast is heard, and seen at the player.</summary>
    protected void Announce()
    {
        PlaySFX();
        SpawnSecondVFXOnPlayerPosition();
    }

    protected void End(Action? afterwards)
    {
        EndAction();
        afterwards?.Invoke();
        ResetVariables();
    }

    /// <summary>The player goes on once the cast is judged, and all chosen dice are home.</summary>
    protected static void EndAction()
    {
        States.TryEnterNoInteractionState();
        States.TryEnterChooseActionState(WaitForFramesType.WaitToUpdateCorruptionFrames);
    }

    protected void Redraw(DiceInstance diceInstance)
    {
        if (IsVFXEnabled())
            AttachVFX(diceInstance);
        diceInstance.UpdateDiceFace(updateOutline: true);
    }

    protected virtual SceneObject AttachVFX(DiceInstance diceInstance)
    {
        var effect = GetVFX(diceInstance.Transform.Position);
        diceInstance.Carry(effect);
        return effect;
    }

    /// <summary>
    /// Changes what a die shows for the rest of the run: the pool gets a copy of it with the same change, in its place.
    /// </summary>
    protected static void Forge(DiceInstance diceInstance, Action<ActionFace> change)
    {
        var forged = diceInstance.OriginalDice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var (faces, rolled) = (forged.GetDiceFaces(), diceInstance.RolledDiceFaceIndex);
        // A chaotic face stays what it has become this turn, for that is what the player changes.
        if (ChaoticAction.IsOn(faces[rolled]))
            faces[rolled] = diceInstance.Dice.CopyDiceFaceAsNewInstances(rolled);
        foreach (var face in (ReadOnlySpan<ActionFace>)[diceInstance.ActionFace, faces[rolled]])
        {
            change(face);
            face.KeepForRun();
        }
        PlayerDiceHolder.Instance.DicePool.DiceForged(diceInstance, forged);
    }
}
