/*
 * Plays a whole career from one seed and checks that it doesn't fail and in what order things
 * open.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class CareerTests
{
    [Fact]
    public void From_an_empty_profile_everything_opens_in_its_order()
    {
        var career = new Career(firstSeed: 1).Play();
        Assert.True(career.Failure is null, career.Failure);
        // The excepted names may open anywhere in between.
        Assert.Equal(
            ["Duzuv", "heart", "daily_run", "hidden_anomaly", "hidden_goddess"],
            career.Opened.Keys.Except(["Vevuvu", "Vizuvodad", "Vadorezo", "Zarove", "Ravavi"])
        );
        Assert.Equal((0, 1), (career.Opened["Vevuvu"], career.Opened["Vizuvodad"]));
    }
}
