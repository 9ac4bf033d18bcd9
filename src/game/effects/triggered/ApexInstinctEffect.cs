/*
 * Each activation shows itself on the owner and casts PurifyAction through OmenLogic with the
 * effect's amount; the description takes its clause from the same action and amount, so both
 * change together.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Purifies whenever the player has used a virtue.</summary>
public sealed class ApexInstinctEffect : Effect
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public OmenLogic OmenLogic { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        ShowActivation(owner);
        OmenLogic.ActivateOmen(PurifyAction, effectAmount);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.Format("WheneverPlayAVirtue", Clause(PurifyAction, amount));
}
