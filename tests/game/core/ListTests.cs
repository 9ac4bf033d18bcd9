/*
 * Checks the random draws and the list helpers. Seeded draws come from World.Random.Seeded, whose
 * state can be read and put back, so their results can be compared exactly; the others are checked
 * by range, frequency or contents. The remaining tests follow lists through moves, pops, cleaning
 * and a timed walk.
 */
namespace Ondrel.Tests;

public sealed class ListTests : GameTest
{
    /// <summary>
    /// xUnit builds the class anew for each case, so what one test shuffles or pops is not seen by
    /// another.
    /// </summary>
    private readonly List<int> numbers = [.. Enumerable.Range(0, 10)];

    /// <summary>A seed that a player wrote down must bring the same run for ever.</summary>
    [Fact]
    public void Seeded_draws_are_the_same_on_every_machine_and_in_every_version()
    {
        RandomUtilities.SetEngineRandomSeed(2024);
        numbers.Shuffle(seeded: true);
        // These texts draw from one generator in turn, after the shuffle, so one draw more, fewer
        // or in another place shifts the draws after it. The list is joined before PopRandom takes
        // three numbers out, and the last pick is among the seven left.
        Assert.Equal(
            ["6 3 1 9 8 7 2 5 4 0", "0 3 5 9", "1 2 3", "x--x--xxxxx----x--x-", "0.01360941", "4"],
            [
                string.Join(' ', numbers),
                string.Join(' ', numbers.PickRandom(4, seeded: true)),
                string.Join(' ', numbers.PopRandom(3, seeded: true)),
                string.Concat(Enumerable.Range(0, 20).Select(_ => RandomUtilities.RandomChanceWithSeed(50) ? 'x' : '-')),
                $"{RandomUtilities.RandomFloatWithSeed(0, 1)}",
                $"{numbers.PickRandom(seeded: true)}",
            ]
        );
    }

    [Fact]
    public void A_generator_put_back_draws_the_same_again()
    {
        var seeded = World.Random.Seeded;
        var state = seeded.State;
        var first = numbers.PickRandom(5, seeded: true);
        Assert.Equal(5, first.Distinct().Count());
        numbers.PickRandom(5, seeded: false);
        seeded.State = state;
        Assert.Equal(first, numbers.PickRandom(5, seeded: true));
        Assert.Equal(10, numbers.Count);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(9, 8)]
    public void A_shuffle_draws_once_for_each_place_but_the_first(int count, int draws)
    {
        var seeded = World.Random.Seeded;
        // The seed 1 has no effect, as the state is overwritten at once; the counter then runs
        // along the same sequence as the shuffle, one Int for each expected draw.
        var counter = new RandomStream(1) { State = World.Random.Seeded.State };
        numbers[..count].Shuffle(seeded: true);
        for (var i = 0; i < draws; i++)
            counter.Int(0, 2);
        Assert.Equal(counter.State, seeded.State);
    }

    [Fact]
    public void Chances_are_certain_at_their_ends()
    {
        for (var i = 0; i < 1000; i++)
        {
            Assert.True(RandomUtilities.RandomChance(100));
            Assert.False(RandomUtilities.RandomChance(0));
            Assert.True(RandomUtilities.RandomChanceWithSeed(101));
        }
    }

    [Fact]
    public void Weights_decide_how_often_an_element_is_drawn()
    {
        string[] names = ["never", "rare", "often"];
        int[] whole = [0, 1, 3];
        float[] parts = [0, .25f, .75f];
        var counts = Enumerable.Range(0, 4000).CountBy(_ => ExtRandom.WeightedChoice(names, whole)).ToDictionary();
        Assert.Equal(["often", "rare"], counts.Keys.Order());
        // Rare weighs 1 of 4, so about 1000 of 4000 draws are expected. The standard deviation is
        // about 27, well inside the band of 100.
        Assert.InRange(counts["rare"], 900, 1100);
        Assert.InRange(Enumerable.Range(0, 4000).Count(_ => ExtRandom.WeightedChoice(names, parts) == "rare"), 900, 1100);
        Assert.Equal("never", ExtRandom.WeightedChoice(names, [0, 0, 0]));
        Assert.Equal(names.Order(), ExtRandom.Shuffle(names).Order());
        ExtRandom.RandomizeSeed();
    }

    [Fact]
    public void Lists_move_pop_and_add_with_care()
    {
        // The two elements trade places and the rest stay: first 0 and 3 swap, then index 1 swaps
        // with the last one, since 99 is brought down to index 9. SwitchPlaces leaves the list
        // alone for index 10.
        numbers.MoveElementFromIndexToIndex(0, 3);
        numbers.MoveElementFromIndexToIndex(1, 99);
        numbers.SwitchPlaces(0, 10);
        Assert.Equal([3, 9, 2, 0, 4, 5, 6, 7, 8, 1], numbers);
        // After the first two pops eight elements are left, so index 8 is past the end: Pop gives
        // 0 and takes nothing out.
        Assert.Equal((3, 1, 0), (numbers.PopFirst(), numbers.PopLast(), numbers.Pop(8)));
        numbers.AddItemsIfNotAlreadyOnList([5, 11, 11]);
        Assert.Equal([9, 2, 0, 4, 5, 6, 7, 8, 11], numbers);
        // Nine elements are left, so the tenth pop fails after the others have been taken. That
        // empties the list, which is why the pick below throws too.
        Assert.Throws<ArgumentOutOfRangeException>(() => numbers.PopRandom(10, seeded: true));
        Assert.Throws<ArgumentOutOfRangeException>(() => numbers.PickRandom(seeded: false));
    }

    [Fact]
    public void Lists_drop_what_has_been_destroyed()
    {
        var alive = new SceneObject("Alive");
        var gone = new SceneObject("Gone");
        var asset = new VoidEvent();
        List<object?> all = [alive, gone, null, asset];
        gone.DestroyNow();
        asset.Destroy();
        all.RemoveNullObjects();
        Assert.Same(alive, Assert.Single(all));
    }

    [Fact]
    public void Rounds_through_a_list_slow_down_towards_the_end()
    {
        List<string> calls = [];
        List<int> three = [1, 2, 3];
        Managers
            .Add<Actor>()
            .Run(
                three.ActionBetweenItems(
                    shuffleBetweenCycles: false,
                    2,
                    .1f,
                    (round, index) => calls.Add($"{round}{index}@{World.Clock.Steps}"),
                    2,
                    .1f
                )
            );
        World.Step(100);
        // Each entry is round, index and step. A tenth of a second is 6 steps; before the last
        // call the wait has grown to 12.
        Assert.Equal("00@0 01@6 02@12 10@18 11@24 12@36", string.Join(' ', calls));
    }
}
