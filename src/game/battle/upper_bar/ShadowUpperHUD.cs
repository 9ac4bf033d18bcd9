namespace Ondrel;

/// <summary>A band of shade below the upper bar.</summary>
public abstract class ShadowUpper : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public abstract void OnToggleMap(bool value);

    public abstract void OnGoToMap();
}

/// <summary>The bar's own shade: deeper over the map, and gone over the rewards, which bring theirs.</summary>
public sealed class ShadowUpperHUD : ShadowUpper
{
    private bool canShowOnlyOnMap,
        isOnMap;

    public Image ShadowImage { get; set; } = null!;

    public ColorReference ShadowUpperHUDNodeColor { get; } = new(Color.White.WithAlpha(.45f));

    public ColorReference ShadowUpperHUDMapColor { get; } = new(Color.White);

    public FloatReference ShadowUpperHUDTransitionDuration { get; } = new(.5f);

    public override void OnToggleMap(bool value)
    {
        isOnMap = value;
        World.Tweens.Kill(ShadowImage);
        World.Tweens.To(
            ShadowImage,
            () => ShadowImage.Color,
            color => ShadowImage.Color = color,
            (value ? ShadowUpperHUDMapColor : ShadowUpperHUDNodeColor).Value,
            ShadowUpperHUDTransitionDuration.Value
        );
        if (value || canShowOnlyOnMap)
            FadeCanvasGroup.Fade(value);
    }

    public override void OnGoToMap() => OnToggleMap(true);

    /// <summary>A choice of dice, sentinels or blessings has opened, or the end of the run.</summary>
    public void OnInitializedRewardPanel()
    {
        canShowOnlyOnMap = true;
        if (!isOnMap)
            FadeCanvasGroup.Fade(toggle: false);
    }

    public void OnEndedRewardPanel()
    {
        canShowOnlyOnMap = false;
        FadeCanvasGroup.Fade(toggle: true);
    }

    protected override void Start() => ShadowImage.Color = ShadowUpperHUDNodeColor.Value;
}
