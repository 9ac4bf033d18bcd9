namespace Ondrel;

/// <summary>Makes use of the purification for which the player or a sentinel had no corruption left.</summary>
public class PlayerAndSentinelsExceededPurifyOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyOmensHandler.Instance.OnPlayerAndSentinelsExceededPurifyActions, ExceededPurifyAction);
    }

    protected static string GetPurifyReceiveThatExceedDescription(string? answer) => Format("PurifyReceiveThatExceed", answer);

    protected virtual void ExceededPurifyAction(int exceededPurifyAmount) { }
}

/// <summary>Fires with a share of the excess.</summary>
public sealed class AstriumSoulOmenData : PlayerAndSentinelsExceededPurifyOmenData
{
    [Range(1)]
    public int PurifyDivider { get; init; } = 2;

    public override string OmenConvertedDescription()
    {
        var action = BattleAction!.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE).RemoveLast().LowercaseFirst()!;
        var share = Format(OmenIDDescription, PurifyDivider, Texts.GetLocalizedRoundedDown());
        return GetPurifyReceiveThatExceedDescription(Texts.GetLocalizedWhereX(action, y: false, share));
    }

    protected override void ExceededPurifyAction(int exceededPurifyAmount)
    {
        Icon?.EnqueueOmenFeedbackAndPlay();
        ActivateOmenWithoutCounter(exceededPurifyAmount / PurifyDivider, null);
    }
}

/// <summary>Collects the excess in its counter.</summary>
public sealed class AstriumVesselOmenData : PlayerAndSentinelsExceededPurifyOmenData
{
    public override string OmenConvertedDescription() =>
        Lines(GetPurifyReceiveThatExceedDescription(GetOmenRawLocalizedDescription()), GetFullCounterDescription());

    protected override void ExceededPurifyAction(int exceededPurifyAmount) => CountPoints(exceededPurifyAmount);
}
