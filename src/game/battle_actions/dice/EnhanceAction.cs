namespace Ondrel.BattleActions;

/// <summary>Raises whatever purifies to one value, however weak it was.</summary>
public class EnhanceAction : ChooseDiceAction
{
    /// <summary>To which the player's research is added.</summary>
    public int NewActionValue { get; init; }

    /// <summary>It works only on the weakest of all, which purify 1.</summary>
    public bool AmplifyInsight { get; init; }

    /// <summary>Blessings and counters take no notice.</summary>
    public bool IsNoEnhancement { get; init; }

    /// <summary>Seconds until the dice show their new value.</summary>
    public float EnhanceDelay { get; init; }

    private static AchievementData PrestidigitationAchievementData =>
        AssetsReference.Asset<AchievementData>(nameof(PrestidigitationAchievementData));

    public int FinalValue(DiceInstance diceInstance) =>
        GetFinalValueWithoutLunarAnomalyOmen(activateFeedback: false)
        * VevuvuOmensHandler.Instance.IsLunarSingularityActiveGetMultiplier(diceInstance);

    public int GetFinalValueWithoutLunarAnomalyOmen(bool activateFeedback) =>
        NewActionValue
        + (
            GameStateManager.InstanceOrNull?.IsOnPlayerUnlockablesState == true
                ? 0
                : BattleHandler.InstanceOrNull?.PlayerEffects?.IsPlayerResearchGetAmount(activateFeedback) ?? 0
        );

    public override bool CheckCondition(DiceInstance diceInstance)
    {
        var (first, second) = Enhanceable(diceInstance.ActionFace);
        return first || second && diceInstance.ActionFace.BattleAction is not PurifyAction;
    }

    public override bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) => Choosable.Any(CheckCondition);

    public override void Cast(SceneObject? source)
    {
        var areChosen = DiceList.Count > 0;
        if (!areChosen)
            DiceList.AddRange(Hand.Where(die => Enhanceable(die.ActionFace) is not (false, false)));
        States.TryEnterNoInteractionState();
        List<DiceInstance> dice = [.. DiceList];
        List<VevuvuOmensHandler.DiceInstanceEnhanced> enhanced = [];
        foreach (var die in dice)
        {
            var face = die.ActionFace;
            var (first, second) = Enhanceable(face);
            enhanced.AddRange(
                Enumerable.Repeat(
                    new VevuvuOmensHandler.DiceInstanceEnhanced(die, face.ActionValue, face.SecondActionValue),
                    (first ? 1 : 0) + (second ? 1 : 0)
                )
            );
            if (first || second)
                Enhance(die, first, second);
            if (die.DiceOwnerEnum == DiceOwnerEnum.ENEMY)
                PrestidigitationAchievementData.Unlock();
        }
        Show(dice, areChosen, () =>
        {
            if (IsNoEnhancement)
                return;
            PlayerDiceHolder.Instance.AddEnhancedDiceAmount(enhanced.Count);
            VevuvuOmensHandler.Instance.ActivateEnhanceOmens(enhanced);
        });
    }

    protected virtual void Enhance(DiceInstance diceInstance, bool firstAction, bool secondAction)
    {
        var face = diceInstance.ActionFace;
        var value = FinalValue(diceInstance);
        if (firstAction)
            face.ActionValue = value;
        if (secondAction)
            face.SecondActionValue = value;
    }

    protected virtual void Show(List<DiceInstance> dice, bool areChosen, Action afterwards) =>
        ShowAndEnd(dice, areChosen, EnhanceDelay, afterwards);

    private (bool First, bool Second) Enhanceable(ActionFace face) =>
        (
            IsEnhanceable(face.BattleAction, face.ActionValue),
            face.EnableSecondAction && IsEnhanceable(face.SecondBattleAction, face.SecondActionValue)
        );

    private bool IsEnhanceable(BattleAction? action, int value) => action is PurifyAction && (!AmplifyInsight || value == 1);
}
