/*
 * Compares single points on the easing curves with their known values.
 */
namespace Ondrel.Tests;

public sealed class EaseTests
{
    /// <summary>
    /// InOutQuad mirrors its halves: 2 * .3 * .3 = .18 before the middle, 1 - .18 = .82 after it.
    /// OutBack passes 1 on its way.
    /// </summary>
    [Theory]
    [InlineData(Ease.Linear, .3f, .3f)]
    [InlineData(Ease.InQuad, .3f, .09f)]
    [InlineData(Ease.OutQuad, .3f, .51f)]
    [InlineData(Ease.InOutQuad, .3f, .18f)]
    [InlineData(Ease.InOutQuad, .7f, .82f)]
    [InlineData(Ease.OutQuart, .5f, .9375f)]
    [InlineData(Ease.OutSine, 1f / 3, .5f)]
    [InlineData(Ease.OutBack, .5f, 1.0877f)]
    [InlineData(Ease.OutBounce, .5f, .7656f)]
    public void Each_takes_its_own_way(Ease ease, float time, float way) => Assert.Equal(way, ease.Apply(time), .0001f);
}
