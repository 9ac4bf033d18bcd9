/*
 * Holds shared waits for routines and finds data assets by key or name, writing a log line before
 * and after each lookup.
 */
namespace Ondrel;

public static class ZRUtils
{
    public static readonly Wait EndOfFrameWait = Wait.EndOfStep,
        QuarterSecondWait = Wait.Seconds(.25);

    /// <summary>
    /// Must stand below QuarterSecondWait: static fields are set in textual order, and above it the
    /// array would take an unset value.
    /// </summary>
    private static readonly Wait[] ShortWaits = [Wait.Seconds(0), Wait.Seconds(.1), Wait.Seconds(.15), Wait.Seconds(.2), QuarterSecondWait];

    public static Wait RandomShortWait => ShortWaits[World.Current.Random.Free.Int(0, ShortWaits.Length)];

    public static T? LoadAssetReferenceAssetSync<T>(string key)
        where T : DataAsset
    {
        Debug.Log($"{nameof(LoadAssetReferenceAssetSync)} resKey:{key} START");
        var asset = World.Current.Assets.Find<T>(key);
        Debug.Log($"{nameof(LoadAssetReferenceAssetSync)} resKey:{key} END");
        return asset;
    }

    /// <summary>Assets of different classes may share a name. None at all is answered with nothing.</summary>
    public static IReadOnlyList<T>? LoadAssetReferenceAssetsSync<T>(string key)
        where T : DataAsset
    {
        Debug.Log($"{nameof(LoadAssetReferenceAssetsSync)} resKey:{key} START");
        // Compares names exactly, case included; with no match the caller gets null rather than an
        // empty list.
        T[] assets = [.. World.Current.Assets.All<T>().Where(asset => asset.Name == key)];
        Debug.Log($"{nameof(LoadAssetReferenceAssetsSync)} resKey:{key} END");
        return assets.Length > 0 ? assets : null;
    }
}
