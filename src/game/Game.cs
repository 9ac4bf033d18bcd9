using Brambleway;
using Ondrel.Scenes;

namespace Ondrel;

/// <summary>Starts a world of this game: for the player with a window and saved files, for tests and pictures without.</summary>
public static class Game
{
    public const string Title = "Ondrel";

    /// <summary>Every scene by its name, in the order in which a player may come to them.</summary>
    private static readonly (string Name, Action Build)[] Scenes =
    [
        (GameScenesUtils.BOOTSTRAP_NAME, BootScenes.BuildBootstrap),
        (GameScenesUtils.SPLASH_SCREEN_NAME, BootScenes.BuildSplashScreen),
        (GameScenesUtils.INTRO_CUTSCENE_NAME, IntroScene.Build),
        (GameScenesUtils.MAIN_MENU_NAME, MainMenu.Build),
        (GameScenesUtils.BATTLE_SCENE_NAME, BattleScene.Build),
    ];

    public static World NewWorld(int seed)
    {
        var world = new World(seed);
        Fill(world);
        return world;
    }

    /// <summary>Makes an empty world one of this game. It waits until the content has been read.</summary>
    public static void Fill(World world)
    {
        CastLogics.AddTo(world);
        world.Get<TextSettings>().FindIcon = static name => Gallery.Shared.TryFind(name.Contains('/') ? name : "orbs/" + name);
        world.Assets.Load(GameContent.Assets);
        foreach (var (name, build) in Scenes)
            world.Scenes.Register(name, build);
        world.Scenes.Loaded += OnFirstLoaded;

        void OnFirstLoaded(Scene scene)
        {
            world.Scenes.Loaded -= OnFirstLoaded;
            PS5ActivitiesHelper.Initialize(static () => GameInitializer.IsInitialized);
        }
    }

    /// <summary>
    /// Code is slow when it runs for the first time. So the large scenes come up once in a world that nobody sees, while the
    /// player looks at the logos.
    /// </summary>
    public static void Rehearse()
    {
        using var world = NewWorld(seed: 1);
        var picture = new DrawList(new());
        foreach (var scene in (string[])[GameScenesUtils.MAIN_MENU_NAME, GameScenesUtils.BATTLE_SCENE_NAME])
        {
            world.Scenes.Load(scene);
            world.Step(2);
            picture.Draw(world);
        }
    }

    public static GameWindow OpenWindow(World world, int width = 1280, int height = 720)
    {
        var pictures = new PaintedPictures(Gallery.Shared, Path.Combine(Storage.PlayerFolder(Title), "cache"), world.Log);
        var window = new GameWindow(world, Title, width, height, pictures);
        window.SetIcon([.. ProgramIcon.Sizes.Select(ProgramIcon.Paint)]);
        return window;
    }

    /// <summary>Makes the world heard, or tells the player which library is missing for that. Whoever has no sound device knows it.</summary>
    public static Speaker? OpenSpeaker(World world)
    {
        var speaker = Speaker.Open(world, Path.Combine(Storage.PlayerFolder(Title), "recordings"));
        if (Speaker.MissingLibrary is { } missing)
            world.Get<Notices>().Add(new("NoticeSilent", missing));
        // The title sounds first; the longer a piece, the later it is needed.
        speaker?.Prepare(world.Assets.All<SoundEvent>().OrderBy(static sound => sound.Name == "TitleMusic" ? 0 : 1 + sound.LoopBeats));
        return speaker;
    }
}
