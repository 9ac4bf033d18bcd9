namespace Ondrel.Look;

/// <summary>The offer of sentinels, and their cards.</summary>
internal static class SentinelRewardSamples
{
    /// <summary>With the shuffle button, and the right card paged two levels ahead.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void SentinelReward()
    {
        PlayerData.Instance.SentinelShopOrRewardTimesVisitedCounter = 2;
        OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(true);
        CompanionReward.Instance.GetReward();
        var card = CompanionRewardBot.Panel!.Cards.Last();
        card.NextLevelPreview();
        card.NextLevelPreview();
    }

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
            var card = CompanionRewardInstance.Add(place.Object, 0, 0, CompanionRewardInstanceType.PREVIEW);
            card.InitializeCompanionReward(new(data, CompanionData.MaxLevel));
        }
    }
}
