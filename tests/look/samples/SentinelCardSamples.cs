namespace Ondrel.Look;

/// <summary>The cards of sentinels.</summary>
internal static class SentinelCardSamples
{
    /// <summary>Every sentinel at the top level, where it has the most to show.</summary>
    [Sample]
    public static void SentinelCards()
    {
        const int columns = 6;
        var screen = Widgets.NewScreen("Cards", Layers.Menu);
        foreach (var (index, data) in World.Current.Assets.All<CompanionData>().Index())
        {
            var place = screen.NewRect(data.Name, (index % columns - 2.5f) * 300, (1 - index / columns) * 358, 0, 0);
            place.LocalScale = new(.47f);
            var card = CompanionRewardInstance.Add(place.Object, 0, 0);
            card.InitializeCompanionReward(new(data, CompanionData.MaxLevel), CompanionData.MaxLevel);
        }
    }
}
