/*
 * Activates the blessing once for each drawn die of DiceTier, as the hub hook joined in Initialize
 * reports a draw.
 */
namespace Ondrel;

/// <summary>Fires for the dice of one tier that the player draws, before they are thrown.</summary>
public sealed class OnStatusDiceDrawOmenData : OmenData
{
    public DiceTier DiceTier { get; init; } = null!;

    public bool ResetBetweenBattles { get; init; }

    public bool IsStatusDice(Dice die) => die.DiceTier == DiceTier;

    /// <summary>
    /// With a counter, the draw must reach the trigger: at Counter 2 and TriggerAmount 3, one die
    /// is enough. Without one, a single matching die will do.
    /// </summary>
    public bool OmenWillTrigger(int diceAmount) => EnableOmenCounter ? diceAmount + Counter >= TriggerAmount : diceAmount > 0;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnStatusDiceDrawnOmenActions, CountDice);
        if (ResetBetweenBattles)
            RestartAtEndOfBattle();
    }

    private void CountDice(IReadOnlyList<Dice> drawn)
    {
        var amount = drawn.Count(IsStatusDice);
        // Asked once before the loop, so that several matching dice bring one pop-up.
        if (OmenWillTrigger(amount))
            PopUp();
        for (var i = 0; i < amount; i++)
            ActivateOmen(target: null);
        Icon?.UpdateOmenCounter();
    }
}
