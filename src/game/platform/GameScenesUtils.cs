/*
 * Tells which scene is active by comparing its name with fixed constants, and translates scene
 * numbers into those names.
 */
namespace Ondrel;

/// <summary>The game's scenes, by number and by name.</summary>
public static class GameScenesUtils
{
    /// <summary>
    /// Each number is paired with a name in GetSceneNameFromSceneIndex, so a new scene needs a
    /// constant in both lists and a case there; a number without a case throws.
    /// </summary>
    public const int SPLASH_SCREEN = 1,
        INTRO_CUTSCENE = 2,
        MAIN_MENU = 3,
        BATTLE_SCENE = 4;

    public const string BOOTSTRAP_NAME = "Bootstrap",
        SPLASH_SCREEN_NAME = "SplashScreen",
        INTRO_CUTSCENE_NAME = "IntroCutscene",
        MAIN_MENU_NAME = "MainMenu",
        BATTLE_SCENE_NAME = "BattleScene";

    /// <summary>
    /// Read from the current world at each call, so the answers follow a scene change. The
    /// comparison is exact, including case.
    /// </summary>
    private static string Active => World.Current.Scenes.Active.Name;

    public static bool IsBootstrapScene() => Active == BOOTSTRAP_NAME;

    public static bool IsSplashScreen() => Active == SPLASH_SCREEN_NAME;

    public static bool IsIntroCutscene() => Active == INTRO_CUTSCENE_NAME;

    public static bool IsMainMenu() => Active == MAIN_MENU_NAME;

    public static bool IsBattleScene() => Active == BATTLE_SCENE_NAME;

    /// <summary>The boot scene has no number: nothing leads back to it.</summary>
    public static string GetSceneNameFromSceneIndex(int sceneIndex) =>
        sceneIndex switch
        {
            SPLASH_SCREEN => SPLASH_SCREEN_NAME,
            INTRO_CUTSCENE => INTRO_CUTSCENE_NAME,
            MAIN_MENU => MAIN_MENU_NAME,
            BATTLE_SCENE => BATTLE_SCENE_NAME,
            _ => throw new ArgumentException($"Asked for SceneIndex:{sceneIndex} but it isn't configure! Review this code!"),
        };
}
