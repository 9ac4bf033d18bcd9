using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Gives a unit as much again of what it has.</summary>
public sealed class DoubleEffectsAction : BattleAction
{
    /// <summary>Whichever of them the unit has, the first is what it gains.</summary>
    public IReadOnlyList<Effect> ActionDoubleEffects { get; init; } = [];

    /// <summary>For a unit without them.</summary>
    public DefaultEffectAction? NothingToDoubleEffectAction { get; init; }

    public int NothingToDoubleEffectActionAmount { get; init; }

    /// <summary>Comes along, as much as the action is worth.</summary>
    public Effect? FortifyEffect { get; init; }

    /// <summary>For a face without a value.</summary>
    public int FortifyAmount { get; init; }

    /// <summary>Seconds in which the visual effect is seen before anything happens. With zero it all happens at once.</summary>
    public float VfxDelay { get; init; }

    public bool EnableScreenShake { get; init; }

    public float ScreenShakePower { get; init; } = .2f;

    public float ScreenShakeDuration { get; init; } = .2f;

    /// <summary>The action's own visual effect stands in for that of the gain, whenever the player sees it.</summary>
    public bool DisableGainingEffectVFXAndSFX { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new DoubleEffectsCustomDescription();

    public override void CastTarget(SceneObject target, SceneObject? source) => CastTargetAmount(target, FortifyAmount, source);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (IsDelayedByVFX(VfxDelay))
        {
            Queue.EnqueueAction(DoubleLater(target, amount, source));
            return;
        }
        States.TryEnterNoInteractionState();
        foreach (var effect in ActionDoubleEffects)
        {
            var had = Announce(effect, target);
            Double(had, target, amount, source);
        }
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }

    private IEnumerator DoubleLater(SceneObject target, int amount, SceneObject? source)
    {
        foreach (var effect in ActionDoubleEffects)
        {
            var had = Announce(effect, target);
            if (had > 0)
                yield return Wait.Seconds(VfxDelay);
            Double(had, target, amount, source);
        }
    }

    private int Announce(Effect effect, SceneObject target)
    {
        var had = target.Effects.IsEffectActiveGetAmount(effect);
        if (had <= 0)
            return 0;
        ShowOn(target);
        return had;
    }

    private void Double(int had, SceneObject target, int fortifyAmount, SceneObject? source)
    {
        var effects = target.Effects;
        if (had > 0)
            effects.AddEffect(
                ActionDoubleEffects[0],
                had,
                gain: DisableGainingEffectVFXAndSFX && IsVFXEnabled() ? EffectGain.NameOnly : EffectGain.Usual
            );
        else if (NothingToDoubleEffectAction is { } otherwise)
            otherwise.CastTargetAmount(target, NothingToDoubleEffectActionAmount, source);
        else
            return;
        if (FortifyEffect is not null)
            effects.AddEffect(FortifyEffect, fortifyAmount);
        if (had > 0 && EnableScreenShake)
            ScreenShake.Instance.OnScreenShake.Raise(ScreenShakePower, ScreenShakeDuration);
    }
}
