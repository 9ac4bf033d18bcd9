namespace Ondrel;

/// <summary>The sentinels of the run.</summary>
public sealed class CurrentCompanions : DataAsset
{
    public static CurrentCompanions Instance => World.Current.Get<CurrentCompanions>();

    /// <summary>Those that stand.</summary>
    public List<SceneObject> ActiveCompanions { get; } = [];
}
