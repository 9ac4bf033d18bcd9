/*
 * Holds actions that build one cast out of others: two or three effects in a row, an effect with a
 * draw, and a choice by brilliance. Each passes the same target and source on to the actions it is
 * made of, and decides only their order and amounts. The inner actions do the real work.
 */
namespace Ondrel.BattleActions;

/// <summary>Two actions on the same unit, each with the value of the cast or with one of its own.</summary>
public class GainTwoEffectsAction : BattleAction
{
    public BattleAction FirstEffectAction { get; init; } = null!;

    /// <summary>
    /// Null means the value of the cast. Zero is a value of its own and does replace it.
    /// </summary>
    public int? FirstEffectAmountToOverride { get; init; }

    public BattleAction SecondEffectAction { get; init; } = null!;

    public int? SecondEffectAmountToOverride { get; init; }

    /// <summary>It needs what this one needs.</summary>
    public StarRequirementAction? StarRequirementAction { get; init; }

    /// <summary>
    /// Without a star requirement the call yields null, which differs from false, so the cast is
    /// allowed.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue) => StarRequirementAction?.CheckConditionToBeCasted(actionValue) != false;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // The first effect is cast before the second, so the second meets a unit that the first
        // has already been cast on. With a cast of 3, no first override and a second override of
        // 1, the amounts are 3 and 1.
        FirstEffectAction.CastTargetAmount(target, FirstEffectAmountToOverride ?? amount, source);
        SecondEffectAction.CastTargetAmount(target, SecondEffectAmountToOverride ?? amount, source);
    }
}

/// <summary>
/// Adds a third effect after the two of the base class.
/// </summary>
public sealed class VolatileReactionAction : GainTwoEffectsAction
{
    public DefaultEffectAction ThirdEffectAction { get; init; } = null!;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        base.CastTargetAmount(target, amount, source);
        // The third effect has no override and gets the value of the cast, even where the first
        // two use their own.
        ThirdEffectAction.CastTargetAmount(target, amount, source);
    }
}

/// <summary>An effect, and new dice.</summary>
public sealed class ApplyEffectDrawDieAction : BattleAction
{
    public BattleAction EffectAction { get; init; } = null!;

    public DrawAction DrawAction { get; init; } = null!;

    public int DrawDiceAmount { get; init; } = 1;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // The number of dice is fixed by DrawDiceAmount and does not follow the amount, which goes
        // to the effect alone.
        DrawAction.CastAmount(DrawDiceAmount, source);
        EffectAction.CastTargetAmount(target, amount, source);
        SpawnVFX(GetVFXOwnerPosition(target), 3);
        if (IsVFXEnabled())
            PlaySFX();
    }
}

/// <summary>Something better happens to a player whose mind shines bright enough.</summary>
public sealed class CheckBrillianceAction : BattleAction
{
    private const int Enough = 50;

    public DefaultEffectAction ApplyEffectAction { get; init; } = null!;

    public DefaultEffectAction CriticalConfuseMultiplierEffectAction { get; init; } = null!;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // The amount is read with feedback switched off. Missing player effects give null, which
        // never reaches 50, and so lead to the ordinary effect.
        if (BattleHandler.Instance.PlayerEffects?.IsPlayerBrillianceGetAmount(activateFeedback: false) >= Enough)
            CriticalConfuseMultiplierEffectAction.CastTargetAmount(target, 1, source);
        else
            ApplyEffectAction.CastTargetAmount(target, amount, source);
    }
}
