namespace Ondrel;

/// <summary>Vadorezo's own blessing: it acts while a sentinel stands, and costs the player a heart.</summary>
public sealed class LacertianScepterOmenData : EndOfTurnOmenData
{
    private const int HeartsWhileHeld = 2;

    private const float ShortFiringDelay = .3f;

    private static HeartModificationRunModifier? HeartsOfRun => RunModifiersManager.InstanceOrNull?.HeartModificationRunModifier;

    public override int? HeartsAtStart => HeartsWhileHeld;

    protected override bool ActsThisTurn => CurrentCompanions.Instance.ActiveCompanions.Count > 0;

    /// <summary>A modifier that sets the hearts of the run has the last word.</summary>
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        if (HeartsOfRun is null)
            HoldMaxHeartsAt(HeartsWhileHeld);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(OmenIDDescription, HeartsOfRun?.RunModifierVariableAmount ?? HeartsWhileHeld),
            Join(GetEndOfPlayerTurnLocalizedDescription(), ActionClause)
        );

    protected override void OmenAction() => ShowThenFire(ShortFiringDelay);
}
