namespace Ondrel;

public enum DraftDiceRunModifierType
{
    /// <summary>After the draft, neither chests nor ordinary battles give dice.</summary>
    TheChosenPool,

    /// <summary>The draft's offers can't be skipped.</summary>
    CustomizedOpening,

    /// <summary>The player picks from dice that all lie open at once.</summary>
    SealedPool,
}

/// <summary>
/// The run begins with a draft in place of the starter dice, given as a reward before the first node. The amount is that
/// of the offers, or of the dice in the sealed pool.
/// </summary>
public sealed class DraftDiceRunModifier : StartingDiceRunModifier
{
    private const int MostReliableDice = 8;

    public DraftDiceRunModifierType DraftDiceRunModifierType { get; init; }

    /// <summary>What the chosen pool puts in place of every chest.</summary>
    public ClearingReward? RewardToChangeOnMap { get; init; }

    /// <summary>Offered again and again.</summary>
    public DiceReward? DiceReward { get; init; }

    /// <summary>What the chosen pool leaves to bosses alone.</summary>
    public IReadOnlyList<DiceReward> DiceRewardsToRemove { get; init; } = [];

    /// <summary>Filled with the offers for each draft.</summary>
    public ClearingReward? DraftDiceClearingReward { get; init; }

    public ClearingReward? SealedPoolClearing { get; init; }

    public bool IsTheChosenPool => DraftDiceRunModifierType == DraftDiceRunModifierType.TheChosenPool;

    public bool IsCustomizedOpening => DraftDiceRunModifierType == DraftDiceRunModifierType.CustomizedOpening;

    public bool IsSealedPool => DraftDiceRunModifierType == DraftDiceRunModifierType.SealedPool;

    /// <summary>The dice that the sealed pool lays open. Those that nobody picked stay until it is filled again.</summary>
    public static PlayerDiceInventoryData PlayerAllDiceTemporary => AssetsReference.State<PlayerDiceInventoryData>();

    public override void Initialize()
    {
        Hooks.DraftDiceRunModifier = this;
        if (GameController.Instance.IsNewRun)
            SaveSystem.Instance.DiceDrafted.Save(value: false);
    }

    public override string GetLocalizedDescription() =>
        SmartText.Format(LocalizedDescription, RunModifierVariableAmount, SealedPoolDicePoolPanel.DiceToPick);

    public void StartDraftingDice()
    {
        var map = MapHandler.Instance;
        RandomUtilities.SetEngineRandomSeed(map.GetSeedWithCurrentMapPlayerTracker());
        PutStarterDiceAway();
        map.SetBattleSceneSetupToReward();
        map.SetClearingReward(IsSealedPool ? PrepareSealedPool() : PrepareOffers(), goToEndOfBattleState: true);
    }

    public void EndedDraftingDice() => SaveSystem.Instance.DiceDrafted.Save(value: true);

    public IReadOnlyList<Reward> GetBattleModifiedRewards(IReadOnlyList<Reward> rewards, bool isBoss) =>
        isBoss ? rewards : [.. rewards.Where(reward => !DiceRewardsToRemove.Contains(reward))];

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(!IsTheChosenPool || RewardToChangeOnMap is not null, "Something stands in for the chests", nameof(RewardToChangeOnMap));
        check.That(
            IsSealedPool ? SealedPoolClearing is not null : DiceReward is not null && DraftDiceClearingReward is not null,
            "This kind of draft lacks its rewards",
            nameof(DraftDiceRunModifierType)
        );
        check.That(
            !IsSealedPool || RunModifierVariableAmount >= SealedPoolDicePoolPanel.DiceToPick,
            "The sealed pool has fewer dice than are picked",
            nameof(RunModifierVariableAmount)
        );
    }

    /// <summary>The reliable dice stay. A continued run doesn't know them any more, and has them alone in its saved pool.</summary>
    private static void PutStarterDiceAway()
    {
        if (Hooks.ReliableEightRunModifier is not { } reliable)
            DicePool.ClearAllDices();
        else if (GameController.Instance.IsNewRun)
        {
            var die = reliable.DiceAddedToPool!;
            DicePool.RemoveAllButDice(die);
            DicePool.DecreaseDiceAmount(die, Math.Max(0, DicePool.GetDiceAmount(die) - MostReliableDice), updateDicePoolText: true);
            SaveDicePool();
        }
    }

    private ClearingReward PrepareSealedPool()
    {
        PlayerDiceHolder.Instance.DrawPool.ClearAllDices();
        PlayerDiceHolder.Instance.Discard.ClearAllDices();
        PlayerAllDiceTemporary.ClearAllDices();
        var tier = Hooks.OnlySpecificChestRunModifier?.FirstOffer.DiceTiers[0];
        for (var i = 0; i < RunModifierVariableAmount; i++)
        {
            var die = DailyRunHandler.Instance.GetRandomDiceWithRandomChanceOfBeingCharacterDice(tier);
            PlayerAllDiceTemporary.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: false);
        }
        return SealedPoolClearing!;
    }

    private ClearingReward PrepareOffers()
    {
        var offer = Hooks.OnlySpecificChestRunModifier?.FirstOffer ?? DiceReward!;
        DraftDiceClearingReward!.Rewards = [.. Enumerable.Repeat(offer, RunModifierVariableAmount)];
        return DraftDiceClearingReward;
    }
}
