/*
 * Casts actions that need no unit: one logic passes the value on, the other leaves it out, and
 * both need an action that is not null.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class BattleActionNoTargetAmountOmenLogic : OmenLogic
{
    public override CastAim Aim => CastAim.Nobody;

    protected override void Activate(OmenCast cast) => cast.Action!.CastAmount(cast.Value, cast.Source);
}

/// <summary>For actions that have no value.</summary>
public sealed class BattleActionNoTargetOmenLogic : OmenLogic
{
    public override CastAim Aim => CastAim.Nobody;

    protected override void Activate(OmenCast cast) => cast.Action!.Cast(cast.Source);
}
