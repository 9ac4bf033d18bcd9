namespace Ondrel.Engine;

/// <summary>Lines about what the game refuses or misses. No rule of the game branches on them.</summary>
public sealed class Log
{
    private readonly HashSet<string> told = [],
        failuresOfScene = [];

    /// <summary>Something has gone wrong in a way that is new in this scene, told in one line.</summary>
    public event Action<string>? Failed;

    /// <summary>The line of a <see cref="Mistake"/>.</summary>
    public event Action<string>? Mistaken;

    /// <summary>A line about a certain object, for a tool that leads from the one to the other.</summary>
    public event Action<string, IMortal>? Linked;

    /// <summary>Where lines go: the console for a player, a list for a test, nowhere for a simulation.</summary>
    public Action<string>? Sink { get; set; }

    /// <summary>What went wrong first, if anything ever did.</summary>
    public string? FirstFailure { get; private set; }

    public void Write(string line) => Sink?.Invoke(line);

    public void Write(string line, IMortal? about)
    {
        Write(line);
        if (about is not null)
            Linked?.Invoke(line, about);
    }

    /// <summary>Something is missing or comes at the wrong time. The game goes on without it, and the player isn't told.</summary>
    public void Mistake(string line, IMortal? about)
    {
        Write(line, about);
        Mistaken?.Invoke(line);
    }

    /// <summary>For what would come again in every step, or from several threads. </summary>
    public void WriteOnce(string line)
    {
        lock (told)
        {
            var isNew = told.Add(line);
            if (isNew)
                Write(line);
        }
    }

    /// <summary>A mistake in the content is told by its file and line, since a stack trace wouldn't help its author.</summary>
    public void Failure(string where, Exception exception)
    {
        var mistake = (exception as ContentException)?.Message;
        var line = mistake ?? $"{where} failed: {exception}";
        FirstFailure ??= line;
        WriteOnce(line);
        var isNew = failuresOfScene.Add(line);
        if (isNew)
            Failed?.Invoke(mistake ?? $"{where} failed: {exception.Message}");
    }

    internal void BeginScene() => failuresOfScene.Clear();
}
