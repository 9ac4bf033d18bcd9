/*
 * Hands the base class the current soul heat as its count, with the same answer for a preview and
 * a cast.
 */
namespace Ondrel.BattleActions;

/// <summary>Counts the player's soul heat.</summary>
public sealed class ScorchingSandsAction : PurifyCorruptWithMultiplierActions
{
    protected override CustomBattleActionDescription DefaultDescription => new ScorchingSandsCustomDescription();

    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => SoulHeat.Instance.SoulHeatCounter;
}
