namespace Ondrel;

/// <summary>
/// The chance behind one reward's offers. A shuffle goes on exactly where the last offer stopped, whatever else has drawn
/// from the seeded generator while the player was thinking.
/// </summary>
public sealed class OfferDraws
{
    private RandomState state;

    private static RandomStream Seeded => World.Current.Random.Seeded;

    /// <summary>Called within the give, while the cursor of the node's rewards has not moved yet.</summary>
    public void Seed() => Seed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTrackerAndCurrentClearingRewardCount());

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
