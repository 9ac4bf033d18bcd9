/*
 * Trades a bigger dice draw for a limit on virtues. Initialize puts the amount among the shared
 * draw changes and hands CloseVirtues to PlayerCurrentRunes as a callback, then registers with
 * WhenLost what resets the runes and refreshes the shown draw.
 */
namespace Ondrel;

/// <summary>More dice each turn, but only one virtue.</summary>
public sealed class CodexOfBurdensOmenData : OmenData
{
    public int AdditionalDieAmount { get; init; } = 1;

    public override bool DrawAdditionalDieOmen => AdditionalDieAmount > 0;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        PlayerCurrentRunes.Instance.SetCodexOfBurdenOmenAction(value: true, CloseVirtues);
        WhenLost(PlayerCurrentRunes.Instance.ResetCodexOfBurden);
        Subscribe(StartEndHub.DrawAdditionalDieOmenActions, AdditionalDieAmount);
        // Follows the subscription, so that the number shown can already include the added dice.
        PlayerDiceHolder.Instance.ShowDrawAmount();
        WhenLost(PlayerDiceHolder.Instance.ShowDrawAmount);
        RestartAtStartOfTurn();
    }

    public override string OmenConvertedDescription() =>
        Lines(DrawAdditionalDieOmenData.GetDrawAdditionalDieDescription(AdditionalDieAmount), GetBaseDescription());

    /// <summary>
    /// Runs when PlayerCurrentRunes calls back; nothing in this class calls it directly.
    /// </summary>
    private void CloseVirtues()
    {
        ToggleAlreadyUsed(toggle: true);
        PopUp();
        PlayerCurrentRunes.Instance.DisableAllRunes();
    }
}
