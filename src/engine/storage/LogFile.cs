namespace Ondrel.Engine;

/// <summary>
/// What happened since the start, for a player to read or to send. The log of the start before is kept beside it. Where
/// the player's folders lie is nobody's business, so lines name them by short forms.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "Log.txt",
        PreviousName = "Previous log.txt";

    private readonly Lock turn = new();
    private readonly StreamWriter? file;

    /// <summary>On a disk that can't be written, all lines are lost.</summary>
    public LogFile(string folder)
    {
        Path = System.IO.Path.Combine(folder, Name);
        try
        {
            if (File.Exists(Path))
                File.Move(Path, System.IO.Path.Combine(folder, PreviousName), overwrite: true);
            file = new(new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.Read | FileShare.Delete)) { AutoFlush = true };
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }

    public string Path { get; }

    /// <summary>From any thread.</summary>
    public void Write(string line)
    {
        lock (turn)
            try
            {
                file?.WriteLine(WithoutFolders(line));
            }
            catch (IOException) { }
    }

    public void Dispose()
    {
        lock (turn)
            file?.Dispose();
    }

    private static string WithoutFolders(string line)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        line = line.Replace(AppContext.BaseDirectory, "");
        return home.Length > 1 ? line.Replace(home, "~") : line;
    }
}
