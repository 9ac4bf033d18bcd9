/*
 * Draws random sets from small handmade lists of modifiers and checks who may be in them and when
 * a set stops short. The handler is set to two good modifiers and a size of six, and each draw
 * reseeds the engine first.
 */
using static Ondrel.RunModifierType;

namespace Ondrel.Tests;

/// <summary>The random sets of run modifiers.</summary>
public sealed class RunModifierDrawTests : WholeGameTest
{
    [Fact]
    public void A_set_leaves_out_what_is_muted_chosen_by_hand_or_only_for_the_daily_run()
    {
        RunModifier[] barred = [Of(BAD), new() { RunModifierOnly = true }, new() { DailyRunOnly = true }];
        // The first good one mutes barred[0]. Just two good, two bad and two neutral ones remain,
        // so a set of six needs them all.
        RunModifier[] good = [new() { RunModifierType = GOOD, RunModifiersToMute = [barred[0]] }, Of(GOOD)];
        var handler = WithTwoGood([.. barred, .. good, Of(BAD), Of(BAD), Of(NEUTRAL), Of(NEUTRAL)]);
        for (var seed = 0; seed < 30; seed++)
        {
            var set = Draw(handler, seed);
            Assert.Equal(6, set.Distinct().Count());
            Assert.Empty(set.Take(2).Except(good));
            Assert.Empty(set.Intersect(barred));
            Assert.Equal(set, Draw(handler, seed));
        }
    }

    [Fact]
    public void A_set_ends_where_a_kind_runs_out()
    {
        var good = Of(GOOD);
        // The second good one is missing, so the set ends after one, before bad or neutral ones
        // are drawn.
        Assert.Equal([good], Draw(WithTwoGood([good, Of(BAD), Of(NEUTRAL)]), seed: 1));
    }

    private static RunModifier Of(RunModifierType kind) => new() { RunModifierType = kind };

    private static RunModifiersHandler WithTwoGood(RunModifier[] all) =>
        new()
        {
            AllRunModifiersList = all,
            OneGoodModifierPercentage = 0,
            AmountOfRunModifiersRange = new(6, 6),
        };

    private static List<RunModifier> Draw(RunModifiersHandler handler, int seed)
    {
        RandomUtilities.SetEngineRandomSeed(seed);
        return handler.GetRandomizedRunModifiers(dailyRun: false);
    }
}
