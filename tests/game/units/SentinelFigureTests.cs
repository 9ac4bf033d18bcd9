namespace Ondrel.Tests;

public sealed class SentinelFigureTests
{
    /// <summary>At the scale of the battle, a wider figure would touch its neighbour.</summary>
    private const float MostWidth = 280;

    /// <summary>A clip passes over a bone that it doesn't find, so nothing else would tell of a renamed one.</summary>
    [Fact]
    public void Every_sentinel_fits_its_place_and_has_the_bones_that_its_own_clips_move()
    {
        using var world = Game.NewWorld(1);
        var sentinels = world.Assets.All<AnimationData>().Where(static unit => unit.Figure.StartsWith("sentinels/")).ToArray();
        Assert.NotEmpty(sentinels);
        Expect.None(sentinels.Where(static unit => Gallery.Shared.Picture(unit.Figure).Box.Width > MostWidth));
        Expect.None(
            from unit in sentinels
            from state in unit.OwnAnimationStates
            from bone in state.Clip.Moves.SelectMany(static move => move.Bones)
            where Gallery.Shared.Figure(unit.Figure).Bones.All(known => known.Name != bone)
            select $"{state.Clip.Name} moves '{bone}', which {unit.Figure} lacks"
        );
    }
}
