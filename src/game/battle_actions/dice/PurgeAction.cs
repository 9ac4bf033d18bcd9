namespace Ondrel.BattleActions;

/// <summary>Destroys its own die, which then comes to no pile in this battle.</summary>
public sealed class PurgeAction : BattleAction
{
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        diceOwnerEnum == DiceOwnerEnum.PLAYER;

    public override void Cast(SceneObject? source)
    {
        States.SetNoInteractionState();
        BattleHandler.Instance.CastDie?.DestroyDiceDisposeAction();
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(DisableAutoDispose, "A destroyed die must not be discarded too", nameof(DisableAutoDispose));
        // Sentinels and enemies keep their dice. Only a face's first action is asked whether its die may cast it.
        check.That(DiceSecondActionLogic is null, "It can't be a face's second action", nameof(DiceSecondActionLogic));
    }
}
