using System.Collections.Concurrent;

namespace Ondrel;

/// <summary>The key of a plain line for the player, and the file or the error that it is about.</summary>
public sealed record Notice(string Key, string Detail)
{
    /// <summary>It would be wrong by now.</summary>
    public bool IsOver { get; set; }
}

/// <summary>
/// What the player has to know outside the rules of the game, mostly that something has gone wrong. It waits to be told on the screen,
/// and any thread may add to it.
/// </summary>
public sealed class Notices
{
    private readonly ConcurrentQueue<Notice> waiting = [];

    public Notices()
    {
        World.Current.Storage.Troubled += (trouble, path) => Add(new(KeyOf(trouble), path));
        World.Current.Storage.Recovered += OnRecovered;
        World.Current.Log.Failed += line => Add(new("NoticeFailure", line));
    }

    /// <summary>The notice that is shown now, or will be next.</summary>
    public Notice? Current => waiting.TryPeek(out var first) ? first : null;

    /// <summary>Of a kind only the first counts while it waits: the others mostly follow from it, and the log has them all.</summary>
    public void Add(Notice notice)
    {
        if (waiting.All(other => other.IsOver || other.Key != notice.Key))
            waiting.Enqueue(notice);
    }

    public void Dismiss() => waiting.TryDequeue(out _);

    private void OnRecovered()
    {
        foreach (var notice in waiting)
            notice.IsOver |= notice.Key == KeyOf(StorageTrouble.NotWritten);
    }

    private static string KeyOf(StorageTrouble trouble) =>
        trouble switch
        {
            StorageTrouble.Restored => "NoticeSaveRestored",
            StorageTrouble.Lost => "NoticeSaveLost",
            StorageTrouble.NotDeleted => "NoticeNotErased",
            _ => "NoticeNotSaved",
        };
}
