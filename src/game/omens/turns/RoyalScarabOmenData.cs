/*
 * Turns the sentinels' total affliction into one activation at the end of the turn; the base class
 * asks for that total first and queues nothing at zero.
 */
namespace Ondrel;

/// <summary>Acts for each point of affliction that the sentinels carry.</summary>
public sealed class RoyalScarabOmenData : EndOfTurnOmenData
{
    protected override bool ActsThisTurn => Affliction > 0;

    private static int Affliction => CurrentCompanions.Instance.IsCompanionsWithAfflictionGetAmount();

    public override string OmenConvertedDescription() =>
        Join(
            GetEndOfPlayerTurnLocalizedDescription(),
            Texts.GetLocalizedForEachFormatted(
                ActionClause,
                Texts.GetLocalizedEffectSentinelsHaveFormatted(EffectsList.Instance.AfflictionEffect)
            )
        );

    protected override void OmenAction()
    {
        Debug.Log("ROYAL SCARAB**************************");
        Icon?.ActivateOmenFeedback();
        // No battle action is passed, which is why the asset check demands direct logic.
        // Affliction is read anew here, so 4 points at a value of 2 give 8.
        OmenLogic!.ActivateOmen(battleAction: null, Affliction * ActionValue, playSFX: true);
    }

    protected override void CheckCast(AssetCheck check) =>
        check.That(OmenLogic?.IsDirect == true, "The logic must be direct", nameof(OmenLogic));
}
