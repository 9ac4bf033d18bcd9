/*
 * Raises turn and shake events and measures where the middle of the stage is seen. With shaking
 * on, the picture leaves its resting place and returns; with it off, only the change of turn moves
 * it.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class CameraTests : BattleTest
{
    [Fact]
    public void The_camera_follows_the_turns_and_shakes_apart_from_that_if_the_player_likes_it()
    {
        var camera = CameraHandler.Add(TurnManager.Instance, States);
        var side = CameraHandler.ParallaxMovementAmount;
        var view = World.Get<View>();
        // A lesson's turn is one like any other.
        TurnManager.Instance.SetPlayerTurnTutorial(new());
        TurnManager.Instance.PlayerTurn.OnStartTurnEvent.Raise();
        World.Step(30);
        ScreenShake.Instance.OnScreenShake.Raise(1, .2f);
        World.Step();
        Assert.NotEqual(new Vector3(side, 0, 0), Rest());
        World.Step(31);
        Assert.Equal(new Vector3(side, 0, 0), Rest());

        camera.OnScreenShakeToggle(false);
        TurnManager.Instance.EnemyTurn.OnStartTurnEvent.Raise();
        World.Step(61);
        ScreenShake.Instance.OnScreenShake.Raise(1, .2f);
        World.Step();
        // Looked at one step after the shake, when the first half of the test already found the
        // picture displaced.
        Assert.Equal(new Vector3(-side, 0, 0), Rest());

        // Where the middle of the stage is seen.
        Vector3 Rest() => view.StageToTable(Vector3.Zero);
    }
}
