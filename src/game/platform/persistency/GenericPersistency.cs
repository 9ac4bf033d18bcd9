/*
 * Turns a slot's name into a path and does the file work before it returns, so the tasks it gives
 * back are already finished. Init has to come first, because it sets the Config from which paths
 * are made. Exceptions in the file work of the task methods become Failure results and log lines.
 * What the player should hear of waits in a queue, which the working threads fill and RunUpdate
 * empties on the game's thread.
 */
using System.Collections.Concurrent;

namespace Ondrel;

/// <summary>Keeps every slot as one file in a folder, with exactly the bytes of the save.</summary>
public sealed class GenericPersistency : AbstractZRPersistency
{
    private const string DefaultExtension = ".save";

    /// <summary>
    /// For Init and DeInit. Work that may run on the pool uses the other log, whose lines wait for
    /// the game's thread.
    /// </summary>
    private static readonly ZRLog<GenericPersistency> NoThreadLog = new();

    private readonly ZRThreadLog<GenericPersistency> log = new();
    private readonly ConcurrentQueue<(StorageTrouble Trouble, string Path)> troubles = new();

    public override void Init()
    {
        NoThreadLog.Debug("################################## GenericPersistency:");
        var config = ZRCore.Instance.ZrLibConfig;
        // A configured folder or extension wins. Without them slot "a" is the file "a.save" in the
        // world's storage folder.
        Config = new(config.CustomSaveDataPath ?? World.Current.Storage.Folder!, config.CustomSaveFileExtension ?? DefaultExtension);
    }

    public override void DeInit() => NoThreadLog.Debug("DeInit");

    /// <summary>The player is told of slots like of every other file.</summary>
    public override void RunUpdate()
    {
        while (troubles.TryDequeue(out var told))
            World.Current.Storage.Report(told.Trouble, told.Path);
    }

    /// <summary>
    /// No trouble is passed on, so a failed look is logged but not told to the player.
    /// </summary>
    public override Task<(ZRExistsResult Result, bool Exists)> ExistsAsync(string fileName) =>
        Attempt("Exists", fileName, static path => (ZRExistsResult.Success, File.Exists(path)), (ZRExistsResult.Failure, false));

    public override bool ExistsDir(string path) => Directory.Exists(path);

    public override void ExistsDirAsync(string path, Action<bool> callback) => callback(ExistsDir(path));

    /// <summary>
    /// A folder that already exists counts as success. Exceptions leave this method; CreateDirTask
    /// catches them and answers Failure.
    /// </summary>
    public override ZRCreateDirResult CreateDir(string path)
    {
        Directory.CreateDirectory(path);
        return ZRCreateDirResult.Success;
    }

    public override Task<ZRCreateDirResult> CreateDirTask(string path)
    {
        try
        {
            return Task.FromResult(CreateDir(path));
        }
        catch (Exception error)
        {
            log.Error($"CreateDir Exception:{error}");
            troubles.Enqueue((StorageTrouble.NotWritten, path));
            return Task.FromResult(ZRCreateDirResult.Failure);
        }
    }

    public override Task<(ZRGetFilesResult Result, int Count)> GetFilesTask(string[] names)
    {
        try
        {
            return Task.FromResult((ZRGetFilesResult.Success, List(names)));
        }
        catch (Exception error)
        {
            log.Error($"GenericPersistency GetFilesTask Exception - e:{error}");
            return Task.FromResult((ZRGetFilesResult.Failure, 0));
        }
    }

    /// <summary>
    /// A failed write does two things: the caller gets Failure, and the path is queued so that the
    /// player is told.
    /// </summary>
    public override Task<ZRSaveResult> Save(string fileName, SaveMetaData saveMetaData, byte[] bytes) =>
        Attempt(
            "Save",
            fileName,
            path =>
            {
                WholeFile.Write(path, bytes);
                return ZRSaveResult.Success;
            },
            ZRSaveResult.Failure,
            StorageTrouble.NotWritten
        );

    /// <summary>In place of a damaged slot, which is put aside, comes the copy from before the last write.</summary>
    public override Task<(ZRLoadResult Result, T? Value)> Load<T>(string fileName)
        where T : default
    {
        var path = GetFilePath(fileName);
        var isDamaged = false;
        var loaded = Load<T>(fileName, path, ref isDamaged);
        // Success ends here, and so does a failure that isn't damage, such as a missing file or a
        // value of another type. The earlier copy isn't touched then.
        if (!isDamaged)
            return Task.FromResult(loaded);
        // The flag is already set and isn't looked at again. A copy that is damaged too is put
        // aside in the same way.
        loaded = Load<T>(fileName, WholeFile.Previous(path), ref isDamaged);
        var isRestored = loaded.Result == ZRLoadResult.Success;
        // By now the damaged file has been moved away if that was possible, which leaves the place
        // free for the copy.
        if (isRestored)
            PutBack(path);
        // The path told is that of the slot itself, even when the value came from the copy.
        troubles.Enqueue((isRestored ? StorageTrouble.Restored : StorageTrouble.Lost, path));
        return Task.FromResult(loaded);
    }

