namespace Ondrel;

/// <summary>A run begins with other dice than the character's.</summary>
public abstract class StartingDiceRunModifier : RunModifier
{
    protected static PlayerDiceInventoryData DicePool => PlayerDiceHolder.Instance.DicePool;

    protected static void SaveDicePool()
    {
        DicesRewardsListsList.Instance.DiceDiscovered(DicePool);
        SaveSystem.Instance.SaveDiceInventory();
        SaveSystem.Instance.StoreCachedFile();
    }
}

/// <summary>The amount of random dice stand in for the starter dice.</summary>
public sealed class StartRunWithRandomDiceRunModifier : StartingDiceRunModifier
{
    /// <summary>Without one, the dice are of the daily run's tiers.</summary>
    public DiceTier? DiceTier { get; init; }

    public override void InitializeNewRun()
    {
        DicePool.ClearAllDices();
        DailyRunHandler.Instance.AddRandomDiceToDicePool(RunModifierVariableAmount, DiceTier);
        SaveDicePool();
    }
}

/// <summary>The amount of copies of one random die join the starter dice.</summary>
public sealed class ReliableEightRunModifier : StartingDiceRunModifier
{
    /// <summary>Not saved: only the draft of a run that has just begun asks for it.</summary>
    public Dice? DiceAddedToPool { get; private set; }

    public override void Initialize() => Hooks.ReliableEightRunModifier = this;

    public override void InitializeNewRun()
    {
        Initialize();
        RandomUtilities.SetEngineRandomSeed(PlayerRunData.Instance.GetSeed());
        DiceAddedToPool = DailyRunHandler.Instance.GetRandomDiceWithRandomChanceOfBeingCharacterDice(tier: null);
        DicePool.IncreaseDiceAmount(DiceAddedToPool, RunModifierVariableAmount, insertAsFirst: false, updateDicePoolText: true);
        SaveDicePool();
    }
}
