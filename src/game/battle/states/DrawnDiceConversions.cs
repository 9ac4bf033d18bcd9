/*
 * Applies conversion effects to the dice of one draw, with a budget for each effect. The
 * constructor fixes the budgets, Convert is called once for each spawned copy, and Spend follows
 * after the last die. SpawnPlayerDice makes a new instance for each draw, since the counts are not
 * reset.
 */
namespace Ondrel.GameStates;

/// <summary>
/// What the effects of the player and the enemies make of the dice of one draw. An effect changes one die for each of its
/// stacks, and the player's own effects lose those stacks.
/// </summary>
internal sealed class DrawnDiceConversions
{
    private readonly Conversion[] conversions;

    public DrawnDiceConversions(PlayerEffects player)
    {
        var own = PlayerEffectsList.Instance;
        var enemies = CurrentCorruptedAnimals.Instance;
        // The order counts: each die passes through these from first to last, as the same object.
        // Amounts are read here once, so stacks that change during the draw don't alter the
        // budget.
        conversions =
        [
            new(
                own.CorruptedConvertEffect.Convert,
                player.IsPlayerCorruptedConvertGetAmount(),
                player.IsPlayerCorruptedConvertDecreaseEffect
            ),
            new(
                CorruptedAnimalEffectsList.Instance.DuskyConversion.Convert,
                TurnManager.IsDrawTurn ? enemies.IsAnyWithEnemyDuskyConversionGetAmount() : 0,
                null
            ),
            new(own.DazedEffect.Convert, player.IsPlayerDazedGetAmount(), player.IsPlayerDazedDecreaseEffect),
            new(
                own.CorruptedKnowledgeEffect.Convert,
                player.IsPlayerCorruptedKnowledgeGetAmount(),
                player.IsPlayerCorruptedKnowledgeDecreaseEffect
            ),
            new(Randomize, player.IsDisoriented() ? int.MaxValue : 0, null),
            new(
                own.SuperpositionedEffect.Convert,
                player.IsPlayerSuperpositionedEffectGetAmount(),
                player.IsPlayerSuperpositionedEffectDecreaseEffect
            ),
        ];

        bool Randomize(Dice dice)
        {
            player.RandomizeValue(dice);
            return true;
        }
    }

    public void Convert(Dice dice)
    {
        foreach (var conversion in conversions)
            conversion.Convert(dice);
    }

    /// <summary>The draw is complete.</summary>
    public void Spend()
    {
        foreach (var conversion in conversions)
            conversion.Spend();
    }

    private sealed class Conversion(Func<Dice, bool> convert, int amount, Action<int>? spend)
    {
        private int used;

        public void Convert(Dice dice)
        {
            // The budget is checked first, so a spent effect no longer touches dice. A die that
            // convert declines costs nothing: with amount 2 and three dice, the first declined,
            // the other two are converted and used ends at 2.
            if (used < amount && convert(dice))
                used++;
        }

        public void Spend()
        {
            // Without a spend action, the count only limits the conversions.
            if (used > 0)
                spend?.Invoke(used);
        }
    }
}
