using System.Collections.Concurrent;

namespace Ondrel;

/// <summary>For work on other threads. Make it on the game's own thread, which prints the lines in its next step.</summary>
public sealed class ZRThreadLog<T>
{
    private readonly ZRThreadLogManager manager = ZRThreadLogManager.Instance;

    public void Debug(string? text) => manager.Debug($"{typeof(T).Name} - {text}");
}

public sealed class ZRThreadLogManager : ZRSingletonComponent<ZRThreadLogManager>
{
    private static readonly ZRLog<ZRThreadLogManager> Log = new();

    private readonly ConcurrentQueue<string> messages = new();

    public void Debug(string text) => messages.Enqueue(text);

    protected override void Step()
    {
        while (messages.TryDequeue(out var text))
            Log.Debug(text);
    }
}
