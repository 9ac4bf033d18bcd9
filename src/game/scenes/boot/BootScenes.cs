/*
 * Builds two scenes as object trees. The first adds a bootstrap object, a logo screen and a
 * covering screen, then gives the splash component on the logo screen its pictures, the bootstrap
 * and the cover's fade group. The second creates the localization, platform and setup objects.
 * Both night screens come from AddNight, which also registers each as a cloth of the curtain.
 */
namespace Ondrel.Scenes;

/// <summary>The two scenes before the title: the logos, and the dark in which the saved game is loaded.</summary>
public static class BootScenes
{
    private static readonly Template LoadingText = new("Loading", static thing => thing.NewLabel("…", 0, -120, 600, 60, TextSizes.Button))
    {
        IsRect = true,
    };

    public static void BuildBootstrap()
    {
        var bootstrap = new SceneObject("Bootstrap").Add<Bootstrap>();
        var screen = AddNight("Logos", Layers.Menu);
        var cover = AddNight("Cover", Layers.Curtain).Add<FadeCanvasGroup>();
        screen.Add<SplashTransitionCanvas>(splash =>
        {
            splash.Emblem = screen.NewPicture("title/face", 0, 130);
            splash.Logo = screen.NewPicture("title/logo", 0, -250);
            splash.Bootstrap = bootstrap;
            splash.FadeCanvasGroup = cover;
        });
    }

    public static void BuildSplashScreen()
    {
        var texts = new SceneObject("Localization");
        // The object is off before its manager is added, so the component joins an inactive
        // object; Setup receives that object below.
        texts.SetActive(false);
        texts.Add<LocalizationManager>();
        new SceneObject("Platforms").Add<Platforms>();
        var setup = new SceneObject("Setup");
        setup.Add<GameInitializer>();
        setup.Add<Setup>(setup =>
        {
            setup.LocalizationManagerSceneObject = texts;
            setup.LoadingTemplate = LoadingText;
        });
        Curtain.Add(isSet: static () => false);
    }

    private static SceneObject AddNight(string name, DrawLayer layer)
    {
        var screen = Widgets.NewScreen(name, layer);
        Curtain.AddCloth(screen);
        return screen;
    }
}
