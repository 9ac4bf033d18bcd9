namespace Ondrel.Engine;

/// <summary>
/// What happened since the start, for a player to read or to send. Its first line begins the file, and the log of the start
/// before is then kept beside it. Where the player's folders lie is nobody's business, so lines name them by short forms. On a
/// disk that can't be written, lines are lost, as they are once the file is closed.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "Log.txt",
        PreviousName = "Previous log.txt";

    private readonly Lock turn = new();
    private readonly string folder;
    private StreamWriter? file;
    private bool isBegun;

    public LogFile(string folder)
    {
        this.folder = folder;
        Path = System.IO.Path.Combine(folder, Name);
    }

    public string Path { get; }

    /// <summary>From any thread.</summary>
    public void Write(string line)
    {
        lock (turn)
            Try(() =>
            {
                if (!isBegun)
                    Begin();
                file?.WriteLine(WithoutFolders(line));
            });
    }

    public void Dispose()
    {
        lock (turn)
        {
            isBegun = true;
            Try(() => file?.Dispose());
            file = null;
        }
    }

    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }

    private void Begin()
    {
        isBegun = true;
        if (File.Exists(Path))
            File.Move(Path, System.IO.Path.Combine(folder, PreviousName), overwrite: true);
        file = new(new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.Read | FileShare.Delete)) { AutoFlush = true };
    }

    private string WithoutFolders(string line)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        line = line.Replace(AppContext.BaseDirectory, "");
        if (home.Length > 1)
            line = line.Replace(home, "~");
        return line.Replace(folder, System.IO.Path.GetFileName(folder));
    }
}
