namespace Ondrel.Engine;

/// <summary>
/// A definition of the game's content, or a value that many share: one object per name and world, compared by identity.
/// Content gives the properties with <c>init</c> and those marked <see cref="StoredAttribute"/>.
/// </summary>
public abstract class DataAsset : IMortal
{
    public string Name { get; set; } = "";

    public bool IsDestroyed { get; private set; }

    /// <summary>For assets made while the game runs: every holder finds nothing from now on.</summary>
    public void Destroy() => IsDestroyed = true;

    public override string ToString() => Name;

    /// <summary>Rules that concern more than one field, for the checks of the content.</summary>
    protected internal virtual void Check(AssetCheck check) { }
}

/// <summary>An asset whose name serves wherever content needs a <typeparamref name="T"/>.</summary>
public interface IStandsFor<out T>
    where T : class
{
    /// <summary>Asked for before the asset knows more than its name.</summary>
    T Thing { get; }
}

public static class DataAssetCopies
{
    /// <summary>
    /// A run-time copy under the same name: it has lists and records of its own, shares other assets, and starts with
    /// fresh run-time values.
    /// </summary>
    public static T Copy<T>(this T asset)
        where T : DataAsset
    {
        var copy = (T)ClassShape.Of(asset.GetType()).Copy(asset);
        copy.Name = asset.Name;
        return copy;
    }
}
