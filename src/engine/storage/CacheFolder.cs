using System.Security.Cryptography;

namespace Ondrel.Engine;

/// <summary>
/// Things that take long to make, kept for the next start. Each file begins with the checksum of the rest. A damaged
/// file counts as missing; a full disk or a locked folder only costs time. Either is told once.
/// </summary>
public sealed class CacheFolder(string path, Log log)
{
    /// <summary>Far more than the longest music: a larger file isn't worth summing up.</summary>
    private const long MostBytes = 512 << 20;

    private const int SumBytes = SHA256.HashSizeInBytes;

    public bool Has(string name) => File.Exists(Path.Combine(path, name));

    /// <param name="read">Gets the stream at the place where the writer began.</param>
    public T? TryRead<T>(string name, Func<Stream, T?> read)
        where T : class => TryUse(name, () =>
        {
            using var file = Open(name);
            return read(file);
        });

    /// <summary>For whoever reads on later: the file stands at the place where the writer began.</summary>
    public FileStream? TryOpen(string name) => TryUse(name, () => Open(name));

    /// <param name="write">Must leave the stream open.</param>
    public void Write(string name, Action<Stream> write)
    {
        var file = Path.Combine(path, name);
        var draft = $"{file}.{Environment.ProcessId}";
        var isKept = Try(() =>
        {
            Directory.CreateDirectory(path);
            using (var stream = File.Create(draft))
            {
                stream.Position = SumBytes;
                write(stream);
                var sum = SumOfRest(stream);
                stream.Position = 0;
                stream.Write(sum);
            }
            File.Move(draft, file, overwrite: true);
        });
        if (isKept)
            return;
        log.WriteOnce($"Nothing can be kept in {path}, so the next start will be slow too.");
        Try(() => File.Delete(draft));
    }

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

    private T? TryUse<T>(string name, Func<T?> use)
        where T : class
    {
        if (!Has(name))
            return null;
        try
        {
            return use();
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            log.WriteOnce($"Damaged files in {path} are made anew.");
            return null;
        }
    }

    /// <summary>The player may delete the file even while it is read.</summary>
    private FileStream Open(string name)
    {
        var place = Path.Combine(path, name);
        // Also keeps away from a pipe, which whoever opens it waits for.
        if (new FileInfo(place).Length < SumBytes)
            throw new InvalidDataException();
        var file = new FileStream(place, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            SkipSum(file);
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    private static void SkipSum(FileStream file)
    {
        Span<byte> sum = stackalloc byte[SumBytes];
        file.ReadExactly(sum);
        if (file.Length > MostBytes || !sum.SequenceEqual(SumOfRest(file)))
            throw new InvalidDataException();
        file.Position = SumBytes;
    }

    private static byte[] SumOfRest(Stream stream)
    {
        stream.Position = SumBytes;
        return SHA256.HashData(stream);
    }

    private static bool Try(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
