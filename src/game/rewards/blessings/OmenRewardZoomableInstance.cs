namespace Ondrel;

/// <summary>Tells what an offered blessing does.</summary>
public sealed class OmenRewardZoomableInstance : ZoomableInstance
{
    public OmenRewardZoomableInstance() => EnableActionDescriptionPanel = true;

    public OmenRewardInstance OmenRewardInstance { get; set; } = null!;

    /// <summary>What the tooltip stands beside, such as the telescope's lens.</summary>
    public SceneObject? Surroundings { get; set; }

    protected override SceneObject? TooltipSurroundings => Surroundings;

    protected override void InitializeActionDescriptionPanel()
    {
        var omen = OmenRewardInstance.OmenData;
        omen.InitializeActionDescriptionPanel();
        ActionDescriptionPanel!.InitializeOmenRewardInstance(omen);
    }

    protected override void OnDeactivated() => EndHover();
}
