namespace Ondrel.Engine;

/// <summary>
/// A definition of the game's content, or a value that many share: one object per name and world, compared by identity.
/// </summary>
public abstract class DataAsset : IMortal
{
    public string Name { get; set; } = "";

    public bool IsDestroyed { get; private set; }

    /// <summary>For assets made while the game runs: every holder finds nothing from now on.</summary>
    public void Destroy() => IsDestroyed = true;

    public override string ToString() => Name;
}
