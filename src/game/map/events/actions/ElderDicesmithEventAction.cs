namespace Ondrel;

/// <summary>A broken shrine's bargain: the player destroys some dice that were found on the way, and is rewarded for it.</summary>
public sealed class ElderDicesmithEventAction : EventAction
{
    /// <summary>The bargain for which the player is destroying dice just now.</summary>
    public static ElderDicesmithEventAction? Pressed =>
        World.Current.Assets.All<ElderDicesmithEventAction>().FirstOrDefault(static action => action.ButtonPressed);

    public required ClearingReward ClearingReward { get; init; }

    /// <summary>Named in the button's text.</summary>
    public required Reward Reward { get; init; }

    [Range(1)]
    public int DiceToDestroyAmount { get; init; } = 1;

    /// <summary>Once the bargain is struck, the player must go through with it.</summary>
    public bool CannotBeSkipped { get; init; }

    public bool ButtonPressed { get; private set; }

    public override void Initialize(EventButton eventButton) => ButtonPressed = false;

    public override bool IsEventButtonEnabled()
    {
        var assets = AssetsReference.Instance;
        // Dice must not be paid for a heart that the player has no room for.
        var isOfUse = Reward is not GainHeartReward || assets.PlayerData.CurrentPlayerHearts < assets.PlayerData.CurrentPlayerMaxHearts;
        return isOfUse && assets.DicePool.GetDiceAmountExceptSpecificTier(assets.StarterDieTier) >= DiceToDestroyAmount;
    }

    public override string GetEventButtonResultText(string resultTextID)
    {
        var price = GetLocalizedString("ElderDicesmithDestroyDieOptionResult").Replace(" {1}", "").Replace("{1}", "");
        return $"{SmartText.Format(LanguagesIndexes.RemoveLastIfDotOrComma(price), DiceToDestroyAmount)}\n{Reward.GetRewardName()}";
    }

    public override void ExecuteAction(EventButton eventButton)
    {
        ButtonPressed = true;
        DestroyDicePoolCanvas.Take().DestroyDicePoolPanel.OnDiceRecyclerEvent(DiceToDestroyAmount);
    }

    public void DiceDestroyedGainReward()
    {
        ButtonPressed = false;
        GameStateManager.Instance.SetPlayerRewardStateState();
        Give(ClearingReward);
    }
}
