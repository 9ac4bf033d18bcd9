/*
 * Uses one action with several amounts: the inherited step handles the start of a battle, while
 * two hub events cast the barrier and the incorruptible amount through Glow. A third event only
 * pops the icon up.
 */
namespace Ondrel;

/// <summary>Half of the player's light shield outlasts the turn, but it no longer stops corruption from the player's own side.</summary>
public sealed class GlowingReactorOmenData : OnStartOfBattleOmenData
{
    public int BarrierLightShieldAmount { get; init; }

    public int IncorruptibleLightShieldAmount { get; init; }

    private static VadorezoOmensHandler Hub => VadorezoOmensHandler.Instance;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // No cast here, unlike the two subscriptions below.
        Subscribe(Hub.GlowingReactorOmenAction, PopUp);
        Subscribe(Hub.GlowingReactorBarrierLightShieldOmenAction, () => Glow(BarrierLightShieldAmount));
        Subscribe(Hub.GlowingReactorIncorruptibleLightShieldOmenAction, () => Glow(IncorruptibleLightShieldAmount));
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(OmenIDDescription, Clause(BarrierLightShieldAmount), Clause(IncorruptibleLightShieldAmount)),
            Join(GetStartOfBattleLocalizedDescription(), Clause(ActionValue))
        );

    /// <summary>
    /// Describes the same action for whichever amount is asked, in lower case because the text is
    /// set into a longer sentence.
    /// </summary>
    private string? Clause(int amount) => BattleAction!.GetActionDescription(amount).LowercaseFirst();

    /// <summary>
    /// The amount is all that differs between the two events; the cast goes past the counter and
    /// names no target.
    /// </summary>
    private void Glow(int amount)
    {
        PopUp();
        ActivateOmenWithoutCounter(amount, target: null);
    }
}
