/*
 * Runs existence checks, listings, saves, loads and deletes against one backend, which
 * SingletonAwake picks and which must be there before the rest is used. The Sync methods block
 * their caller, while Save, Load, Delete and GetFiles pass through BeginLocked, which starts a
 * task and ends it in a later frame or in FinishAll. Saves and deletes hold the write lock and
 * loads the read lock; existence checks and listings take none. The continuation methods for
 * saves, loads and deletes give the lock back, so they must run on the thread that took it.
 */
namespace Ondrel;

/// <summary>
/// Brings saves, loads and deletes into line: the thread that asks holds the lock until its work is done, while the work
/// itself runs on the pool. Every failure there is logged and becomes a result.
/// </summary>
public sealed class ZRPlatformPersistency : ZRPoolService<ZRPlatformPersistency>, IZRPlatformPersistency
{
    /// <summary>Each waits for work that this thread has begun, and tells its end.</summary>
    private Action? unfinished;

    /// <summary>
    /// Null until SingletonAwake has picked the backend, so nothing that reaches it may be called
    /// earlier.
    /// </summary>
    public AbstractZRPersistency Persistency { get; private set; } = null!;

    /// <summary>
    /// Without recursion, a thread that holds this lock and enters it again gets a
    /// LockRecursionException. While a callback save is pending on the game's thread, BeginLocked
    /// answers a second Save there with Failure, and SaveSync throws from EnterWriteLock. Call
    /// FinishAll before a blocking save on that thread.
    /// </summary>
    private ReaderWriterLockSlim ReadWriteLock { get; } = new(LockRecursionPolicy.NoRecursion);

    public void Init() => Log.Debug("################################## ZRPlatformPersistency");

    public PersistencyConfig GetConfig() => Persistency.Config;

    /// <summary>
    /// Both properties speak of the calling thread alone. On the game's thread this is true from
    /// the start of a callback save, load or delete until its continuation has run; a lock held by
    /// another thread doesn't show.
    /// </summary>
    public bool IsBusy() => ReadWriteLock.IsWriteLockHeld || ReadWriteLock.IsReadLockHeld;

    /// <summary>
    /// The settings become bytes before SaveSync is entered, so a failure to serialize them throws
    /// with no lock taken.
    /// </summary>
    public ZRSaveResult SaveGameSettingsSync(Dictionary<string, object> settings) =>
        SaveSync(
            ZRPreferences.AllGameSettingsBinarySlotName,
            ZRPreferences.AllGameSettingsBinarySlotMetaData,
            ZRSerializer.ToByteArray(settings, compress: false)
        );

    /// <summary>
    /// A slot that doesn't exist gives Success with null Settings, so a first start is no error,
    /// and callers must test Settings for null.
    /// </summary>
    public (ZRLoadResult Result, Dictionary<string, object>? Settings) LoadGameSettingsSync() =>
        ExistsSync(ZRPreferences.AllGameSettingsBinarySlotName) is (ZRExistsResult.Success, true)
            ? LoadSync<Dictionary<string, object>>(ZRPreferences.AllGameSettingsBinarySlotName)
            : (ZRLoadResult.Success, null);

    /// <summary>
    /// Blocks until the pool has answered. A bad file name or an error in the backend arrives as
    /// Failure with false, not as an exception.
    /// </summary>
    public (ZRExistsResult Result, bool Exists) ExistsSync(string fileName) => ExistsFcn(fileName).GetAwaiter().GetResult();

    public void Exists<TState>(TState state, string fileName, Action<TState, ZRExistsResult, bool> callback)
    {
        Log.Debug($"Exists {fileName}");
        // The callback runs on a pool thread, unlike the one of a save, load or delete that has
        // begun, so it must not touch state that belongs to the game's thread.
        ExistsFcn(fileName).ContinueWith(asked => callback(state, asked.Result.Result, asked.Result.Exists), TaskScheduler.Default);
    }

    public (ZRGetFilesResult Result, int Count) GetFilesSync(string[] names)
    {
        Log.Debug($"GetFilesSync2 fileName:{names}");
        var listed = GetFilesAsync(names).GetAwaiter().GetResult();
        GetFilesContinuation(names, listed);
        return listed;
    }

    /// <summary>
    /// Nothing is locked here, hence the empty enter and exit. BeginLocked still gives the thread
    /// check, the callback in a later frame and a place in FinishAll.
    /// </summary>
    public void GetFiles<TState>(TState state, string[] names, Action<TState, ZRGetFilesResult, int> onComplete) =>
        BeginLocked(
            $"GetFiles state:{state} maximumFiles:{names.Length}",
            enter: static () => { },
            exit: static () => { },
            () => GetFilesAsync(names),
            listed =>
            {
                GetFilesContinuation(names, listed);
                onComplete(state, listed.Result, listed.Count);
            },
            () => onComplete(state, ZRGetFilesResult.Failure, 0)
        );

