namespace Ondrel.BattleActions;

/// <summary>Breaks a sentinel on purpose, for what another action then does.</summary>
public class CompanionScrappingAction : SentinelAction
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>Finds the targets of <see cref="BattleAction"/>.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    /// <summary>The value counts once for each point that the sentinel could still have taken.</summary>
    public bool UseCompanionCurrentCorruptionAsAmount { get; init; }

    /// <summary>Only changes the wording.</summary>
    public bool EnergizedScrapping { get; init; }

    /// <summary>The sentinel gets its effects back when it is repaired.</summary>
    public bool RestorePreviousEffects { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new CompanionScrappingCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => BattleAction.Deals(kind);

    public bool IsAnyCompanionAlive() => Companions.ActiveCompanions.Count > 0;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => IsAnyCompanionAlive();

    public override void CastTarget(SceneObject target, SceneObject? source) =>
        Scrap(target, UseCompanionCurrentCorruptionAsAmount ? 1 : EffectsValues.NO_VALUE, source);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (RestorePreviousEffects)
            target.Sentinel.CompanionEffects.NextTimeRepairedRestorePreviousEffects = true;
        Scrap(target, amount, source);
    }

    public void SpawnScrappingVFX(SceneObject target) => ShowOn(target);

    private void Scrap(SceneObject target, int amount, SceneObject? source)
    {
        var stats = target.Sentinel.CompanionCorruptionStats;
        States.SetNoInteractionState();
        VadorezoOmensHandler.Instance.OnSentinelsCorruptedActivateShiningApparatus.Call(target);
        if (UseCompanionCurrentCorruptionAsAmount)
            amount *= (int)stats.MaxCorruption - (int)stats.CurrentCorruption;
        stats.InstantlyDefeatCompanionScrapping(this);
        AfterFrames(FramesUntilJudged, () =>
        {
            OmenLogic.ActivateOmen(BattleAction, amount, target, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        });
    }
}

/// <summary>No sentinel is scrapped for an action that could not be cast.</summary>
public sealed class CleverScrappingAction : CompanionScrappingAction
{
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        BattleAction.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum) && IsAnyCompanionAlive();
}
