using System.Text.Json;

namespace Ondrel;

/// <summary>
/// The way of everything that outlives the program. The player's game is kept in memory and written as a whole, at most
/// once a step; the settings of sound and graphics stand in a file of their own, which outlives an erased game.
/// </summary>
public sealed partial class SaveSystem : IDisposable
{
    public const string SaveFileName = "SaveFile.sav";

    /// <summary>
    /// Far more than any run counts up to, yet no sum of such numbers overflows. Only a damaged or edited file has larger ones.
    /// </summary>
    public const int MostCounted = 99_999;

    /// <summary>The same for whatever is done as often as the number says, or made so many times.</summary>
    public const int MostRepeated = 999;

    private const string SaveBackupFileName = "SaveFile.sav.bac",
        PreferencesFileName = "Preferences.sav";

    private readonly Storage storage = World.Current.Storage;
    private readonly AndroidManager services = AndroidManager.Instance;
    private KeyStore? cacheStore;
    private KeyStore preferencesStore = new();
    private bool hasPreferences,
        wasCacheAskedFor,
        isSavingStopped,
        saveGameRequested,
        saveConfigRequested,
        isGameUnsaved,
        isConfigUnsaved;

    /// <summary>The preferences are there from the first question on, since the window needs them before the game starts.</summary>
    public static SaveSystem Instance => World.Current.Get<SaveSystem>().WithPreferences();

    /// <summary>Several keys are being saved: the player sees a sign for it.</summary>
    public VoidEvent OnStartSave { get; } = new();

    public VoidEvent OnStopSave { get; } = new();

    public bool HasCache => cacheStore is not null;

    /// <summary>Where nobody has set the system up, as in a tool, the first key that is needed does so.</summary>
    private KeyStore Cache
    {
        get
        {
            SetUp();
            return cacheStore ?? throw new InvalidOperationException("The saved game has not been loaded.");
        }
    }

    /// <summary>Asks for the saved game, unless that has been done: a second load would lose what memory alone holds.</summary>
    public void SetUp()
    {
        if (!wasCacheAskedFor)
            CreateCache();
    }

    /// <summary>The saved game has been erased. The scene that is being left still knows it, and nothing that it saves may last.</summary>
    public void StopSavingGame()
    {
        PerformSave();
        isSavingStopped = true;
    }

    /// <summary>For the first scene of a world, and the first after an erase.</summary>
    public void StartSavingGame()
    {
        if (isSavingStopped)
        {
            isSavingStopped = false;
            wasCacheAskedFor = false;
            cacheStore?.Clear();
        }
        SetUp();
    }

    public void Initialize()
    {
        var hooks = ZRComponentCallbackHooks.Instance;
        hooks.OnLateUpdateDelegate -= PerformSave;
        hooks.OnLateUpdateDelegate += PerformSave;
    }

    /// <summary>Asks for the saved game, which takes the place of what memory holds once the games service has answered.</summary>
    public void CreateCache()
    {
        wasCacheAskedFor = true;
        services.LoadGameData(OnGameDataLoaded);
    }

    public void CreatePreferences() => preferencesStore = storage.Load(PreferencesFileName);

    public void ClearCache() => cacheStore = null;

    public bool HasKey(string key) => Cache.Has(key);

    /// <summary>Whether a load of this type would find something.</summary>
    public bool HasKey<T>(string key) => Cache.Has<T>(key);

    /// <summary>A missing key ends what the caller was doing.</summary>
    public T LoadKey<T>(string key) => Cache.Get<T>(key);

    public T LoadKey<T>(string key, T defaultValue) => Cache.Get(key, defaultValue);

    /// <summary>A number that has no narrower range is one that the game counts up.</summary>
    public int LoadKey(string key, int defaultValue) => LoadKey(key, defaultValue, least: 0, MostCounted);

    /// <summary>A number out of its range becomes the nearest within.</summary>
    public int LoadKey(string key, int defaultValue, int least, int most) => Math.Clamp(Cache.Get(key, defaultValue), least, most);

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

