namespace Ondrel;

/// <summary>
/// The chance behind what one reward or shop offers. A shuffle goes on exactly where the last draw stopped, whatever else
/// has drawn from the seeded generator while the player was thinking.
/// </summary>
public sealed class OfferDraws
{
    private RandomState state;

    private static RandomStream Seeded => World.Current.Random.Seeded;

    public void Seed(int seed)
    {
        RandomUtilities.SetEngineRandomSeed(seed);
        state = Seeded.State;
    }

    public void Draw(Action draw)
    {
        Seeded.State = state;
        draw();
        state = Seeded.State;
    }
}
