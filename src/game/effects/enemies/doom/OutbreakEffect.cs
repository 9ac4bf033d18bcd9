/*
 * Watches the owner's corruption each time it is activated, and trades itself for doom once half
 * or less is left. ActivateEffect only compares and queues; BreakOut checks again when its turn
 * comes, shows the rage, casts the doom and removes the effect. The effect's amount is the doom
 * that is gained.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Turns into doom once its owner is purified to half of its corruption.</summary>
public sealed class OutbreakEffect : EnemyEffect
{
    public DefaultEffectAction DoomAction { get; init; } = null!;

    public float DelayToDoom { get; init; }

    public float ScreenShakePower { get; init; }

    public float ScreenShakeDuration { get; init; }

    public float EnemyShakePower { get; init; }

    public float EnemyShakeDuration { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        var stats = owner.Corruption;
        // With a maximum of 100, corruption of 50 or less queues the outbreak, 51 to 66 makes the
        // icon blink as a warning, and more does nothing.
        if (stats.CurrentCorruption <= Threshold(owner))
            Queue.EnqueueAction(BreakOut(effectAmount, owner));
        else if (stats.CurrentCorruption <= (int)stats.MaxCorruption * 2 / 3)
            owner.Effects.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
        return UNCHANGED;
    }

    /// <summary>Without an owner there is no number for the half.</summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var gain = Texts.GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(DoomAction.Effect, amount);
        // The bracketed number is cut out in both its plain and its full-width form. The empty
        // first argument keeps the gain in the second place of the text.
        return owner is null || amount < 0
            ? SmartText.Format(GetLocalizedDescription().Replace(" ({0})", "").Replace("（{0}）", ""), "", gain)
            : Describe(Threshold(owner), gain);
    }

    /// <summary>
    /// The cast comes before the division, so the half is rounded down: 75 gives 37.
    /// </summary>
    private static int Threshold(SceneObject owner) => (int)owner.Corruption.MaxCorruption / 2;

    private IEnumerator BreakOut(int amount, SceneObject owner)
    {
        var effects = owner.Effects;
        // Several activations below the half can each queue an outbreak. The first to finish
        // removes the effect, and those that start after it end here.
        if (!effects.IsEffectActive(this))
            yield break;
        yield return Wait.Seconds(.2);
        if (owner.Corruption.IsDefeated())
            yield break;
        PopUp(owner);
        if (IsVFXEnabled())
            ShowRage(owner);
        yield return Wait.Seconds(IsVFXEnabled() ? DelayToDoom : .4);
        // The rage is seen for as long as its doom lasts, and protection will keep the doom off.
        if (effects.IsEffectActive(EffectsList.Instance.ProtectionEffect))
            StoreLastingVFX(owner);
        DoomAction.CastTargetAmount(owner, amount, source: null);
        effects.RemoveEffect(this, activateFeedback: false);
        yield return Wait.Seconds(.2);
    }

    private void ShowRage(SceneObject owner)
    {
        PlayEffectActivationSFX();
        ShowLastingVFX(owner);
        ScreenShake.Instance.OnScreenShake.Raise(ScreenShakePower, ScreenShakeDuration);
        if (owner.SpriteControl.AnimationSkeletonTransform is { } body)
            RoutineUtility.ShakeRoutine(RoutineHost.Instance, body, EnemyShakeDuration, EnemyShakePower);
    }
}
