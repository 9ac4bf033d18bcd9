/*
 * Components that overwrite a few settings of the object they sit on, or destroy it, in one
 * start-up callback and then do no more. Layout, text, image alpha and destruction are handled in
 * Wake, the tooltip switch and the pointer settings in Start. Whatever component is looked up has
 * to be on the same object, since the result is used without a null check.
 */
namespace Tallbrook;

// What the phone's screens carry to differ from the desktop's: each changes its object once, and asks no platform.

public sealed class OnAndroidDestroy : Component
{
    protected override void Wake() => Object.Destroy();
}

public sealed class OnMobileControllerDisableActionDescriptionPanel : Component
{
    /// <summary>
    /// Setting ButtonDescriptionData on a MouseOverButtons writes this flag too, so a description
    /// assigned after Start turns the panel on again.
    /// </summary>
    protected override void Start() => Object.Get<ZoomableInstance>()!.EnableActionDescriptionPanel = false;
}

public sealed class OnMobileControllerEnableRaycastTarget : Component
{
    protected override void Start() => Object.Get<Image>()!.IsPointerTarget = true;
}

public sealed class OnMobileControllerModifyRaycastPadding : Component
{
    public Edges RaycastPadding { get; set; }

    protected override void Start() => Object.Get<Image>()!.HitPadding = RaycastPadding;
}

/// <summary>What is not set stays as it is.</summary>
public sealed class OnMobileControllerModifyRectTransform : Component
{
    public Vector2? Pivot { get; set; }

    public Vector2? AnchoredPosition { get; set; }

    public Vector2? SizeDelta { get; set; }

    public Vector3? LocalScale { get; set; }

    protected override void Wake()
    {
        // The cast needs an object that was made as a rectangle. Below, only null means unset: a
        // Pivot of (0, 0) is written.
        var rect = (RectTransform)Transform;
        rect.Pivot = Pivot ?? rect.Pivot;
        rect.AnchoredPosition = AnchoredPosition ?? rect.AnchoredPosition;
        rect.SizeDelta = SizeDelta ?? rect.SizeDelta;
        rect.LocalScale = LocalScale ?? rect.LocalScale;
    }
}

/// <inheritdoc cref="OnMobileControllerModifyRectTransform"/>
public class OnMobileControllerModifyText : Component
{
    public float? FontSize { get; set; }

    public float? FontSizeMax { get; set; }

    protected override void Wake()
    {
        var label = Object.Get<Label>()!;
        label.FontSize = FontSize ?? label.FontSize;
        label.MaximumFontSize = FontSizeMax ?? label.MaximumFontSize;
    }
}

/// <inheritdoc cref="OnMobileControllerModifyRectTransform"/>
public sealed class OnMobileControllerModifyUIText : OnMobileControllerModifyText
{
    public Vector4? Margin { get; set; }

    protected override void Wake()
    {
        // Writes the font sizes; without this call the inherited settings would be ignored.
        base.Wake();
        var label = Object.Get<Label>()!;
        label.Margins = Margin ?? label.Margins;
    }
}

/// <inheritdoc cref="OnMobileControllerModifyRectTransform"/>
public sealed class OnMobileModifyImage : Component
{
    /// <summary>0 hides the image, 1 shows it.</summary>
    public int? Alpha { get; set; }

    protected override void Wake()
    {
        // With Alpha unset the Image isn't even looked up.
        if (Alpha is { } alpha)
            Object.Get<Image>()!.SetAlpha(alpha);
    }
}
