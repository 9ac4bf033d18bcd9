/*
 * Collects lines in a concurrent queue, which any thread may fill, and empties it in Step, so that
 * the log itself is written to from the game's thread.
 */
using System.Collections.Concurrent;

namespace Ondrel;

/// <summary>Takes lines from any thread. Like a release build's log, it prints the debug lines only.</summary>
public sealed class ZRThreadLogManager : ZRSingletonComponent<ZRThreadLogManager>
{
    private readonly ZRLog<ZRThreadLogManager> log = new();
    private readonly ConcurrentQueue<(string Text, LogLevel Level)> messages = new();

    private enum LogLevel
    {
        DEBUG,
        WARNING,
        ERROR,
        INFO,
    }

    public void Init() => log.Debug("################################## ZRThreadLogManager");

    public void Debug(string text) => messages.Enqueue((text, LogLevel.DEBUG));

    public void Info(string text) => messages.Enqueue((text, LogLevel.INFO));

    public void Warning(string text) => messages.Enqueue((text, LogLevel.WARNING));

    public void Error(string text) => messages.Enqueue((text, LogLevel.ERROR));

    protected override void Step()
    {
        // Lines of every level are taken off the queue, so those that aren't printed don't pile
        // up.
        while (messages.TryDequeue(out var message))
            if (message.Level == LogLevel.DEBUG)
                log.Debug(message.Text);
    }
}
