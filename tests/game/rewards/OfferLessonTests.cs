/*
 * Drives a reward node with lessons switched on and checks how the lesson and the panel beneath it
 * share input, light and room. Apart from the test that only reads an offer, each one builds a
 * NodeTest, steps until FirstStart.Line is set, which marks that a lesson is speaking, and then
 * acts by gestures. The lesson and the panels are looked up through statics such as
 * SpokenLesson.Current and World.Current, so those lookups have to come after that wait and while
 * the node is alive.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The lessons that a shop and an offer of dice give once.</summary>
public sealed class OfferLessonTests
{
    [Theory]
    [InlineData("SentinelShop", 0, false)]
    [InlineData("BalancedChest", 1, false)]
    [InlineData("SentinelShop", 0, true)]
    [InlineData("BalancedChest", 1, true)]
    public void A_lesson_keeps_the_panel_from_being_answered_and_is_given_once(string reward, int area, bool withPad)
    {
        using var node = new NodeTest(reward, area: area, withLessons: true, withPad: withPad);
        node.StepUntil(static () => FirstStart.Line is not null);
        // The instance is kept, so that the check after the key presses can tell this lesson from
        // a second one.
        var lesson = SpokenLesson.Current!;
        node.Play(static hand =>
        {
            foreach (var key in (Key[])[Key.DownArrow, Key.Return, Key.DownArrow, Key.P, Key.DownArrow, Key.M])
                hand.Tap(key);
            hand.Wait(120);
        });
        // Both halves are needed: the top screen still belongs to the same lesson, and no return
        // to the map was counted, as an answered offer would cause.
        Assert.True(ScreenStack.Current.Top!.Object.GetAbove<SpokenLesson>() == lesson && node.ReturnsToMap == 0);
        node.LeaveToBot();

        node.Enter();
        // The wait also ends on a lesson, so one that is wrongly given again fails at the
        // assertion below instead of being waited out.
        node.StepUntil(static () =>
            ShopBot.Panel is not null || NodeTest.DicePanel is { IsOpen: true } || SpokenLesson.Current is not null
        );
        Assert.Null(SpokenLesson.Current);
    }

    [Fact]
    public void The_die_of_the_lesson_about_chapters_is_offered_once()
    {
        using var node = new NodeTest("BalancedChest", area: 1, withLessons: true, seed: 9);
        // Had the lesson put in a die that was drawn as well, only two distinct names would be
        // left.
        Assert.Equal(3, node.Offer().Distinct().Count());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Prompts_lie_over_the_button_that_the_lesson_points_at_only_for_a_pad(bool withPad)
    {
        using var node = new NodeTest("SentinelShop", withLessons: true, withPad: withPad);
        node.StepUntil(static () => FirstStart.Line is not null);
        node.Play(static hand => hand.Wait(60));
        var shop = World.Current.Scenes.FindFirst<SentinelShopPanel>()!;
        // The search includes inactive objects, so that without a pad the alpha is read instead of
        // the lookup giving null.
        var prompts = shop.Object.GetBelow<DicePanelShopRewardsJoystickKeyboardGlyphPanel>(withInactive: true)!;
        Assert.Equal(withPad, prompts.FadeCanvasGroup.CanvasGroupAlpha > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dice_can_be_turned_up_only_while_the_lesson_tells_of_them(bool withPad)
    {
        using var node = new NodeTest("SentinelShop", withLessons: true, withPad: withPad);
        node.StepUntil(static () => FirstStart.Line is not null);
        var button = World.Current.Scenes.FindFirst<SentinelShopPanel>()!.SwitchBetweenDiceCompanionButton;
        // This first switch comes before the line about the dice and must be ignored. The second
        // one, after that line, must turn the companion away.
        Switch();
        Assert.True(button.ShowingCompanion);
        while (FirstStart.Line != "SentinelLessonDice")
            node.Play(hand =>
            {
                if (withPad)
                    hand.Tap(Key.Return);
                else
                    hand.Click(SpokenLesson.Current!.DialogueInputCanvas);
            });
        node.Play(static hand => hand.Wait(300));
        Switch();
        // The line is compared too, since the press that turns the dice must not also carry the
        // lesson on.
        Assert.Equal((false, "SentinelLessonDice"), (button.ShowingCompanion, FirstStart.Line));
        // The light shows the dice that the player has turned up.
        node.Play(static hand => hand.Wait(60));
        var card = World.Current.Scenes.FindFirst<SentinelShopPanel>()!.NewCompanionRewardInstances[0].Object.GetOutline();
        Assert.True(SpokenLesson.Current!.IsLit(card.Center));
        node.LeaveToBot();

        void Switch() =>
            node.Play(hand =>
            {
                if (withPad)
                    hand.Tap(Key.F);
                else
                    hand.Click(button.Object);
            });
    }

    [Fact]
    public void The_light_lies_evenly_round_the_gauge_of_a_sentinel()
    {
        using var node = new NodeTest("SentinelShop", withLessons: true);
        node.StepUntil(static () => FirstStart.Line is not null);
        while (FirstStart.Line != "SentinelLessonBreaking")
            node.Play(static hand => hand.Click(SpokenLesson.Current!.DialogueInputCanvas));
        var card = World.Current.Scenes.FindFirst<SentinelShopPanel>()!.NewCompanionRewardInstances[0].Object;
        var gauge = card.GetBelow<CompanionCorruptionGauge>()!;
        var number = gauge.CorruptionAmountText.GetSeenOutline();
        var level = card.GetBelow<CompanionInitializer>()!.CompanionLevelText.GetSeenOutline();
        // Points this far outside the level on the left and the gauge on the right must both be
        // dark, which bounds the light on its two sides.
        const float Beside = .3f;
        Assert.Equal((true, true), (IsLit(level.Center.X), IsLit(number.XMax)));
        Assert.Equal((false, false), (IsLit(level.X - Beside), IsLit(gauge.Object.GetOutline().XMax + Beside)));

        bool IsLit(float x) => SpokenLesson.Current!.IsLit(new(x, number.Center.Y));
    }

    [Theory]
    [InlineData("SentinelShop", 0)]
    [InlineData("BalancedChest", 1)]
    public void A_map_that_was_opened_before_the_lesson_makes_room_for_it(string reward, int area)
    {
        using var node = new NodeTest(reward, isAnimated: true, area: area, withLessons: true, withMap: true);
        node.Play(static hand =>
        {
            hand.Wait(20);
            hand.Tap(Key.M);
        });
        // The map has to be seen open first. Otherwise its being closed at the end would also hold
        // if it had never opened.
        node.StepUntil(static () => MapManager.Instance.MapObject.IsActive);
        node.StepUntil(static () => FirstStart.Line is not null);
        Assert.False(MapManager.Instance.MapObject.IsActive);
        node.LeaveToBot();
    }

    [Theory]
    [InlineData("SafeChest", .2f)]
    [InlineData("BalancedChest", .6f)]
    [InlineData("RiskyChest", 2)]
    public void The_chapter_lesson_is_saved_whether_the_veil_or_Zavez_goes_first(string chest, float highlightDuration)
    {
        using var node = new NodeTest(chest, area: 1, withLessons: true);
        node.StepUntil(static () => FirstStart.Line is not null);
        var lesson = SpokenLesson.Current!;
        Assert.True(lesson.IsLit(Gestures.PlaceOf(NodeTest.DicePanel!.DiceRewards[1]!.Object.GetBelow<TierHint>()!.Object)));
        // Set before the first click, so that the three durations change the timing of the whole
        // way out.
        lesson.HighlightDuration = highlightDuration;
        while (FirstStart.Line is not null)
        {
            var bubble = lesson.Object.AllBelow<DialogueBox>().Single().Object;
            // The left edge of the bubble must lie beyond the right edge of the furthest card, at
            // every line of the lesson.
            Assert.True(bubble.GetOutline().X > NodeTest.DicePanel.Cards.Max(static card => card.Object.GetOutline().XMax));
            node.Click(lesson);
        }
        node.StepUntil(() => lesson.IsDestroyed);
        // Read only once the lesson is destroyed, so whichever part ended last has had its turn to
        // save.
        Assert.True(SaveSystem.Instance.ChapterMuteTutorialShowed.Load());
        node.TakeAll();
    }
}
