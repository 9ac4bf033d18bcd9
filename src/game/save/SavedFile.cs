namespace Ondrel;

/// <summary>Keys that are kept in memory, and reach the disk as a whole.</summary>
public sealed class SavedFile(string name)
{
    private readonly Storage storage = World.Current.Storage;
    private KeyStore? keys;
    private bool isRefused,
        isOnDisk;

    /// <summary>Has everything written at the end of this step.</summary>
    public bool IsDue { get; set; }

    /// <summary>What should be on the disk is in memory alone: a write was refused, or somebody has removed the file.</summary>
    public bool IsUnsaved => isRefused || isOnDisk && !storage.Has(name);

    public KeyStore Keys
    {
        get => keys ?? throw new InvalidOperationException($"{name} has not been loaded.");
        set => keys = value;
    }

    public void Load()
    {
        keys = storage.Load(name);
        isOnDisk = storage.Has(name);
        isRefused = false;
    }

    public void Write()
    {
        isRefused = !storage.Save(name, Keys);
        isOnDisk |= !isRefused;
    }

    /// <summary>The keys leave the disk at once, where all else stays as it is.</summary>
    public void Remove(ReadOnlySpan<string> removed)
    {
        var onDisk = storage.Load(name);
        var isStored = false;
        foreach (var key in removed)
        {
            Keys.Remove(key);
            isStored |= onDisk.Remove(key);
        }
        if (isStored)
            isRefused |= !storage.Save(name, onDisk);
    }

    /// <summary>In memory alone.</summary>
    public void Clear() => keys?.Clear();

    /// <summary>If the disk refuses, memory keeps the keys too.</summary>
    public bool Delete()
    {
        var isDeleted = storage.Delete(name);
        if (!isDeleted)
            return false;
        Clear();
        isOnDisk = false;
        isRefused = false;
        return true;
    }
}
