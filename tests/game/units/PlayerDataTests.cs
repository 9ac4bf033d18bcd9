/*
 * Checks which difficulty levels a run starts with. An ordinary run takes the chosen 4 and 2; a
 * daily one drops the anomaly to 0 and has goddess level 1 with the showdown, else 0.
 */
namespace Ondrel.Tests;

public sealed class PlayerDataTests : BattleTest
{
    /// <summary>The player has chosen anomaly level 4 and goddess level 2 for the character.</summary>
    [Theory]
    [InlineData(false, true, 4, 2)]
    [InlineData(true, false, 0, 0)]
    [InlineData(true, true, 0, 1)]
    public void A_run_is_as_hard_as_chosen_unless_it_is_the_daily_one(bool isDaily, bool hasShowdown, int anomaly, int goddess)
    {
        var player = PlayerData.Instance;
        player.CurrentCharacterProgression.Anomaly.CurrentLevel = 4;
        player.CurrentCharacterProgression.Ondrel.CurrentLevel = 2;
        GameController.Instance.SetIsDailyRun(isDaily);
        RunModifiersManager.Instance.OndrelsHeartActive = hasShowdown;
        // Comes last, as the levels are worked out from the settings above.
        player.OnResetToStartRunStateBeforeMapPopulate();
        Assert.Equal((anomaly, goddess), (player.CurrentRunAnomalyLevel, player.CurrentRunOndrelLevel));
    }
}