    /// <inheritdoc cref="HasKey{T}"/>
    public bool HasKeyOnPreferences<T>(string key) => preferencesStore.Has<T>(key);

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

    public void SaveSettings(bool savingFeedback) => WithSign(savingFeedback, StoreCachedFile);

    public void RaiseOnStarSaveEvent() => OnStartSave.Raise();

    public void RaiseOnStopSaveEvent() => OnStopSave.Raise();

    public void PerformSave()
    {
        if (saveGameRequested)
            StoredCachedFileInternal();
        if (saveConfigRequested)
            isConfigUnsaved = !storage.Save(PreferencesFileName, preferencesStore);
        saveGameRequested = false;
        saveConfigRequested = false;
    }

    /// <summary>Erases the player's game, in memory and on the disk. If the disk refuses, memory keeps the game too.</summary>
    public bool DeleteFile()
    {
        var isDeleted = storage.Delete(SaveFileName);
        if (isDeleted)
            cacheStore?.Clear();
        return isDeleted;
    }

    public bool DeleteBackupFile() => storage.Delete(SaveBackupFileName);

    /// <summary>Without a saved game, the last copy stays.</summary>
    public void StoreBackupFile()
    {
        if (storage.Has(SaveFileName))
            storage.Save(SaveBackupFileName, storage.Load(SaveFileName));
    }

    public bool TryToRestoreBackupFile() => storage.Has(SaveBackupFileName) && storage.Save(SaveFileName, storage.Load(SaveBackupFileName));

    /// <summary>What was saved in the very last step is not lost, and what the disk refused earlier gets a last try.</summary>
    public void Dispose()
    {
        saveGameRequested |= isGameUnsaved;
        saveConfigRequested |= isConfigUnsaved;
        PerformSave();
    }

    private SaveSystem WithPreferences()
    {
        if (hasPreferences)
            return this;
        hasPreferences = true;
        Initialize();
        CreatePreferences();
        return this;
    }

    /// <summary>The player sees the sign of saving.</summary>
    private void WithSign(Action save)
    {
        OnStartSave.Raise();
        save();
        OnStopSave.Raise();
    }

    private void WithSign(bool isShown, Action save)
    {
        if (isShown)
            WithSign(save);
        else
            save();
    }

    /// <summary>The cloud's copy wins whenever it can be read, even an empty one.</summary>
    private void OnGameDataLoaded(bool success, string? text)
    {
        if (success && ReadCloudCopy(text!) is { } cloudCopy)
        {
            Debug.Log($"[AndroidManager] Loading Sucefull/ SaveRaw data: {text}");
            cacheStore = cloudCopy;
            isGameUnsaved = !storage.Save(SaveFileName, cacheStore);
        }
        else
        {
            cacheStore = storage.Load(SaveFileName);
            Debug.Log("[AndroidManager] Error loading game data");
        }
        services.IsLoaded = true;
    }

    private static KeyStore? ReadCloudCopy(string text)
    {
        try
        {
            return text == "" ? new() : KeyStore.Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void StoredCachedFileInternal()
    {
        if (!services.IsLoaded)
        {
            Debug.Log("[AndroidManager] Trying to save on Android before cloud save being loaded");
            return;
        }
        if (cacheStore is null || isSavingStopped)
            return;
        var text = cacheStore.ToString();
        services.SaveGameData(text, (success, result) => LogCommit(success, result, text));
        isGameUnsaved = !storage.Save(SaveFileName, cacheStore);
    }

    private static void LogCommit(bool success, string result, string text)
    {
        if (!success)
        {
            Debug.Log($"[AndroidManager] Save Error! Failed with result: {result}");
            return;
        }
        Debug.Log("[AndroidManager] Saving game data {save}: " + text);
        Debug.Log($"[AndroidManager] Save successful. Result: {result}");
    }
}
