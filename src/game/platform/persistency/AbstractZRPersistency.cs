namespace Ondrel;

/// <summary>Where one platform keeps its slots. What answers with a task is asked on the pool, and may block.</summary>
public abstract class AbstractZRPersistency
{
    public PersistencyConfig Config { get; protected set; }

    public virtual string GetFilePath(string fileName) => Path.Combine(Config.DataPath, fileName + Config.SaveFileExtension);

    public abstract void Init();

    public abstract void DeInit();

    public abstract Task<(ZRExistsResult Result, bool Exists)> ExistsAsync(string fileName);

    public abstract bool ExistsDir(string path);

    public abstract void ExistsDirAsync(string path, Action<bool> callback);

    public abstract ZRCreateDirResult CreateDir(string path);

    public abstract Task<ZRCreateDirResult> CreateDirTask(string path);

    public abstract Task<(ZRGetFilesResult Result, int Count)> GetFilesTask(string[] names);

    public virtual void PreSave() { }

    public virtual void PostSave() { }

    public abstract Task<ZRSaveResult> Save(string fileName, SaveMetaData saveMetaData, byte[] bytes);

    public abstract Task<(ZRLoadResult Result, T? Value)> Load<T>(string fileName);

    public abstract Task<ZRDeleteResult> Delete(string fileName);

    /// <summary>Once a frame, on the game's thread.</summary>
    public virtual void RunUpdate() { }
}
