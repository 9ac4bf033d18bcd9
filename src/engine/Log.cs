namespace Ondrel.Engine;

/// <summary>Lines about what the game refuses or misses. No rule of the game branches on them.</summary>
public sealed class Log
{
    private readonly HashSet<string> told = [];

    /// <summary>Something has gone wrong in a way that is new, told in one line.</summary>
    public event Action<string>? Failed;

    /// <summary>Where lines go: the console for a player, a list for a test, nowhere for a simulation.</summary>
    public Action<string>? Sink { get; set; }

    /// <summary>What went wrong first, if anything ever did.</summary>
    public string? FirstFailure { get; private set; }

    public void Write(string line) => Sink?.Invoke(line);

    /// <summary>For what would come again in every step, or from several threads. False if the line was written before.</summary>
    public bool WriteOnce(string line)
    {
        lock (told)
        {
            if (!told.Add(line))
                return false;
            Write(line);
            return true;
        }
    }

    /// <summary>A mistake in the content is told by its file and line, since a stack trace wouldn't help its author.</summary>
    public void Failure(string where, Exception exception)
    {
        var mistake = (exception as ContentException)?.Message;
        var line = mistake ?? $"{where} failed: {exception}";
        FirstFailure ??= line;
        var isNew = WriteOnce(line);
        if (isNew)
            Failed?.Invoke(mistake ?? $"{where} failed: {exception.Message}");
    }
}
