/*
 * Swaps itself for the active hurricane on activation, handing over its amount, and quotes that
 * effect's draw text in its own description.
 */
namespace Ondrel;

/// <summary>Becomes the hurricane itself as the player's next turn begins.</summary>
public sealed class HurricaneNextTurnEffect : Effect
{
    private static HurricaneActiveEffect Hurricane => PlayerEffectsList.Instance.HurricaneActiveEffect;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // Added before this effect is removed, so the hurricane takes over without a gap.
        owner.Effects.AddEffect(Hurricane, effectAmount);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Hurricane.GetDrawActionDescription());
}
