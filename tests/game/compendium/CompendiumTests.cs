/*
 * Drives the compendium from the main menu with simulated clicks, key presses and pointer moves,
 * and checks its pages of dice, blessings and sentinels. The constructor loads the menu scene; a
 * test then sets what the player has discovered and calls Open before it reads a page. The helpers
 * that act on the screen step the world afterwards, so that assertions see a settled page.
 * Localisation failures written to the log are gathered all the while and fail the test in
 * Dispose.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The compendium as a player finds it behind the title.</summary>
public sealed class CompendiumTests : WholeGameTest
{
    /// <summary>
    /// Positions in ListDiceDropdown, not ids of characters. The first test walks from Neutral to
    /// Hexes, 0 to 7, and so relies on these being the two ends.
    /// </summary>
    private const int Neutral = 0,
        Vevuvu = 1,
        Duzuv = 6,
        Hexes = 7;

    private const string Hidden = "??????";

    private readonly Mouse mouse;
    private readonly List<string> missingTexts = [];

    public CompendiumTests()
    {
        mouse = new(world);
        // The sink is set before the scene loads, so that texts missing from the menu itself count
        // too.
        world.Log.Sink = line =>
        {
            if (line.Contains("GetLocalizedString failed"))
                missingTexts.Add(line);
        };
        world.Scenes.Load("MainMenu");
        world.Step(60);
        CharactersList.Instance.GetCharacter("Vizuvodad")!.CharacterProgression.CharacterUnlocked = true;
        TitleSamples.Title();
        world.Step(90);
    }

    private CompendiumCanvas Compendium => world.Scenes.FindFirst<CompendiumCanvas>()!;

    private DiceCanvas Dice => Compendium.DiceCanvas;

    private SentinelsCanvas Sentinels => Compendium.SentinelsCanvas;

    /// <summary>
    /// Null while no preview is shown.
    /// </summary>
    private Dice? ShownDie => Dice.PreviewCanvas.CurrentPreview?.Dice;

    /// <summary>
    /// The base is disposed first, so that a failed assertion cannot keep the world from being
    /// cleaned up.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Assert.Empty(missingTexts);
    }

    /// <summary>
    /// Unlocks everything, visits each entry of the three pages and opens its tooltips. Looking
    /// must change nothing: the blessing counters stay at 1 and the seeded random state is the same
    /// at the end.
    /// </summary>
    [Fact]
    public void All_that_is_counted_is_listed_once_and_can_be_inspected_without_a_trace()
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        var blessings = OmensListsList.Instance.GetAllOmensList().SelectMany(static list => list.OmenDatas).ToList();
        blessings.ForEach(static omen => omen.SetCounter(1));
        // Taken before Open, so that a draw from the seeded generator while the pages are built is
        // noticed as well.
        var seeded = world.Random.Seeded.State;
        Open();

        List<PlayerDice> dice = [];
        for (var list = Neutral; list <= Hexes; list++)
        {
            Filter(list);
            foreach (var item in Dice.Items)
            {
                item.OnClick();
                Assert.StartsWith(item.NameText.Text, Dice.PreviewCanvas.CurrentPreview!.NameText.Text);
                // One face for each battle action is enough; a die that repeats an action is not
                // inspected twice for it.
                Inspect(Dice.PreviewCanvas.CurrentPreview.DiceFaceInstance2Ds.DistinctBy(static face => face.DiceFace.BattleAction));
                dice.Add(item.Dice!);
            }
        }
        // Sorting both sides ignores the order of the lists but still fails on a die that is
        // missing or listed twice.
        Assert.Equal(
            AllPlayerDicesList.Instance.Counted.Select(static die => die.Name).Order(),
            dice.Select(static die => die.Name).Order()
        );
        Assert.Equal($"Dice ({dice.Count}/{dice.Count})", Dice.Title.Text);

        Turn("Blessings");
        var icons = Compendium
            .BlessingsCanvas.ListAllBlessingsStateComponents.SelectMany(static row => row)
            .Select(static cell => cell.OmenInstanceCompendium);
        Assert.Equal(blessings.Select(static omen => omen.Name).Order(), icons.Select(static icon => icon.OmenData.Name).Order());
        Inspect(icons);

        Turn("Sentinels");
        Assert.Equal(CompanionsListsList.Instance.Companions.Count(), Sentinels.Items.Count);
        foreach (var item in Sentinels.Items)
        {
            item.OnClick();
            // Parts without an action description are left out, because Inspect demands a panel
            // from each thing it is given.
            Inspect(
                Sentinels
                    .PreviewCanvas.CompanionReward.Object.AllBelow<ZoomableInstance>()
                    .Where(static part => part.EnableActionDescriptionPanel)
            );
        }
        Assert.All(blessings, static omen => Assert.Equal(1, omen.Counter));
        Assert.Equal(seeded, world.Random.Seeded.State);
    }

    /// <summary>
    /// Distinct folds all undiscovered dice into one "??????". Three names in the expected order
    /// therefore prove that no hidden die stands before a known one; reversing the order swaps the
    /// two known dice and keeps the hidden ones last.
    /// </summary>
    [Fact]
    public void Known_dice_stand_first_in_every_order_and_the_others_have_no_name()
    {
        Discover("NightBreezeDie", "MoonbeamDie");
        Open();

        Filter(Vevuvu, (int)DiceCanvas.OrderName.Normal);
        Assert.Equal(["Moonbeam", "Night Breeze", Hidden], Dice.Items.Select(static item => item.NameText.Text).Distinct());
        Filter(Vevuvu, (int)DiceCanvas.OrderName.Inversed);
        Assert.Equal(["Night Breeze", "Moonbeam", Hidden], Dice.Items.Select(static item => item.NameText.Text).Distinct());
        // Compares against the numeric order of the enum, so the states must appear in the list in
        // the order of their values.
        Assert.Equal(Enum.GetValues<CompendiumItemState>(), Dice.Items.Select(static item => item.CompendiumItemState).Distinct());
        Assert.Equal($"Vevuvu (2/{Dice.Items.Count})", Dice.SubTitle.Text);

        // The last entry is a hidden one, as the order checked above shows.
        Dice.Items[^1].OnClick();
        Assert.Equal(Hidden, Dice.PreviewCanvas.CurrentPreview!.NameText.Text);
        Assert.Equal(Hidden, Dice.ListDiceDropdown.Options[Duzuv]);
        Assert.Single(Dice.Items, static item => item.Clicked);
    }

    /// <summary>
    /// The tier index depends on the list: Epic is 5 for Vevuvu but 4 for Neutral, so the tier has
    /// to be carried over by meaning and not by index. Index 1 of Vevuvu leaves Neutral with all
    /// four tiers. Hexes shows its single tier whatever was chosen before, and its tier dropdown is
    /// inactive.
    /// </summary>
    [Theory]
    [InlineData(Vevuvu, 1, Neutral, "Safe Balanced Risky Epic")]
    [InlineData(Vevuvu, 2, Neutral, "Safe")]
    [InlineData(Vevuvu, 5, Neutral, "Epic")]
    [InlineData(Vevuvu, 5, Duzuv, "Epic")]
    [InlineData(Vevuvu, 3, Hexes, "Hex")]
    [InlineData(Neutral, 4, Vevuvu, "Epic")]
    public void The_tier_filter_goes_along_to_the_next_list(int list, int tier, int next, string tiers)
    {
        DicesRewardsListsList.Instance.SetAllDiceToDiscovered();
        Open();
        Filter(list, tier);
        Filter(next);
        Assert.Equal(tiers.Split(), Dice.Items.Select(static item => item.Dice!.DiceTier.Name).Distinct());
        Assert.Equal(next != Hexes, Dice.TierDropdown.IsActive);
    }

    /// <summary>
    /// Index 2 of the neutral list is Balanced, and it must still be the only tier after the event
    /// has been handled.
    /// </summary>
    [Fact]
    public void Mods_that_load_leave_the_tier_filter_of_the_neutral_list_alone()
    {
        Open();
        Filter(Neutral, tier: 2);
        ModChannels.Current.OnDiceModificationModLoaded.Raise();
        world.Step(5);
        Assert.Equal([DiceTier.Balanced], Dice.Items.Select(static item => item.Dice!.DiceTier.Name).Distinct());
    }

    [Fact]
    public void No_page_names_Duzuv_before_that_character_is_unlocked()
    {
        Open();
        Filter(Duzuv);
        AssertKeptSecret();
        Turn("Blessings");
        AssertKeptSecret();
        Turn("Sentinels");
        // Single also fails if there is no secret sentinel or more than one. The click brings the
        // secret one into the preview, so its labels are searched too.
        Sentinels.Items.Single(static item => item.RuntimeCompanionReward!.CompanionData.Character.IsSecret).OnClick();
        AssertKeptSecret();

        void AssertKeptSecret() => Assert.DoesNotContain(Compendium.Object.AllBelow<Label>(), static label => label.Text.Contains("Duzuv"));
    }

    /// <summary>
    /// Empties the Epic dice of Vevuvu before opening. With no entries the note appears, the list
    /// still counts as populated and the preview keeps the die it had; the next filter with results
    /// hides the note and previews its first die.
    /// </summary>
    [Fact]
    public void An_empty_filter_is_shown_as_empty_and_leaves_the_leaf_alone()
    {
        var epic = DiceTiersList.Instance.GetDiceTier(DiceTier.Epic)!;
        var vevuvu = CharactersList.Instance.GetCharacter("Vevuvu")!;
        DicesRewardsListsList.Instance.GetDiceRewardsList(vevuvu)!.GetDiceTierDiceList(epic)!.DiceList.Clear();
        Open();
        Filter(Vevuvu);
        var shown = ShownDie;

        Filter(Vevuvu, tier: 5);
        Assert.Equal((0, true, true, shown), (Dice.Items.Count, Dice.EmptyNote.IsActive, Dice.IsDiceListPopulated(), ShownDie));

        Filter(Vevuvu, tier: 1);
        Assert.Equal((false, Dice.Items[0].Dice), (Dice.EmptyNote.IsActive, ShownDie));
    }

    /// <summary>
    /// Four steps of hovering are too short to change the preview, twenty more are enough. Leaving
    /// brings back the clicked die, which is the first entry until another is clicked.
    /// </summary>
    [Fact]
    public void The_leaf_follows_a_resting_pointer_and_returns_to_the_clicked_die()
    {
        Open();
        var items = Dice.Items;
        PointAt(items[2], steps: 4);
        Assert.Equal(items[0].Dice, ShownDie);
        world.Step(20);
        Assert.Equal(items[2].Dice, ShownDie);
        mouse.Leave();
        world.Step(20);
        Assert.Equal(items[0].Dice, ShownDie);

        // The press comes after two steps, sooner than the four that changed nothing above, so it
        // also shows that a click need not wait for the hover delay.
        PointAt(items[3], steps: 2);
        mouse.Press();
        world.Step(2);
        mouse.Release();
        world.Step(2);
        mouse.Leave();
        world.Step(20);
        Assert.Equal(items[3].Dice, ShownDie);
        Assert.Equal(items[3], Assert.Single(items, static item => item.Clicked));
    }

    /// <summary>
    /// Without the unlock the first face found on either page is unknown and must stay silent even
    /// after forty steps. Closing has to remove an open panel, hence the check after Close in both
    /// cases.
    /// </summary>
    [Theory, InlineData("Dice", true), InlineData("Dice", false), InlineData("Sentinels", true), InlineData("Sentinels", false)]
    public void Only_a_known_face_explains_itself_to_the_mouse(string tab, bool isKnown)
    {
        if (isKnown)
            PlayerProgressionData.Instance.UnlockAllProgression();
        Open();
        Turn(tab);
        var face = Compendium.Object.GetBelow<DiceFaceInstance2D>()!;
        PointAt(face, steps: 40);
        Assert.Equal(isKnown, face.ActionDescriptionPanel is not null);
        Close();
        Assert.Null(face.ActionDescriptionPanel);
    }

    [Fact]
    public void Mods_that_load_while_the_list_is_being_made_are_shown_afterwards()
    {
        Discover("MoonbeamDie");
        Open();
        // Set directly and not through Filter, whose five steps would let the list be finished
        // before the mod event is raised.
        Dice.ListDiceDropdown.Value = Vevuvu;
        Dice.Items[0].Dice!.MuteForMod = true;
        ModChannels.Current.OnDiceModificationModLoaded.Raise();
        world.Step(20);
        Assert.Equal("Moonbeam (disabled)", Dice.Items[0].NameText.Text);
    }

    /// <summary>
    /// Both lists get their mod event while nobody sees them. After reopening, each page must have
    /// exactly one clicked entry, and the preview must show that same entry.
    /// </summary>
    [Fact]
    public void Mods_that_load_while_the_compendium_is_closed_leave_one_entry_chosen_on_each_page()
    {
        Open();
        Dice.Items[3].OnClick();
        Turn("Sentinels");
        Sentinels.Items[3].OnClick();
        Close();
        ModChannels.Current.OnDiceModificationModLoaded.Raise();
        ModChannels.Current.OnSentinelModificationModLoaded.Raise();
        world.Step(10);

        Open();
        Assert.Equal(
            Assert.Single(Sentinels.Items, static item => item.Clicked).RuntimeCompanionReward,
            Sentinels.PreviewCanvas.CompanionReward.RuntimeCompanion
        );
        Turn("Dice");
        Assert.Equal(Assert.Single(Dice.Items, static item => item.Clicked).Dice, ShownDie);
    }

    /// <summary>
    /// The level moves from 0 to 1 and the card is switched to its die. Choosing another sentinel
    /// keeps both, so the die expected is that of level index 1 of the new sentinel. Reopening
    /// keeps the level but shows the companion again.
    /// </summary>
    [Fact]
    public void The_card_keeps_its_level_and_its_view_from_sentinel_to_sentinel()
    {
        CompanionsListsList.Instance.SetAllSentinelsDiscovered();
        Open();
        Turn("Sentinels");
        var card = Sentinels.PreviewCanvas.CompanionReward;
        card.NextLevelPreview();
        Sentinels.PreviewCanvas.SwitchBetweenDiceCompanionButton.SwitchBetweenDiceCompanionButtonPressed();

        Sentinels.Items[1].OnClick();
        var die = Sentinels.Items[1].RuntimeCompanionReward!.CompanionData.CompanionLevels[1].CompanionDice;
        Assert.Equal((1, die, false), (card.CurrentLevel, card.DiceFaceInstance2Ds[0].Dice, card.ShowingCompanion));

        Close();
        Open();
        Assert.Equal((1, true), (card.CurrentLevel, card.ShowingCompanion));
    }

    /// <summary>
    /// Each page is seen once before the language changes, so the texts checked are ones that had
    /// to be renewed, not ones made for the first time.
    /// </summary>
    [Fact]
    public void Every_page_speaks_the_language_that_was_chosen_since_it_was_seen()
    {
        Open();
        Turn("Blessings");
        Turn("Sentinels");
        Close();
        Workshop.Speak(world, "de");
        Open();
        Assert.StartsWith("Wächter", Sentinels.Title.Text);
        Assert.StartsWith("Wächter", Sentinels.PreviewCanvas.CompanionReward.TierText.Text);
        Turn("Blessings");
        Assert.StartsWith("Segen", Compendium.BlessingsCanvas.Title.Text);
        Turn("Dice");
        Assert.Equal("Alle", Dice.TierDropdown.Caption!.Text);
    }

    /// <summary>
    /// The last argument keeps other tiers of the named dice undiscovered; the count of 2 in the
    /// subtitle "Vevuvu (2/n)" depends on it.
    /// </summary>
    private static void Discover(params string[] names) =>
        DicesRewardsListsList.Instance.DiceDiscovered(names.Select(AllPlayerDicesList.Instance.GetDice)!, dontGetOtherTiersDiscover: true);

    private void Open()
    {
        MenuSamples.Press("Entries", "Compendium");
        world.Step(40);
    }

    /// <summary>
    /// Escape is held for two steps before its release. The final check stops a test here if the
    /// screen stayed open, since what follows relies on a closed compendium.
    /// </summary>
    private void Close()
    {
        world.Devices.Press(Key.Escape);
        world.Step(2);
        world.Devices.Release(Key.Escape);
        world.Step(40);
        Assert.False(Compendium.Object.Get<Screen>()!.IsOpen);
    }

    private void Turn(string tab)
    {
        MenuSamples.Press("Compendium", tab);
        world.Step(40);
    }

    /// <summary>
    /// The list is set before the tier, because tier indices differ between lists. A null tier
    /// leaves the tier dropdown untouched, which the carry-over test needs.
    /// </summary>
    private void Filter(int list, int? tier = null)
    {
        Dice.ListDiceDropdown.Value = list;
        if (tier is { } index)
            Dice.TierDropdown.Value = index;
        world.Step(5);
    }

    /// <summary>
    /// The caller picks the steps to stay below or go beyond the hover delay.
    /// </summary>
    private void PointAt(Component thing, int steps)
    {
        mouse.MoveTo(Gestures.PlaceOf(thing.Object));
        world.Step(steps);
    }

    /// <summary>Outside a run, a tooltip has no player, no battle and no pool to ask.</summary>
    private void Inspect(IEnumerable<ZoomableInstance> things)
    {
        foreach (var thing in things)
        {
            // With no delay the panel is there within the two steps below, and no pointer has to
            // rest on the thing.
            thing.TooltipDelayReference = new(0);
            thing.ShowTooltip();
            world.Step(2);
            Assert.NotNull(thing.ActionDescriptionPanel);
            thing.HideTooltip();
        }
    }
}
