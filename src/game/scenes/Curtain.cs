namespace Ondrel.Scenes;

/// <summary>The look of the <see cref="TransitionCanvas"/>. Every scene brings one, and the first of them stays.</summary>
public static class Curtain
{
    /// <summary>Short, because the cover also waits until the scene is set and painted.</summary>
    private const float SecondsToSettle = .2f;

    private const float FadeSeconds = .3f;

    /// <param name="isSet">Tells when everybody has come on the stage, for a scene in which that takes a while.</param>
    public static void Add(Func<bool>? isSet = null)
    {
        var screen = Widgets.NewScreen("Curtain", Layers.Curtain);
        screen.Add<CanvasGroup>();
        AddCloth(screen);
        var star = screen.NewPicture("icons/star").Object;
        star.Add<Turning>(static turn => turn.DegreesPerSecond = -90);
        star.SetActive(false);
        var fade = screen.Add<FadeCanvasGroup>(static fade =>
        {
            fade.StartFadeCanvasEnabledAndWithFullAlpha = true;
            fade.LinearCurve = true;
            fade.FadeDefaultDurationOverride = FadeSeconds;
        });
        screen.Add<TransitionCanvas>(cover =>
        {
            cover.FadeCanvasGroup = fade;
            cover.DelayToFadeOut = SecondsToSettle;
            cover.LoadingSign = star;
            cover.IsSceneSet = isSet;
            // No effect may outlast its scene.
            cover.OnSceneLeft.Add(static () => SFXHandler.InstanceOrNull?.StopAllSFX());
            cover.OnLifted.Add(static () => GameStateManager.InstanceOrNull?.Loading = false);
        });
    }

    /// <summary>Fills the picture with the night, and catches the pointer.</summary>
    public static void AddCloth(SceneObject screen) => screen.NewCover("Cloth").Add<Plain>(static cloth => cloth.Color = Colors.Night);
}
