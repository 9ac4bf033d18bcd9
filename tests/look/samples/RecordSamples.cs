/*
 * Fills the record of past runs with made-up ones and opens the statistics page on either of its
 * tabs. The samples that need history call RecordRuns before the page opens, while the "No"
 * variants open it directly. Record writes a run into the same shared instances that a played run
 * uses (player data, virtues, modifiers, dice, blessings, sentinels, map) and then saves it. Those
 * instances keep their contents between runs, so the helpers clear or replace what the previous
 * run left there.
 */
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>The totals and the past runs.</summary>
internal static class RecordSamples
{
    /// <summary>
    /// Looked up anew at each use, so it must not be read before the statistics page is there.
    /// </summary>
    private static CanvasRunStats History => World.Current.Scenes.FindFirst<CanvasRunStats>()!;

    [Sample(In = "MainMenu")]
    public static void Statistics()
    {
        RecordRuns();
        Open("TotalsTab");
    }

    [Sample(In = "MainMenu")]
    public static void NoStatistics() => Open("TotalsTab");

    [Sample(In = "MainMenu")]
    public static void PastRuns()
    {
        // Records the runs and opens the page on the totals first, then changes the tab.
        Statistics();
        MenuSamples.Press("Statistics", "PastRunsTab");
    }

    [Sample(In = "MainMenu")]
    public static void NoPastRuns() => Open("PastRunsTab");

    [Sample(In = "MainMenu")]
    public static void PastDefeat() => OnPastRuns(static () => History.NextRunButton());

    [Sample(In = "MainMenu")]
    public static void PastRunDie() => OnPastRuns(static () => History.Dice.Lines[1][0].OnClick());

    [Sample(In = "MainMenu")]
    public static void PastRunSentinel() => OnPastRuns(static () => History.Sentinels.Lines[0][0].OnClick());

    public static void Open(string tab)
    {
        TitleSamples.Title();
        MenuSamples.Press("Entries", "Statistics");
        MenuSamples.Press("Statistics", tab);
    }

    public static void RecordRuns()
    {
        // Numbers run from 0 to 19, five for each character. A run is lost when index + run is
        // divisible by 3: the first character loses runs 0 and 3. The last one recorded, number
        // 19, is a victory, and number 18 before it a defeat.
        foreach (var (index, character) in CharactersList.Instance.Playable.Take(4).Index())
            for (var run = 0; run < 5; run++)
                Record(character, isVictory: (index + run) % 3 > 0, number: index * 5 + run);
    }

    /// <summary>A run that grows with its number. Every odd one has changed virtues and modifiers.</summary>
    public static void Record(Character character, bool isVictory, int number)
    {
        var player = PlayerData.Instance;
        var goddessLevel = number % 3;
        character.CharacterProgression.CharacterUnlocked = true;
        // Once a character has won, a later defeat does not take this back.
        character.CharacterProgression.OndrelHeartReached |= isVictory;
        player.CurrentCharacter = character;
        player.CurrentRunAnomalyLevel = number % 5;
        player.HighestPurification = 14 + number * 3;
        player.VirtuesUsedAmount = 20 + number;
        player.DiceFacesForgedAmount = number % 4;
        PlayerRunData.Instance.RunTotalTime = 2100 + number * 137;
        Customize(isCustom: number % 2 == 1);
        Collect(character, number);
        Walk(nodes: isVictory ? 39 : 17);
        // Comes last: the call is handed little more than the outcome, and the rest of the run has
        // been put into the shared instances by then.
        SaveRunStatsComponent.Instance.SaveRunStats(isVictory, 900 + number * 83, ondrelVictory: goddessLevel > 0, goddessLevel);
    }

    private static void OnPastRuns(Action act)
    {
        PastRuns();
        // The act runs three frames after the tab was pressed, so the sample's method returns
        // before it. History is looked up inside the act, not here.
        InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, 3, act);
    }

    private static void Customize(bool isCustom)
    {
        var virtues = PlayerCurrentRunes.Instance;
        var modifiers = RunModifiersHandler.Instance;
        // Both resets happen for plain runs too, or they would inherit the slot and the modifiers
        // that the odd run before them changed.
        virtues.SetRunesToCurrentCharacterRunes();
        modifiers.ActiveRunModifiers.Clear();
        if (!isCustom)
            return;
        virtues.Runes[1] = new("", 4, AssetsReference.Asset<BattleAction>("PurifyAction"), index: 1);
        // Picks the modifiers at 1, 6, 11, 16 and 21, as far as the list goes.
        modifiers.ActiveRunModifiers.AddRange(modifiers.AllRunModifiersList.Where(static (_, index) => index % 5 == 1).Take(5));
    }

    private static void Collect(Character character, int number)
    {
        var assets = World.Current.Assets;
        var pool = PlayerDiceHolder.Instance.DicePool;
        pool.ClearAllDices();
        // Takes every fourth die of the character, starting at number % 4, in one to three copies.
        // Run 5 gets the dice at 1, 5 and 9 with 2, 3 and 1 copies.
        foreach (var (index, die) in assets.All<PlayerDice>().Where(die => die.Character == character).Index())
            if (index % 4 == number % 4)
                pool.IncreaseDiceAmount(die, index % 3 + 1, insertAsFirst: false, updateDicePoolText: false);
        var blessings = PlayerCurrentOmens.Instance;
        blessings.RuntimeOmens.Clear();
        // Run 0 has no blessings, and run 7 has seven, beginning with the eighth asset.
        foreach (var blessing in assets.All<OmenData>().Skip(number).Take(number % 20))
            blessings.Add(blessing, 0);
        var sentinels = CurrentCompanions.Instance.RuntimeCompanions;
        sentinels.Clear();
        // Two neighbours from the list, at levels 1 and 2: run 8 skips two and takes the third and
        // the fourth.
        sentinels.AddRange(
            assets.All<CompanionData>().Skip(number % 6).Take(2).Select(static (data, index) => new RuntimeCompanion(data, index + 1))
        );
    }

    private static void Walk(int nodes)
    {
        var views = NodeViewFactory.Instance.AllNodeViews.ToLookup(static view => view.BossData is not null);
        List<NodeViewData> places = [.. views[false]];
        var area = new AreaData();
        for (var level = 0; level < nodes; level++)
        {
            // Levels 12, 25 and 38 are bosses, so a won run of 39 nodes needs three boss views and
            // a lost one of 17 needs one. Other even levels use the first place, or the second
            // where level % 5 is 4, as at 4 and 14. Odd levels jump through the list in steps of
            // seven, wrapped at its end.
            var view =
                level % 13 == 12 ? views[true].ElementAt(level / 13)
                : level % 2 == 0 ? places[level % 5 / 4]
                : places[level * 7 % places.Count];
            area.VisitedNodes.Add(new(level, 0, view.Name));
        }
        MapHandler.Instance.MapHistory.AreaDatas = new() { VisitedAreas = [area] };
    }
}
