/*
 * Refills the owner's doom up to the effect's amount, then raises that amount, so that the next
 * refill reaches higher. Initialize starts the first refill at once on the routine host, while
 * ActivateEffect hands later ones to the queue; both run ResetDoomRoutine. DecreaseDoom works the
 * other way: it takes doom off and changes the idle clip to suit. The clip depends on the share of
 * doom left, measured against the effect's starting amount. Once decline stands at its last step,
 * the refill empties the effect instead of raising it.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Fills its owner's doom up to its amount after every turn, and grows. Purifying takes the doom off again, and the
/// owner's body shows how much is left.
/// </summary>
public sealed class AphoticInstinctEffect : EnemyEffect
{
    /// <summary>With this much decline, the owner has one more turn to act in.</summary>
    private const int LastDecline = 2;

    public DefaultEffectAction DoomAction { get; init; } = null!;

    /// <summary>What the effect grows by, for each step of difficulty.</summary>
    public IReadOnlyList<int> DoomPerTurnAmount { get; init; } = [];

    public float DelayBeforeAnimation { get; init; }

    public float DelayToVFX { get; init; }

    public float DelayToScreenShake { get; init; }

    public float ShakePower { get; init; } = .1f;

    public float ShakeDuration { get; init; } = .3f;

    public float DelayBetweenDoomAndAphoticInstinct { get; init; }

    public float DelayAfterAnimation { get; init; }

    public float DelayToLosingAllDoomSFX { get; init; }

    private Effect DoomEffect => DoomAction.Effect;

    public int GetCurrentDifficultyLevelDoomPerTurnAmount() => CorruptedAnimalData.AtCurrentLevel(DoomPerTurnAmount);

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        RoutineHost.Instance.Run(ResetDoomRoutine(owner, effectAmount));

    /// <summary>
    /// The amount is fixed when the routine is created, but the doom is read only when the refill
    /// lands.
    /// </summary>
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.SetAphoticInstinctAction(ResetDoomRoutine(owner, effectAmount));
        return UNCHANGED;
    }

    /// <summary>
    /// Doom has to be active on entry, so the closing check is true only when this very call took
    /// the last of it, and the sound of losing it is not repeated by later calls.
    /// </summary>
    public void DecreaseDoom(UnitEffects unitEffects, int amount)
    {
        if (!unitEffects.IsEffectActive(DoomEffect))
            return;
        unitEffects.DecreaseEffect(DoomEffect, amount);
        // The owner goes on breathing where the last clip had got to.
        var figure = unitEffects.Object.SpriteControl.Skeleton?.Figure;
        var time = figure?.Time ?? 0;
        // The clip is chosen from the doom that is left, so this has to follow the decrease. The
        // time is read before the change of clip and put back after it.
        PlayAnimation(unitEffects, "Idle", AnimationChangeType.StayInTheNewAnimationLooping);
        figure?.Time = time;
        if (!unitEffects.IsEffectActive(DoomEffect))
            InvokeAlternatives.InvokeNowOrLater(DelayToLosingAllDoomSFX, PlaySecondEffectActivationSFX);
    }

    public void PlayAnimation(UnitEffects unitEffects, string prefix, AnimationChangeType change, Action? afterAnimationAction = null)
    {
        var type = GetAnimationType(unitEffects, prefix);
        unitEffects.Object.SpriteControl.PlayAnimationForcedIfSpecificAnimationIsNotPlaying(type, type, change, afterAnimationAction);
    }

    /// <summary>The clip that fits how much doom is left, of those that begin like this.</summary>
    public AnimationType GetAnimationType(UnitEffects unitEffects, string prefix)
    {
        // The cast to float keeps the fraction. With a starting amount of 30, doom of 20 gives .67
        // and no suffix, 15 gives .5 and "1", 5 gives .17 and "2", and none gives "3".
        var share = unitEffects.IsEffectActiveGetAmount(DoomEffect) / (float)StartingAmountOf(unitEffects.Object, otherwise: 1);
        var stage = share switch
        {
            > .66f => "",
            > .33f => "1",
            > 0 => "2",
            _ => "3",
        };
        // Prefix and suffix together must name a member of AnimationType, such as "Idle2"; a name
        // that does not parse plays Starting.
        return Enum.TryParse<AnimationType>(prefix + stage, out var type) ? type : AnimationType.Starting;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var growth = GetCurrentDifficultyLevelDoomPerTurnAmount();
        // Initialize has already filled up to the starting amount and added the growth, so the
        // first refill at a turn's end is the sum: 20 with a growth of 5 gives 25. A negative
        // amount is passed on as it is.
        var firstRefill = amount < 0 ? amount : StartingAmountOf(owner, amount) + growth;
        // Outside a battle the next doom is named without a number. In battle it is left out once
        // decline is below LastDecline, as no refill is to come.
        var outlook =
            owner is null || !GameScenesUtils.IsBattleScene() ? NextTurnDoom(EffectsValues.NO_VALUE)
            : DeclineOf(owner) < LastDecline ? ""
            : NextTurnDoom(amount);
        return Describe(Texts.GetLocalizedString("AtTheEndOfItsTurn"), InText(firstRefill), growth, outlook);

        static string NextTurnDoom(int doom) => "\n" + Texts.Format("NextTurnDoom", InText(doom));
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(DoomPerTurnAmount.Count > 0, "The effect grows by some amount", nameof(DoomPerTurnAmount));
    }

    private static int DeclineOf(SceneObject owner) =>
        owner.Effects.IsEffectActiveGetAmount(CorruptedAnimalEffectsList.Instance.DeclineEffect);

    private IEnumerator ResetDoomRoutine(SceneObject owner, int amount)
    {
        var effects = owner.Effects;
        yield return Wait.Seconds(DelayBeforeAnimation);
        InvokeAlternatives.InvokeNowOrLater(DelayToVFX, () => SpawnVFXOn(owner));
        PlayEffectActivationSFX();
        PlayAnimation(effects, "Skill", AnimationChangeType.StayInTheNewAnimationNotLooping, () =>
            owner.SpriteControl.PlayAnimationForced(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping)
        );
        yield return Wait.Seconds(DelayToScreenShake);
        // Only the missing part is cast: with an amount of 20 and 5 doom left, 15 are added. Doom
        // above the amount would make this negative, so it is held at 0 and nothing is taken away.
        DoomAction.CastTargetAmount(owner, Math.Max(0, amount - effects.IsEffectActiveGetAmount(DoomEffect)), source: null);
        ScreenShake.Instance.OnScreenShake.Raise(ShakePower, ShakeDuration);
        if (DeclineOf(owner) == LastDecline)
            // There will be no other refill, and the icon says so with a zero.
            effects.IsEffectActiveGetEffectInstance(this)?.DecreaseEffect(amount);
        else
        {
            yield return Wait.Seconds(DelayBetweenDoomAndAphoticInstinct);
            // The growth comes after the cast, so it counts for the next refill and not for this
            // one.
            effects.AddEffect(this, GetCurrentDifficultyLevelDoomPerTurnAmount());
        }
        yield return Wait.Seconds(DelayAfterAnimation);
    }
}
