namespace Ondrel;

/// <summary>
/// Settings under text keys, kept in memory. All of them are written together, into a slot of their own, whenever somebody
/// saves. A value is given back only as the kind that it was stored as.
/// </summary>
public static class ZRPreferences
{
    public const string AllGameSettingsBinarySlotName = "ZRReservedGameSettings";

    private const string GameSettingsKey = AllGameSettingsBinarySlotName;

    public static readonly SaveMetaData AllGameSettingsBinarySlotMetaData = new("Game Settings", "OptSubTitle", "OptDescription");

    private static IZRPlatformPersistency Persistency => ZRPlatformManager.Instance.Persistency;

    /// <summary>Loaded by whoever asks first, so that no save can empty the slot.</summary>
    private static Dictionary<string, object> DataDic
    {
        get
        {
            var store = World.Current.Get<Store>();
            if (store.Values is null)
                LoadPrefsData();
            return store.Values!;
        }
    }

    public static void Init(ZRCore core)
    {
        core.OnRequestQuit += SaveBeforeQuit;
        LoadPrefsData();
    }

    /// <summary>Without a slot, or with one that can't be read, the store starts empty.</summary>
    public static void LoadPrefsData()
    {
        var (result, settings) = Persistency.LoadGameSettingsSync();
        World.Current.Get<Store>().Values = result == ZRLoadResult.Success && settings is not null ? settings : [];
    }

    public static void Save() => Persistency.SaveGameSettingsSync(DataDic);

    public static void SaveBeforeQuit(Action onFinished)
    {
        ZRPlatformPersistency.Instance.FinishAll();
        Save();
        onFinished();
    }

    public static void DeleteAll()
    {
        DataDic.Clear();
        Save();
    }

    public static void DeleteKey(string key) => DataDic.Remove(key);

    public static bool HasKey(string key) => DataDic.ContainsKey(key);

    public static float GetFloat(string key, float defaultValue = 0) => Get(key, defaultValue);

    public static int GetInt(string key, int defaultValue = 0) => Get(key, defaultValue);

    public static string GetString(string key, string defaultValue = "") => Get(key, defaultValue);

    public static void SetFloat(string key, float value) => DataDic[key] = value;

    public static void SetInt(string key, int value) => DataDic[key] = value;

    public static void SetString(string key, string value) => DataDic[key] = value;

    public static bool HasGameSettings() => HasKey(GameSettingsKey);

    public static void SetGameSettings(List<string> allLines)
    {
        DataDic[GameSettingsKey] = allLines;
        Save();
    }

    public static List<string> GetGameSettings() => (List<string>)DataDic[GameSettingsKey];

    private static T Get<T>(string key, T defaultValue)
        where T : notnull => DataDic.TryGetValue(key, out var value) ? (T)value : defaultValue;

    private sealed class Store
    {
        public Dictionary<string, object>? Values { get; set; }
    }
}
