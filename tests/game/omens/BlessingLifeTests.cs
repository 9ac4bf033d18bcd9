/*
 * Plays hands of blessings through two worlds and reports what breaks. The theory deals the names
 * of one owner into hands, and FindFault plays them in parallel and turns a failure into a line of
 * text. PlayTwoBattles gains the hand, fights, and returns the counters; ContinueAndLose reopens
 * the run in a second world, compares those counters and then destroys the blessings. The
 * RunMemory is the link between the two worlds, so it has to be closed in the first before it is
 * reopened in the second. Sitting drives bot, world and referee step by step until a condition
 * holds.
 */
using System.Collections;
using System.Reflection;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Every blessing is gained, carried through two battles, continued in a fresh world, and lost.</summary>
public sealed class BlessingLifeTests
{
    /// <summary>A run holds a few at once, which saves time and lets blessings meet.</summary>
    private const int HeldAtOnce = 6;

    private const BindingFlags OfEach = BindingFlags.Instance | BindingFlags.Public;

    /// <summary>
    /// Counted in world steps for a single call of Until, so the wait for the map and the wait for
    /// the battles have ten minutes of game time each.
    /// </summary>
    private const int LongestWait = 600 * Clock.StepsPerSecond;

    private static PlayerCurrentOmens Held => PlayerCurrentOmens.Instance;

    /// <summary>
    /// False while there is no state manager, so it can be polled from the title on.
    /// </summary>
    private static bool IsOnMap => GameStateManager.InstanceOrNull is { } states && states.CurrentState == states.MapState;

    private static int Battles => PlayerRunData.Instance.TurnsAreas.Sum(static area => area.TurnsBattles.Count);

    [Theory]
    [InlineData("Any", "Vadorezo")]
    [InlineData("Vevuvu", "Vevuvu")]
    [InlineData("Vizuvodad", "Vizuvodad")]
    [InlineData("Vadorezo", "Vadorezo")]
    [InlineData("Zarove", "Zarove")]
    [InlineData("Ravavi", "Ravavi")]
    [InlineData("Duzuv", "Duzuv")]
    public void A_blessing_outlives_two_battles_and_a_save_and_leaves_nothing_behind(string owner, string hero)
    {
        var names = NamesOf(owner);
        // With no names there would be no hands either, and the test would pass without playing.
        Assert.NotEmpty(names);
        // Dealt round like cards, so that no run gets all the burdens of one file.
        var runs = (names.Count + HeldAtOnce - 1) / HeldAtOnce;
        // Thirteen names make (13 + 5) / 6 = 3 runs, and the index modulo 3 gives hands of 5, 4
        // and 4.
        var hands = names.Index().GroupBy(entry => entry.Index % runs, static entry => entry.Item);
        // Faults come back as text instead of being thrown, so one bad hand does not hide the
        // others. The hand's number is its seed, which lets the same hand be played again.
        Expect.None([.. hands.AsParallel().Select(hand => FindFault(hero, [.. hand], seed: hand.Key)).OfType<string>()]);
    }

    /// <summary>Looks into every member of every hub, so that a blessing of any class is covered once it has content.</summary>
    internal static List<string> FilledHubMembers() =>
        [
            .. from hub in typeof(OmenHubs).GetProperties(OfEach)
            from member in hub.PropertyType.GetProperties(OfEach)
            let value = member.GetValue(hub.GetValue(OmenHubs.Current))
            where value is Delegate || value is IEnumerable hook && hook.Cast<object>().Any()
            select member.Name,
        ];

    /// <summary>The starters come with their characters.</summary>
    private static List<string> NamesOf(string owner)
    {
        // This world serves to read the assets and is gone on return, so names leave the method
        // and not the assets themselves.
        using var world = Game.NewWorld(1);
        return
        [
            .. from omen in world.Assets.All<OmenData>()
            where omen.Character.Name == owner && !omen.DifficultyLevelOmenData && !omen.IsStarter
            select omen.Name,
        ];
    }

    private static string? FindFault(string hero, string[] blessings, int seed)
    {
        try
        {
            RunMemory memory = new();
            var before = PlayTwoBattles(memory, hero, blessings, seed);
            ContinueAndLose(memory, hero, before, seed);
            return null;
        }
        catch (Exception fault) when (fault is ArenaException or Xunit.Sdk.XunitException)
        {
            // The whole hand is named, as the fault may lie in how its blessings meet. Exceptions
            // of other kinds slip past the filter and end the test.
            return $"{string.Join(", ", blessings)}: {fault.Message}";
        }
    }

