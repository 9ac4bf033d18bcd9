/*
 * Builds the places where sentinels stand, the CompanionPanel that holds them and the preview
 * panel. CompanionChannels then tells the panel when sentinels are gained, bought, changed or
 * upgraded. The hearts must exist beforehand, because the panel also listens for the player's
 * complete corruption.
 */
namespace Ondrel.Scenes;

/// <summary>Where the sentinels stand, between the player and the enemies.</summary>
public static class SentinelPlaces
{
    private static readonly Vector3[] Places = [new(-2.12f, .43f, 0), new(-.2f, .43f, 0)];

    public static void Add(PlayerHearts hearts)
    {
        var thing = new SceneObject("Sentinels");
        // AddPlace runs once for each entry and the order is kept, so the first holder is the one
        // at -2.12, nearer the player. Another entry in Places gives another holder.
        var panel = thing.Add<CompanionPanel>(panel => panel.CompanionHolders = Array.ConvertAll(Places, AddPlace));
        CompanionPreviewPanel.Add();
        var channels = CompanionChannels.Current;
        thing
            .When(channels.OnInitializeCompanions, panel.OnInitializeCompanions)
            .When(channels.OnRuntimeCompanionRewardChosen, panel.OnRuntimeCompanionRewardChosen)
            .When(channels.OnSetBuyingSentinel, panel.OnSetBuyingSentinel)
            .When(channels.OnCompanionBought, panel.OnCompanionBought)
            .When(channels.OnChangeCompanionChosen, panel.OnChangeCompanionChosen)
            .When(channels.OnCompanionPreviewBackButtonPressed, panel.OnCompanionPreviewBackButtonPressed)
            .When(channels.OnGainRandomCompanionUpgradeReward, panel.OnGainRandomCompanionUpgradeReward)
            .When(channels.OnGainAllCompanionUpgradeReward, panel.OnGainAllCompanionUpgradeReward)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, panel.OnPlayerCompletelyCorruptedAnimation);

        SceneObject AddPlace(Vector3 position)
        {
            var place = thing.NewChild("Place");
            place.Transform.Position = position;
            return place;
        }
    }
}
