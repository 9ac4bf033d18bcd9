/*
 * Checks where a battle action puts the visual effect of its owner: x is kept and z becomes 80 for
 * both, while y drops by 0.3 for the player alone, from 2 to 1.7.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class VFXSpawnerTests : GameTest
{
    [Fact]
    public void Effects_stand_behind_units_and_lower_on_the_player()
    {
        var player = new SceneObject("Player");
        var animal = new SceneObject("Animal");
        player.Transform.Position = animal.Transform.Position = new(1, 2, 3);
        Managers.Add<BattleHandler>();
        CurrentActiveUnits.Instance.PlayerSceneObjectReference.Set(player);
        var action = new BaseBattleActionData();
        Assert.Equal(
            (new Vector3(1, 1.7f, 80), new Vector3(1, 2, 80)),
            (action.GetVFXOwnerPosition(player), action.GetVFXOwnerPosition(animal))
        );
    }
}
