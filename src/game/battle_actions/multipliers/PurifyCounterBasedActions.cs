namespace Ondrel.BattleActions;

/// <summary>Counts something that has happened to the player or to the player's dice.</summary>
public abstract class PurifyCounterBasedAction : PurifyCorruptWithMultiplierActions
{
    protected static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;
}

/// <summary>Counts how often the player's side has corrupted in this turn.</summary>
public sealed class ApianSkyfallAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.ApianSkyFallAmount;
}

/// <summary>Counts how often the player has been corrupted in this battle.</summary>
public sealed class SharkPaybackAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.CorruptedTimesAmount;
}

/// <summary>Counts the sentinels that broke in this battle, and those that were repaired.</summary>
public sealed class TinkererLungeAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) =>
        Holder.RepairedSentinelAmount + Holder.BrokenSentinelAmount;
}

/// <summary>Counts the dice converted in this battle.</summary>
public sealed class OwllightChargeAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.ConvertedDiceAmount;
}

/// <summary>Counts the dice enhanced in this battle.</summary>
public sealed class ScholarChargeAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.EnhancedDiceAmount;
}

/// <summary>Counts the moves of the orbs in this turn.</summary>
public sealed class AquarianFluxAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.OrbsMovedAmount;
}

/// <summary>Counts what the devotion orb has given in this turn.</summary>
public sealed class GoddessVerdictAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.GoddessVerdictAmount;
}

/// <summary>Counts how often the discard pile went back into the bag in this battle.</summary>
public sealed class TranscendenceAction : PurifyCounterBasedAction
{
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.ShuffledPoolAmount;
}

/// <summary>Counts the levels of the run's sentinels as the player reads them, from one. Broken sentinels count too.</summary>
public sealed class EngineAssaultAction : PurifyCounterBasedAction
{
    protected override CustomBattleActionDescription DefaultDescription => new EngineAssaultCustomDescription();

    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) =>
        CurrentCompanions.Instance.RuntimeCompanions.Sum(static sentinel => sentinel.CompanionLevel + 1);
}

/// <summary>Counts itself and every face of one other action on the player's dice.</summary>
public sealed class DeathritePurifyAction : PurifyCounterBasedAction
{
    public BattleAction DissolveLife { get; init; } = null!;

    protected override bool CountsBeforeWaiting => true;

    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) =>
        Holder.GetAmountOfActions(DissolveLife, onlyFromHand: false, onlyFromDicePool: false) + 1;
}
