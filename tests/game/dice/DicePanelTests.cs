/*
 * Opens the panels that show bags, searches and hearts, and fills single cards and faces to
 * compare their texts. A bag is opened by raising a channel event with it, as the game does, and
 * then worked with clicks and keys. Panels animate, so the tests wait before they click. Cards are
 * created from their template below the pool's panel and filled directly, without opening a bag.
 */
namespace Ondrel.Tests;

/// <summary>Bags that are laid open, and the cards of their dice.</summary>
public sealed class DicePanelTests : TableTest
{
    private DicePoolPanel Pool => World.Scenes.Find("DicePool")!.GetBelow<DicePoolPanel>()!;

    [Fact]
    public void Eleven_dice_fill_three_pages_and_none_fill_none()
    {
        Holder.Discard.SetInventoryItems([new(Find("MoonbeamDie"), 11)]);
        DiceChannels.Current.OnShowPoolCanvas.Raise(Holder.Discard);
        // The page text, the cards on it, and whether one can go back or on. Five cards fit a
        // page, so 11 dice make 5, 5 and 1.
        Assert.Equal(("1/3", 5, false, true), Page());
        Wait(.5);
        ClickOn(Pool.NextButton.Object);
        ClickOn(Pool.NextButton.Object);
        Assert.Equal(("3/3", 1, true, false), Page());
        Holder.Discard.ClearAllDices();
        DiceChannels.Current.OnShowPoolCanvas.Raise(Holder.Discard);
        // An empty bag has no page at all, not one empty page, and both buttons are hidden.
        Assert.Equal(("0/0", 0, false, false), Page());

        (string, int, bool, bool) Page() =>
            (
                Pool.Object.AllBelow<Label>().Single(static label => label.Text.Contains('/')).Text,
                Pool.Object.AllBelow<DicePreview>().Count,
                Pool.PreviousButton.Object.IsActive,
                Pool.NextButton.Object.IsActive
            );
    }

    [Fact]
    public void Escape_closes_a_bag_and_gives_the_battle_its_keys_back()
    {
        DiceChannels.Current.OnShowPoolCanvas.Raise(Holder.DrawPool);
        Wait(.5);
        // While a bag is open the battle's state takes no input, so that keys meant for the panel
        // do not reach it.
        Assert.True(States.DisableCurrentStateInput);
        Tap(Key.Escape);
        Assert.Equal((false, false), (Pool.IsOpened, States.DisableCurrentStateInput));
        // The clock must run again after closing, or the battle would stand still.
        Assert.True(World.Clock.TimeScale > 0);
    }

    [Fact]
    public void A_search_that_is_put_aside_comes_back_and_can_still_be_picked_from()
    {
        // The search has a panel object of its own, apart from the one that shows bags.
        var search = World.Scenes.Find("SearchDice")!.GetBelow<DicePoolPanel>()!;
        Show(Hand[2], "Seek", EffectsValues.NO_VALUE);
        Drop(Hand[2], new(0, 1));
        Until(() => search.IsOpened);
        Wait(1);
        ClickOn(search.HideButton.Object);
        Wait(1);
        ClickOn(search.DicePreviews[0].Object);
        // A click where a card was does nothing while the panel is hidden: the choice is still
        // open.
        Assert.Equal(States.ChooseDiceOnPoolState, States.CurrentState);
        ClickOn(search.UnhideButton!.Object);
        Wait(1);
        // The same card takes the pick once the panel is shown again, and the battle goes on from
        // there.
        ClickOn(search.DicePreviews[0].DiceFaceInstance2Ds[3].Object);
        UntilChoice();
        Assert.Equal(6, Hand.Count);
    }

