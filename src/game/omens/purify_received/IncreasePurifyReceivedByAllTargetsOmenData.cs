/*
 * Hooks one modifier into the handler's chain for any target; a subclass that overrides Initialize
 * must call the base or lose the bonus.
 */
namespace Ondrel;

/// <summary>Adds to every purify that any unit receives.</summary>
public class IncreasePurifyReceivedByAllTargetsOmenData : OmenData
{
    public int AdditionalPurifyAmount { get; init; }

    public static string GetIncreasePurifyReceivedByAllTargetsLocalizedString(int amount) => Texts.Format("IncreasePurifyReceived", amount);

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // The lambda reads AdditionalPurifyAmount on each call and returns the total, so 5 with a
        // bonus of 2 gives 7.
        Subscribe(PurifyOmensHandler.Instance.OnAnyTargetReceivePurifyModifiers, amount => amount + AdditionalPurifyAmount);
    }

    public override string OmenConvertedDescription() => GetIncreasePurifyReceivedByAllTargetsLocalizedString(AdditionalPurifyAmount);
}
