/*
 * Draws random dice at a chance of epic that other options can raise while the page is open.
 * Initialize remembers the button and resets the chance, IncreaseEpicChanceAmount raises it and
 * rewrites the button, and ExecuteAction draws with whatever it has reached. The dice stay in
 * drawnDice for later pages to name.
 */
namespace Ondrel;

/// <summary>Random dice, each of which may be epic.</summary>
public sealed class DicesmithStatueGainRandomDiceEventAction : EventAction
{
    private EventButton eventButton = null!;
    private List<Dice> drawnDice = [];

    [Range(1)]
    public int RandomDiceAmount { get; init; } = 1;

    [Range(0, 100)]
    public int StartingGainEpicDiceChance { get; init; }

    public int GainEpicDiceChance { get; private set; }

    public override IReadOnlyList<Dice> DrawnDice => drawnDice;

    public override void Initialize(EventButton eventButton)
    {
        this.eventButton = eventButton;
        GainEpicDiceChance = StartingGainEpicDiceChance;
    }

    public override void ExecuteAction(EventButton eventButton)
    {
        Prepare(null);
        // Must come before DrawDice, whose rolls and picks use the seeded generator.
        SeedNode();
        var lists = DicesRewardsListsList.Instance;
        drawnDice = DrawDice(lists);
        lists.DiceDiscovered(drawnDice, dontGetOtherTiersDiscover: false);
        // Replaces the field, so DrawnDice and the animation show the dice after run modifiers,
        // while discovery was told of those drawn.
        drawnDice = RunModifiersManager.Instance.GetModifiedDiceRunModifier(drawnDice);
        var pool = PlayerDiceHolder.Instance.DicePool;
        RoutineHost.Instance.Run(
            GainDiceAnimation.Instance.GetRewards(drawnDice, pool, GameStateManager.Instance.SetPlayerRewardStateState)
        );
    }

    /// <summary>The last offering may lift the chance beyond certainty, which the text doesn't repeat.</summary>
    public override string GetEventButtonResultText(string resultTextID) =>
        Format(resultTextID, RandomDiceAmount, Math.Min(GainEpicDiceChance, 100));

    /// <summary>
    /// Needs Initialize to have run, as it rewrites the remembered button. The sum isn't capped: 90
    /// raised by 20 is stored as 110 and shown as 100.
    /// </summary>
    public void IncreaseEpicChanceAmount(int gainEpicDiceChanceIncrease)
    {
        GainEpicDiceChance += gainEpicDiceChanceIncrease;
        eventButton.UpdateEventButtonText();
        eventButton.StartShowingButtonTexts();
    }

    private List<Dice> DrawDice(DicesRewardsListsList lists)
    {
        var epic = DiceTier.EpicDiceTier;
        List<Dice> epics =
        [
            .. lists.GetAnyCharacterUnlockedDiceTierDiceList(epic)?.DiceList ?? [],
            .. lists.GetCurrentCharacterUnlockedDiceTierDiceList(epic)?.DiceList ?? [],
        ];
        List<Dice> others =
        [
            .. lists.GetAllUnlockedDiceButTierAnyCharacter(epic),
            .. lists.GetAllUnlockedDiceButTierCurrentCharacter(epic),
        ];
        // Muted dice leave both lists before the loop, so the emptiness checks below count only
        // dice that may be given.
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(epics);
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(others);
        List<Dice> dice = [];
        for (var i = 0; i < RandomDiceAmount; i++)
        {
            var isEpic = RandomUtilities.RandomChanceWithSeed(GainEpicDiceChance);
            // A successful roll with no epics left falls back to the others. If the chosen list is
            // empty, that turn adds nothing, so fewer than RandomDiceAmount dice may return.
            var candidates = isEpic && epics.Count > 0 ? epics : others;
            if (candidates.Count > 0)
                dice.Add(candidates.PickRandom(seeded: true));
        }
        return dice;
    }
}
