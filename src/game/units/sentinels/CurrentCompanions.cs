namespace Ondrel;

/// <summary>The sentinels of the run.</summary>
public sealed class CurrentCompanions : DataAsset
{
    public static CurrentCompanions Instance => World.Current.Get<CurrentCompanions>();

    /// <summary>Those that stand in the battle, unbroken.</summary>
    public List<SceneObject> ActiveCompanions { get; } = [];

    /// <summary>Those that are broken and wait for their repair.</summary>
    public List<SceneObject> DecayedCompanions { get; } = [];

    public bool HasCompanions => ActiveCompanions.Count + DecayedCompanions.Count > 0;

    public bool IsAnyMustUseDice() => false;

    public bool IsAnyPlayableNonMustUseActions() => false;

    public void EndOfBattleInitialize() { }
}
