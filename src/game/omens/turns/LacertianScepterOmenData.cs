namespace Ondrel;

/// <summary>Vadorezo's own blessing: it acts while a sentinel stands, and costs the player a heart.</summary>
public sealed class LacertianScepterOmenData : EndOfTurnOmenData
{
    private const int HeartsWhileHeld = 2;

    private const float ShortFiringDelay = .3f;

    private static HeartModificationRunModifier? HeartsOfRun => RunModifiersManager.InstanceOrNull?.HeartModificationRunModifier;

    protected override bool ActsThisTurn => CurrentCompanions.Instance.ActiveCompanions.Count > 0;

    /// <summary>On the restless journey no heart comes back, so it leaves the player all that it gives.</summary>
    public override int? GetMostHearts(HeartModificationRunModifier? modifier) =>
        modifier is RestlessJourneyRunModifier ? null : HeartsWhileHeld;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        if (GetMostHearts(HeartsOfRun) is { } most)
            HoldMaxHeartsAt(most);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(OmenIDDescription, GetMostHearts(HeartsOfRun) ?? HeartsOfRun!.RunModifierVariableAmount),
            Join(GetEndOfPlayerTurnLocalizedDescription(), ActionClause)
        );

    protected override void OmenAction() => ShowThenFire(ShortFiringDelay);
}
