using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Gives whatever purifies one value, however weak or strong it was.</summary>
public class EnhanceAction : ChooseDiceAction
{
    /// <summary>To which the player's Research is added.</summary>
    public int NewActionValue { get; init; }

    /// <summary>The action works only on the weakest dice, which purify 1, and that is never counted as an enhancement.</summary>
    public bool AmplifyInsight { get; init; }

    /// <summary>Seconds from the visual effect on a die that is home again to its new value.</summary>
    public float AmplifyInsightVFXDelay { get; init; }

    /// <summary>Blessings and counters take no notice.</summary>
    public bool IsNoEnhancement { get; init; }

    /// <summary>A fitting die of an enemy or a sentinel is reason enough to cast the action.</summary>
    public bool UseOnEnemiesAndCompanions { get; init; }

    /// <summary>Seconds until the dice show their new value, for a player who sees the visual effect.</summary>
    public float EnhanceDelay { get; init; }

    /// <summary>Choosing an enemy's die unlocks the achievement.</summary>
    public bool EnablePrestidigitationAchievementData { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new EnhanceCustomDescription();

    protected float Delay => IsVFXEnabled() ? EnhanceDelay : 0;

    private static AchievementData PrestidigitationAchievementData => AssetsReference.Asset<AchievementData>();

    public int FinalValue(DiceInstance diceInstance) =>
        VevuvuOmensHandler.Instance.LunarSingularityOmenAction.Change(GetFinalValueWithoutLunarAnomalyOmen(), diceInstance);

    public int GetFinalValueWithoutLunarAnomalyOmen(bool activateFeedback = false)
    {
        var research = GetResearch();
        if (activateFeedback && research > 0)
            BattleHandler.Instance.PlayerEffects!.ShowEffect(PlayerEffectsList.Instance.ResearchEffect);
        return NewActionValue + research;
    }

    /// <summary>What follows the value in a text, " (6+2)", while the player has Research.</summary>
    public string GetResearchModifierText() =>
        GetResearch() is > 0 and var research ? FormattableString.Invariant($" ({NewActionValue}+{research})") : "";

    /// <summary>Only the first action that purifies is looked at.</summary>
    public override bool CheckCondition(DiceInstance diceInstance)
    {
        var (first, second) = Enhanceable(diceInstance.ActionFace);
        return first || second && diceInstance.ActionFace.BattleAction is not PurifyAction;
    }

    public override bool Improves(DiceInstance diceInstance)
    {
        var face = diceInstance.ActionFace;
        var (first, second) = Enhanceable(face);
        var value = FinalValue(diceInstance);
        return first && face.ActionValue < value || second && face.SecondActionValue < value;
    }

    public override string DescribeOutcome(DiceInstance diceInstance)
    {
        var face = diceInstance.ActionFace;
        var (first, second) = Enhanceable(face);
        var value = FinalValue(diceInstance);
        List<string> changes = [];
        if (first)
            changes.Add(Describe(face.BattleAction!, face.ModifiedActionValue, value + face.ActionValueModifier));
        if (second)
            changes.Add(Describe(face.SecondBattleAction!, face.SecondModifiedActionValue, value + face.SecondActionValueModifier));
        return string.Join('\n', changes);

        string Describe(BattleAction changed, int now, int then)
        {
            var texts = LocalizationManager.Instance;
            return texts.Format("ValueBecomes", GetActionName(), changed.GetActionName() + texts.GetLocalizedString("Space") + now, then);
        }
    }

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Hand.Any(CheckCondition) || UseOnEnemiesAndCompanions && UsableUnitDice.Any(CheckCondition);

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
            var counted = AmplifyInsight ? 0 : (first ? 1 : 0) + (second ? 1 : 0);
            enhanced.AddRange(
                Enumerable.Repeat(new VevuvuOmensHandler.DiceInstanceEnhanced(die, face.ActionValue, face.SecondActionValue), counted)
            );
            if (first || second)
                Enhance(die, first, second);
            if (EnablePrestidigitationAchievementData && die.DiceOwnerEnum == DiceOwnerEnum.ENEMY)
                PrestidigitationAchievementData.Unlock();
        }
        Announce();
        Show(dice, areChosen, () =>
        {
            if (IsNoEnhancement)
                return;
            PlayerDiceHolder.Instance.AddEnhancedDiceAmount(enhanced.Count);
            VevuvuOmensHandler.Instance.OnPlayerEnhanceOmenActions.Call(enhanced);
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

    protected virtual void Show(List<DiceInstance> dice, bool areChosen, Action afterwards)
    {
        if (areChosen && AmplifyInsight && AmplifyInsightVFXDelay > 0 && IsVFXEnabled())
            RoutineHost.Instance.Run(ShowAtHome(dice, afterwards));
        else
            ShowAndEnd(dice, areChosen, Delay, afterwards);
    }

    /// <summary>Each die lights up as it comes home; a moment after the last, all show their new value.</summary>
    private IEnumerator ShowAtHome(List<DiceInstance> dice, Action afterwards)
    {
        SendHome(dice, die => AttachVFX(die));
        yield return Wait.Until(static () => !IsAnyDieBeingWorkedOn);
        yield return Wait.Seconds(AmplifyInsightVFXDelay);
        foreach (var die in dice)
            die.UpdateDiceFace(updateOutline: true);
        End(afterwards);
    }

    private static int GetResearch() =>
        GameStateManager.InstanceOrNull?.IsOnPlayerUnlockablesState == true
            ? 0
            : BattleHandler.InstanceOrNull?.PlayerEffects?.IsPlayerResearchGetAmount() ?? 0;

    private (bool First, bool Second) Enhanceable(ActionFace face) =>
        (IsEnhanceable(face.BattleAction, face.ActionValue), IsEnhanceable(face.ActiveSecondAction, face.SecondActionValue));

    private bool IsEnhanceable(BattleAction? action, int value) => action is PurifyAction && (!AmplifyInsight || value == 1);
}
