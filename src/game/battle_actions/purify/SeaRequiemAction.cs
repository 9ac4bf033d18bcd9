namespace Ondrel.BattleActions;

/// <summary>Frees an enemy in one blow, if it is nearly free already. The song swells with every die that could have sung it.</summary>
public sealed class SeaRequiemAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    /// <summary>What the player gains by each die.</summary>
    public int SeaRequiemIncreaseAmount { get; init; } = 1;

    public DefaultEffectAction? SeaRequiemEffectAction { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new SeaRequiemCustomDescription();

    public override bool CheckCondition(SceneObject target, int actionValue) =>
        target.Get<CorruptionStats>()?.CurrentCorruption <= actionValue;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Exists(enemy => CheckCondition(enemy, actionValue));

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        PurifyAction.CastTargetAmountPierce(target, amount, source);

    /// <summary>None, if no face of the die has it.</summary>
    public static SeaRequiemAction? On(Dice dice) =>
        dice.GetDiceFaces().Select(static face => face.BattleAction).OfType<SeaRequiemAction>().FirstOrDefault();

    public void AddSeaRequiem(int seaRequiemAmount)
    {
        if (BattleHandler.Instance.PlayerSceneObject is { } player)
            SeaRequiemEffectAction?.CastTargetAmount(player, seaRequiemAmount * SeaRequiemIncreaseAmount, null);
    }
}
