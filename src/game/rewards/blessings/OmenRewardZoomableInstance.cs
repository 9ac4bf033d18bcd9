/*
 * Fills the description panel from the card's blessing, read anew at each set-up, so that a
 * shuffled card tells of its present one; OmenRewardInstance must be set before.
 */
namespace Ondrel;

/// <summary>Tells what an offered blessing does.</summary>
public sealed class OmenRewardZoomableInstance : ZoomableInstance
{
    public OmenRewardZoomableInstance() => EnableActionDescriptionPanel = true;

    public OmenRewardInstance OmenRewardInstance { get; set; } = null!;

    protected override void InitializeActionDescriptionPanel()
    {
        var omen = OmenRewardInstance.OmenData;
        omen.InitializeActionDescriptionPanel();
        ActionDescriptionPanel!.InitializeOmenRewardInstance(omen);
    }
}
