namespace Ondrel;

/// <summary>
/// The way of everything that outlives the program. The player's game is kept in memory and written as a whole, at most
/// once a step; his settings of sound and graphics stand in a file of their own, which outlives an erased game.
/// </summary>
public sealed partial class SaveSystem : IDisposable
{
    private const string SaveFileName = "SaveFile.sav",
        SaveBackupFileName = "SaveFile.sav.bac",
        PreferencesFileName = "Preferences.sav";

    private readonly Storage storage = World.Current.Storage;
    private KeyStore? cacheStore;
    private KeyStore preferencesStore = new();
    private bool saveGameRequested,
        saveConfigRequested;

    /// <summary>Whoever asks first finds everything loaded.</summary>
    public SaveSystem()
    {
        Initialize();
        CreateCache();
        CreatePreferences();
    }

    public static SaveSystem Instance => World.Current.Get<SaveSystem>();

    /// <summary>Several keys are being saved: the player sees a sign for it.</summary>
    public VoidEvent OnStartSave { get; } = new();

    public VoidEvent OnStopSave { get; } = new();

    public bool HasCache => cacheStore is not null;

    private KeyStore Cache => cacheStore ?? throw new InvalidOperationException("The saved game has not been loaded.");

    public void Initialize() => ZRComponentCallbackHooks.Instance.OnLateUpdateDelegate += PerformSave;

    /// <summary>Reads the saved game, in place of what memory holds.</summary>
    public void CreateCache() => cacheStore = storage.Load(SaveFileName);

    public void CreatePreferences() => preferencesStore = storage.Load(PreferencesFileName);

    public void ClearCache() => cacheStore = null;

    public bool HasKey(string key) => Cache.Has(key);

    /// <summary>A missing key ends what the caller was doing.</summary>
    public T LoadKey<T>(string key) => Cache.Get<T>(key);

    public T LoadKey<T>(string key, T defaultValue) => Cache.Get(key, defaultValue);

    /// <summary>Without the flag it reaches the disk with the next key that has it.</summary>
    public void SaveKey<T>(string key, T value, bool saveAndStoreCache = false)
    {
        Cache.Set(key, value);
        saveGameRequested |= saveAndStoreCache;
    }

    /// <summary>The keys leave the file at once, which stays as it is otherwise.</summary>
    public void DeleteKey(params ReadOnlySpan<string> keys)
    {
        var file = storage.Load(SaveFileName);
        var isInFile = false;
        foreach (var key in keys)
        {
            Cache.Remove(key);
            isInFile |= file.Remove(key);
        }
        if (isInFile)
            storage.Save(SaveFileName, file);
    }

    public bool HasKeyOnPreferences(string key) => preferencesStore.Has(key);

    public T LoadKeyOnPreferences<T>(string key) => preferencesStore.Get<T>(key);

    public T LoadKeyOnPreferences<T>(string key, T defaultValue) => preferencesStore.Get(key, defaultValue);

    public void SaveKeyOnPreferences<T>(string key, T value)
    {
        preferencesStore.Set(key, value);
        saveConfigRequested = true;
    }

    public void DeleteKeyOnPreferences(string key) => saveConfigRequested |= preferencesStore.Remove(key);

    /// <summary>Has everything written at the end of this step.</summary>
    public void StoreCachedFile() => saveGameRequested = true;

    public void SaveSettings(bool savingFeedback)
    {
        if (savingFeedback)
            RaiseOnStarSaveEvent();
        StoreCachedFile();
        if (savingFeedback)
            RaiseOnStopSaveEvent();
    }

    public void RaiseOnStarSaveEvent() => OnStartSave.Raise();

    public void RaiseOnStopSaveEvent() => OnStopSave.Raise();

    public void PerformSave()
    {
        if (saveGameRequested && cacheStore is not null)
            storage.Save(SaveFileName, cacheStore);
        if (saveConfigRequested)
            storage.Save(PreferencesFileName, preferencesStore);
        saveGameRequested = saveConfigRequested = false;
    }

    /// <summary>Erases the player's game, in memory and on the disk.</summary>
    public void DeleteFile()
    {
        cacheStore?.Clear();
        storage.Delete(SaveFileName);
    }

    public void StoreBackupFile() => storage.Save(SaveBackupFileName, storage.Load(SaveFileName));

    public bool TryToRestoreBackupFile() => storage.Has(SaveBackupFileName) && storage.Save(SaveFileName, storage.Load(SaveBackupFileName));

    /// <summary>What was saved in the very last step, after its late callbacks, is not lost.</summary>
    public void Dispose() => PerformSave();
}
