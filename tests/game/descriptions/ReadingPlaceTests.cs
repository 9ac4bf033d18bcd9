/*
 * Opens sample pages, hovers over their things one by one and measures where the tooltips land
 * against dice, buttons and wares. FindCovered does this for a whole page and yields a sentence
 * for each fault, so an empty result means success. It steps the world while it is being
 * enumerated, so its results have to be drawn at the moment the page is in the state to be judged.
 * The other tests ask ReadingPlace directly how much room it finds when speech is on the screen.
 */
using System.Numerics;
using Hollowlantern.Core;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Whoever reads about a part of a card can compare all cards meanwhile, and sees every button.</summary>
public sealed class ReadingPlaceTests
{
    /// <summary>
    /// These count world steps, not seconds; a page gets seven seconds' worth to arrive before
    /// anything is measured.
    /// </summary>
    private const int StepsToArrive = 7 * Clock.StepsPerSecond,
        StepsToOpen = 45,
        StepsToClose = 20;

    [Theory]
    [InlineData("GoldenChest")]
    [InlineData("Draft")]
    [InlineData("SentinelReward")]
    [InlineData("SentinelChoice")]
    [InlineData("DicePool")]
    [InlineData("SealedPool")]
    [InlineData("DestroyDice")]
    [InlineData("DuplicateDie")]
    [InlineData("Characters")]
    [InlineData("Compendium")]
    [InlineData("CompendiumBlessings")]
    [InlineData("CompendiumSentinels")]
    [InlineData("PastRunDie")]
    [InlineData("EpicShop")]
    [InlineData("ForgeShop")]
    [InlineData("SentinelShop")]
    public void A_page_of_cards_explains_all_its_things_at_one_place_that_covers_none_of_them(string sample) =>
        Screens.ExpectNoneInAnyLanguage(sample, static world =>
        {
            var page = ScreenStack.Current.Top!.Content;
            // ToList runs the lazy search now. Left unenumerated, it would hover only after the
            // click below and miss the page's first state.
            var findings = FindCovered(world, page).ToList();
            // The keeper's answer and its button have come up there.
            if (page.AllBelow<ShopItemRewardButton>().Find(static ware => ware.ShopItemInstance.CanBeBought) is { } ware)
            {
                // Clicking a ware that can be bought changes what is on the page, so all its
                // things are hovered over a second time.
                ware.Object.Get<Button>()!.Click();
                world.Step(StepsToOpen);
                findings.AddRange(FindCovered(world, page));
            }
            return findings;
        });

    [Fact]
    public void What_is_said_on_the_page_below_takes_no_room()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Sample.Open(world, "ForgeShop");
        world.Step(StepsToArrive);
        ScreenStack
            .Current.Top!.Content.AllBelow<ShopItemRewardButton>()
            .Find(static ware => ware.ShopItemInstance.CanBeBought)!
            .Object.Get<Button>()!
            .Click();
        world.Step(StepsToOpen);
        // This opens the dice pool over the shop, where the keeper's answer still stands. The room
        // found on the upper page must equal its whole area, as if nothing were said.
        DiceChannels.Current.OnShowPoolCanvas.Raise(PlayerDiceHolder.Instance.DicePool);
        world.Step(StepsToOpen);
        var place = ScreenStack.Current.Top!.Content.Get<ReadingPlace>()!;
        Assert.Equal(place.Area.Object.OnScreen(place.Area.Rect), place.FindRoom());
    }

    /// <summary>In a shop the room is below what is said, and beside offered dice above it.</summary>
    [Theory]
    [InlineData("SentinelLesson")]
    [InlineData("ChapterLesson")]
    public void What_a_lesson_says_over_the_page_stays_in_sight_and_leaves_room_to_read(string sample)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Sample.Open(world, sample);
        world.Step(StepsToArrive);
        var bubble = world.Scenes.FindFirst<SpokenLesson>()!.Object.GetBelow<DialogueBox>()!.Object.GetDrawnOutline();
        var room = world.Scenes.FindFirst<DicePreview>()!.Object.GetAbove<ReadingPlace>()!.FindRoom();
        Assert.False(room.Intersects(bubble));
        // Avoiding the bubble is not enough, as a room of no height would do that too; hence the
        // lower bound.
        Assert.InRange(room.Height, 3, 10);
    }

    private static IEnumerable<string> FindCovered(World world, SceneObject page)
    {
        // Collects the distinct places where tooltips begin. More than two are a finding; exactly
        // two are one only if the page has no RoomAbove.
        HashSet<Vector2> tops = [];
        foreach (var thing in page.AllBelow<ZoomableInstance>().FindAll(static thing => thing.EnableActionDescriptionPanel))
        {
            thing.BeginHover();
            world.Step(StepsToOpen);
            // A thing whose panel is missing or still mostly transparent is passed over without a
            // finding.
            if (thing.ActionDescriptionPanel is { CanvasGroup.Alpha: > .5f } tooltip)
            {
                var text = tooltip.Column.Object.GetDrawnOutline();
                if (tooltip.ExtraColumn.Object.IsActive)
                    text = text.Union(tooltip.ExtraColumn.Object.GetDrawnOutline());
                // Rounding to one decimal lets tooltips that differ by a hair count as beginning
                // at the same place.
                tops.Add(new(MathF.Round(text.Center.X, 1), MathF.Round(text.YMax, 1)));
                foreach (
                    var other in page.AllBelow<Component>()
                        .Where(static part => part is DicePreview and not DiceLeaf or Button or ShopItemInstance)
                )
                    if (other.Object.GetOutline().Intersects(text))
                        yield return $"The tooltip of {thing.Object.Name} covers {other.Object.Name}";
            }
            thing.EndHover();
            // The tooltip gets time to fade before the next hover, so that only one is measured at
            // a time.
            world.Step(StepsToClose);
        }
        // The longest texts begin higher.
        if (tops.Count > 2 || tops.Count == 2 && page.GetBelow<ReadingPlace>()!.RoomAbove == 0)
            yield return $"Tooltips begin at {string.Join(" and ", tops)}";
    }
}
