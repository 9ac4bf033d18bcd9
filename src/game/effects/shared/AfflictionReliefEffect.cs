/*
 * Corrupts or purifies its owner by the effect's amount, with Affliction choosing which.
 * ActivateEffect queues AfflictionReliefRoutine, which acts after a short wait, while
 * OptionalActivateEffect acts at once; both meet in AfflictionReliefDefaultActivation. Relief then
 * loses one point through the owner's effects, and affliction keeps its amount. Affliction and
 * relief share one place on the unit, so a first gain or a removal of either moves the visuals of
 * both.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Corrupts its owner at the end of every turn, or purifies the owner and is a little less each time.</summary>
public sealed class AfflictionReliefEffect : Effect
{
    public bool Affliction { get; init; }

    /// <summary>How far from the unit's middle the two visuals stand while the unit carries both effects.</summary>
    public float AfflictionXPosition { get; init; } = -.5f;

    /// <inheritdoc cref="AfflictionXPosition"/>
    public float ReliefXPosition { get; init; } = .5f;

    protected override bool HasOwnText => false;

    private static AchievementData ThisisFineAchievementData => AssetsReference.Asset<AchievementData>();

    /// <summary>German says first what happens, and then when.</summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        // German puts the time clause after the result, so both clauses are cut and joined
        // differently below.
        var isGerman = World.Current.Get<LocalizationSettings>().SelectedLanguage == LanguagesIndexes.GERMAN_INDEX;
        // A blessing has relief act before its enemy does.
        var isEarly = !Affliction && IsEnemy(owner) && RavaviOmensHandler.Instance.TaintedKhepreshOmenAction.IsHeld;
        var when = Texts.GetLocalizedString(isEarly ? "AtTheEndOfYourTurn" : "AtTheEndOfItsTurn");
        // The doubled number is shown so that the text agrees with the hit: 3 affliction on an
        // enemy reads as 6 while the omen is held.
        var what = Texts.GetLocalizedEffectOwnerReceiveFormatted(!Affliction, InText(IsDoubled(owner) ? amount * 2 : amount));
        // Drops the last character and the capital, so that the clause can stand inside a
        // sentence.
        if (isGerman)
            when = when[..^1].LowercaseFirst();
        if (!Affliction)
            return Texts.GetLocalizedConditionActivationThenDecreaseFormatFormatted(
                isGerman ? what[..^1] : when,
                isGerman ? when : what[..^1],
                this,
                1
            );
        return isGerman ? $"{what[..^1]} {when}." : Texts.GetLocalizedOpening("AtTheEndOfItsTurn") + what;
    }

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        // A first gain gives the same feedback and sets off the same reactions as a later one;
        // only the placing of the visuals is extra.
        EffectIncreased(effectAmount, owner, source);
        SetReliefAndAfflictionActivePosition(owner);
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        SpawnActivationAndApplyVFX(owner);
        // Outside a battle only the sound and visuals are played.
        if (BattleHandler.InstanceOrNull is not { } battle)
            return;
        if (Affliction)
        {
            battle.PlayerEffects?.IsSoulStigmaEffectActiveWithActivation();
            ThisisFineAchievementData.Unlock();
        }
        else if (battle.IsSourceCompanions(owner))
            RavaviOmensHandler.Instance.GoddessCartoucheOmenAction.Call();
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The amount is fixed when the routine is queued, not when it runs.
        Queue.EnqueueAfflictionReliefHealbotForcefulStreamAction(AfflictionReliefRoutine(effectAmount, owner));
        // The routine takes relief's point itself later, so a lowered amount returned here would
        // count the loss twice.
        return UNCHANGED;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        base.RemoveEffect(effectAmount, owner);
        // Lets the visual that stays go back to the middle, once this effect no longer counts as
        // active.
        SetReliefAndAfflictionActivePosition(owner);
    }

    /// <summary>An action makes it act at once.</summary>
    public override int OptionalActivateEffect(int effectAmount, SceneObject owner)
    {
        AfflictionReliefDefaultActivation(effectAmount, owner);
        if (!Affliction)
            owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1);
        return UNCHANGED;
    }

    private IEnumerator AfflictionReliefRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.3);
        AfflictionReliefDefaultActivation(amount, owner);
        yield return Wait.Seconds(.5);
        // Affliction loses no point, so it also skips the closing wait.
        if (Affliction)
            yield break;
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1);
        yield return Wait.Seconds(.5);
    }

    private void AfflictionReliefDefaultActivation(int amount, SceneObject owner)
    {
        PopUpSilently(owner);
        SpawnActivationAndApplyVFX(owner);
        var stats = owner.Corruption;
        // Can only be true for affliction on an enemy, so relief passes through with its plain
        // amount.
        if (IsDoubled(owner))
        {
            RavaviOmensHandler.Instance.EtherealPlumeOmenAction.Call();
            amount *= 2;
        }
        if (!Affliction)
            stats.Purify(amount, modifier: CorruptionPurifyModifierEnum.AFFLICTIONRELIEF);
        else
            stats.Corrupt(amount, modifier: CorruptionPurifyModifierEnum.AFFLICTIONRELIEF);
    }

    /// <summary>A blessing makes affliction worse for enemies.</summary>
    private bool IsDoubled(SceneObject? owner) =>
        Affliction && IsEnemy(owner) && RavaviOmensHandler.Instance.EtherealPlumeOmenAction.IsHeld;

    /// <summary>
    /// An enemy is known by the type of its corruption stats. Without an owner the answer is false,
    /// so a text shown for nobody is never doubled.
    /// </summary>
    private static bool IsEnemy(SceneObject? owner) => owner?.Corruption is CorruptedAnimalCorruptionStats;

    private void SpawnActivationAndApplyVFX(SceneObject owner)
    {
        PlayEffectActivationSFX();
        SpawnSecondVFXOn(owner);
        VFXHandler
            .InstanceOrNull?.GetVFXInstanceFromVFXHolders(owner, this)
            ?.VFXInstance.Get<ParticleEmissionController>()
            ?.RewindParticles();
    }

    /// <summary>A unit with affliction and relief shows them side by side.</summary>
    private void SetReliefAndAfflictionActivePosition(SceneObject owner)
    {
        // Both effects are looked up, because either may be the one that came or went. The offsets
        // are read from the instance that was called, so both assets need the same pair.
        var affliction = EffectsList.Instance.AfflictionEffect;
        var relief = EffectsList.Instance.ReliefEffect;
        var hasBoth = owner.Effects.IsEffectActive(affliction) && owner.Effects.IsEffectActive(relief);
        affliction.SetVFXLocalXPosition(owner, hasBoth ? AfflictionXPosition : 0);
        relief.SetVFXLocalXPosition(owner, hasBoth ? ReliefXPosition : 0);
    }

    private void SetVFXLocalXPosition(SceneObject owner, float x)
    {
        // Counts from the owner's position and not from the visual's own, so repeated calls don't
        // add up.
        if (VFXHandler.InstanceOrNull?.GetVFXInstanceFromVFXHolders(owner, this) is { VFXInstance: var visual })
            visual.Transform.Position = GetVFXOwnerPosition(owner) + Vector3.UnitX * x;
    }
}
