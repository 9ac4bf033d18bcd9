using System.Text;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>What a player should know about a file.</summary>
public enum StorageTrouble
{
    /// <summary>The file could not be read, and the copy from before its last write took its place.</summary>
    Restored,

    /// <summary>Neither the file nor a copy could be read.</summary>
    Lost,
    NotWritten,
    NotDeleted,
}

/// <summary>
/// A world's few files in the player's data folder. Each is replaced as a whole, so whatever happens in the middle of
/// a write, the old state or the new one is there. A world without a folder keeps them in memory.
/// </summary>
public sealed class Storage(Log log) : IDisposable
{
    private const string LockName = "Running.lock";

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly Dictionary<string, string> memory = [];

    /// <summary>Files that could neither be read nor be put aside. A write would destroy what they hold.</summary>
    private readonly HashSet<string> untouchable = [];

    /// <summary>Files whose last write the disk has refused.</summary>
    private readonly HashSet<string> unwritten = [];

    private FileStream? claim;

    /// <summary>Comes with the path of the file, after the line in the log.</summary>
    public event Action<StorageTrouble, string>? Troubled;

    /// <summary>All is written that the disk had refused.</summary>
    public event Action? Recovered;

    public string? Folder { get; set; }

    /// <summary>Where this system keeps a game's data for the player who is logged in. The first write makes the folder.</summary>
    public static string PlayerFolder(string game) =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            game
        );

    /// <summary>
    /// Keeps other running games out of the folder until this one ends, however it ends. False if another was first. A
    /// folder that can't be written is only reported: the game can be played without saving.
    /// </summary>
    public bool Claim()
    {
        try
        {
            Directory.CreateDirectory(Folder!);
            // Whoever only writes waits for ever if a pipe lies there.
            claim = new(PathOf(LockName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException exception) when (IsHeldByAnother(exception))
        {
            return false;
        }
        catch (Exception exception) when (IsOfDisk(exception))
        {
            log.Write($"Nothing can be saved in {Folder}: {exception.Message}");
            Troubled?.Invoke(StorageTrouble.NotWritten, Folder!);
        }
        return true;
    }

    /// <summary>
    /// The store in a file, an empty one when there is none. A file that can't be read is put aside and reported, and
    /// the copy from before the last write takes its place.
    /// </summary>
    public KeyStore Load(string name)
    {
        var isDamaged = false;
        var store = TryRead(name, isCopy: false, ref isDamaged) ?? TryRead(name, isCopy: true, ref isDamaged);
        if (isDamaged)
            Troubled?.Invoke(store is null ? StorageTrouble.Lost : StorageTrouble.Restored, PathOf(name));
        store ??= new();
        store.WrongTypeFound += key => log.WriteOnce($"{key} in {name} has a value of the wrong type, which is ignored.");
        return store;
    }

    public bool Has(string name) => Folder is null ? memory.ContainsKey(name) : File.Exists(PathOf(name));

    /// <summary>False, and reported, when the disk refuses; the file is then as it was.</summary>
    public bool Save(string name, KeyStore store) => SaveText(name, store.ToString());

    /// <summary>For lists that players may write themselves. Nothing when there is none, or none that can be read.</summary>
    public string? ReadText(string name)
    {
        if (Folder is null)
            return memory.GetValueOrDefault(name);
        if (!Has(name))
            return null;
        try
        {
            return Encoding.UTF8.GetString(WholeFile.Read(PathOf(name)));
        }
        catch (Exception exception) when (IsOfDisk(exception))
        {
            log.WriteOnce($"{name} can't be read: {exception.Message}");
            return null;
        }
    }

    /// <inheritdoc cref="Save"/>
    public bool SaveText(string name, string text)
    {
        if (Folder is null)
        {
            memory[name] = text;
            return true;
        }
        var path = PathOf(name);
        var isWritten = TryChange(name, StorageTrouble.NotWritten, () =>
        {
            if (untouchable.Contains(path))
                throw new IOException("What it holds could not be read and not be put aside.");
            Directory.CreateDirectory(Folder);
            WholeFile.Write(path, Utf8.GetBytes(text));
        });
        if (!isWritten)
            unwritten.Add(path);
        else if (unwritten.Remove(path) && unwritten.Count == 0)
            Recovered?.Invoke();
        return isWritten;
    }

    /// <summary>
    /// Deletes a file, the copy from before its last write, and what an interrupted write has left. False, and reported,
    /// when the disk refuses; the file itself goes last, and is then as it was.
    /// </summary>
    public bool Delete(string name)
    {
        if (Folder is null)
        {
            memory.Remove(name);
            return true;
        }
        return TryChange(name, StorageTrouble.NotDeleted, () =>
        {
            WholeFile.Delete(PathOf(name));
            untouchable.Remove(PathOf(name));
            unwritten.Remove(PathOf(name));
        });
    }

    /// <summary>For others who write into the folder: the player is told of a refusal as of one that a save meets.</summary>
    public void TryWrite(Action write) => TryChange(Folder!, StorageTrouble.NotWritten, write);

    /// <summary>Tells the player of a file that others keep in the folder.</summary>
    public void Report(StorageTrouble trouble, string path) => Troubled?.Invoke(trouble, path);

    public void Dispose() => claim?.Dispose();

    private static bool IsOfDisk(Exception exception) => exception is IOException or UnauthorizedAccessException;

    /// <summary>"Would block" on Linux and on macOS, and a sharing violation on Windows.</summary>
    private static bool IsHeldByAnother(IOException exception) => exception.HResult is 11 or 35 or unchecked((int)0x80070020);

    private string PathOf(string name) => Path.Combine(Folder!, name);

    /// <param name="isCopy">The copy from before the last write is meant. Memory has none.</param>
    private KeyStore? TryRead(string name, bool isCopy, ref bool isDamaged)
    {
        if (Folder is null)
            return !isCopy && memory.TryGetValue(name, out var text) ? KeyStore.Parse(text) : null;
        var path = PathOf(name);
        try
        {
            if (isCopy)
                path = WholeFile.Previous(path);
            return File.Exists(path) ? KeyStore.Parse(Utf8.GetString(WholeFile.Read(path))) : null;
        }
        catch (Exception exception) when (IsOfDisk(exception) || exception is DecoderFallbackException or JsonException)
        {
            isDamaged = true;
            PutAside(path, exception is IOException or UnauthorizedAccessException ? exception.Message : "The file is damaged.");
            return null;
        }
    }

    private void PutAside(string path, string reason)
    {
        var name = Path.GetFileName(path);
        try
        {
            var aside = WholeFile.PutAside(path);
            log.Write($"{name} can't be read and is kept as {aside}: {reason}");
        }
        catch (Exception exception) when (IsOfDisk(exception))
        {
            untouchable.Add(path);
            log.Write($"{name} can't be read and is left as it is: {reason}");
        }
    }

    private bool TryChange(string name, StorageTrouble refusal, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception) when (IsOfDisk(exception))
        {
            log.WriteOnce($"{name} could not be {(refusal == StorageTrouble.NotDeleted ? "deleted" : "written")}: {exception.Message}");
            Troubled?.Invoke(refusal, PathOf(name));
            return false;
        }
    }
}