    private static List<string> PlayTwoBattles(RunMemory memory, string hero, string[] blessings, int seed)
    {
        using var world = Game.NewWorld(seed);
        // Disposal runs backwards, so the world is left before it is itself disposed.
        using var _ = world.Enter();
        new Profile().Save();
        Sitting sitting = new(world, memory, hero, seed);
        sitting.Until(static () => IsOnMap);
        foreach (var name in blessings)
            OmenChannels.Current.OnOmenRewardChosen.Raise(AssetsReference.Asset<OmenData>(name));
        // This condition also acts: Until asks it before each step, so the hearts are refilled
        // each time. Being back on the map is required too, so that the counters are read between
        // battles.
        sitting.Until(static () =>
        {
            // The burdens must not end the run before the test has seen enough.
            PlayerData.Instance.CurrentPlayerHearts = PlayerData.Instance.CurrentPlayerMaxHearts;
            return Battles >= 2 && IsOnMap;
        });
        Expect.None(Held.ActiveOmens.Where(IsSpentForGood).Select(Spent));
        var held = Counters();
        // The counters are taken as plain strings before the memory is closed, because their world
        // ends with this method.
        memory.Close(world);
        return held;
    }

    private static void ContinueAndLose(RunMemory memory, string hero, List<string> before, int seed)
    {
        using var world = Game.NewWorld(seed + 1);
        using var _ = world.Enter();
        // Has to come before the Sitting, whose constructor already loads the title.
        memory.Reopen(world);
        Sitting sitting = new(world, memory, hero, seed);
        sitting.Until(static () => IsOnMap);
        Assert.Equal(before, Counters());
        // Proves that the hubs were filled, without which finding them empty after the loss would
        // mean nothing.
        Assert.NotEmpty(FilledHubMembers());

        Held.GetOmenDataList().ForEach(OmenChannels.Current.OnDestroyOmen.Raise);
        Expect.None(FilledHubMembers());
        Assert.False(OmenChannels.Current.ShuffleOmenActiveBoolReference.Value);
    }

    /// <summary>
    /// A used blessing is fine as long as one of the two restart lists, for the start of a turn or
    /// the end of a battle, still holds its icon.
    /// </summary>
    private static bool IsSpentForGood(OmenInstance icon)
    {
        var hub = StartBattleStartEndTurnOmensHandler.Instance;
        return icon.OmenData.AlreadyUsed && !hub.RestartStartTurnOmens.Concat(hub.RestartEndBattleOmens).Contains(icon);
    }

    private static string Spent(OmenInstance icon) =>
        $"{icon.OmenData.Name} never acts again: call RestartAtStartOfTurn or RestartAtEndOfBattle in Initialize of {icon.OmenData.GetType().Name}";

    private static List<string> Counters() => Held.ActiveOmens.ConvertAll(static icon => $"{icon.OmenData.Name} {icon.OmenData.Counter}");

    /// <summary>The careful bot at the game, from the title on.</summary>
    private sealed class Sitting
    {
        private readonly World world;
        private readonly RunMemory memory;
        private readonly Referee referee;
        private readonly Bot bot;

        public Sitting(World world, RunMemory memory, string hero, int seed)
        {
            this.world = world;
            this.memory = memory;
            world.Get<View>().IsWatched = false;
            referee = new(world);
            bot = new(world, Skill.Named("careful", new(seed)), isHurried: true, character: hero);
            world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        }

        public void Until(Func<bool> isDone)
        {
            for (var steps = 0; !isDone(); steps++)
            {
                // The condition is asked first, so a run that ends on the very step that fulfils
                // it still counts as done.
                if (steps > LongestWait || RunEndBot.IsRunOver)
                    throw new ArenaException($"The run has stopped in {GameStateManager.InstanceOrNull?.CurrentState}");
                bot.Step();
                world.Step();
                referee.Step();
                // The referee goes first: the memory is stepped when he has no complaint and a
                // state manager exists.
                var failure = referee.Failure ?? (GameStateManager.InstanceOrNull is null ? null : memory.Step());
                if (failure is not null)
                    throw new ArenaException(failure);
            }
        }
    }
}
