namespace Ondrel;

/// <summary>A purifying twin smash strikes more often.</summary>
public sealed class RunicOarOmenData : OnNewRuneOmenData
{
    public int AdditionalPurification { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Func<bool, int>>(static slot => VizuvodadOmensHandler.Instance.RunicOarOmenAction = slot, GetAdditionalStrikes);
    }

    public override string OmenConvertedDescription() =>
        Lines(base.OmenConvertedDescription(), Format(OmenIDDescription, AdditionalPurification));

    private int GetAdditionalStrikes(bool activateFeedback)
    {
        if (activateFeedback)
            Icon?.ActivateOmenFeedback();
        return AdditionalPurification;
    }
}
