/*
 * Works out and casts this orb's purify. The amount is the base value plus the player's dust, run
 * through the purify action's modifiers, while held omens swap the action or the targets. An
 * activation first tries to spend one charge of the expansion effect: with one, the orb casts
 * through the all-targets logic, and without one the base class does the cast. The description
 * follows the same order of choices.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Purifies a random enemy, unless an effect or a blessing sends it elsewhere.</summary>
public sealed class CosmicOrbStarAbility : ActivateStarAbility
{
    public Effect CosmicDustEffect { get; init; } = null!;

    public Effect CosmicExpansionEffect { get; init; } = null!;

    public OmenLogic AllTargetsOmenLogic { get; init; } = null!;

    public PlatinumStarOmenData PlatinumStarOmenData { get; init; } = null!;

    public ShootingStarOmenData ShootingStarOmenData { get; init; } = null!;

    /// <summary>Only quoted in the description, as the next two are.</summary>
    public BattleAction RandomEnemyPurifyAction { get; init; } = null!;

    public BattleAction AreaPurifyAction { get; init; } = null!;

    public BattleAction RandomPurifyAction { get; init; } = null!;

    private static DuzuvOmensHandler Omens => DuzuvOmensHandler.Instance;

    /// <summary>
    /// Zero where there are no player effects, so the description can still be made there.
    /// </summary>
    private int CosmicDust => PlayerEffects?.IsEffectActiveGetAmount(CosmicDustEffect) ?? 0;

    /// <summary>
    /// The cast relies on Check, which demands a PurifyAction. Check also demands that the action
    /// ignores modifiers, because they are already in this amount and would otherwise count twice.
    /// </summary>
    public override int GetModifiedActionValue() =>
        ((PurifyAction)BattleAction).GetModifiedPurifyAmount(
            ActionValue + CosmicDust,
            chanting: false,
            effectBasedAreaPurify: false,
            GetCastOrbSource()
        );

    public override BattleAction GetBattleAction() =>
        Omens.PlatinumStarOmenActive.IsHeld ? PlatinumStarOmenData.DuzuvPlatinumStarAction : BattleAction;

    public override OmenLogic GetOmenLogic() =>
        Omens.ShootingStarOmenAction.IsHeld ? ShootingStarOmenData.RandomTargetOmenLogic : OmenLogic;

    public override void OnActivateStarAbility()
    {
        PlayerDiceHolder.Instance.CosmicOrbCastedAmount++;
        // Asking also spends the charge, so this may run only once per activation.
        var isExpanded = PlayerEffects!.IsEffectActiveAndDecreaseEffect(CosmicExpansionEffect, 1);
        if (!isExpanded)
        {
            base.OnActivateStarAbility();
            return;
        }
        // The base class is passed over here, so the platinum omen has to be looked up again. The
        // shooting star omen is not, since the expansion already settles the targets.
        var action = Omens.PlatinumStarOmenActive.IsHeld ? PlatinumStarOmenData.DuzuvAreaPlatinumStarAction : BattleAction;
        Cast(AllTargetsOmenLogic, action, GetCastOrbSource());
    }

    public override string GetLocalizedDescription()
    {
        var isExpanded = PlayerEffects?.ShowEffect(CosmicExpansionEffect) == true;
        // The expansion beats the shooting star, as it does on activation. The null test comes
        // first, so the omens are left alone where there are no player effects.
        var isAimless = PlayerEffects is not null && !isExpanded && Omens.ShootingStarOmenAction.IsHeld;
        if (isAimless)
            Omens.ShootingStarOmenFeedbackAction.Call();
        var action =
            isExpanded ? AreaPurifyAction
            : isAimless ? RandomPurifyAction
            : RandomEnemyPurifyAction;
        return GetLocalizedDescriptionWithCastOrb(action.GetActionDescription(new(ActionValue, CosmicDust)));
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            BattleAction is PurifyAction { IgnoreModifiedPurifyAmount: true },
            "The orb works out its amount itself, and needs a purify that leaves it alone",
            nameof(BattleAction)
        );
    }
}