    public override Task<ZRDeleteResult> Delete(string fileName) =>
        Attempt(
            "Delete",
            fileName,
            static path =>
            {
                WholeFile.Delete(path);
                return ZRDeleteResult.Success;
            },
            ZRDeleteResult.Failure,
            StorageTrouble.NotDeleted
        );

    /// <param name="trouble">What the player is told of a failure.</param>
    private Task<T> Attempt<T>(string name, string fileName, Func<string, T> work, T failure, StorageTrouble? trouble = null)
    {
        var path = GetFilePath(fileName);
        try
        {
            log.Debug($"GenericPersistency {name} START - call fileName:{fileName} filePath:{path}");
            var result = work(path);
            log.Debug($"GenericPersistency {name} END - call fileName:{fileName}");
            return Task.FromResult(result);
        }
        catch (Exception error)
        {
            log.Error($"GenericPersistency {name} Exception - e:{error}");
            // Null stands for operations whose failure is only logged.
            if (trouble is { } told)
                troubles.Enqueue((told, path));
            return Task.FromResult(failure);
        }
    }

    private int List(string[] names)
    {
        // Directory.GetFiles throws for a missing folder. Before the first save that is no error,
        // so the answer is no slots.
        if (!ExistsDir(Config.DataPath))
        {
            log.Warning($"GetFiles called but directory doesn't exists. Returning empty. Path:{Config.DataPath}");
            return 0;
        }
        var files = Directory.GetFiles(Config.DataPath, "*" + Config.SaveFileExtension);
        if (files.Length > names.Length)
            log.Warning(
                $"There are more files in the folder. Found:{files.Length} but will only return the limit that the buffer accepts:{names.Length}. Path:{Config.DataPath}"
            );
        // The extension is cut off the end: "slot1.save" becomes "slot1". The count can be lower
        // than the number of files even when the buffer has room, because SlotNames.List leaves
        // out the game's own slots.
        return SlotNames.List(files.Select(file => Path.GetFileName(file)[..^Config.SaveFileExtension.Length]), names);
    }

    /// <summary>
    /// Sets isDamaged but never clears it, so the caller has to start it as false.
    /// </summary>
    private (ZRLoadResult Result, T? Value) Load<T>(string fileName, string path, ref bool isDamaged)
    {
        try
        {
            log.Debug($"GenericPersistency Load START - call fileName:{fileName} filePath:{path}");
            var bytes = WholeFile.Read(path);
            log.Debug($"GenericPersistency Load OpenFile - call fileName:{fileName}");
            // Decoding stands inside the try, so bytes that can be read but not understood count
            // as damage too.
            var value = ZRSerializer.FromByteArray<T>(bytes, isCompressed: false);
            log.Debug($"GenericPersistency Load END - call fileName:{fileName}");
            return (ZRLoadResult.Success, value);
        }
        catch (Exception error)
        {
            log.Error($"GenericPersistency Load Exception. T:{typeof(T).Name} FileName:{fileName} Exception:{error}");
            // A sound slot that holds something else than was asked for stays where it is.
            var isUnreadable = error.InnerException is not InvalidCastException && File.Exists(path);
            // A missing file isn't damage, so loading a slot that was never saved is a plain
            // Failure and the player is told nothing.
            if (isUnreadable)
            {
                isDamaged = true;
                PutAside(path);
            }
            return (ZRLoadResult.Failure, default);
        }
    }

    /// <summary>A slot that stays without its file would be missing the next time.</summary>
    private void PutBack(string path)
    {
        try
        {
            // If the damaged file couldn't be moved away it is still here and isn't overwritten.
            // The caller gets the copy's value all the same.
            if (!File.Exists(path))
                WholeFile.Write(path, WholeFile.Read(WholeFile.Previous(path)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Debug($"{path} can't be put back: {error.Message}");
        }
    }

    private void PutAside(string path)
    {
        try
        {
            // The call within the message does the work, so this line can't be removed as mere
            // logging.
            log.Debug($"{path} can't be read and is kept as {WholeFile.PutAside(path)}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Debug($"{path} can't be read and is left as it is: {error.Message}");
        }
    }
}
