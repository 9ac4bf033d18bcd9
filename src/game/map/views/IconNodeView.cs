namespace Ondrel;

/// <summary>A picture on a medal, with a tooltip.</summary>
public class IconNodeView : BaseNodeView
{
    private const float PulseScale = 1.1f,
        PulseSeconds = .8f;

    private Tween? pulse;

    public Image Icon { get; set; } = null!;

    /// <summary>Is seen, and swells and sinks, while the node glows.</summary>
    public Transform CurrentHighlight { get; set; } = null!;

    public override void SetData(NodeViewData data)
    {
        Data = data;
        Icon.Sprite = data.Icon;
        Tooltip.ButtonDescriptionData = data;
    }

    public override void SetCurrentHighlight(bool isCurrent)
    {
        base.SetCurrentHighlight(isCurrent);
        var glow = CurrentHighlight;
        glow.Object.SetActive(isCurrent);
        pulse?.Undo();
        if (!isCurrent)
            return;
        SetVisitedHighlight(wasVisited: false);
        pulse = glow.TweenScale(new(PulseScale), PulseSeconds).Eased(Ease.InOutSine).Swinging();
    }
}

/// <summary>An event, a reward or a shop. At a run's end it also presents a kind of node that the player has unlocked.</summary>
public sealed class MinorNodeView : IconNodeView
{
    public bool Unlockable { get; set; }

    public Label? NodeViewUnlockedText { get; set; }

    public UnlockableVFX? UnlockableVFX { get; set; }

    public override void SetData(NodeViewData data)
    {
        base.SetData(data);
        if (!Unlockable)
            return;
        NodeViewUnlockedText?.Text = data.GetLocalizedName();
        UnlockableVFX?.TryActivateUnlockableVFX();
    }
}
