/*
 * Adds two subscriptions to the virtue change inherited from the base class: one offers the extra
 * purification amount, the other plays the icon's feedback.
 */
namespace Ondrel;

/// <summary>A purifying twin smash strikes more often.</summary>
public sealed class RunicOarOmenData : OnNewRuneOmenData
{
    public int AdditionalPurification { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        // The base call changes the meter before the subscriptions are made.
        base.Initialize(omenInstance);
        Subscribe(VizuvodadOmensHandler.Instance.RunicOarOmenAction, AdditionalPurification);
        Subscribe(VizuvodadOmensHandler.Instance.RunicOarFeedbackAction, () => Icon?.ActivateOmenFeedback());
    }

    public override string OmenConvertedDescription() =>
        Lines(base.OmenConvertedDescription(), Texts.Format(OmenIDDescription, AdditionalPurification));
}
