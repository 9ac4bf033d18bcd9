using System.Text;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>
/// A world's few files in the player's data folder. Each is replaced as a whole, so whatever happens in the middle of
/// a write, the old state or the new one is there. A world without a folder keeps them in memory.
/// </summary>
public sealed class Storage(Log log)
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly Dictionary<string, string> memory = [];
    private readonly HashSet<string> untouchable = [];

    public string? Folder { get; set; }

    /// <summary>Where this system keeps a game's data for the player who is logged in.</summary>
    public static string PlayerFolder(string game) =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            game
        );

    /// <summary>
    /// The store in a file, an empty one when there is none. A file that can't be read is put aside and reported, and
    /// the copy from before the last write takes its place.
    /// </summary>
    public KeyStore Load(string name)
    {
        foreach (var candidate in (ReadOnlySpan<string>)[name, Previous(name)])
        {
            try
            {
                if (Has(candidate))
                    return KeyStore.Parse(Folder is null ? memory[candidate] : Utf8.GetString(File.ReadAllBytes(PathOf(candidate))));
            }
            catch (Exception exception)
                when (exception is IOException or UnauthorizedAccessException or DecoderFallbackException or JsonException)
            {
                PutAside(candidate, exception.Message);
            }
        }
        return new();
    }

    public bool Has(string name) => Folder is null ? memory.ContainsKey(name) : File.Exists(PathOf(name));

    /// <summary>False, and a line in the log, when the disk refuses; the file is then as it was.</summary>
    public bool Save(string name, KeyStore store)
    {
        var text = store.ToString();
        if (Folder is null)
        {
            memory[name] = text;
            return true;
        }
        return Try($"{name} could not be written", () =>
        {
            if (untouchable.Contains(name))
                throw new IOException("What it holds could not be read and not be put aside.");
            Directory.CreateDirectory(Folder);
            var path = PathOf(name);
            var fresh = PathOf(name + ".new");
            using (var file = new FileStream(fresh, FileMode.Create))
            {
                file.Write(Utf8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            if (File.Exists(path))
                File.Replace(fresh, path, PathOf(Previous(name)));
            else
                File.Move(fresh, path);
        });
    }

    /// <summary>Deletes a file and the copy from before its last write.</summary>
    public bool Delete(string name)
    {
        if (Folder is null)
            return memory.Remove(name);
        return Try($"{name} could not be deleted", () =>
        {
            foreach (var file in (string[])[Previous(name), name])
                if (File.Exists(PathOf(file)))
                    File.Delete(PathOf(file));
        });
    }

    private static string Previous(string name) => name + ".previous";

    private string PathOf(string name) => Path.Combine(Folder!, name);

    private void PutAside(string name, string reason)
    {
        var aside = name + ".unreadable";
        for (var number = 2; File.Exists(PathOf(aside)); number++)
            aside = $"{name}.unreadable{number}";
        log.Write($"{name} can't be read and is kept as {aside}: {reason}");
        if (!Try($"{name} could not be put aside", () => File.Move(PathOf(name), PathOf(aside))))
            untouchable.Add(name);
    }

    private bool Try(string failure, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            log.Write($"{failure}: {exception.Message}");
            return false;
        }
    }
}
