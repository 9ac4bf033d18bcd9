/*
 * Keeps the bytes of each slot in a dictionary under the slot's plain name, and answers with
 * finished tasks. Folders have no meaning here, so they always exist and creating one succeeds.
 */
using System.Collections.Concurrent;

namespace Ondrel;

/// <summary>For worlds without a data folder, such as those of tests: their slots go with them.</summary>
public sealed class MemoryPersistency : AbstractZRPersistency
{
    /// <summary>
    /// Concurrent, because slots may be asked for on the pool.
    /// </summary>
    private readonly ConcurrentDictionary<string, byte[]> slots = new();

    public override void Init() => Config = new("", "");

    public override void DeInit() { }

    public override Task<(ZRExistsResult Result, bool Exists)> ExistsAsync(string fileName) =>
        Task.FromResult((ZRExistsResult.Success, slots.ContainsKey(fileName)));

    public override bool ExistsDir(string path) => true;

    public override void ExistsDirAsync(string path, Action<bool> callback) => callback(ExistsDir(path));

    public override ZRCreateDirResult CreateDir(string path) => ZRCreateDirResult.Success;

    public override Task<ZRCreateDirResult> CreateDirTask(string path) => Task.FromResult(CreateDir(path));

    /// <summary>
    /// The keys have no extension, so they go to SlotNames.List uncut.
    /// </summary>
    public override Task<(ZRGetFilesResult Result, int Count)> GetFilesTask(string[] names) =>
        Task.FromResult((ZRGetFilesResult.Success, SlotNames.List(slots.Keys, names)));

    public override Task<ZRSaveResult> Save(string fileName, SaveMetaData saveMetaData, byte[] bytes)
    {
        // Replaces an earlier save of that name. The array itself is kept, not a copy, so the
        // caller mustn't change it afterwards.
        slots[fileName] = bytes;
        return Task.FromResult(ZRSaveResult.Success);
    }

    public override Task<(ZRLoadResult Result, T? Value)> Load<T>(string fileName)
        where T : default => Task.FromResult((ZRLoadResult.Success, ZRSerializer.FromByteArray<T>(slots[fileName], isCompressed: false)));

    public override Task<ZRDeleteResult> Delete(string fileName)
    {
        // Deleting a slot that isn't there also counts as success.
        slots.TryRemove(fileName, out _);
        return Task.FromResult(ZRDeleteResult.Success);
    }
}
