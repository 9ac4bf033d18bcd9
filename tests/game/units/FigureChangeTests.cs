/*
 * Plays three animations in a row on one enemy sprite and reads the figure it shows after each.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class FigureChangeTests
{
    [Fact]
    public void A_unit_keeps_the_figure_of_an_animation_until_another_names_another()
    {
        using var battle = Arena.With("Vevuvu").Against("CorruptedVevuvu");
        var body = battle.Enemy.EnemySpriteControl;
        body.Initialize(new() { AnimationData = battle.World.Assets.Find<AnimationData>("OndrelSecondPhase")! });
        (AnimationType Played, string Shown)[] steps =
        [
            (AnimationType.Idle1, "goddess/equinox"),
            (AnimationType.ReceiveDamage, "goddess/equinox"),
            (AnimationType.Idle, "goddess/solstice"),
        ];
        // The order matters: ReceiveDamage is expected to show the figure that Idle1 left behind,
        // and Idle then brings its own.
        foreach (var (played, shown) in steps)
        {
            body.PlayAnimationForced(played, AnimationChangeType.StayInTheNewAnimationLooping);
            Assert.Equal(shown, body.Skeleton!.Figure.FigureName);
        }
    }
}