    [Theory]
    [InlineData("MoonbeamDie", false, "Moonbeam", "Starter · Vevuvu")]
    [InlineData("Starlight++Die", false, "Starlight++", "Risky\nFor everyone · Ch. 1, 2")]
    [InlineData("Starlight++Die", true, "??????", "Risky\nFor everyone · Ch. 1, 2")]
    [InlineData("GalaxyDie", true, "??????", "Starter · ??????")]
    [InlineData("WoundDie", false, "Wound die", "Hex")]
    [InlineData("TideCrabDie", false, "Tide Crab die", "Enemy")]
    public void A_card_names_its_die_and_whose_it_is(string die, bool compendium, string name, string tier)
    {
        var card = NewCard();
        // Locking this character is what hides the owner of the Galaxy die in the compendium. Dice
        // for everyone keep their second line even when the name is hidden.
        CharactersList.Instance.GetCharacter("Duzuv")!.CharacterProgression.CharacterUnlocked = false;
        // Set before Populate, which writes the texts.
        card.Compendium = compendium;
        card.Populate(Find(die), diceReward: false, CompendiumItemState.Discovered);
        Assert.Equal((name, tier), (card.NameText.Text, card.TierText.PlainText));
    }

    [Theory]
    [InlineData(DiceTier.Sentinel, "Moonbeam Level 3 die")]
    [InlineData(DiceTier.Debug, "Debug")]
    public void The_tier_decides_what_a_card_makes_of_a_name(string tier, string name)
    {
        var card = NewCard();
        var die = new Dice
        {
            DiceName = "Moonbeam Level 3",
            DiceTier = DiceTiersList.Instance.GetDiceTier(tier)!,
            DiceFaces = Find("MoonbeamDie").DiceFaces,
        };
        // A sentinel's die keeps its level and gets the word die behind it, while a debug die
        // shows its tier in place of its name.
        card.Populate(die, diceReward: false, CompendiumItemState.Discovered);
        Assert.Equal(name, card.NameText.Text);
    }

    [Fact]
    public void A_reward_shows_plain_values_and_no_die_of_its_own()
    {
        var die = Find("MoonbeamDie").InstantiateDataAssetTryingToCopyDiceFacesModded();
        // Done on a copy, so the asset that other cards show stays without the modifier.
        die.ToggleActionValueModifier([new(2, BattleActionInteractionEnum.PURIFY)]);
        var card = NewCard();
        card.Populate(die, diceReward: true, CompendiumItemState.Discovered);
        // The 2 of the modifier must not be part of the number on a reward.
        Assert.Equal("3", card.DiceFaceInstance2Ds[0].Object.GetBelow<Label>()!.Text);
        Assert.Null(card.Object.GetBelow<DiceModel>());
    }

    [Fact]
    public void A_face_without_a_die_is_marked_for_the_forge()
    {
        var die = Find("MoonbeamDie");
        var face = DiceFaceInstance2D.Template.Create(Pool.Object).Get<DiceFaceInstance2D>()!;
        face.Initialize(null, die.DiceFaces[0], CompendiumItemState.Discovered);
        Assert.True(face.ForgeDiceFace.Object.IsActive);
        // The same object is filled again, so the mark must be switched off as well as on.
        face.Initialize(die, die.DiceFaces[0], CompendiumItemState.Discovered);
        Assert.False(face.ForgeDiceFace.Object.IsActive);
    }

    [Fact]
    public void The_hearts_open_only_between_battles()
    {
        var panel = World.Scenes.Find("HeartsPreview")!.GetBelow<HeartPreviewPanel>()!;
        // The battle still runs, so the key has no effect yet.
        Tap(Key.C);
        Assert.False(panel.IsOpened);
        States.EndOfBattleState.OnStateChangeVoid.Raise();
        // Set before the panel opens. Two hearts left show as two good ones followed by a bad one.
        PlayerData.Instance.CurrentPlayerHearts = 2;
        Tap(Key.C);
        Wait(.5);
        var hearts = panel.Object.GetBelow<HeartRow>()!;
        Assert.Equal(
            [hearts.GoodHeart, hearts.GoodHeart, hearts.BadHeart],
            hearts.Object.AllBelow<Image>().Select(static heart => heart.Sprite)
        );
        // The key that opens the panel also closes it.
        Tap(Key.C);
        Assert.False(panel.IsOpened);
    }

    private Dice Find(string name) => World.Assets.Find<Dice>(name)!;

    private DicePreview NewCard() => DicePreview.Template.Create(Pool.Object).Get<DicePreview>()!;

    private void Tap(Key key)
    {
        World.Devices.Press(key);
        // The step between press and release lets the game see the key down; two more let it react
        // to the release.
        World.Step();
        World.Devices.Release(key);
        World.Step(2);
    }
}
