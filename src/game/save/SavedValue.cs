namespace Ondrel;

/// <summary>One value under a key of its own.</summary>
/// <param name="missing">What a load gives where nothing of this type is stored.</param>
/// <param name="within">Brings what a damaged file may hold back to what the game knows.</param>
public readonly struct SavedValue<T>(SavedFile file, string key, T missing, Func<T, T>? within = null)
{
    public bool Exists => file.Keys.Has<T>(key);

    public T Load()
    {
        var value = file.Keys.Get(key, missing);
        return within is null ? value : within(value);
    }

    /// <summary>It is on the disk at the end of this step.</summary>
    public void Save(T value)
    {
        file.Keys.Set(key, value);
        file.IsDue = true;
    }

    public void Delete()
    {
        if (file.Keys.Has(key))
            file.Remove([key]);
    }
}
