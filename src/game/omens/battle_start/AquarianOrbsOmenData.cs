namespace Ondrel;

/// <summary>Sets Duzuv's orbs going.</summary>
public sealed class AquarianOrbsOmenData : OnStartOfBattleOmenData
{
    /// <summary>Explained in the tooltip.</summary>
    public IReadOnlyList<StarAbility> StarAbilities { get; init; } = [];

    public override void ActivateOmen(SceneObject? target) => OmenChannels.Current.OnInitializeDuzuvOrbs.Raise();
}
