namespace Ondrel;

/// <summary>Vadorezo's own blessing: it acts while a sentinel stands, and costs the player a heart.</summary>
public sealed class LacertianScepterOmenData : EndOfTurnOmenData
{
    private const int HeartsWhileHeld = 2;

    private const float ShortFiringDelay = .3f;

    private static RestlessJourneyRunModifier? RestlessJourney => RunModifiersManager.InstanceOrNull?.RestlessJourneyRunModifier;

    protected override bool ActsThisTurn => CurrentCompanions.Instance.ActiveCompanions.Count > 0;

    /// <summary>A restless journey has its own number of hearts.</summary>
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        if (RestlessJourney is null)
            HoldMaxHeartsAt(HeartsWhileHeld);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Format(OmenIDDescription, RestlessJourney?.RunModifierVariableAmount ?? HeartsWhileHeld),
            Join(GetEndOfPlayerTurnLocalizedDescription(), ActionClause)
        );

    protected override void OmenAction() => ShowThenFire(ShortFiringDelay);
}
