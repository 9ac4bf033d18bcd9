/*
 * Lets springs of particles run for some steps and counts what is alive. The counts follow from
 * the rate or burst, the half second that a particle lives in Recipe, and 60 steps a second.
 */
namespace Ondrel.Tests;

public sealed class ParticleTests : IDisposable
{
    private static readonly ParticleRecipe Recipe = new() { Picture = new("spark", new(10)), Seconds = new(.5f, .5f) };

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_closed_spring_lets_what_flies_live_out_its_life()
    {
        var spring = Add(Recipe with { Rate = 20 });
        world.Step(60);
        // 20 a second living half a second make 10, with one allowed either way.
        Assert.InRange(spring.Count, 9, 11);
        spring.Rate = 0;
        world.Step(10);
        // 10 steps are a third of a life, so about 7 of the 10 are left.
        Assert.InRange(spring.Count, 5, 8);
        world.Step(30);
        Assert.Equal(0, spring.Count);
        spring.Rate = 20;
        world.Step(30);
        Assert.InRange(spring.Count, 9, 11);
    }

    [Fact]
    public void Bursts_come_in_their_time_and_again_when_the_effect_is_used_again()
    {
        // The first 7 come after .1 s, at about step 6, and 7 more .2 s later, at about step 18,
        // while the first still live.
        var spring = Add(Recipe with { Burst = new(.1f, 7, 2, .2f) });
        for (var use = 0; use < 2; use++)
        {
            world.Step(5);
            Assert.Equal(0, spring.Count);
            world.Step(5);
            Assert.Equal(7, spring.Count);
            world.Step(10);
            Assert.Equal(14, spring.Count);
            // Switching off and on clears what flies and starts the time of the bursts again.
            spring.Object.SetActive(false);
            spring.Object.SetActive(true);
        }
    }

    [Fact]
    public void What_is_left_behind_follows_the_way_and_not_the_time()
    {
        // The rate counts per unit of way here: none at rest, 3 * 4 = 12 over 4 units.
        var spring = Add(Recipe with { Rate = 3, IsLeftBehind = true });
        world.Step(60);
        Assert.Equal(0, spring.Count);
        spring.Transform.Position = new(4, 0, 0);
        world.Step();
        Assert.Equal(12, spring.Count);
    }

    private ParticleSystem Add(ParticleRecipe recipe)
    {
        using var _ = world.Enter();
        return new SceneObject("Spring").Add<ParticleSystem>(spring => spring.Recipe = recipe);
    }
}
