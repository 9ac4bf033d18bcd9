namespace Ondrel.BattleActions;

/// <summary>Turns the ring by so many steps.</summary>
public sealed class MoveOrbsAction : BattleAction
{
    public bool MoveOrbsAntiClockwise { get; init; }

    /// <summary>The action turns the corrupted Duzuv's ring, not the player's.</summary>
    public bool EvilConstellation { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new MoveOrbsCustomDescription();

    public override void CastAmount(int amount, SceneObject? source) =>
        Constellation.Of(EvilConstellation).OnMoveOrbs.Raise(MoveOrbsAntiClockwise ? -amount : amount);
}

/// <summary>Every orb acts, so many times.</summary>
public sealed class EquivalentConjurationAction : BattleAction
{
    protected override CustomBattleActionDescription DefaultDescription => new CastOrbCustomDescription();

    public override void CastAmount(int amount, SceneObject? source) => Constellation.Own.OnActivateAllStarsAbilities.Raise(amount);
}

/// <summary>So many times an orb acts, each time picked anew.</summary>
public sealed class UnstableConjurationAction : BattleAction
{
    protected override CustomBattleActionDescription DefaultDescription => new CastOrbCustomDescription();

    public override void CastAmount(int amount, SceneObject? source) => Constellation.Own.OnActivateRandomStarAbility.Raise(amount);
}
