/*
 * Casts DoomAction at one randomly picked active unit on each activation. The strength is
 * DoomAmount, whatever effectAmount is, and the description quotes the same pair, so text and cast
 * agree.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Each virtue that the player uses freely dooms somebody.</summary>
public sealed class EldritchInfluenceEffect : EnemyEffect
{
    public DefaultEffectAction DoomAction { get; init; } = null!;

    public int DoomAmount { get; init; }

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        SpawnVFX(owner.Transform.Position);
        if (IsVFXEnabled())
            PlayEffectActivationSFX();
        // The owner only places the visual effect: the target comes from the seeded pick, and the
        // cast names no source.
        DoomAction.CastTargetAmount(CurrentActiveUnits.Instance.GetCurrentActiveUnits().PickRandom(seeded: true), DoomAmount, source: null);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.Format("WheneverPlayANonMandatoryVirtue", Clause(DoomAction, DoomAmount));
}
