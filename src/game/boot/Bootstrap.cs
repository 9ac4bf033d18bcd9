using System.Collections;
using System.Diagnostics;

namespace Ondrel;

/// <summary>Prepares the platform while the logos are shown, and then leads to the splash scene.</summary>
public sealed class Bootstrap : Component
{
    private const string SceneName = GameScenesUtils.SPLASH_SCREEN_NAME;

    private static readonly ZRLog<Bootstrap> Log = new();

    private bool splashScreenAnimationEnded;

    /// <summary>From 1 to 3, the best; none on a platform that is left to its own choice.</summary>
    public int? GraphicsTier { get; private set; }

    private static GamesService Service => GamesService.Instance;

    public void SetSplashScreenAnimationEnded(bool value) => splashScreenAnimationEnded = value;

    public void SetPlatformGraphicsTier()
    {
        var platform = Platform.Instance;
        GraphicsTier =
            platform.Is(Platform.Desktop | PlatformFlags.XboxScarlett | PlatformFlags.PS5) ? 3
            : platform.Is(PlatformFlags.PS4 | PlatformFlags.XboxOne) ? 2
            : platform.Is(PlatformFlags.Switch) ? 1
            : null;
        if (GraphicsTier == 1)
            World.Get<WindowSettings>().HasFinePictures = false;
    }

    protected override void Start()
    {
        World.Scenes.Keep(Object);
        Run(WaitAndLoadAssetScene());
    }

    /// <summary>Nothing waits for the answers: the game is played the same without a player who is signed in.</summary>
    private static void ProcessAuthentication(SignInStatus status)
    {
        if (status != SignInStatus.Success)
        {
            Log.Debug("[AndroidManager] Failed to authenticate");
            return;
        }
        Service.AuthenticateLocalUser(static isAuthenticated => Log.Debug($"[AndroidManager] Authenticate: {isAuthenticated}"));
        Service.LoadAchievements(static achievements =>
        {
            foreach (var (id, percentCompleted) in achievements)
                Log.Debug($"[AndroidManager] Achievement ID: {id} | {percentCompleted}");
        });
        Log.Debug($"[AndroidManager] Authenticated to {Service.Name}");
    }

    private static IEnumerator InitializeAndroid()
    {
        yield return null;
        Service.SignIn(ProcessAuthentication);
    }

    /// <summary>The content is read with the world, and a scene is built only as it opens: neither has to be waited for here.</summary>
    private IEnumerator WaitAndLoadAssetScene()
    {
        Log.Debug("InitializeAsync Start");
        var watch = Stopwatch.StartNew();
        Log.Debug($"InitializeAsync END. Elapsed:{watch.ElapsedMilliseconds / 1000f}s");
        SetPlatformGraphicsTier();
        Log.Debug($"Start load {SceneName} async");
        watch.Restart();
        var status = World.Scenes.Names.Contains(SceneName) ? "Succeeded" : "Failed";
        Log.Debug($"Load status:{status} Scene:{SceneName} Elapsed:{watch.ElapsedMilliseconds / 1000f}s");
        if (Platform.Instance.IsPhone)
            FitPhoneScreen();
        yield return InitializeAndroid();
        yield return Wait.Until(() => splashScreenAnimationEnded);

        Log.Debug($"Activation Scene:{SceneName} Elapsed:{watch.ElapsedMilliseconds}ms START");
        watch.Restart();
        World.Scenes.Load(SceneName);
        yield return Wait.Until(GameScenesUtils.IsSplashScreen);
        Log.Debug($"Activation Scene:{SceneName} Elapsed:{watch.ElapsedMilliseconds}ms END");
    }

    private void FitPhoneScreen()
    {
        var window = World.Get<WindowSettings>();
        window.Size = (960, 540);
        window.Mode = WindowMode.FullScreenWindow;
    }
}
