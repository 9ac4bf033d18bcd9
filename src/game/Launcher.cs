using System.Runtime.InteropServices;

namespace Ondrel;

/// <summary>Runs the game for a player: with the data folder, the window and the speaker.</summary>
public static class Launcher
{
    private const float SecondsToRead = 6;

    /// <param name="isForDevelopers">The player has the developers' keys, and a terminal that tells all.</param>
    /// <returns>The program's exit status.</returns>
    public static int Run(bool isForDevelopers)
    {
        var refusal = GameContent.IsInstalled
            ? Play(isForDevelopers)
            : $"{Game.Title} can't start: its files are missing from {Content.Folder}";
        if (refusal is null)
            return 0;
        Print(Console.Error, refusal);
        ShowAlone(refusal);
        return 1;
    }

    /// <returns>Why the game could not be played, if so.</returns>
    private static string? Play(bool isForDevelopers)
    {
        GameContent.ReadAhead();
        // Closed last: the world still saves, and tells what became of it, while it ends.
        using var file = new LogFile(Storage.PlayerFolder(Game.Title));
        var seed = Environment.TickCount;
        using var world = new World(seed);
        world.Log.Sink = static line => Print(Console.Out, line);
        // A player's terminal is no place for every step of a battle.
        ZRCore.LogDebug = isForDevelopers;
        var notices = world.Get<Notices>();
        world.Storage.Folder = Storage.PlayerFolder(Game.Title);
        var isAlone = world.Storage.Claim();
        if (!isAlone)
            return Say("AlreadyRunning") ?? $"{Game.Title} is already running.";
        world.Log.Sink += file.Write;
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Leave(world.Log, $"{crash.ExceptionObject}", "Crashed", file.Path);
        if (!Displays.Any())
            return $"{Game.Title} can't start: there is no display.";

        world.Log.Write(
            $"{Game.Title} {typeof(Game).Assembly.GetName().Version!.ToString(fieldCount: 3)}, {RuntimeInformation.OSDescription}, seed {seed}"
        );
        world.Get<WindowSettings>().CannotDraw = () => Leave(world.Log, "OpenGL 3.3 is missing.", "NeedsOpenGL");
        using var window = Game.OpenWindow(world);
        if (!window.IsOpen)
            return $"{Game.Title} can't start: no window could be opened.";
        Game.Fill(world);
        LanguagesIndexes.LeaveOutUnreadable();
        GameController.Instance.IsReleaseBuildWithDebug = isForDevelopers;
        Task.Run(Game.Rehearse);
        var check = Task.Run(() => CheckContent(world.Log, notices));
        world.Scenes.Refuge = GameScenesUtils.MAIN_MENU_NAME;
        world.Scenes.Load(GameScenesUtils.BOOTSTRAP_NAME);
        GraphicsSettings.ApplySaved();
        using var speaker = Game.OpenSpeaker(world);
        window.Run();
        if (!world.Scenes.IsStranded)
            return null;
        var cause = check.Result is [var first, ..] ? first.ToString() : world.Log.FirstFailure?.Split('\n')[0];
        return $"{Game.Title} can't start: {cause}";
    }

    /// <summary>Many desktops keep what a program prints in a file, and its disk may be full.</summary>
    private static void Print(TextWriter terminal, string line)
    {
        try
        {
            terminal.WriteLine(line);
        }
        catch (IOException) { }
    }

    private static string? Say(string text) => GameContent.Texts[LanguagesIndexes.GetSystemLanguage()].Find(text);

    /// <summary>The last that the game can do once it can't be played: the log gets the cause, the player a sentence.</summary>
    private static void Leave(Log log, string cause, string text, string? place = null)
    {
        log.Write(cause);
        var line = Say(text);
        var sentence = line is null ? cause : string.Format(line, place);
        Print(Console.Error, sentence);
        MessageBox.Show(Game.Title, sentence);
        Environment.Exit(1);
    }

    /// <summary>For authors: in a world of its own, so that no player waits for it.</summary>
    private static List<Problem> CheckContent(Log log, Notices notices)
    {
        using var world = Game.NewWorld(seed: 1);
        var problems = GameContent.Check(world);
        foreach (var problem in problems)
        {
            log.WriteOnce(problem.ToString());
            notices.Add(new("NoticeContent", problem.ToString()));
        }
        return problems;
    }

    /// <summary>A window with nothing but this line, for whoever has no terminal. It needs nothing of the content.</summary>
    private static void ShowAlone(string line)
    {
        using var world = new World();
        var screen = Widgets.NewScreen("Refusal", Layers.Menu);
        screen.Add<Plain>(static ground => ground.Color = Colors.Night);
        var label = screen.NewLabel(line, 0, 0, 1700, 900, size: 72);
        label.InvokeRealtime(SecondsToRead, world.End);
        world.Get<WindowSettings>().CannotDraw = () => MessageBox.Show(Game.Title, line);
        using var window = new GameWindow(world, Game.Title, width: 640, height: 360);
        window.Run();
    }
}
