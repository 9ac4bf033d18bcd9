using System.Collections;
using Ondrel.GameStates;

namespace Ondrel.BattleActions;

/// <summary>Why dice are thrown.</summary>
public enum RollDiceActionType
{
    /// <summary>The player throws dice again.</summary>
    REROLL,

    /// <summary>A sentinel is whole again. The battle waits for the dice only if the caller has stopped it.</summary>
    REPAIR,

    /// <summary>A unit gets new dice.</summary>
    REARM,

    /// <summary>Something else throws dice again.</summary>
    EXTERNALREROLL,

    /// <summary>The dice are new in the hand.</summary>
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

    private const int FramesBeforeRoll = 5;

    private bool isBottledAuroraReroll;

    /// <summary>The one through which other actions and blessings throw dice.</summary>
    public static RerollAction Plain => AssetsReference.Asset<RerollAction>(nameof(RerollAction));

    private static RerollingDiceState Rolls => States.RerollingDiceState;

    private static BattleHandler Battle => BattleHandler.Instance;

    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    private static bool AreDrawnDiceOnTheirWay =>
        States.IsOnDrawDicesState || Hand.Any(static die => die.DiceState == DiceState.FinishedRolling);

    /// <summary>The enemy that keeps the player from throwing dice again.</summary>
    private static SceneObject? Stunner =>
        Enemies.Find(static enemy => enemy.Get<CorruptedAnimalEffects>()?.IsStunningAuraActive() == true);

    private static bool IsChosenByPlayer => BattleReferences.Instance.ChooseDiceActionInstance.Value?.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    /// <summary>The player's own die does not count: it can't throw itself.</summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum)
    {
        var hand = Hand.Count;
        var all = hand + UsableUnitDice.Count();
        if (diceOwnerEnum != DiceOwnerEnum.PLAYER)
            return hand >= 1 || all >= 2;
        return all > (playerHand ? 1 : 0) && Stunner is null;
    }

    public override void ShowObstacle() => Stunner?.Effects.ShowEffectAtOnce(CorruptedAnimalEffectsList.Instance.StunningAuraEffect);

    /// <summary>A stunned player manages one die.</summary>
    public override int GetNonOverrideDiceToSelectAmount(ActionFace actionFace) =>
        IsChosenByPlayer && Battle.PlayerEffects?.IsPlayerStunnedEffect() == true ? 1 : base.GetNonOverrideDiceToSelectAmount(actionFace);

    public override void ActionSelected(int amount)
    {
        if (IsChosenByPlayer)
            Battle.PlayerEffects?.ShowEffectAtOnce(PlayerEffectsList.Instance.StunnedEffect);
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
        isBottledAuroraReroll = true;
        Battle.BottledAuroraTriggered = true;
        RoutineHost.Instance.Invoke(.1f, () => Cast(null));
    }

    /// <summary>Throws the chosen dice, or the whole hand for a reroll without a choice.</summary>
    public void Cast(RollDiceActionType rollDiceActionType, SceneObject? source)
    {
        if (rollDiceActionType == RollDiceActionType.REROLL && DiceList.Count == 0)
        {
            DiceList.AddRange(Hand);
            foreach (var die in Hand)
                die.SetOriginalPositionAsCurrentPosition();
        }
        List<DiceInstance> dice = [.. DiceList];
        ResetVariables();
        var isReroll = rollDiceActionType is RollDiceActionType.REROLL or RollDiceActionType.EXTERNALREROLL;
        if (isReroll)
            MiscOmensHandler.Instance.OnPlayerRerollOmenActions.Call(dice);
        var draw = States.DrawDiceState;
        var joinsDraw = isReroll
            ? draw.OrreryBlessingTriggered
            : rollDiceActionType == RollDiceActionType.NONREROLL && draw.SagesCardBlessingTriggered;
        RoutineHost.Instance.Run(joinsDraw ? HandOverToDraw(dice, rollDiceActionType, source) : Roll(dice, rollDiceActionType, source));
    }

    /// <summary>A blessing has answered with a draw, which throws these dice with its own and leads on.</summary>
    private IEnumerator HandOverToDraw(List<DiceInstance> dice, RollDiceActionType type, SceneObject? source)
    {
        var draw = States.DrawDiceState;
        isBottledAuroraReroll = false;
        States.SetActionQueueLock(true);
        dice.ForEach(draw.JoinThrow);
        Lift(dice, 1);
        yield return Wait.Frames(FramesBeforeRoll);
        if (type == RollDiceActionType.REROLL)
            Count(dice, source);
    }

    private IEnumerator Roll(List<DiceInstance> dice, RollDiceActionType type, SceneObject? source)
    {
        var holdsBattle = type != RollDiceActionType.REPAIR || States.CurrentState == Rolls;
        if (holdsBattle)
        {
            States.SetActionQueueLock(true);
            States.SetState(Rolls);
            Rolls.RollsUnderWay++;
        }
        yield return Wait.Frames(FramesBeforeRoll);
        dice.RemoveAll(IsGone);
        if (type == RollDiceActionType.REROLL)
            Count(dice, source);
        foreach (var die in dice)
            Setup(die, type);
        dice.ForEach(Rolls.ThrownDice.Add);
        Debug.Log($"REROLL ACTION: Rerolled {Rolls.ThrownDice.Count} dices");
        if (dice.Count > 0)
        {
            yield return RoutineUtility.CurveRoutine(LiftDuration, (t, _) => Lift(dice, t));
            foreach (var die in dice)
                if (!IsGone(die))
                    die.DiceRolling.RollDice();
            States.DrawDiceState.OnRollDices.Raise();
            DiceGravity.IncreaseLater();
        }
        yield return Wait.Until(static () => Rolls.ThrownDice.HaveSettled);
        Debug.Log("REROLL ACTION: Ended Rerolling!");
        yield return Rolls.ThrownDice.SendHome();
        if (!holdsBattle)
            yield break;
        while (AreDrawnDiceOnTheirWay)
            yield return null;
        Rolls.RollsUnderWay--;
        if (Rolls.RollsUnderWay == 0)
            LeadOn();
    }

    private static void Setup(DiceInstance die, RollDiceActionType type)
    {
        if (type == RollDiceActionType.REPAIR)
            die.SetupDiceRollRepairAction();
        else
            die.SetupDiceToRoll();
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
        {
            // After a hand that is thrown again in the draw, the queue must begin the player's turn.
            States.DrawDiceState.IsWaitingToHandOver |= TurnManager.IsDrawTurn;
            States.SetActionsQueueState();
        }
        else if (!TurnManager.IsPlayerTurn)
        {
            queue.OnActionsOnQueueEnded.Raise();
            TurnManager.Instance.StartNextTurn();
        }
        else if (!CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
            States.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        else if (States.EndOfBattleStateAlreadyCalled)
            Debug.LogMistake("--GameStateManager: Trying to enter ActionsQueueState with endOfBattleStateAlreadyCalled!!!--");
        else
        {
            queue.OnActionsOnQueueEnded.Raise();
            ActionsQueueState.GiveControlBack();
        }
    }
}
