namespace Ondrel;

// What the game asks of the modifiers that register themselves whole. No run has one of them yet, and each answers as
// if it changed nothing.

/// <summary>Enemies begin with less corruption, and are reinforced for it.</summary>
public sealed class GrimExchangeRunModifier : RunModifier
{
    /// <summary>A share of what they begin with, less than zero.</summary>
    public float LoseCorruptionPercentage { get; init; }

    public float ApplyReinforcedPercentage { get; init; }

    /// <summary>What the enemies of this battle are still to get.</summary>
    public List<ReinforcedAmount> ReinforcedAmounts { get; } = [];

    /// <summary>An endless enemy is reinforced every turn instead.</summary>
    public void VoidsmithBattle(SceneObject voidsmith) { }

    public sealed record ReinforcedAmount(SceneObject Enemy, int Amount);
}

/// <summary>Rewrites what a battle gives.</summary>
public abstract class BattleRewardsRunModifier : RunModifier
{
    public virtual IReadOnlyList<Reward> GetBattleModifiedRewards(IReadOnlyList<Reward> rewards) => rewards;
}

/// <summary>Every chest and every offer of dice is of one tier.</summary>
public sealed class OnlySpecificChestRunModifier : BattleRewardsRunModifier
{
    public required DiceClearingReward DiceClearingReward { get; init; }
}

/// <summary>Bosses give no hearts back.</summary>
public sealed class RestlessJourneyRunModifier : BattleRewardsRunModifier;

/// <summary>Every battle also gives a star blessing.</summary>
public sealed class BlessedPathRunModifier : BattleRewardsRunModifier;

/// <summary>The run begins with a draft in place of the starter dice.</summary>
public sealed class DraftDiceRunModifier : BattleRewardsRunModifier
{
    /// <summary>The drafted dice are all that the run will get.</summary>
    public bool IsTheChosenPool { get; init; }

    /// <summary>The run begins with offers of dice that can't be skipped.</summary>
    public bool IsCustomizedOpening { get; init; }

    public required ClearingReward RewardToChangeOnMap { get; init; }

    public void StartDraftingDice() { }

    public void EndedDraftingDice() { }
}

/// <summary>The run begins rich and earns nothing: chests stand where star shards lay.</summary>
public sealed class StellarHeritageRunModifier : RunModifier
{
    public IReadOnlyList<DiceClearingReward> DiceClearingRewards { get; init; } = [];
}

/// <summary>The run has another number of hearts, and its shrines are broken.</summary>
public class HeartModificationRunModifier : RunModifier
{
    public required ClearingReward BrokenShrineClearingReward { get; init; }
}

/// <summary>Every die that is gained comes with copies.</summary>
public sealed class StellarParadoxRunModifier : RunModifier
{
    public List<Dice> AddAdditionalDiceToList(List<Dice> dice) => dice;

    public void GainAdditionalDiceOnDiceRewardInstance(Vector3 position, Dice die, PlayerDiceInventoryData pool) { }
}

/// <summary>Events stand where star shards lay.</summary>
public sealed class MysteriousAdventureRunModifier : RunModifier
{
    /// <summary>One for each area.</summary>
    public IReadOnlyList<EventLocation> EventLocations { get; init; } = [];

    public EventLocation GetCurrentEventLocation() => EventLocations[MapHandler.Instance.CurrentAreaIndex];
}

/// <summary>The draft keeps one certain die.</summary>
public sealed class ReliableEightRunModifier : RunModifier;

/// <summary>The run begins without virtues.</summary>
public sealed class VirtuelessRunModifier : RunModifier
{
    public Rune[] GetCurrentRunesToNoVirtue() => Rune.EmptyRow();
}

/// <summary>Changes the dice that rewards hand out.</summary>
public class DiceRewardForgeModifier : DataAsset
{
    public virtual Dice GetModifiedDice(Dice die) => die;
}
