namespace Ondrel;

/// <summary>Darkens the top of a reward's screen below the upper bar. The map has a shadow of its own.</summary>
public sealed class ShadowUpperReward : ShadowUpper
{
    public static void Add(Screen screen)
    {
        var band = screen.At(0, 0, 1920, 220).Object;
        band.NewPlate("offers/shadow").IsPointerTarget = false;
        var fade = band.Add<FadeCanvasGroup>(static fade => fade.StartFadeCanvasEnabledAndWithFullAlpha = true);
        var shadow = band.Add<ShadowUpperReward>(shadow => shadow.FadeCanvasGroup = fade);
        screen.Fade.OnFadeInStarted.Add(shadow.Show);
        band.When(MapHandler.Instance.OnToggleMap, shadow.OnToggleMap).When(GameStateManager.Instance.MapState.OnGoToMap, shadow.OnGoToMap);
    }

    public override void OnToggleMap(bool value) => FadeCanvasGroup.Fade(toggle: !value);

    public override void OnGoToMap() => FadeCanvasGroup.Fade(toggle: false);

    private void Show() => FadeCanvasGroup.Fade(toggle: true, fadeDurationOverride: 0);
}
