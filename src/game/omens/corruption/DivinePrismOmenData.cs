/*
 * Feeds the corruption that the player's side takes straight into OmenLogic, with that amount as
 * the value, and ignores it outside the player's turn.
 */
namespace Ondrel;

/// <summary>Passes on the corruption that the player's side takes in its own turn.</summary>
public sealed class DivinePrismOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnPlayerOrSentinelsCorruptedDivinePrismAction, Refract);
    }

    /// <summary>
    /// Refract calls OmenLogic without a battle action and without a null test, so it needs a
    /// direct logic.
    /// </summary>
    protected override void CheckCast(AssetCheck check) =>
        check.That(OmenLogic?.IsDirect == true, "The logic must be direct", nameof(OmenLogic));

    private void Refract(int amount)
    {
        if (!TurnManager.IsPlayerTurn)
            return;
        PopUp();
        OmenLogic!.ActivateOmen(battleAction: null, amount);
    }
}
