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

    /// <summary>Chosen so far, in this order.</summary>
    protected List<DiceInstance> DiceList { get; } = [];

    protected static IReadOnlyList<DiceInstance> Hand => PlayerDiceHolder.Instance.HandDices;

    /// <summary>All dice on the table that its logic offers.</summary>
    protected IEnumerable<DiceInstance> Choosable => DiceActionLogic is DiceActionLogic_ChooseDice logic ? logic.GetDice() : Hand;

    /// <summary>Whether this die may be chosen.</summary>
    public virtual bool CheckCondition(DiceInstance diceInstance) => true;

    /// <summary>The choice begins.</summary>
    public virtual void ActionSelected(int amount)
    {
        if (DiceActionLogic is DiceActionLogic_ChooseDice logic)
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

    /// <summary>The end of most casts: after the delay all of these dice show what has become of them, and chosen ones go home.</summary>
    protected void ShowAndEnd(IReadOnlyList<DiceInstance> dice, bool goBackToDiceTray, float delay, Action afterwards)
    {
        PlaySFX();
        SpawnSecondVFXOnPlayerPosition(6);
        InvokeAlternatives.InvokeNowOrLater(delay, () =>
        {
            foreach (var (i, die) in dice.Index())
            {
                if (goBackToDiceTray)
                    SetDiceInstanceGoBackToOriginalPositionAnimation(die, () => Redraw(die), thenChoose: i == 0);
                else
                    Redraw(die);
            }
            EndAction(goBackToDiceTray);
            afterwards();
            ResetVariables();
        });
    }

    /// <summary>Chosen dice still have to come home before the player can go on. The others never left.</summary>
    protected static void EndAction(bool goBackToDiceTray)
    {
        States.TryEnterNoInteractionState();
        if (goBackToDiceTray)
            PlayerDiceManager.Instance.UpdateDiceInHandPosition(null);
        else
            States.TryEnterChooseActionState(WaitForFramesType.WaitToUpdateCorruptionFrames);
    }

    protected static void SetDiceInstanceGoBackToOriginalPositionAnimation(DiceInstance diceInstance, Action? arrived, bool thenChoose) =>
        diceInstance.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, () =>
        {
            arrived?.Invoke();
            if (thenChoose)
                States.TryEnterChooseActionState(WaitForFramesType.NoFrame);
        });

    protected void Redraw(DiceInstance diceInstance)
    {
        if (IsVFXEnabled())
            BaseBattleActionData!.GetVFX(diceInstance.Transform.Position, 4).Get<ParticleFollower>()?.Initialize(diceInstance);
        diceInstance.UpdateDiceFace(updateOutline: true);
    }

    /// <summary>
    /// Changes what a die shows for the rest of the run: the pool gets a copy of it with the same change, in its place.
    /// </summary>
    protected static void Forge(DiceInstance diceInstance, Action<ActionFace> change)
    {
        var forged = diceInstance.OriginalDice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        foreach (var face in (ReadOnlySpan<ActionFace>)[diceInstance.ActionFace, forged.GetDiceFaces()[diceInstance.RolledDiceFaceIndex]])
        {
            change(face);
            face.KeepForRun();
        }
        PlayerDiceHolder.Instance.DicePool.DiceForged(diceInstance, forged);
    }
}
