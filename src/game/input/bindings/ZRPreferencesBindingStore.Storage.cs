/*
 * Reads and writes single texts by key, in one of two places chosen by the platform. The choice is
 * made anew on each call, so a change to PlatformStorageTypes counts from the next call on and
 * does not move what is already stored. Callers make their writes first and then call Flush once
 * for all of them.
 */
namespace Ondrel;

/// <summary>Where the texts go: to the settings of the platform, or to those of this computer.</summary>
public sealed partial class ZRPreferencesBindingStore
{
    private static SaveSystem SaveSystem => SaveSystem.Instance;

    /// <summary>
    /// Everything but Preferences leads to ZRPreferences, None included; it is
    /// IsEnabledForCurrentPlatform that tells None apart.
    /// </summary>
    private bool UsesPreferences => GetStorageTypeForCurrentPlatform() == StorageType.Preferences;

    private bool Has(string key) => UsesPreferences ? SaveSystem.Preference(key, "").Exists : ZRPreferences.HasKey(key);

    /// <summary>Empty for a key that is missing or holds no text.</summary>
    private string Read(string key)
    {
        if (UsesPreferences)
            return SaveSystem.Preference(key, "").Load();
        // A value of another type under this key raises the exception, and the caller then sees
        // the same empty text as for a missing key.
        try
        {
            return ZRPreferences.GetString(key);
        }
        catch (InvalidCastException)
        {
            return "";
        }
    }

    private void Write(string key, string value)
    {
        if (UsesPreferences)
            SaveSystem.Preference(key, "").Save(value);
        else
            ZRPreferences.SetString(key, value);
    }

    private void Flush()
    {
        if (UsesPreferences)
            SaveSystem.PerformSave();
        else
            ZRPreferences.Save();
    }

    /// <summary>Where each platform keeps bindings.</summary>
    public sealed class PlatformStorage
    {
        public StorageType Standalone { get; set; } = StorageType.ZRPreferences;

        public StorageType GameCoreXboxOne { get; set; } = StorageType.ZRPreferences;

        public StorageType GameCoreXboxSeries { get; set; } = StorageType.ZRPreferences;

        public StorageType PS4 { get; set; } = StorageType.ZRPreferences;

        public StorageType PS5 { get; set; } = StorageType.ZRPreferences;

        public StorageType Switch { get; set; } = StorageType.ZRPreferences;

        public StorageType Android { get; set; } = StorageType.ZRPreferences;

        public StorageType iOS { get; set; } = StorageType.ZRPreferences;

        public StorageType tvOS { get; set; } = StorageType.ZRPreferences;

        /// <summary>For a platform that has no entry of its own.</summary>
        public StorageType Default { get; set; } = StorageType.ZRPreferences;

        /// <summary>
        /// The single platforms are tried first. Desktop is a test on a group and comes after them,
        /// and Default takes the rest. XboxScarlett, for example, gives GameCoreXboxSeries.
        /// </summary>
        public StorageType Of(Platform platform) =>
            platform.Current switch
            {
                PlatformFlags.Android => Android,
                PlatformFlags.iOS => iOS,
                PlatformFlags.tvOS => tvOS,
                PlatformFlags.PS4 => PS4,
                PlatformFlags.PS5 => PS5,
                PlatformFlags.Switch => Switch,
                PlatformFlags.XboxOne => GameCoreXboxOne,
                PlatformFlags.XboxScarlett => GameCoreXboxSeries,
                _ when platform.Is(Platform.Desktop) => Standalone,
                _ => Default,
            };
    }
}
