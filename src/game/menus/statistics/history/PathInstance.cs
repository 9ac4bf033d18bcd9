/*
 * Draws a visited node as a frame with the node's icon added after it, and keeps the node's data
 * for the panel that shows only its name. Initialize must run before that panel is asked for,
 * since the panel reads PathData.
 */
namespace Ondrel;

/// <summary>A node that a past run has visited.</summary>
public sealed class PathInstance : ZoomableInstance
{
    private const float IconSize = 33,
        PortraitSize = 42;

    public NodeViewData PathData { get; private set; } = null!;

    public Image PathImage { get; private set; } = null!;

    public void Initialize(NodeViewData nodeViewData)
    {
        // Boss data alone decides both the frame and the size: 42 with it, 33 without.
        var isBoss = nodeViewData.BossData is not null;
        PathData = nodeViewData;
        EnableActionDescriptionPanel = true;
        Object.NewPicture(isBoss ? "records/node-boss" : "records/node");
        PathImage = Object.NewPicture("icons/event");
        PathImage.Sprite = nodeViewData.Icon;
        PathImage.PreservesAspect = true;
        PathImage.Rect.SizeDelta = new(isBoss ? PortraitSize : IconSize);
    }

    protected override void InitializeActionDescriptionPanel() =>
        ActionDescriptionPanel!.InitializeOnlyNameActionDescriptionPanel(PathData);
}
