namespace Ondrel.BattleActions;

/// <summary>Discards dice to cast another action: by their number, or by the face's value where that number is fixed.</summary>
public sealed class DiscardWithActionAction : GiveUpDiceAction
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>A storm needs none: it finds its targets by itself.</summary>
    public OmenLogic? TargetToApplyActionLogic { get; init; }

    /// <summary>What each die is worth. A storm strikes with this much, once for each die.</summary>
    [Range(1)]
    public int FixedActionAmount { get; init; } = 1;

    /// <summary>Quoted in the description, where the words of <see cref="BattleAction"/> don't say whom the logic hits.</summary>
    public BattleAction? BattleActionForDescription { get; init; }

    public bool DontAppendIfYouDoToDescription { get; init; }

    protected override bool LocksQueue => BattleAction is PurifyAction or RandomEnemyLightningAction;

    protected override CustomBattleActionDescription DefaultDescription =>
        OverrideDiceToSelectAmount ? new DiscardDieWithActionCustomDescription() : new InventiveActionCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => BattleAction.Deals(kind);

    public override void Cast(SceneObject? source)
    {
        // The die that casts the action is discarded by its own cast.
        if (DiceList.Count == 0)
            DiceList.AddRange(Hand.Where(static die => die != BattleHandler.Instance.CurrentActionInstance));
        CastAmount(DiceList.Count, source);
    }

    public override void CastAmount(int amount, SceneObject? source)
    {
        DiscardChosenDice();
        if (BattleAction is RandomEnemyLightningAction storm)
            storm.CastVariableAndTimesAmount(amount, FixedActionAmount, source);
        else
            TargetToApplyActionLogic!.ActivateOmen(BattleAction, amount * FixedActionAmount, null, source);
        EndCast();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(BattleAction is RandomEnemyLightningAction || TargetToApplyActionLogic is not null, "Nothing says whom the action hits");
    }
}
