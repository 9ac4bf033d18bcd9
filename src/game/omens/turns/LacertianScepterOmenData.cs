namespace Ondrel;

/// <summary>Vadorezo's own blessing: it acts while a sentinel stands, and costs the player a heart.</summary>
public sealed class LacertianScepterOmenData : EndOfTurnOmenData
{
    private const int HeartsWhileHeld = 2,
        HeartsOnceLost = 3;

    private const float ShortFiringDelay = .3f;

    protected override bool ActsThisTurn => CurrentCompanions.Instance.ActiveCompanions.Count > 0;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        SetMaxHearts(HeartsWhileHeld);
    }

    public override void OmenRemoved()
    {
        base.OmenRemoved();
        SetMaxHearts(HeartsOnceLost);
    }

    public override string OmenConvertedDescription() =>
        Lines(GetOmenRawLocalizedDescription(), Join(GetEndOfPlayerTurnLocalizedDescription(), ActionClause));

    protected override void OmenAction() => ShowThenFire(ShortFiringDelay);

    /// <summary>A restless journey has its own number of hearts.</summary>
    private static void SetMaxHearts(int amount)
    {
        if (RunModifiersManager.Instance.RestlessJourneyRunModifier is null)
            HeartChannels.Current.OnModifyMaxHearts.Raise(amount);
    }
}
