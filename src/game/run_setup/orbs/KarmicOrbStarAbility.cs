/*
 * Chooses between the orb's own action and the purify of the crystallized memory, and signals the
 * mirror of thought when the orb acts and when it leaves the star. Both blessings belong to the
 * player, so the corrupted ring's orb skips them.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The orb that runs up a debt. Two blessings work through it, unless it is the oracle's.</summary>
public sealed class KarmicOrbStarAbility : ActivateStarAbility
{
    public CrystallizedMemoryOmenData CrystallizedMemoryOmenData { get; init; } = null!;

    private static DuzuvOmensHandler Omens => DuzuvOmensHandler.Instance;

    private bool IsCrystallized => !EvilConstellation && Omens.CrystallizedMemoryOmenActive.IsHeld;

    public override BattleAction GetBattleAction() => IsCrystallized ? CrystallizedMemoryOmenData.PurifyWithBadEffectAction : BattleAction;

    /// <summary>
    /// Has to switch on the same condition as GetBattleAction, or one action would be cast with the
    /// other's amount.
    /// </summary>
    public override int GetModifiedActionValue() => IsCrystallized ? CrystallizedMemoryOmenData.PurifyAmount : ActionValue;

    public override string GetLocalizedDescription() =>
        GetLocalizedDescriptionWithCastOrb(GetBattleAction().GetActionDescription(GetModifiedActionValue()));

    public override void OnActivateStarAbility()
    {
        // The mirror is called before the orb's own cast.
        if (!EvilConstellation)
            Omens.MirrorOfThoughtOmenAction.Call();
        base.OnActivateStarAbility();
    }

    public override void OnExitingStar()
    {
        if (!EvilConstellation)
            Omens.OnDeactivatingKarmicOrbMirrorOfThoughtOmenAction.Call();
    }
}
