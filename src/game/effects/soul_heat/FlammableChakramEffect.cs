/*
 * Casts Relief on whichever target the caller names, as strong as the amount passed in and with no
 * source. It overrides no activation, so ApplyRelief has to be called directly.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Whoever the player purifies gains Relief.</summary>
public sealed class FlammableChakramEffect : Effect
{
    public ReliefDefaultEffectAction ReliefDefaultEffectAction { get; init; } = null!;

    public void ApplyRelief(SceneObject target, int effectAmount) => ReliefDefaultEffectAction.CastTargetAmount(target, effectAmount, null);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(ReliefDefaultEffectAction.GetActionDescription(ForAction(amount)).LowercaseFirst());
}
