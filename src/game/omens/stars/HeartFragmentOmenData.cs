/*
 * Keeps the aura in step with the devotion orb, checking at the start of battle and whenever the
 * orbs move.
 */
namespace Ondrel;

/// <summary>The player carries a hypersensitive aura, except while the devotion orb is in the star.</summary>
public sealed class HeartFragmentOmenData : OmenData
{
    public StarAbility DevotionOrbStarAbility { get; init; } = null!;

    /// <summary>
    /// Used for the test and the removal, so it must be the effect that the omen's own action
    /// gives.
    /// </summary>
    public Effect HypersensitiveAuraEffect { get; init; } = null!;

    private bool IsDevoted => Constellation.Own.IsInStar(DevotionOrbStarAbility);

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(DuzuvOmensHandler.Instance.HeartFragmentMovingAction, OnOrbsMoved);
        Subscribe(DuzuvOmensHandler.Instance.HeartFragmentStartOfBattleAction, OnStartOfBattle);
    }

    private void OnOrbsMoved()
    {
        if (IsDevoted)
            Player.Effects.RemoveEffect(HypersensitiveAuraEffect);
        else if (!Player.Effects.IsEffectActive(HypersensitiveAuraEffect))
            ActivateOmen(target: null);
    }

    private void OnStartOfBattle()
    {
        if (!IsDevoted)
            ShowThenFire();
    }
}
