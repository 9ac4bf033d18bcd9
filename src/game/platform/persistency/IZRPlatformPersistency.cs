namespace Ondrel;

/// <summary>
/// Named slots of bytes. The operations that end in Sync block until the work is done; the others answer on the game's
/// thread in a later frame, with the caller's state. One save, load or delete at a time: a second is refused.
/// </summary>
public interface IZRPlatformPersistency
{
    PersistencyConfig GetConfig();

    ZRSaveResult SaveGameSettingsSync(Dictionary<string, object> settings);

    (ZRLoadResult Result, Dictionary<string, object>? Settings) LoadGameSettingsSync();

    /// <summary>A save, load or delete that this thread has begun is still running.</summary>
    bool IsBusy();

    (ZRExistsResult Result, bool Exists) ExistsSync(string fileName);

    /// <summary>This one answers on a thread of the pool.</summary>
    void Exists<TState>(TState state, string fileName, Action<TState, ZRExistsResult, bool> callback);

    /// <param name="names">Filled from the start. Its length is the most names that are wanted.</param>
    (ZRGetFilesResult Result, int Count) GetFilesSync(string[] names);

    void GetFiles<TState>(TState state, string[] names, Action<TState, ZRGetFilesResult, int> onComplete);

    ZRSaveResult SaveSync(string fileName, SaveMetaData saveMetaData, byte[] bytes);

    void Save<TState>(TState state, string fileName, SaveMetaData saveMetaData, byte[] bytes, Action<TState, ZRSaveResult> onComplete);

    (ZRLoadResult Result, T? Value) LoadSync<T>(string fileName);

    void Load<TState, T>(TState state, string fileName, Action<TState, ZRLoadResult, T?> onComplete);

    ZRDeleteResult DeleteSync(string fileName);

    void Delete<TState>(TState state, string fileName, Action<TState, ZRDeleteResult> onComplete);
}
