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
    private readonly SavedFile game = new(SaveFileName),
        preferences = new(PreferencesFileName);
    private Stage stage;

    /// <summary>The preferences are there from the first question on, since the window needs them before the game starts.</summary>
    public SaveSystem()
    {
        CreatePreferences();
        ZRComponentCallbackHooks.Instance.OnLateUpdateDelegate += PerformSave;
    }

    /// <summary>How far the saved game has come.</summary>
    private enum Stage
    {
        NotLoaded,

        /// <summary>It is in memory, or on its way there.</summary>
        Requested,

        /// <summary>The scene that is being left still knows it, and nothing that it saves may last.</summary>
        Erased,
    }

    public static SaveSystem Instance => World.Current.Get<SaveSystem>();

    /// <summary>Several keys are being saved: the player sees a sign for it.</summary>
    public VoidEvent OnStartSave { get; } = new();

    public VoidEvent OnStopSave { get; } = new();

    /// <summary>The saved game has been loaded once, from wherever. Nothing is saved before.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Where nobody has set the system up, as in a tool, the first key that is needed does so.</summary>
    private SavedFile SavedGame
    {
        get
        {
            SetUp();
            return game;
        }
    }

    private KeyStore Cache => SavedGame.Keys;

    /// <summary>Asks for the saved game, unless that has been done: a second load would lose what memory alone holds.</summary>
    public void SetUp()
    {
        if (stage == Stage.NotLoaded)
            CreateCache();
    }

    /// <summary>The saved game has been erased.</summary>
    public void StopSavingGame()
    {
        PerformSave();
        stage = Stage.Erased;
    }

    /// <summary>For the first scene of a world, and the first after an erase.</summary>
    public void StartSavingGame()
    {
        if (stage == Stage.Erased)
        {
            game.Clear();
            stage = Stage.NotLoaded;
        }
        SetUp();
    }

    /// <summary>Asks for the saved game, which takes the place of what memory holds once the games service has answered.</summary>
    public void CreateCache()
    {
        stage = Stage.Requested;
        services.LoadGameData(OnGameDataLoaded);
    }

    public void CreatePreferences() => preferences.Load();

    public bool HasKey(string key) => Cache.Has(key);

    /// <summary>Whether a load of this type would find something.</summary>
    public bool HasKey<T>(string key) => Cache.Has<T>(key);

    /// <summary>A missing key ends what the caller was doing.</summary>
    public T LoadKey<T>(string key) => Cache.Get<T>(key);

    public T LoadKey<T>(string key, T defaultValue) => Cache.Get(key, defaultValue);

    /// <summary>Without the flag it reaches the disk with the next key that has it.</summary>
    public void SaveKey<T>(string key, T value, bool saveAndStoreCache = false)
    {
        Cache.Set(key, value);
        game.IsDue |= saveAndStoreCache;
    }

    /// <summary>The keys leave the file at once, which stays as it is otherwise.</summary>
    public void DeleteKey(params ReadOnlySpan<string> keys) => SavedGame.Remove(keys);

    /// <summary>Has everything written at the end of this step.</summary>
    public void StoreCachedFile() => game.IsDue = true;

    public void SaveSettings(bool savingFeedback) => WithSign(savingFeedback, StoreCachedFile);

    /// <summary>Writes what is due, and with it whatever the disk has refused or lost before.</summary>
    public void PerformSave()
    {
        if (!game.IsDue && !preferences.IsDue)
            return;
        if (game.IsDue || game.IsUnsaved)
            StoredCachedFileInternal();
        if (preferences.IsDue || preferences.IsUnsaved)
            preferences.Write();
        game.IsDue = false;
        preferences.IsDue = false;
    }

    /// <summary>Whether the disk has all that was saved of the game. One that has refused is asked once more.</summary>
    public bool IsGameOnDisk()
    {
        game.IsDue |= game.IsUnsaved;
        PerformSave();
        return !game.IsUnsaved;
    }

    /// <summary>Erases the player's game, in memory and on the disk. If the disk refuses, memory keeps the game too.</summary>
    public bool DeleteFile() => game.Delete();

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
        game.IsDue |= game.IsUnsaved;
        preferences.IsDue |= preferences.IsUnsaved;
        PerformSave();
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
            game.Keys = cloudCopy;
            game.Write();
        }
        else
        {
            game.Load();
            Debug.Log("[AndroidManager] Error loading game data");
        }
        IsLoaded = true;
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
        if (!IsLoaded)
        {
            Debug.Log("[AndroidManager] Trying to save on Android before cloud save being loaded");
            return;
        }
        if (stage == Stage.Erased)
            return;
        var text = game.Keys.ToString();
        services.SaveGameData(text, (success, result) => LogCommit(success, result, text));
        game.Write();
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
