using System.Globalization;

namespace Ondrel;

/// <summary>Keeps small files among the preferences, for a platform where a game may write nowhere else.</summary>
public static class ZRPreferencesFiles
{
    private const string DraftSuffix = ".tmp",
        TimestampPrefix = "timestamp_";

    public static byte[] Read(string path) =>
        ZRPreferences.HasKey(path) ? Convert.FromBase64String(ZRPreferences.GetString(path)) : throw new FileNotFoundException(null, path);

    /// <summary>Lengthens the file, which is there for good at once.</summary>
    public static void Append(string path, byte[] bytes)
    {
        byte[] before = ZRPreferences.HasKey(path) ? Read(path) : [];
        Store(path, path, [.. before, .. bytes]);
        ZRPreferences.Save();
    }

    /// <summary>The new file stands beside the old one until somebody moves it there, and until the next save only in memory.</summary>
    public static void WriteDraft(string path, byte[] bytes) => Store(path, path + DraftSuffix, bytes);

    private static void Store(string path, string entry, byte[] bytes)
    {
        ZRPreferences.SetString(entry, Convert.ToBase64String(bytes));
        ZRPreferences.SetString(TimestampPrefix + path, DateTime.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
    }
}
