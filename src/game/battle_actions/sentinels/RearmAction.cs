namespace Ondrel.BattleActions;

/// <summary>A sentinel rolls its dice again, used or not, and they can be cast once more.</summary>
public sealed class RearmAction : SentinelAction
{
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Companions.ActiveCompanions.Count > 0;

    public override void CastTarget(SceneObject target, SceneObject? source) =>
        RerollAction.Plain.ExternalCast(Rearm([target]), RollDiceActionType.REARM, source);

    /// <summary>Waits for what the same face has just done to the sentinels: those that broke of it stay down.</summary>
    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        List<SceneObject> sentinels = [.. targets];
        if (States.CurrentState != States.ActionsQueueState)
            States.SetNoInteractionState();
        AfterFrames(FramesUntilJudged, () =>
        {
            sentinels.RemoveAll(static unit => unit.Corruption.IsDefeated());
            if (sentinels.Count == 0)
            {
                States.TryEnterChooseActionState(WaitForFramesType.NoFrame);
                return;
            }
            var dice = Rearm(sentinels);
            if (MiscOmensHandler.Instance.SpectralHarvesterOmenActive.IsHeld && States.IsOnDrawDicesState)
                RollWithDraw(dice);
            else
                RerollAction.Plain.ExternalCast(dice, RollDiceActionType.REARM, source);
        });
    }

    private static void RollWithDraw(List<DiceInstance> dice)
    {
        var draw = States.DrawDiceState;
        States.SetActionQueueLock(true);
        foreach (var die in dice)
        {
            draw.JoinThrow(die);
            die.DiceRolling.RollDice();
        }
    }

    /// <summary>Counts as one rearming however many sentinels there are. Gives back the dice that are to be rolled.</summary>
    private List<DiceInstance> Rearm(List<SceneObject> sentinels)
    {
        DiceHolder.RearmedSentinelAmount++;
        CheckAstralTinkererAchievement();
        List<DiceInstance> dice =
        [
            .. sentinels.SelectMany(static unit => unit.Sentinel.CompanionAbility.GetDiceInstancesToRoll(ignoreDisabledActions: false)),
        ];
        RoutineHost.Instance.InvokeAfterFrame(() => EnableDiceInstances(dice, recycle: true));
        ShowOn(sentinels);
        return dice;
    }
}
