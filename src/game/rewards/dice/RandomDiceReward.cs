/*
 * Draws DiceAmount dice at random from the unlocked ones and hands them to GainDiceAnimation,
 * which adds them to the pool and shows their flight. GetReward seeds the generator, collects and
 * filters the candidates, draws, marks the draw as discovered, and lets a run modifier change the
 * list before it is kept in DrawnDice.
 */
namespace Ondrel;

/// <summary>Dice that join the pool without a choice; one may come several times. The event that gives them goes on by itself.</summary>
public sealed class RandomDiceReward : Reward
{
    [Stored, Range(0)]
    public int DiceAmount { get; set; } = 1;

    public bool NoEpicDice { get; init; }

    public bool OnlyEpicDice { get; init; }

    /// <summary>What the reward gave last.</summary>
    public IReadOnlyList<Dice> DrawnDice { get; private set; } = [];

    /// <summary>Gives the player so many dice.</summary>
    public void GetRewardAmount(int amount)
    {
        DiceAmount = amount;
        GetReward();
    }

    public override void GetReward()
    {
        // Has to come before the seeded picks below, so that they draw from this seed.
        RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
        var candidates = GetCandidates();
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(candidates);
        List<Dice> dice = [];
        // The check on candidates ends the loop at once when the filters leave nothing; no dice
        // are drawn then.
        while (candidates.Count > 0 && dice.Count < DiceAmount)
            dice.Add(candidates.PickRandom(seeded: true));
        DicesRewardsListsList.Instance.DiceDiscovered(dice, dontGetOtherTiersDiscover: false);
        dice = RunModifiersManager.Instance.GetModifiedDiceRunModifier(dice);
        DrawnDice = dice;
        RoutineHost.Instance.Run(GainDiceAnimation.Instance.GetRewards(dice, PlayerDiceHolder.Instance.DicePool));
    }

    /// <summary>
    /// NoEpicDice is tested first, so it wins if both flags are set; with neither, no tier is left
    /// out.
    /// </summary>
    private List<Dice> GetCandidates()
    {
        var lists = DicesRewardsListsList.Instance;
        var epic = DiceTier.EpicDiceTier;
        if (NoEpicDice)
            return [.. lists.GetAllUnlockedDiceButTierCurrentCharacter(epic), .. lists.GetAllUnlockedDiceButTierAnyCharacter(epic)];
        List<Dice> all = [.. lists.GetAllUnlockedDiceCurrentCharacter(), .. lists.GetAllUnlockedDiceAnyCharacter()];
        return OnlyEpicDice ? all.FindAll(die => die.DiceTier == epic) : all;
    }
}
