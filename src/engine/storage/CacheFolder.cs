namespace Ondrel.Engine;

/// <summary>
/// Things that take long to make, kept for the next start. A damaged file counts as missing; a full disk or a locked
/// folder only costs time.
/// </summary>
internal sealed class CacheFolder(string path)
{
    public bool Has(string name) => File.Exists(Path.Combine(path, name));

    public T? TryRead<T>(string name, Func<Stream, T?> read)
        where T : class
    {
        try
        {
            using var stream = File.OpenRead(Path.Combine(path, name));
            return read(stream);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Write(string name, Action<Stream> write) =>
        Try(() =>
        {
            var file = Path.Combine(Directory.CreateDirectory(path).FullName, name);
            var draft = $"{file}.{Environment.ProcessId}";
            using (var stream = File.Create(draft))
                write(stream);
            File.Move(draft, file, overwrite: true);
        });

    /// <summary>Removes files and folders of earlier versions.</summary>
    public void Remove(string pattern) =>
        Try(() =>
        {
            foreach (var old in Directory.CreateDirectory(path).GetFileSystemInfos(pattern))
                if (old is DirectoryInfo folder)
                    folder.Delete(recursive: true);
                else
                    old.Delete();
        });

    private static void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }
}