    public ZRSaveResult SaveSync(string fileName, SaveMetaData saveMetaData, byte[] bytes)
    {
        Log.Debug($"SaveSync fileName:{fileName} saveSize:{bytes.Length} EnterWriteLock");
        ReadWriteLock.EnterWriteLock();
        // Failure stands until the save has answered. If PreSave or the metadata check throws, the
        // finally block still releases the lock with this result, and the exception goes on to the
        // caller.
        var result = ZRSaveResult.Failure;
        try
        {
            Persistency.PreSave();
            result = SaveAsync(fileName, saveMetaData, bytes).GetAwaiter().GetResult();
        }
        finally
        {
            SaveContinuation(fileName, result);
        }
        return result;
    }

    /// <summary>
    /// Once the save has begun, onComplete comes in a later frame. If the lock, PreSave or the
    /// metadata check throws, it comes at once, with Failure.
    /// </summary>
    public void Save<TState>(
        TState state,
        string fileName,
        SaveMetaData saveMetaData,
        byte[] bytes,
        Action<TState, ZRSaveResult> onComplete
    ) =>
        BeginLocked(
            $"Save state:{state} fileName:{fileName} saveSize:{bytes.Length} EnterWriteLock",
            ReadWriteLock.EnterWriteLock,
            ReadWriteLock.ExitWriteLock,
            () =>
            {
                // Runs on the calling thread with the write lock held, before the work goes to the
                // pool.
                Persistency.PreSave();
                return SaveAsync(fileName, saveMetaData, bytes);
            },
            result =>
            {
                // The lock is given back before the callback runs, so onComplete may itself start
                // another save or load without breaking the rule against recursion.
                SaveContinuation(fileName, result);
                onComplete(state, result);
            },
            () => onComplete(state, ZRSaveResult.Failure)
        );

    /// <summary>
    /// Loads on several threads may overlap, since they share the read lock; a save or delete waits
    /// until they are done.
    /// </summary>
    public (ZRLoadResult Result, T? Value) LoadSync<T>(string fileName)
    {
        Log.Debug($"LoadSync fileName:{fileName} EnterReadLock");
        ReadWriteLock.EnterReadLock();
        var loaded = LoadAsync<T>(fileName).GetAwaiter().GetResult();
        LoadContinuation(fileName, loaded.Result);
        return loaded;
    }

    public void Load<TState, T>(TState state, string fileName, Action<TState, ZRLoadResult, T?> onComplete) =>
        BeginLocked(
            $"Load state:{state} fileName:{fileName} EnterReadLock",
            ReadWriteLock.EnterReadLock,
            ReadWriteLock.ExitReadLock,
            () => LoadAsync<T>(fileName),
            loaded =>
            {
                LoadContinuation(fileName, loaded.Result);
                onComplete(state, loaded.Result, loaded.Value);
            },
            () => onComplete(state, ZRLoadResult.Failure, default)
        );

    /// <summary>
    /// Takes the write lock as a save does, but calls neither PreSave nor PostSave.
    /// </summary>
    public ZRDeleteResult DeleteSync(string fileName)
    {
        Log.Debug($"DeleteSync fileName:{fileName}");
        ReadWriteLock.EnterWriteLock();
        var result = DeleteAsync(fileName).GetAwaiter().GetResult();
        DeleteContinuation(fileName, result);
        return result;
    }

    public void Delete<TState>(TState state, string fileName, Action<TState, ZRDeleteResult> onComplete) =>
        BeginLocked(
            $"Delete state:{state} fileName:{fileName} EnterWriteLock",
            ReadWriteLock.EnterWriteLock,
            ReadWriteLock.ExitWriteLock,
            () => DeleteAsync(fileName),
            result =>
            {
                DeleteContinuation(fileName, result);
                onComplete(state, result);
            },
            () => onComplete(state, ZRDeleteResult.Failure)
        );

    /// <summary>
    /// For the end of the game, where no later frame comes: a save that has begun must not be lost, nor block the last one.
    /// </summary>
    public void FinishAll() => unfinished?.Invoke();

    protected override void SingletonAwake()
    {
        base.SingletonAwake();
        World.Ending += FinishAll;
        // One of the two paths is enough for GenericPersistency. With Folder null and
        // CustomSaveDataPath set, isInMemory is false; with both null, saves live in memory.
        var isInMemory = World.Storage.Folder is null && ZRCore.Instance.ZrLibConfig.CustomSaveDataPath is null;
        Persistency = isInMemory ? new MemoryPersistency() : new GenericPersistency();
        Persistency.Init();
    }

