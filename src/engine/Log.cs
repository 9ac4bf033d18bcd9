namespace Ondrel.Engine;

/// <summary>Lines about what the game refuses or misses. Nobody branches on them.</summary>
public sealed class Log
{
    /// <summary>Where lines go: the console for a player, a list for a test, nowhere for a simulation.</summary>
    public Action<string>? Sink { get; set; }

    /// <summary>What went wrong first, if anything ever did.</summary>
    public string? FirstFailure { get; private set; }

    public void Write(string line) => Sink?.Invoke(line);

    public void Failure(string where, Exception exception)
    {
        var line = $"{where} failed: {exception}";
        FirstFailure ??= line;
        Write(line);
    }
}
