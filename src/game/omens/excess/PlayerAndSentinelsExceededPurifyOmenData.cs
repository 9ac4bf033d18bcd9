namespace Ondrel;

/// <summary>Makes use of the purification for which the player or a sentinel had no corruption left.</summary>
public class PlayerAndSentinelsExceededPurifyOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyOmensHandler.Instance.OnPlayerAndSentinelsExceededPurify, ExceededPurifyAction);
    }

    protected static string GetPurifyReceiveThatExceedDescription(string? answer) => Texts.Format("PurifyReceiveThatExceed", answer);

    protected virtual void ExceededPurifyAction(int exceededPurifyAmount) { }
}

/// <summary>Collects the excess in its counter.</summary>
public sealed class AstriumVesselOmenData : PlayerAndSentinelsExceededPurifyOmenData
{
    public override string OmenConvertedDescription() =>
        Lines(GetPurifyReceiveThatExceedDescription(GetOmenRawLocalizedDescription()), GetFullCounterDescription());

    protected override void ExceededPurifyAction(int exceededPurifyAmount) => CountPoints(exceededPurifyAmount);
}
