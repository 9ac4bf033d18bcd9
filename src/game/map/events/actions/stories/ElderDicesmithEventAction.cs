namespace Ondrel;

/// <summary>
/// The player destroys some dice that were found on the way, and is rewarded for it: by a broken shrine at once, by the
/// dicesmith with a second click on the next page.
/// </summary>
public sealed class ElderDicesmithEventAction : EventAction
{
    private const string BargainID = "ElderDicesmithDestroyDieOptionResult";

    private EventButton eventButton = null!;

    /// <summary>The bargain for which the player is destroying dice just now.</summary>
    public static ElderDicesmithEventAction? Pressed =>
        World.Current.Assets.All<ElderDicesmithEventAction>().FirstOrDefault(static action => action.ButtonPressed);

    public required ClearingReward ClearingReward { get; init; }

    /// <summary>Named in the button's text.</summary>
    public required Reward Reward { get; init; }

    [Range(1)]
    public int DiceToDestroyAmount { get; init; } = 1;

    public bool FirstClick { get; init; } = true;

    public bool UsedOnShrine { get; init; }

    /// <summary>The text names that many epic dice in place of the reward.</summary>
    public int? GainEpicDieAmount { get; init; }

    /// <summary>Once the bargain is struck, the player must go through with it.</summary>
    public bool CannotBeSkipped { get; init; }

    public bool ButtonPressed { get; private set; }

    /// <summary>Dice must not be paid for a heart that the player has no room for.</summary>
    public override string? Obstacle =>
        !FirstClick ? null
        : Reward is GainHeartReward ? FullHearts ?? TooFewDice
        : TooFewDice;

    private string? TooFewDice
    {
        get
        {
            var dice = PlayerDiceHolder.Instance.DicePool.GetDiceAmountExceptSpecificTier(DiceTier.StarterDieTier);
            return dice >= DiceToDestroyAmount ? null : GetLocalizedString("OptionTooFewDice");
        }
    }

    private string Gain =>
        GainEpicDieAmount is { } amount
            ? GainMultipleEpicDieRewardEventAction.GetEventButtonResultText(amount)
            : WithDot(Reward.GetRewardName());

    public override void Initialize(EventButton eventButton)
    {
        this.eventButton = eventButton;
        // Any bargain, for a run may have been given up in the middle of another one.
        Pressed?.ButtonPressed = false;
    }

    public override string GetEventButtonResultText(string resultTextID)
    {
        if (!UsedOnShrine)
            return FirstClick ? Format(BargainID, DiceToDestroyAmount, Gain) : Gain;
        var price = GetLocalizedString(BargainID).Replace(" {1}", "").Replace("{1}", "");
        return $"{SmartText.Format(LanguagesIndexes.RemoveLastIfDotOrComma(price), DiceToDestroyAmount)}\n{Reward.GetRewardName()}";
    }

    public override void ExecuteAction(EventButton eventButton)
    {
        if (FirstClick)
        {
            ButtonPressed = true;
            // Whoever skips the dice has said the prayer in vain, and goes back to the map.
            if (UsedOnShrine)
                Prepare(null);
            DestroyDicePoolCanvas.Take().DestroyDicePoolPanel.OnDiceRecyclerEvent(DiceToDestroyAmount);
            return;
        }
        var index = eventButton.ButtonIndex;
        Debug.Log($"The dicesmith pays for option {index}.");
        TurnPageAfterReward(eventButton, index, GetLocalizedString($"ElderDicesmithOption{index + 1}EventDescriptionAfterGainingReward"));
        eventButton.EventsPanel.CleanEventDescriptionAndButtonsWithFade();
        GameStateManager.Instance.EndOfBattleState.GoBackToEventsPanelInsteadOfMap = true;
        Give(ClearingReward);
    }

    public void DiceDestroyedGainReward()
    {
        ButtonPressed = false;
        if (!UsedOnShrine)
        {
            TurnPage(eventButton);
            return;
        }
        GameStateManager.Instance.SetPlayerRewardStateState();
        Give(ClearingReward);
    }
}
