/*
 * Casts actions on beasts through the single-target, area and amount calls and compares their
 * corruption or effects afterwards. NewBeast starts at 50 unless told otherwise; purifying lowers
 * that number and corrupting raises it. Actions that strike over time are followed by World.Step,
 * and the queue must then be idle, because an action left on it would hold up the battle. Where no
 * step follows, the result has to be there as soon as the call returns.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>What actions do to units.</summary>
public sealed class ActionTests : BattleTest
{
    /// <summary>Whoever falls is hit no more.</summary>
    [Theory]
    [InlineData("PurifiedLightning", 3, "47, 50, 50")]
    [InlineData("PurifiedLightning", 0, "50, 50, 50")]
    [InlineData("CorruptedLightning", 4, "54, 50, 50")]
    [InlineData("TwinSmash", 5, "40, 50, 50")]
    [InlineData("Affliction", 4, "50, 50, 50")]
    public void A_blow_hits_whom_it_is_cast_on(string action, int value, string corruptions)
    {
        // From 50, a lightning of 3 leaves 47, a corrupting one of 4 gives 54, and TwinSmash takes
        // 5 twice for 40. Affliction puts an effect on the target and leaves its corruption alone.
        // The two other beasts show that nothing spreads.
        Beast[] beasts = [NewBeast(), NewBeast(), NewBeast()];
        Action(action).CastTargetAmount(beasts[0].Object, value, Player);
        World.Step(600);
        Assert.Equal(corruptions, string.Join(", ", beasts.Select(static beast => beast.CurrentCorruption)));
        Assert.False(Queue.IsAnyActionOnQueuesOrAnyActionsExecuting());
    }

    [Theory]
    [InlineData(false, 44)]
    [InlineData(true, 47)]
    public void A_lightning_strikes_with_its_own_purify(bool ignoresFrenzy, int left)
    {
        var beast = NewBeast();
        // Frenzy turns the purify of 3 into 6, so 44 is left of 50. When the lightning's own
        // PurifyAction ignores such changes, the plain 3 counts and 47 is left.
        Give(Player, PlayerEffectsList.Instance.FrenzyActiveEffect, 1);
        new PurifiedLightningAction { PurifyAction = new() { IgnoreModifiedPurifyAmount = ignoresFrenzy } }.CastTargetAmount(
            beast.Object,
            3,
            Player
        );
        World.Step(600);
        Assert.Equal(left, beast.CurrentCorruption);
    }

    [Fact]
    public void One_amount_is_worked_out_for_all()
    {
        Beast[] beasts = [NewBeast(), NewBeast(30), NewBeast()];
        // Each target loses the same 4 whatever it started with: 50 to 46 and 30 to 26.
        Action("AreaPurify").AreaCastTargetAmount([.. beasts.Select(static beast => beast.Object)], 4, Player);
        Assert.Equal([46, 26, 46], beasts.Select(static beast => beast.CurrentCorruption));
    }

    [Fact]
    public void A_storm_hits_as_often_as_it_can_and_ends_with_the_last()
    {
        Beast[] beasts = [NewBeast(2), NewBeast(3)];
        // Nine is more than the 2 + 3 there is to purify, so the storm runs out of targets early.
        // It must stop there, with nobody below zero and nothing left on the queue.
        Action("RandomEnemyLightning").CastAmount(9, Player);
        World.Step(900);
        Assert.Equal([0, 0], beasts.Select(static beast => beast.CurrentCorruption));
        Assert.False(Queue.IsAnyActionOnQueuesOrAnyActionsExecuting());
    }

    [Fact]
    public void A_storm_over_nobody_holds_nothing_up()
    {
        // No beast has been made, so there is no strike whose end could finish the action; it has
        // to finish by itself.
        Action("RandomEnemyLightning").CastAmount(4, Player);
        World.Step(200);
        Assert.False(Queue.IsAnyActionOnQueuesOrAnyActionsExecuting());
    }

    /// <summary>Effects of the target, before and after.</summary>
    [Theory]
    [InlineData("Wildfire", 0, 3, 6)]
    [InlineData("Wildfire", 0, 0, 1)]
    [InlineData("Affliction", 2, 1, 3)]
    [InlineData("Affliction", 0, 1, 1)]
    public void Affliction_grows(string action, int value, int before, int after)
    {
        var beast = NewBeast().Object;
        // A row with 0 before starts without the effect, not with an effect of amount zero.
        // Wildfire doubles 3 to 6 but lights 1 where there was none, and Affliction adds its
        // value, 1 + 2 = 3.
        if (before > 0)
            Give(beast, Shared.AfflictionEffect, before);
        Action(action).CastTargetAmount(beast, value, Player);
        Assert.Equal(after, Amount(beast, Shared.AfflictionEffect));
    }

    [Fact]
    public void Affliction_acts_when_it_is_lit()
    {
        var lit = NewBeast();
        var other = NewBeast();
        Give(lit.Object, Shared.AfflictionEffect, 3);
        var ignite = Action("Ignite");
        // The condition holds only for a target that already bears the effect. Igniting then adds
        // its amount at once, 50 + 3 = 53.
        Assert.True(ignite.CheckCondition(lit.Object, 0));
        Assert.False(ignite.CheckCondition(other.Object, 0));
        ignite.CastTarget(lit.Object, Player);
        Assert.Equal((53, 50), (lit.CurrentCorruption, other.CurrentCorruption));
    }

    [Fact]
    public void Fate_decides_for_each_target_and_a_brilliant_mind_decides_itself()
    {
        Beast[] beasts = [.. Enumerable.Range(0, 40).Select(_ => NewBeast())];
        SceneObject[] targets = [.. beasts.Select(static beast => beast.Object)];
        var confuse = Action("Confuse");
        confuse.AreaCastTargetAmount(targets, 2, Player);
        // Both results, 50 - 2 and 50 + 2, must occur among the forty, which shows that the
        // outcome is decided per target and not once per cast. The number of beasts keeps a run
        // with only one result improbable.
        Assert.Equal([48, 52], beasts.Select(static beast => beast.CurrentCorruption).Distinct().Order());
        Give(Player, PlayerEffectsList.Instance.BrillianceEffect, 70);
        var before = beasts.Sum(static beast => beast.CurrentCorruption);
        confuse.AreaCastTargetAmount(targets, 2, Player);
        // With the effect, all forty are purified by 2, hence 80 less in total; a single one
        // corrupted would make the difference smaller.
        Assert.Equal(before - 80, beasts.Sum(static beast => beast.CurrentCorruption));
    }
}
