using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Why dice are thrown.</summary>
public enum RollDiceActionType
{
    /// <summary>The player throws dice again.</summary>
    REROLL,

    /// <summary>A sentinel is whole again. The battle does not wait for its dice.</summary>
    REPAIR,

    /// <summary>A unit gets new dice.</summary>
    REARM,

    /// <summary>Something else throws dice again.</summary>
    EXTERNALREROLL,

    /// <summary>They are new in the hand.</summary>
    NONREROLL,
}

/// <summary>
/// Throws dice that are in play already: those that the player chooses, or whatever others hand it. The battle stands
/// still until the last of them lies in its place; one that vanishes on the way is not waited for.
/// </summary>
public sealed class RerollAction : ChooseDiceAction
{
    /// <summary>Seconds in which the dice leave the table.</summary>
    private const float LiftDuration = .15f;

    private bool isBottledAuroraReroll;

    private static BattleHandler Battle => BattleHandler.Instance;

    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    /// <summary>The player's own die does not count: it can't throw itself.</summary>
    public override bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum)
    {
        var hand = Hand.Count;
        var all = Choosable.Count();
        if (diceOwnerEnum != DiceOwnerEnum.PLAYER)
            return hand >= 1 || all >= 2;
        return all > (playerHand ? 1 : 0)
            && !Enemies.Exists(static enemy => enemy.Get<CorruptedAnimalEffects>()?.IsStunningAuraActive() == true);
    }

    /// <summary>A stunned player manages one die.</summary>
    public override int GetNonOverrideDiceToSelectAmount(ActionFace actionFace) =>
        IsChosenByPlayer && Battle.PlayerEffects?.IsPlayerStunnedEffect(activateFeedback: false) == true
            ? 1
            : base.GetNonOverrideDiceToSelectAmount(actionFace);

    public override void ActionSelected(int amount)
    {
        if (IsChosenByPlayer)
            Battle.PlayerEffects?.IsPlayerStunnedEffect(activateFeedback: true);
        base.ActionSelected(amount);
    }

    public override void Cast(SceneObject? source)
    {
        if (Battle.IsSourcePlayer(source))
            Battle.PlayerEffects!.IsPlayerStunnedEffectDecreaseEffect();
        Cast(RollDiceActionType.REROLL, source);
    }

    public void ExternalCast(IEnumerable<DiceInstance> diceInstances, RollDiceActionType rollDiceActionType, SceneObject? source)
    {
        ResetVariables();
        DiceList.AddRange(diceInstances);
        Cast(rollDiceActionType, source);
    }

    /// <summary>For the blessing that throws the whole hand again.</summary>
    public void RerollHandOmenCast()
    {
        ResetVariables();
        isBottledAuroraReroll = Battle.BottledAuroraTriggered = true;
        InvokeAlternatives.Invoke(RoutineHost.Instance, .1f, () => Cast(null));
    }

    private static bool IsChosenByPlayer => BattleReferences.Instance.ChooseDiceActionInstance.Value?.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    private void Cast(RollDiceActionType type, SceneObject? source)
    {
        List<DiceInstance> dice = [.. DiceList.Count > 0 || type != RollDiceActionType.REROLL ? DiceList : Hand];
        ResetVariables();
        if (type is RollDiceActionType.REROLL or RollDiceActionType.EXTERNALREROLL)
            MiscOmensHandler.Instance.ActivateRerollOmens(dice);
        if (type != RollDiceActionType.REPAIR)
        {
            States.SetActionQueueLock(true);
            States.SetState(States.RerollingDiceState);
            States.RerollingDiceState.RollsUnderWay++;
        }
        RoutineHost.Instance.Run(Roll(dice, type, source));
    }

    private IEnumerator Roll(List<DiceInstance> dice, RollDiceActionType type, SceneObject? source)
    {
        yield return Wait.Frames(5);
        dice.RemoveAll(IsGone);
        if (type == RollDiceActionType.REROLL)
            Count(dice, source);
        foreach (var die in dice)
        {
            if (type == RollDiceActionType.REPAIR)
                die.SetupDiceRollRepairAction(null);
            else
                die.SetupDiceToRoll(null);
        }
        Debug.Log($"REROLL ACTION: Rerolled {dice.Count} dices");
        if (dice.Count > 0)
        {
            yield return RoutineUtility.CurveRoutine(LiftDuration, (t, _) => Lift(dice, t));
            foreach (var die in dice)
                die.DiceRolling.RollDice();
            States.DrawDiceState.OnRollDices.Raise();
        }
        yield return Wait.Until(() =>
            dice.TrueForAll(static die => IsGone(die) || die.DiceState is not (DiceState.WaitingToBeRolled or DiceState.Rolling))
        );
        Debug.Log("REROLL ACTION: Ended Rerolling!");
        PlayerDiceManager.Instance.UpdateDiceInHandPosition(null);
        foreach (var die in dice)
            if (die.DiceOwnerEnum != DiceOwnerEnum.PLAYER && !IsGone(die))
                die.PlayAnimationAfterDiceDrawCompanionsAndEnemies(null);
        yield return Wait.Until(() => dice.TrueForAll(static die => IsGone(die) || die.DiceState != DiceState.FinishedRolling));
        if (type != RollDiceActionType.REPAIR && --States.RerollingDiceState.RollsUnderWay == 0 && !States.IsOnDrawDicesState)
            LeadOn();
    }

    private static void Lift(List<DiceInstance> dice, float part)
    {
        foreach (var die in dice)
            die.Transform.Position = die.Transform.Position with { Z = DiceTable.Instance.DiceRollingZPosition.Value * part };
    }

    private static bool IsGone(DiceInstance die) => !die.Object.IsActive || die.Discarding;

    private static void Count(List<DiceInstance> dice, SceneObject? source)
    {
        var holder = PlayerDiceHolder.Instance;
        holder.AddReroledDiceAmount(dice.Count);
        holder.DiceInstanceRerolledListAndCheckAchievement(dice);
        if (Battle.IsSourcePlayer(source))
            foreach (var enemy in Enemies)
                enemy.Get<CorruptedAnimalEffects>()?.OnRerollEffects(dice.Count);
        Battle.PlayerEffects?.OnRerollEffects(dice.Count);
        foreach (var die in dice)
            die.ToggleHideDiceFace(false);
    }

    private void LeadOn()
    {
        if (isBottledAuroraReroll)
            Battle.PlayerEffects?.IsPlayerBoostActiveRemoveIt();
        isBottledAuroraReroll = false;
        var queue = States.ActionsQueueState;
        States.SetActionQueueLock(false);
        if (queue.IsAnyActionOnQueuesOrAnyActionsExecuting())
            States.SetActionsQueueState();
        else if (!TurnManager.IsPlayerTurn)
        {
            queue.OnActionsOnQueueEnded.Raise();
            TurnManager.Instance.StartNextTurn();
        }
        else if (!CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
            States.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        else if (States.EndOfBattleStateAlreadyCalled)
            Debug.Log("--GameStateManager: Trying to enter ActionsQueueState with endOfBattleStateAlreadyCalled!!!--");
        else
        {
            queue.OnActionsOnQueueEnded.Raise();
            States.SetChooseActionState();
        }
    }
}
