namespace Tallbrook.Platforms;

/// <summary>Settings that can be put in force as a whole, and taken back.</summary>
public abstract class Configuration : DataAsset
{
    public abstract void Activate();

    public abstract void Deactivate();
}
