/*
 * Reacts to each cast die of DiceTier, either before or after its action, and fires at once or
 * through the counter, as EnableOmenCounter says. Subclasses override CountDie to change that
 * step.
 */
namespace Ondrel;

/// <summary>Counts the cast dice of one tier.</summary>
public class OnSpecificDiceTierOmenData : OmenData
{
    public DiceTier DiceTier { get; init; } = null!;

    public bool ActivateOmenBeforeActionCasted { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        var hub = MiscOmensHandler.Instance;
        // The moment is chosen once, here; the handler then compares tiers, as both events report
        // dice of other tiers too.
        Subscribe(ActivateOmenBeforeActionCasted ? hub.OnSpecificDiceUsedBeforeCastActions : hub.OnSpecificDiceUsedActions, tier =>
        {
            if (tier == DiceTier)
                CountDie();
        });
    }

    public override string OmenConvertedDescription()
    {
        var die = DiceTier.GetDieInSentence();
        return Join(
            EnableOmenCounter ? Texts.Format("EveryXDiceTierPlayed", TriggerAmount, die) : Texts.Format("WheneverYouPlayA", die),
            GetBaseDescription()
        );
    }

    /// <summary>
    /// With a counter, ShowAndCountCall takes over completely; without one, each matching die fires
    /// and shows the feedback.
    /// </summary>
    protected virtual void CountDie()
    {
        if (EnableOmenCounter)
        {
            ShowAndCountCall();
            return;
        }
        ActivateOmen(target: null);
        PopUp();
    }
}