    protected override void Step() => Persistency.RunUpdate();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Otherwise World would keep this destroyed service reachable and call it at the end.
        World.Ending -= FinishAll;
        Persistency?.DeInit();
    }

    /// <summary>
    /// Runs on the caller's thread, outside Attempt: SaveSync lets its exception through, while
    /// BeginLocked turns it into Failure. The title "Game Settings" with the file name "slot1"
    /// throws, but passes with "ZRReservedGameSettings". An empty or null title throws for any
    /// slot.
    /// </summary>
    private static void CheckMetaData(string fileName, SaveMetaData saveMetaData)
    {
        var title = saveMetaData.Title;
        if (string.IsNullOrEmpty(title))
            throw new ArgumentException($"saveMetaData must have a valid Title. Title:{title}");
        var isReserved =
            title == ZRPreferences.AllGameSettingsBinarySlotMetaData.Title && fileName != ZRPreferences.AllGameSettingsBinarySlotName;
        if (isReserved)
            throw new ArgumentException(
                $"saveMetaData.Title:{title} is reserved to ZRPreferences. Check ZRPreferences.AllGameSettingsBinarySlotMetaData. You probably should be using all settings within ZRPreferences aPI, and not saving by yourself"
            );
    }

    /// <summary>
    /// Starts work whose end is told in a later frame. A lock belongs to the thread that took it, so the game's thread
    /// takes it here and gives it back then; no other thread can come back to its work.
    /// </summary>
    private void BeginLocked<TResult>(
        string line,
        Action enter,
        Action exit,
        Func<Task<TResult>> start,
        Action<TResult> finished,
        Action failed
    )
    {
        // Tells the catch block whether there is a lock to give back and, once the work has
        // started, lets Finish act a single time.
        var isLocked = false;
        Task<TResult> task;
        try
        {
            // Checked before enter, because Finish runs on the game's thread and couldn't release
            // a lock that another thread had taken.
            if (!IsOnGameThread)
                throw new InvalidOperationException("Only the game's thread can be told of the end.");
            Log.Debug(line);
            enter();
            isLocked = true;
            task = start();
        }
        catch (Exception error)
        {
            ThreadLog.Error($"{line} Exception - e:{error}");
            if (isLocked)
                exit();
            // Comes after exit, so the callback finds the lock free of this attempt. It runs at
            // once, on the calling thread.
            failed();
            return;
        }
        // Finish can be reached from a later frame or from FinishAll, and the first to come does
        // the work. Delegates are immutable, so Finish may take itself off the list while
        // FinishAll is still walking it.
        unfinished += Finish;
        RunThen(task, _ => Finish());

        void Finish()
        {
            if (!isLocked)
                return;
            // Cleared before the callback, so that a FinishAll called from inside it can't enter
            // this work again.
            isLocked = false;
            unfinished -= Finish;
            // When FinishAll calls, the task may still be running, and GetResult blocks until it
            // ends. Here `finished` releases the lock through its continuation; `exit` serves
            // failed starts alone.
            finished(task.GetAwaiter().GetResult());
        }
    }

    /// <summary>Works on the pool, where a failure is logged and becomes a result.</summary>
    private Task<T> Attempt<T>(string name, Func<Task<T>> work, T failure) =>
        Task.Run(async () =>
        {
            try
            {
                // Must be awaited inside the try: handing back the bare task would let its later
                // exceptions get past the catch.
                return await work();
            }
            catch (Exception error)
            {
                ThreadLog.Error($"{name} Exception - e:{error}");
                return failure;
            }
        });

    private Task<T> AttemptOnSlot<T>(string name, string fileName, Func<Task<T>> work, T failure)
    {
        ThreadLog.Debug($"{name} call fileName:{fileName}");
        return Attempt(
            name,
            () =>
            {
                // Checked within the pool work, so a name that breaks the rules is logged and
                // becomes `failure` instead of throwing at the caller.
                SlotNames.PlatformRulesCheckFileName(fileName);
                ThreadLog.Debug($"{name} START - call fileName:{fileName}");
                return work();
            },
            failure
        );
    }

    private Task<(ZRExistsResult Result, bool Exists)> ExistsFcn(string fileName) =>
        Attempt(
            "ExistsFcn",
            () =>
            {
                SlotNames.PlatformRulesCheckFileName(fileName);
                return Persistency.ExistsAsync(fileName);
            },
            (ZRExistsResult.Failure, false)
        );

    private Task<(ZRGetFilesResult Result, int Count)> GetFilesAsync(string[] names)
    {
        ThreadLog.Debug($"GetFilesAsync call maximumFiles:{names.Length}");
        return Attempt(
            "GetFilesAsync",
            async () =>
            {
                ThreadLog.Debug($"GetFilesAsync START - call maximumFiles:{names.Length}");
                var (result, count) = await Persistency.GetFilesTask(names);
                // Thrown so that Attempt logs it and the count becomes 0, whatever number the
                // backend gave along with Failure.
                if (result == ZRGetFilesResult.Failure)
                    throw new IOException($"GetFilesAsync Exception! maximumFiles:{names.Length}");
                ThreadLog.Debug($"GetFilesAsync END - call maximumFiles:{names.Length} found:{count}");
                return (result, count);
            },
            (ZRGetFilesResult.Failure, 0)
        );
    }

    private Task<ZRSaveResult> SaveAsync(string fileName, SaveMetaData saveMetaData, byte[] bytes)
    {
        CheckMetaData(fileName, saveMetaData);
        return AttemptOnSlot(
            "SaveAsync",
            fileName,
            async () =>
            {
                await MakeFolder();
                var result = await Persistency.Save(fileName, saveMetaData, bytes);
                ThreadLog.Debug($"SaveAsync END - call fileName:{fileName}");
                return result;
            },
            ZRSaveResult.Failure
        );
    }

    /// <summary>
    /// Turns the callback of ExistsDirAsync into a task that can be awaited, and creates the folder
    /// when the answer is false. A failed creation throws, which ends the save as Failure. The
    /// callback must come exactly once: without it the save never ends, and a second SetResult
    /// throws.
    /// </summary>
    private async Task MakeFolder()
    {
        var path = Persistency.Config.DataPath;
        var answer = new TaskCompletionSource<bool>();
        Persistency.ExistsDirAsync(path, answer.SetResult);
        if (!await answer.Task && await Persistency.CreateDirTask(path) == ZRCreateDirResult.Failure)
            throw new IOException($"SaveAsync Exception! Create folder failed! Path:{path}");
    }

    private Task<(ZRLoadResult Result, T? Value)> LoadAsync<T>(string fileName) =>
        AttemptOnSlot(
            "LoadAsync",
            fileName,
            async () =>
            {
                var (result, value) = await Persistency.Load<T>(fileName);
                ThreadLog.Debug($"LoadAsync END - call fileName:{fileName} item1:{result} item2:{value}");
                return (result, value);
            },
            (ZRLoadResult.Failure, default)
        );

    private Task<ZRDeleteResult> DeleteAsync(string fileName) =>
        AttemptOnSlot(
            "DeleteAsync",
            fileName,
            async () =>
            {
                var result = await Persistency.Delete(fileName);
                ThreadLog.Debug($"DeleteAsync END - call fileName:{fileName}");
                return result;
            },
            ZRDeleteResult.Failure
        );

    private void GetFilesContinuation(string[] names, (ZRGetFilesResult Result, int Count) listed)
    {
        if (listed.Result != ZRGetFilesResult.Failure)
            Log.Debug($"GetFilesContinuation SUCCESS! [maximumFiles:{names.Length} foundFiles:{listed.Count}]");
    }

    /// <summary>
    /// Call it on the thread that holds the write lock. PostSave runs after failed saves too, still
    /// under the lock, and the finally block releases the lock even if PostSave throws; otherwise
    /// later saves and loads would wait forever.
    /// </summary>
    private void SaveContinuation(string fileName, ZRSaveResult result)
    {
        if (result != ZRSaveResult.Failure)
            Log.Debug($"SaveContinuation SUCCESS! [Slot:{fileName}]");
        try
        {
            Persistency.PostSave();
        }
        finally
        {
            Log.Debug($"SaveContinuation ExitWriteLock! [Slot:{fileName}]");
            ReadWriteLock.ExitWriteLock();
        }
    }

    /// <summary>
    /// Releases the read lock after failed loads as well. ExitReadLock throws on a thread that
    /// doesn't hold it.
    /// </summary>
    private void LoadContinuation(string fileName, ZRLoadResult result)
    {
        if (result != ZRLoadResult.Failure)
            Log.Debug($"LoadContinuation SUCCESS! [Slot:{fileName}]");
        Log.Debug($"LoadContinuation ExitReadLock! [Slot:{fileName}]");
        ReadWriteLock.ExitReadLock();
    }

    /// <summary>
    /// Gives back the write lock whether or not the delete succeeded, on the same thread that
    /// entered it.
    /// </summary>
    private void DeleteContinuation(string fileName, ZRDeleteResult result)
    {
        if (result != ZRDeleteResult.Failure)
            Log.Debug($"DeleteContinuation SUCCESS! [Slot:{fileName}]");
        Log.Debug($"DeleteContinuation ExitWriteLock! [Slot:{fileName}]");
        ReadWriteLock.ExitWriteLock();
    }
}
