/*
 * Checks how a battle action gets its visual effects: from a pool, for a limited time, and at a
 * place that depends on the owner.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class VisualEffectTests : GameTest
{
    private static readonly Template Burst = new("Burst", static _ => { });

    [Fact]
    public void Effects_come_from_a_pool_that_the_first_one_makes_unless_the_player_wants_none()
    {
        var handler = Managers.Add<VFXHandler>();
        var action = new BaseBattleActionData { VfxTemplate = Burst };
        action.SpawnVFX(Vector3.One, storeDelay: .5f);
        action.SpawnSecondVFX(storeDelay: .5f);
        // Single also proves that SpawnSecondVFX made no other burst, as only the first template
        // is set.
        var burst = Assert.Single(World.Scenes.Active.Objects, static thing => thing.Name == "Burst");
        Assert.Equal(Vector3.One, burst.Transform.Position);
        // Half a second is 30 steps, so one more finds the burst put away.
        World.Step(31);
        Assert.False(burst.IsActive);

        handler.SetVFXDisabled(true);
        action.SpawnVFX(storeDelay: .5f);
        Assert.Equal((false, false), (burst.IsActive, action.IsVFXEnabled()));
        // GetVFX hands out the pooled burst even while effects are disabled. With a delay of 0 it
        // is still active a second later.
        Assert.Same(burst, action.GetVFX(storeDelay: 0));
        World.Step(60);
        Assert.True(burst.IsActive);
    }

    [Fact]
    public void Effects_stand_behind_units_and_lower_on_the_player()
    {
        // Both stand at the same place, so a difference in the results comes from the owner alone:
        // y falls from 2 to 1.7 for the player.
        var (player, animal) = (new SceneObject("Player"), new SceneObject("Animal"));
        player.Transform.Position = animal.Transform.Position = new(1, 2, 3);
        Managers.Add<BattleHandler>();
        CurrentActiveUnits.Instance.PlayerSceneObjectReference.Set(player);
        var action = new BaseBattleActionData();
        Assert.Equal((new Vector3(1, 1.7f, 80), new Vector3(1, 2, 80)), (action.GetVFXOwnerPosition(player), action.GetVFXOwnerPosition(animal)));
    }
}
