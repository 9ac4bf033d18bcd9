/*
 * Scores a finished ambush node of either difficulty and expects exactly one item, so an ambush
 * can't be counted twice or under both headings.
 */
using Ondrel.GameStates;

namespace Ondrel.Tests;

public sealed class AmbushScoreTests
{
    [Theory]
    [InlineData("NormalAmbush", "ReefBattlesScore")]
    [InlineData("HardAmbush", "ReefHardBattlesScore")]
    public void An_ambush_counts_as_the_battle_that_it_is(string ambush, string item)
    {
        using NodeTest node = new(ambush);
        EndOfBattleState.CalculateScoresXP();
        Assert.Equal(item, Assert.Single(PlayerScoreXPData.Instance.ScoreXPItemDatasRuntime).ScoreXPItemData.Name);
    }
}
