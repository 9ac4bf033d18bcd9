namespace Ondrel;

/// <summary>Keys that are kept in memory, and reach the disk as a whole.</summary>
public sealed class SavedFile(string name)
{
    private readonly Storage storage = World.Current.Storage;
    private KeyStore? keys;

    /// <summary>Has everything written at the end of this step.</summary>
    public bool IsDue { get; set; }

    /// <summary>What the last write should have brought to the disk is still in memory alone.</summary>
    public bool IsUnsaved { get; private set; }

    public KeyStore Keys
    {
        get => keys ?? throw new InvalidOperationException($"{name} has not been loaded.");
        set => keys = value;
    }

    public void Load() => keys = storage.Load(name);

    public void Write() => IsUnsaved = !storage.Save(name, Keys);

    /// <summary>The keys leave the disk at once, where all else stays as it is.</summary>
    public void Remove(ReadOnlySpan<string> removed)
    {
        var onDisk = storage.Load(name);
        var isOnDisk = false;
        foreach (var key in removed)
        {
            Keys.Remove(key);
            isOnDisk |= onDisk.Remove(key);
        }
        if (isOnDisk)
            storage.Save(name, onDisk);
    }

    /// <summary>In memory alone.</summary>
    public void Clear() => keys?.Clear();

    /// <summary>If the disk refuses, memory keeps the keys too.</summary>
    public bool Delete()
    {
        var isDeleted = storage.Delete(name);
        if (isDeleted)
            Clear();
        return isDeleted;
    }
}
