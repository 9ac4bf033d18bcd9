/*
 * Sends one cast to a whole group at once. Each logic picks its list of units and hands it to
 * OnAll, which casts the action over the list in the normal mode and, in a direct mode, goes
 * through the units' meters one by one.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class BattleActionAreaEnemyOmenLogic : DirectPurifyCorruptOmenLogic
{
    public override CastAim Aim => CastAim.Group;

    public List<SceneObject> GetTargets() => Enemies;

    protected override void Activate(OmenCast cast) => cast.OnAll(Enemies, DirectPurifyCorruptEnum);
}

/// <summary>On everybody.</summary>
public sealed class BattleActionAreaOmenLogic : DirectPurifyCorruptOmenLogic
{
    public override CastAim Aim => CastAim.Group;

    /// <summary>
    /// Quiet drops the caller's sound, and the modifier too unless the mode is DirectCorrupt.
    /// </summary>
    protected override void Activate(OmenCast cast) => Quiet(cast).OnAll(Everybody, DirectPurifyCorruptEnum);
}

public sealed class BattleActionAreaCompanionOmenLogic : OmenLogic
{
    public override CastAim Aim => CastAim.Group;

    protected override void Activate(OmenCast cast) => cast.OnAll(Companions);
}

/// <summary>On the sentinels and the player.</summary>
public sealed class BattleActionAreaAlliesOmenLogic : OmenLogic
{
    public override CastAim Aim => CastAim.Group;

    protected override void Activate(OmenCast cast) => cast.OnAll([.. Companions, Player!]);
}
