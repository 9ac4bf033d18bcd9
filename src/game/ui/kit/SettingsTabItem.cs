/*
 * Tweens a tab's label between two colours and two scales, and passes a click on to the cursor.
 * Tabs.Open calls OnClick to move the knob, then SetHighlight on each item, so that the newly
 * opened tab lights up and the others dim.
 */
namespace Tallbrook;

/// <summary>A tab on the ring: brighter and larger while its page is open.</summary>
public sealed class SettingsTabItem : Component
{
    private bool isHighlighted;

    public Color DefaultColor { get; } = Colors.Soft;

    public Color HighlightColor { get; } = Colors.GoldLight;

    public float TweenDuration { get; } = .25f;

    public Vector3 HighlightScale { get; } = new(1.3f, 1.3f, 1);

    public Vector3 DefaultScale { get; } = new(1.1f, 1.1f, 1);

    public Label LabelText { get; set; } = null!;

    public SettingsTabCursor SettingsTabCursor { get; set; } = null!;

    public int IndexTab { get; set; }

    public void SetHighlight(bool isHighlighted)
    {
        this.isHighlighted = isHighlighted;
        TweenColor(isHighlighted ? HighlightColor : DefaultColor);
        TweenScale(isHighlighted ? HighlightScale : DefaultScale);
    }

    public void TweenColor(Color color)
    {
        World.Tweens.Kill(LabelText);
        LabelText.TweenColor(color, TweenDuration).Realtime();
    }

    public void TweenScale(Vector3 scale)
    {
        var label = LabelText.Transform;
        // Stops the scale tween by the label's transform, while the colour tween is stopped by the
        // label itself.
        World.Tweens.Kill(label);
        label.TweenScale(scale, TweenDuration).Realtime();
    }

    public void OnClick() => SettingsTabCursor.SetItemCursor(IndexTab);

    /// <summary>
    /// A tab highlighted before its start stands at 1.3 at once, any other at 1.1.
    /// </summary>
    protected override void Start() => LabelText.Transform.LocalScale = isHighlighted ? HighlightScale : DefaultScale;
}
