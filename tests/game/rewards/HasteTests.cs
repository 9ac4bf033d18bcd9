/*
 * Checks that a press speeds up scenes that can only be watched, and that the clock returns to the
 * right scale afterwards. Each test enters an animated node, plays a click that aims at no button,
 * and then compares either the steps taken or the clock's time scale. Pausing and entering a
 * battle are the two cases where something else sets the scale while the haste is on.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A player who can't wait.</summary>
public sealed class HasteTests
{
    private static float TimeScale => World.Current.Clock.TimeScale;

    /// <summary>
    /// The keepers greet the player, a bought sentinel arrives, a blessing shines before the page comes back, and a telescope turns.
    /// </summary>
    [Theory]
    [InlineData("ForgeShop")]
    [InlineData("SentinelShop")]
    [InlineData("Crater")]
    [InlineData("OneStarBlessing")]
    public void A_press_hurries_what_can_only_be_watched_and_time_is_as_before_once_there_is_something_to_do(string place)
    {
        // The hurried run may take at most half the steps of the other, for example 50 against
        // 100. The lower bound of 1 rules out a scene that was already over when counting began.
        Assert.InRange(CountSteps(isPressed: true), 1, CountSteps(isPressed: false) / 2);

        int CountSteps(bool isPressed)
        {
            // The gold is given on entering, so that the sentinel can be bought.
            using var node = new NodeTest(place, isAnimated: true, static () => PlayerData.Instance.CurrentGold = 1000);
            // Each place is first brought to the scene to be measured; the forge needs nothing, as
            // its greeting starts on entry.
            if (place == "SentinelShop")
                node.Buy(node.Shop<SentinelShopPanel>().NewCompanionRewardInstances[0].ShopItemInstance!);
            else if (place == "Crater")
            {
                node.StepUntil(static () => EventBot.IsWaiting);
                node.Rest();
                node.Click(EventBot.Panel!.EventButtons.First());
            }
            else if (place == "OneStarBlessing")
                node.StepUntil(static () => NodeTest.BlessingPanel is { IsOpen: true });
            node.Rest();
            if (isPressed)
                node.Play(static hand => hand.Click(static () => default));
            // Taken after the press, so the steps spent on clicking don't count against the
            // hurried run.
            var start = node.Steps;
            node.StepUntil(static () =>
                ShopBot.Panel is not null || EventBot.IsWaiting || NodeTest.BlessingPanel?.Buttons.Confirm.IsActive == true
            );
            var steps = node.Steps - start;
            node.Rest();
            Assert.Equal(1, TimeScale);
            return steps;
        }
    }

    [Fact]
    public void A_pause_doesn_t_make_the_haste_last()
    {
        using var node = new NodeTest("ForgeShop", isAnimated: true);
        node.Rest();
        node.Play(static hand => hand.Click(static () => default));
        // Remembered because resuming must bring back the haste and not the normal scale: the
        // greeting is still going on.
        var hastyScale = TimeScale;
        InputManager.Instance.OptionsButtonPressed();
        node.Play(static hand => hand.Wait(5));
        Assert.Equal(0, TimeScale);
        InputManager.Instance.OnResumeButtonPressed();
        node.Play(static hand => hand.Wait(2));
        Assert.Equal(hastyScale, TimeScale);
        // Once the shop is there the player can act, and only then does the scale go back to 1.
        node.Shop<ForgeShopPanel>();
        node.Rest();
        Assert.Equal(1, TimeScale);
    }

    [Fact]
    public void A_battle_that_is_entered_in_haste_begins_at_its_own_speed()
    {
        using var node = new NodeTest("CorruptedChestBattle", isAnimated: true);
        node.StepUntil(static () => EventBattleBot.IsAsking);
        node.Rest();
        node.Click(EventBattleBot.Handler!.EventButtons[0]);
        node.Rest();
        node.Play(static hand => hand.Click(static () => default));
        Assert.Equal(5, TimeScale);
        // The haste, a scale of 5, has to end by the time the battle allows its own speed, which
        // need not be 1.
        node.StepUntil(static () => GameStateManager.Instance.Allows(GameStates.Allow.BattleSpeed));
        node.Play(static hand => hand.Wait(2));
        Assert.Equal(GameplayHandler.Instance.GetTimeScaleSpeed(), TimeScale);
    }
}
