namespace Ondrel.Engine;

/// <summary>
/// A file that is replaced in one step: whatever happens in the middle of a write, the old state or the new one is there.
/// The copy from before the last write lies beside it. Where a link stands in its place, what the link leads to is replaced, and
/// has the copy beside it: some systems exchange files only within one drive.
/// </summary>
public static class WholeFile
{
    /// <summary>Far more than the game ever writes: a larger file is damaged, and would fill the memory.</summary>
    private const int MostBytes = 32 << 20;

    public static string Previous(string path) => Follow(path) + ".previous";

    public static byte[] Read(string path)
    {
        var target = Follow(path);
        // There is nothing to read, and whoever opens a pipe waits for ever.
        if (new FileInfo(target).Length == 0)
            return [];
        using var file = File.OpenRead(target);
        if (file.Length > MostBytes)
            throw new IOException("The file is far too large.");
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    public static void Write(string path, byte[] bytes)
    {
        var target = Follow(path);
        var fresh = Fresh(target);
        var file = new FileStream(fresh, FileMode.Create);
        try
        {
            using (file)
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
        }
        catch (IOException)
        {
            DiscardUnfinished(fresh);
            throw;
        }
        if (File.Exists(target))
            File.Replace(fresh, target, Previous(target));
        else
            File.Move(fresh, target);
    }

    /// <summary>The file itself goes last, after its copy and what an interrupted write has left.</summary>
    public static void Delete(string path)
    {
        var target = Follow(path);
        foreach (var file in (string[])[Fresh(target), Previous(target), target])
            if (Path.Exists(file))
                File.Delete(file);
    }

    /// <summary>Keeps a file that can't be read under a name that nothing writes to.</summary>
    /// <returns>That name, without the folder.</returns>
    public static string PutAside(string path)
    {
        var aside = path + ".unreadable";
        for (var number = 2; Path.Exists(aside); number++)
            aside = $"{path}.unreadable{number}";
        File.Move(Follow(path), aside);
        return Path.GetFileName(aside);
    }

    private static string Follow(string path) =>
        new FileInfo(path) is { LinkTarget: not null } link ? link.ResolveLinkTarget(returnFinalTarget: true)!.FullName : path;

    /// <summary>A full disk needs the room. If it refuses even that, the failed write is still what the caller has to hear.</summary>
    private static void DiscardUnfinished(string fresh)
    {
        try
        {
            File.Delete(fresh);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    private static string Fresh(string path) => path + ".new";
}
