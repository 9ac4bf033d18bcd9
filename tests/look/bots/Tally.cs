/*
 * Prints a balance report to the console from finished runs. PrintAll flattens the battles of all
 * runs, prints the share of short ones, and passes the data on to one table by character and one
 * by area and battle package. Last come the enemies that no run has met, found by taking the met
 * names and the guises from the names in a new world's assets.
 */
using static Ondrel.Look.Results;

namespace Ondrel.Look;

/// <summary>What many runs say of the game's balance: who wins, which battles end runs or drag, and whom nobody meets.</summary>
internal static class Tally
{
    /// <summary>A battle that takes longer drags.</summary>
    private const int FairTurns = 15;

    /// <summary>Definitions that only lend their looks and dice to an enemy that stands already.</summary>
    private static readonly string[] Guises = ["CollapsedOndrel", "EquinoxOndrel"];

    public static void PrintAll(BotRun[] runs)
    {
        FoughtBattle[] battles = [.. runs.SelectMany(static run => run.Battles)];
        // Without battles the share would be 0 / 0, so the figure is left out.
        if (battles.Length > 0)
            Print($"percent_over_by_turn_{FairTurns}", 100.0 * battles.Count(static battle => battle.Turns <= FairTurns) / battles.Length);
        PrintCharacters(runs);
        PrintBattles(battles, [.. runs.Select(static run => run.LostBattle).OfType<FoughtBattle>()]);
        var unmet = AllEnemies().Except(Guises).Except(runs.SelectMany(static run => run.EnemiesMet));
        Console.WriteLine($"\nnever_met: {string.Join(" ", unmet)}\n");
    }

    private static void PrintCharacters(BotRun[] runs)
    {
        Console.WriteLine($"\n{"character", -12}{"runs", 6}{"won", 6}{"percent", 9}   lost in each area");
        foreach (var own in runs.GroupBy(static run => run.Character))
        {
            // Whole numbers divide here, so 2 wins in 3 runs print as 66. A group has at least one
            // run, so the divisor is never zero.
            var won = own.Count(static run => run.IsWon);
            var lost = Enumerable.Range(0, Bots.Areas).Select(area => own.Count(run => run.LostBattle?.Area == area));
            Console.WriteLine($"{own.Key, -12}{own.Count(), 6}{won, 6}{100 * won / own.Count(), 9}   {string.Join("/", lost)}");
        }
    }

    private static void PrintBattles(FoughtBattle[] battles, FoughtBattle[] lost)
    {
        Console.WriteLine($"\narea {"battle", -36}{"met", 6}{"ended", 7}{"median_turns", 14}{"longest", 9}{"hearts_lost", 13}");
        // The key is a tuple, so rows sort by area first and then by package.
        var packages = battles.GroupBy(static battle => (battle.Area, battle.Package)).OrderBy(static same => same.Key);
        foreach (var same in packages)
        {
            var (area, package) = same.Key;
            // Sorted, so that the middle entry is the median and the last the longest. An even
            // count takes the upper middle: 4, 6, 9, 11 gives 9.
            int[] turns = [.. same.Select(static battle => battle.Turns).Order()];
            var ended = lost.Count(battle => (battle.Area, battle.Package) == same.Key);
            var hearts = same.Sum(static battle => battle.HeartsLost);
            Console.WriteLine(
                $"{area, 4} {package, -36}{turns.Length, 6}{ended, 7}{turns[turns.Length / 2], 14}{turns[^1], 9}{hearts, 13}"
            );
        }
    }

    private static string[] AllEnemies()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        // The names are copied into an array before the world is disposed.
        return [.. world.Assets.All<CorruptedAnimalData>().Select(static enemy => enemy.Name)];
    }
}
