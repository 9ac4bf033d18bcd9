namespace Ondrel;

/// <summary>Lets the player take dice out of the pool for good.</summary>
public sealed class DestroyDiceReward : ConfirmReward
{
    [Range(1)]
    public int DiceToDestroyAmount { get; init; } = 1;

    public override void GetReward(Action? onAfterConfirmingAction) => OpenPanel(isAtOnce: MapHandler.Instance.IsShopSetup, () =>
        {
            DestroyDicePoolCanvas.Take().SetOnAfterConfirmingAction(onAfterConfirmingAction);
            PoolEditChannels.Current.OnDestroyDiceReward.Raise(DiceToDestroyAmount);
        });
}
