namespace Ondrel;

/// <summary>What a reward lays before the player, who may have it shuffled.</summary>
public sealed class Offer<T>
{
    private readonly OfferDraws draws = new();

    /// <summary>What lies on the screen.</summary>
    public List<T> Shown { get; private set; } = [];

    /// <summary>Called within the give, while the cursor of the node's rewards has not moved yet.</summary>
    public void Begin()
    {
        Shown = [];
        draws.Seed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTrackerAndCurrentClearingRewardCount());
    }

    /// <summary>The first draw after <see cref="Begin"/>, or a shuffle.</summary>
    /// <param name="draw">Gets what lies on the screen, and leaves it out.</param>
    public void Draw(Func<IReadOnlyList<T>, List<T>> draw) =>
        draws.Draw(() =>
        {
            var drawn = draw(Shown);
            // A shuffle must not cost the player the reward: where there is nothing else, the same things stay.
            if (drawn.Count > 0)
                Shown = drawn;
        });
}
