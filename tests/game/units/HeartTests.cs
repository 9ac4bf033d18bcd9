/*
 * Checks how blows to the player turn into lost hearts, and what follows from the last one. Each
 * test starts on the player's turn with a heart row that the constructor has wired to the player
 * by hand. A test then corrupts the player or raises a channel, steps the world long enough for
 * the loss to play out, and reads the meter and the hearts.
 */
namespace Ondrel.Tests;

public sealed class HeartTests : BattleTest
{
    private readonly PlayerHearts hearts;

    public HeartTests()
    {
        var sprite = Player.Get<PlayerSpriteControl>()!;
        hearts = HeartRow.Add(Widgets.NewScreen("Corner", Layers.Hearts), 0, 0).Object.Add<PlayerHearts>();
        // A loss travels in a circle: the sprite tells the hearts, and the hearts tell the stats
        // to empty the meter. Without both links the meter would not be reset.
        hearts.Object.When(sprite.OnPlayerLoseHeart, hearts.OnPlayerLoseHeart);
        Player.When(hearts.OnResetPlayerCurrentCorruption, PlayerStats.OnResetPlayerCurrentCorruption);
        NewBeast();
        TurnManager.Instance.SetTurn(TurnManager.Instance.PlayerTurn);
    }

    /// <summary>The meter has seven points. Numbers are blows, a plus lets the last ones be judged first.</summary>
    [Theory]
    [InlineData("6", 6, 3)]
    [InlineData("7", 0, 2)]
    [InlineData("4 5", 0, 2)]
    [InlineData("9 9 9", 0, 2)]
    [InlineData("7 + 7", 0, 2)]
    [InlineData("7 ++ 7", 0, 1)]
    public void A_full_meter_costs_one_heart_and_is_empty_again(string blows, int corruption, int left)
    {
        // A plus waits 20 steps, in which a second blow of 7 costs no further heart. Two pluses
        // wait 400, so the next 7 takes another: 3, 2, 1.
        foreach (var blow in blows.Split(' '))
            if (int.TryParse(blow, out var amount) && !blow.StartsWith('+'))
                PlayerStats.Corrupt(amount);
            else
                World.Step(blow == "+" ? 20 : 400);
        World.Step(400);
        Assert.Equal((corruption, left), (PlayerStats.CurrentCorruption, PlayerData.Instance.CurrentPlayerHearts));
    }

    [Fact]
    public void Nothing_acts_any_more_once_the_last_heart_is_lost()
    {
        PlayerData.Instance.CurrentPlayerHearts = 1;
        PlayerStats.Corrupt(7);
        World.Step(20);
        var acted = false;
        Queue.EnqueueAction(Act());
        World.Step(600);
        Assert.Equal((true, false, 0), (States.IsOnDeathState, acted, PlayerData.Instance.CurrentPlayerHearts));

        // An iterator runs none of its body until it is advanced, so the flag tells whether the
        // queue got to it.
        System.Collections.IEnumerator Act()
        {
            acted = true;
            yield break;
        }
    }

    [Fact]
    public void The_last_heart_of_a_lesson_brings_all_of_them_back()
    {
        MapHandler.Instance.SetTutorialSetup();
        PlayerData.Instance.CurrentPlayerHearts = 1;
        var told = 0;
        Player.When(hearts.OnPlayerLoseAllHeartsOnTutorial, () => told++);
        PlayerStats.Corrupt(7);
        World.Step(600);
        Assert.Equal(
            (false, 3, 0, 1),
            (States.IsOnDeathState, PlayerData.Instance.CurrentPlayerHearts, PlayerStats.CurrentCorruption, told)
        );
    }

    [Fact]
    public void Hearts_are_given_away_won_and_cut_through_their_channels()
    {
        var channels = HeartChannels.Current;
        var player = PlayerData.Instance;
        World.Step();
        channels.OnPlayerSacrificeHeart.Raise();
        channels.OnPlayerSacrificeHeart.Raise();
        // Two of three hearts are given away, which leaves one and counts two.
        Assert.Equal((1, 2), (player.CurrentPlayerHearts, PlayerScoreXPData.Instance.HeartsSacrificedCounter));
        channels.OnPlayerGainHeart.Raise();
        Assert.Equal(2, player.CurrentPlayerHearts);
        channels.OnModifyMaxHearts.Raise(5);
        channels.OnRecoverAllHearts.Raise();
        Assert.Equal(5, player.CurrentPlayerHearts);
    }

    [Fact]
    public void An_indigo_soul_saves_the_heart_and_is_less_for_it()
    {
        // One of the two souls is used up in place of a heart.
        Give(Player, PlayerEffectsList.Instance.IndigoSoulEffect, 2);
        PlayerStats.Corrupt(7);
        World.Step(400);
        Assert.Equal(
            (0, 3, 1),
            (
                PlayerStats.CurrentCorruption,
                PlayerData.Instance.CurrentPlayerHearts,
                Amount(Player, PlayerEffectsList.Instance.IndigoSoulEffect)
            )
        );
    }
}
