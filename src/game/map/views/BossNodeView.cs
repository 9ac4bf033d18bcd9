/*
 * Swaps an oracle's portrait between its corrupted and its purified look. Wake keeps the slot
 * sprite, slot size and flame scale that the view was built with, and SetVisitedHighlight chooses
 * between them and the NodeVisited values. Without CorruptedOracle only the inherited battle
 * behaviour is left.
 */
namespace Ondrel;

/// <summary>The portrait of a boss or an oracle. An oracle who is purified loses the glow and sinks into a smaller frame.</summary>
public sealed class BossNodeView : BattleNodeView
{
    private Sprite? nodeNotVisitedSprite;
    private float nodeNotVisitedSlotSize,
        nodeNotVisitedScale;

    public bool CorruptedOracle { get; set; }

    public SceneObject GlowSceneObject { get; set; } = null!;

    public Image SlotImage { get; set; } = null!;

    public Sprite? NodeVisitedSlotSprite { get; set; }

    public float NodeVisitedSlotSize { get; set; }

    public float NodeVisitedScale { get; set; }

    public override void SetVisitedHighlight(bool wasVisited)
    {
        if (CorruptedOracle)
        {
            GlowSceneObject.SetActive(!wasVisited);
            SlotImage.Sprite = wasVisited ? NodeVisitedSlotSprite : nodeNotVisitedSprite;
            SlotImage.Rect.SizeDelta = new(wasVisited ? NodeVisitedSlotSize : nodeNotVisitedSlotSize);
            CorruptionFlames.Transform.LocalScale = new(wasVisited ? NodeVisitedScale : nodeNotVisitedScale);
        }
        // Runs for both kinds of portrait: it switches the tick, the cut and the flame sprite.
        base.SetVisitedHighlight(wasVisited);
    }

    protected override void Wake()
    {
        // Read before any swap, as a later reading would take the purified look for the corrupted
        // one.
        nodeNotVisitedSprite = SlotImage.Sprite;
        nodeNotVisitedSlotSize = SlotImage.Rect.SizeDelta.X;
        nodeNotVisitedScale = CorruptionFlames.Transform.LocalScale.X;
    }
}
