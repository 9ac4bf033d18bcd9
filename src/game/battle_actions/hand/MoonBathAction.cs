/*
 * Destroys the chosen hex dice and activates the target logic with the purify action, passing it
 * the amount. The inherited choice runs first and fills DiceList; EndCast clears up and, as the
 * queue is not locked here, simply ends the action.
 */
namespace Ondrel.BattleActions;

/// <summary>Washes hex dice out of the battle, and purifies with what they leave.</summary>
public sealed class MoonBathAction : GiveUpDiceAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public OmenLogic TargetToPurifyLogic { get; init; } = null!;

    /// <summary>The hex that is worth more, when it is chosen first.</summary>
    public PlayerDice ParalyzedHexDie { get; init; } = null!;

    public int ParalyzedHexDieAdditionalTimes { get; init; }

    public Tag TagHexDie { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new MoonBathCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Hand.Any(CheckCondition);

    public override bool CheckCondition(DiceInstance diceInstance) => diceInstance.Dice.DiceTier.Name == DiceTier.Hex;

    public override void CastAmount(int amount, SceneObject? source)
    {
        // Read before the dice are destroyed and the choice is reset. Only the first die counts,
        // so a paralyzed one chosen second adds nothing.
        var isParalyzed = DiceList.FirstOrDefault()?.Dice.DiceName == ParalyzedHexDie.DiceName;
        DestroyChosenDice("MOON BATH: Destroyed status dice {0}");
        // Each pass purifies with the full amount: with 2 additional times, an amount of 3 is
        // applied three times.
        for (var times = isParalyzed ? 1 + ParalyzedHexDieAdditionalTimes : 1; times > 0; times--)
            TargetToPurifyLogic.ActivateOmen(PurifyAction, amount, null, source);
        BattleHandler.Instance.PlayerEffects?.IsEffectActiveWithActivation(PlayerEffectsList.Instance.MoonlightEffect);
        SpawnVFXOnPlayerPosition();
        EndCast();
    }
}
