/*
 * Works as a gauge whose level is the effect's own amount. Gaining the effect and raising it both
 * lead to EffectIncreased, which only gives feedback below the threshold; from there on it
 * activates the omen logic and removes the effect.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A gauge that corrupts when it is full, and is then empty again.</summary>
public sealed class CorruptedAstriumEffect : EnemyEffect
{
    [Range(1)]
    public int AmountToTriggerCorruptedAstrium { get; init; } = 1;

    /// <summary>Whom it corrupts.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    public int CorruptAmount { get; init; }

    /// <summary>Only quoted in the description.</summary>
    public CorruptAction CorruptAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    /// <summary>
    /// The first gain can already reach the threshold, so it takes the same path as a later one.
    /// </summary>
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        EffectIncreased(effectAmount, owner, source);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        // With a threshold of 3, amounts of 1 and 2 only give feedback. An amount of 5 triggers
        // once, and the 2 above the threshold are lost with the removal.
        if (effectAmount < AmountToTriggerCorruptedAstrium)
        {
            PlayEffectActivationSFX();
            SpawnVFXOn(owner);
            return;
        }
        OmenLogic.ActivateOmen(battleAction: null, CorruptAmount);
        PopUp(owner);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
        PlaySecondEffectActivationSFX();
        SpawnSecondVFXOn(owner);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var full = $"{AmountToTriggerCorruptedAstrium}";
        return Texts.GetLocalizedWhenReachEffectActivateBaseFormatted(full, this, CorruptAction.GetActionDescription(CorruptAmount), full);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        OmenLogic?.CheckBlessingCast(check, action: null, nameof(OmenLogic));
    }
}
