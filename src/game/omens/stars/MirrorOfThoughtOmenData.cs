/*
 * Gains penitence burst on activations of the karmic orb and drops it when the orb is deactivated.
 * The two subscriptions belong together: without the second, the effect would outlast the orb's
 * stay.
 */
namespace Ondrel;

/// <summary>Gathers penitence burst for as long as the karmic orb stays in the star.</summary>
public sealed class MirrorOfThoughtOmenData : OmenData
{
    public KarmicOrbStarAbility KarmicOrbStarAbility { get; init; } = null!;

    public PenitenceBurstEffect PenitenceBurstEffect { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(DuzuvOmensHandler.Instance.MirrorOfThoughtOmenAction, OnKarmicOrbActivated);
        Subscribe(DuzuvOmensHandler.Instance.OnDeactivatingKarmicOrbMirrorOfThoughtOmenAction, () =>
            Player.Effects.RemoveEffect(PenitenceBurstEffect)
        );
    }

    public override string OmenConvertedDescription() =>
        Texts.Format(OmenIDDescription, GetBaseDescription(), Texts.GetLocalizedLoseAllEffect(PenitenceBurstEffect).LowercaseFirst());

    /// <summary>
    /// An activation alone is not enough; the orb must also be in the player's star at that moment,
    /// otherwise nothing is gained.
    /// </summary>
    private void OnKarmicOrbActivated()
    {
        if (Constellation.Own.IsInStar(KarmicOrbStarAbility))
            ActivateOmen(target: null);
    }
}
