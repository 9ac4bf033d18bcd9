/*
 * Three chants that reuse the inherited CastTarget and differ in what surrounds it: a draw before
 * it, more chanting after it, or a change to the player's effects before the action is cast.
 */
namespace Ondrel.BattleActions;

/// <summary>Draws as many dice as its face says.</summary>
public sealed class AuspiciousChantingAction : ChantingAction
{
    public DrawAction DrawAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new AuspiciousChantingCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        DrawAction.CastAmount(amount, source);
        CastTarget(target, source);
    }
}

/// <summary>The target's affliction feeds the song.</summary>
public sealed class WickedChantingAction : ChantingAction
{
    protected override CustomBattleActionDescription DefaultDescription =>
        new NonNormalChantingCustomDescription { GainAdditionalChantingForEach = true };

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        CastTarget(target, source);
        // Comes on top of what CastTarget has just added, and the affliction is read after the
        // purifying. A face of 2 against affliction 3 adds 6 more; without affliction nothing is
        // added.
        if (target.Effects.IsAfflictionActiveGetAmount() is > 0 and var affliction)
            AddChantingToPlayer(source, amount * affliction);
    }
}

/// <summary>The chanting die comes back for certain, and costs no sand.</summary>
public sealed class RewindChantingAction : ChantingAction
{
    protected override CustomBattleActionDescription DefaultDescription =>
        new NonNormalChantingCustomDescription { AppendActionDescription = true, AppendActionDescriptionWithNewParagraph = true };

    /// <summary>
    /// The chant itself stays as inherited; the chance must be set before it is cast.
    /// </summary>
    public override void BeforeActionCasted() => BattleHandler.Instance.PlayerEffects!.SetSandsOfTimeExtraChance(100);
}
