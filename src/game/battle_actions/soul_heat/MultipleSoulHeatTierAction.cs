namespace Ondrel.BattleActions;

/// <summary>Whose cast costs the soul heat.</summary>
public enum SpendingTiers
{
    All,
    First,
    FirstAndSecond,
}

/// <summary>Does one of up to three things, by the soul's heat: the first is for the hottest.</summary>
public class MultipleSoulHeatTierAction : MinimumSoulHeatBasedAction
{
    /// <summary>Without one, the description tells the first tier in words of its own.</summary>
    public BattleAction? BattleAction { get; init; }

    public int ActionValue { get; init; }

    /// <summary>The description gives the first tier the face's value.</summary>
    public bool VariableActionValue { get; init; }

    /// <summary>The description lets the first tier begin at the face's value.</summary>
    public bool EnableVariableActionSoulHeatAmountToUse { get; init; }

    public BattleAction? SecondBattleAction { get; init; }

    public int SecondActionValue { get; init; }

    /// <summary>Below this heat lies the third tier.</summary>
    public int SecondActionSoulHeatAmountToUse { get; init; }

    /// <summary>The second tier casts nothing, and raises the heat by its value. Its action only says how the face is aimed.</summary>
    public bool IncreaseSoulHeatOnSecondAction { get; init; }

    public BattleAction? ThirdBattleAction { get; init; }

    public int ThirdActionValue { get; init; }

    /// <summary>The heat that the third tier adds.</summary>
    [Range(0)]
    public int SoulHeatIncreaseFixedAmountOnThirdAction { get; init; }

    public SpendingTiers SpendingTiers { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new MultipleSoulHeatTierCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) =>
        new[] { BattleAction, SecondBattleAction, ThirdBattleAction }.Any(tier => tier?.Deals(kind) == true);

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source) =>
        CastOwnTiers((action, value) => action.AreaCastTargetAmount(targets, value, source), source);

    public override void CastTarget(SceneObject target, SceneObject? source) =>
        CastOwnTiers((action, value) => action.CastTargetAmount(target, value, source), source);

    public override void Cast(SceneObject? source) => CastOwnTiers((action, value) => action.CastAmount(value, source), source);

    public override DiceActionLogic? GetDiceActionLogic(int actionValue)
    {
        var heat = GetSoulHeatAmountToUse();
        var lowerTier = heat < SecondActionSoulHeatAmountToUse ? ThirdBattleAction : SecondBattleAction;
        return heat >= SoulHeat.MaxSoulHeat || lowerTier is null ? DiceActionLogic : lowerTier.GetDiceActionLogic(actionValue);
    }

    /// <summary>The first tier needs a full fire.</summary>
    public void CastMultipleSoulHeatTierAction(
        Action? firstTierAction,
        Action? secondTierAction,
        Action? thirdTierAction,
        SceneObject? source
    )
    {
        var heat = GetSoulHeatAmountToUseAndDecreaseEffect(SoulHeat.MaxSoulHeat);
        var spends = SpendingTiers == SpendingTiers.All;
        if (heat >= SoulHeat.MaxSoulHeat)
        {
            Run(firstTierAction);
            spends = true;
        }
        else if (heat < SecondActionSoulHeatAmountToUse)
        {
            Run(thirdTierAction);
            if (SoulHeatIncreaseFixedAmountOnThirdAction > 0)
                SoulHeat.ModifySoulHeat(SoulHeatIncreaseFixedAmountOnThirdAction);
        }
        else
        {
            RunSecondTier(secondTierAction, source);
            spends |= SpendingTiers == SpendingTiers.FirstAndSecond && !IncreaseSoulHeatOnSecondAction;
        }
        if (spends)
            CheckDecreaseSoulHeat();
    }

    /// <summary>The first tier begins at the heat that is given.</summary>
    public void CastMultipleSoulHeatTierFirstActionSoulHeatVariableAction(
        Action? firstTierAction,
        Action? secondTierAction,
        Action? thirdTierAction,
        int variableSoulHeat,
        SceneObject? source
    )
    {
        var heat = GetSoulHeatAmountToUseAndDecreaseEffect(variableSoulHeat);
        if (heat >= variableSoulHeat)
            Run(firstTierAction);
        else if (heat < SecondActionSoulHeatAmountToUse)
            Run(thirdTierAction);
        else
            RunSecondTier(secondTierAction, source);
        if (heat >= variableSoulHeat || SpendingTiers != SpendingTiers.First)
            CheckDecreaseSoulHeat();
    }

    /// <summary>Two tiers on one unit, parted at the face's value.</summary>
    protected void CastOnUnitByValue(Action? firstTierAction, SceneObject target, int amount, SceneObject? source) =>
        CastMultipleSoulHeatTierFirstActionSoulHeatVariableAction(
            firstTierAction,
            () => SecondBattleAction!.CastTargetAmount(target, SecondActionValue, source),
            null,
            amount,
            source
        );

    private void CastOwnTiers(Action<BattleAction, int> cast, SceneObject? source)
    {
        CastMultipleSoulHeatTierAction(
            Tier(BattleAction, ActionValue),
            Tier(SecondBattleAction, SecondActionValue),
            Tier(ThirdBattleAction, ThirdActionValue),
            source
        );

        Action? Tier(BattleAction? action, int value) => action is null ? null : () => cast(action, value);
    }

    /// <summary>A tier that is missing does nothing, and the battle goes on.</summary>
    private static void Run(Action? tier)
    {
        if (tier is null)
            States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
        else
            tier();
    }

    private void RunSecondTier(Action? tier, SceneObject? source)
    {
        if (!IncreaseSoulHeatOnSecondAction)
        {
            Run(tier);
            return;
        }
        States.TryEnterNoInteractionState();
        SoulHeat.ModifySoulHeat(SecondActionValue);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}
