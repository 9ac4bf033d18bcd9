/*
 * Works the customization of a run from the title menu, by clicks, keys and hovering, and checks
 * what is chosen, what is saved per character and what the run begins with. Most tests start with
 * Open, which saves a profile that has the customization unlocked and goes to it with Zarove.
 * Switch flips modifiers directly on their entries, while Click and Press go through the menus as
 * a player would. The panels are looked up at each use, so they can be read only once the
 * customization is open.
 */
using Hollowlantern.Core;
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

public sealed class CustomizationTests : TitleTest
{
    private static SaveSystem Saves => SaveSystem.Instance;

    private static ModifiersPanel Modifiers => ModifiersPanel.Instance;

    private static string[] Chosen => [.. ModifiersPanel.ChosenModifiers.Select(static modifier => modifier.Name)];

    /// <summary>
    /// Searched for anew at each use; without an open customization there is none to find.
    /// </summary>
    private VirtuesPanel Virtues => world.Scenes.FindFirst<VirtuesPanel>()!;

    [Fact]
    public void The_button_is_nameless_and_shut_until_the_goddess_is_beaten()
    {
        // Goes there without Open, and so without the profile that unlocks the button. The last
        // click must have no effect.
        Click("NewGame", "Vevuvu", "Customize");
        Assert.Equal("??????", Find("Customize")!.GetBelow<Label>()!.Text);
        Assert.Null(world.Scenes.FindFirst<RunCustomizationCanvas>());
    }

    [Fact]
    public void A_modifier_that_two_others_mute_stays_grey_until_both_are_off()
    {
        Open();
        // RegularCustomer is switched on first, so the two that follow must both turn it off and
        // mute it.
        Switch("RegularCustomer", "BrokenForge", "VeduzusCommission");
        var muted = Entry("RegularCustomer");
        Assert.Equal(["BrokenForge", "VeduzusCommission"], Chosen);
        Assert.Equal((true, false), (muted.IsMuted, muted.IsOn));
        Assert.False(muted.IconImageZoomableInstance.EnableActionDescriptionPanel);
        Assert.Contains("switches off Broken Forge, Veduzu’s Commission.", ReadTooltip());
        // One of the two is still on, so the mute has to hold. A mute that any single change
        // lifted would fail here.
        Switch("BrokenForge");
        Assert.True(muted.IsMuted);
        Switch("VeduzusCommission");
        Assert.False(muted.IsMuted);

        // The other way round: a muted entry can still be chosen, and that switches off both that
        // mute it.
        Switch("BrokenForge", "VeduzusCommission", "RegularCustomer");
        Assert.Equal(["RegularCustomer"], Chosen);
        // StellarHeritage is checked as well, so that no mute stays behind on another entry.
        Assert.False(muted.IsMuted || Entry("StellarHeritage").IsMuted);
        Assert.Empty(ReadTooltip());

        string ReadTooltip()
        {
            var hover = muted.ToggleZoomableInstance;
            hover.BeginHover();
            // A full second for the tooltip to come, and another below for it to go, so one
            // reading does not leak into the next. Without a panel the result is empty.
            world.Step(Clock.StepsPerSecond);
            var texts = hover.ActionDescriptionPanel?.Object.AllBelow<Label>().Select(static label => label.PlainText) ?? [];
            var read = string.Join('\n', texts);
            hover.EndHover();
            world.Step(Clock.StepsPerSecond);
            return read;
        }
    }

    [Fact]
    public void Each_character_keeps_its_own_choices_and_begins_its_run_with_them()
    {
        Open();
        Switch("StarShower", "BrokenForge");
        Click("Virtues");
        Click(Virtues.Slots[3].Object);
        // Kept before the click, to compare the run with it after the panel is gone.
        var virtue = Virtues.Choices[1].Rune;
        Click(Virtues.Choices[1].Object);

        Click("Back", "Duzuv", "Customize");
        // The same screen with another character must start empty, and opening it must not write a
        // save for Duzuv either.
        Assert.Empty(Chosen);
        Click("Back", "Zarove", "Customize", "Modifiers");
        Assert.True(Entry("StarShower").IsOn);
        Assert.False(Saves.ChosenVirtues("Duzuv").Exists);
        // Only slot 3 was filled. Slot 0 shows how an untouched slot is saved.
        Assert.Equal(new("", "", -2), Saves.ChosenVirtues("Zarove").Load()!.RuneActionFaceSaves[0]);

        Click("Back", "Play");
        // Sorted differently from the order of switching, in which StarShower came first.
        Assert.Equal(
            ["BrokenForge", "StarShower"],
            RunModifiersHandler.Instance.ActiveRunModifiers.Select(static modifier => modifier.Name)
        );
        // Exactly one rune has an action, so the slots left empty stay empty in the run.
        var held = Assert.Single(PlayerCurrentRunes.Instance.Runes, static rune => rune.BattleAction is not null);
        Assert.Equal((3, virtue.BattleAction, virtue.ActionValue), (held.Index, held.BattleAction, held.ActionValue));
    }

    [Fact]
    public void A_meter_that_is_emptied_slot_by_slot_gives_the_character_its_own_virtues_back()
    {
        Open();
        // No slot has been picked yet, so RandomizeSlot has nothing to change and nothing may be
        // saved.
        Click("Virtues", "RandomizeSlot", "Modifiers");
        Assert.False(Saves.ChosenVirtues("Zarove").Exists);
        Click("Virtues", "RandomizeSet", "Modifiers", "Virtues");
        Assert.True(Saves.ChosenVirtues("Zarove").Exists);
        // The first choice empties a slot. When the last one is empty the save itself must be
        // gone, not remain as a set of empty slots.
        foreach (var slot in Virtues.Slots)
        {
            Click(slot.Object);
            Click(Virtues.Choices[0].Object);
        }
        Click("Back");
        Assert.False(Saves.ChosenVirtues("Zarove").Exists);
    }

    [Theory]
    [InlineData("Modifiers", "Runs with modifiers earn neither experience nor achievements.")]
    [InlineData("Virtues", "Runs with virtues that you have chosen earn no achievements.")]
    public void Each_tab_says_what_its_choice_costs(string tab, string note)
    {
        Open();
        Click(tab);
        Assert.Contains(world.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<Label>()), label => label.Text == note);
    }

    [Fact]
    public void Keys_reach_the_end_of_the_list_and_back_out_of_the_choices_one_step_at_a_time()
    {
        Open();
        Press([Key.UpArrow, Key.RightArrow, Key.Return]);
        Assert.Equal([Modifiers.Entries[1].RunModifier.Name], Chosen);
        // As many presses as there are entries, so the focus surely arrives at the end and has to
        // stay there however often the key is repeated.
        Press([.. Enumerable.Repeat(Key.DownArrow, Modifiers.Entries.Count), Key.RightArrow, Key.Return]);
        Assert.Empty(Chosen);
        Assert.Equal(0, Modifiers.Page.GetBelow<ScrollView>()!.Position, .001f);

        // Clicks the tab through its button, without the mouse, so that the keys go on from there.
        Find("Virtues")!.Get<Button>()!.Click();
        world.Step();
        Press(Key.RightArrow, Key.Return, Key.DownArrow, Key.RightArrow, Key.Return);
        Assert.Same(Virtues.Choices[1].Rune, Virtues.Slots[5].Rune);
        // The first Escape leaves only the choices and returns the focus to the slot they belong
        // to; the second leaves the customization.
        Press(Key.Escape);
        Assert.Same(Virtues.Slots[5].Object, world.Focus.Current!.Object);
        Press(Key.Escape);
        Assert.Equal("Characters", ScreenStack.Current.Top!.Object.Name);
    }

    [Fact]
    public void The_tooltip_of_a_virtue_hides_no_other_no_heart_and_no_word()
    {
        Open();
        Click("Virtues", "RandomizeSet");
        // Opens the choices of a slot, so that they are on the page together with the slots.
        Click(Virtues.Slots[5].Object);
        var page = Virtues.Page;
        List<string> hidden = [];
        foreach (var virtue in (RuneInstance[])[.. Virtues.Slots, .. Virtues.Choices])
        {
            virtue.BeginHover();
            world.Step(45);
            // Drawn in by a tenth, so that a tooltip that merely touches its neighbour does not
            // count as hiding it.
            var tooltip = virtue.ActionDescriptionPanel!.Column.Object.GetDrawnOutline().Expand(-.1f);
            // The hovered virtue is among them too, so a tooltip may not cover its own virtue
            // either. Labels without text are left out.
            IEnumerable<Rect> needed =
            [
                page.GetBelow<HeartRow>()!.Object.GetDrawnOutline(),
                .. page.AllBelow<RuneInstance>().Select(static other => other.Object.GetOutline()),
                .. page.AllBelow<Label>()
                    .Where(static label => label.Text != "")
                    .Select(static label => label.Object.OnScreen(label.TextArea)),
            ];
            hidden.AddRange(
                needed
                    .Where(thing => tooltip.Intersects(thing))
                    .Select(thing => $"{thing.Center} by {virtue.Rune.BattleAction!.Name} at {virtue.Object.GetOutline().Center}")
            );
            // Gives the tooltip time to vanish before the next virtue is hovered.
            virtue.EndHover();
            world.Step(20);
        }
        Expect.None(hidden);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Every_name_and_rule_fits_its_row_at_a_readable_size_in_every_language(bool isDailyRun)
    {
        Open();
        List<string> misfits = [];
        if (isDailyRun)
        {
            // The daily screen shows the same entries in rows of another size and without a
            // toggle, so the texts have to fit there as well.
            Modifiers.GridLayoutGroup.CellSize = DailyScreen.RowSize;
            foreach (var entry in Modifiers.Entries)
                entry.Populate(entry.RunModifier, enableToggle: false);
        }
        // The Spanish index is included and is the last one tried.
        for (var language = 0; language <= LanguagesIndexes.SPANISH_INDEX; language++)
        {
            world.Speak(language);
            world.Step(3);
            var labels = Modifiers.Entries.SelectMany(static entry => entry.Object.AllBelow<Label>());
            // AddRange enumerates at once, while this language is still shown; a query kept for
            // later would measure the last language only.
            misfits.AddRange(labels.Where(static label => !Fits(label)).Select(static label => label.Text));
        }
        Assert.True(misfits.Count == 0, string.Join('\n', misfits));

        // A text that shrinks until it needs a line less would leave its name alone at the rim.
        static bool Fits(Label label)
        {
            // The height left over at the label's own width. With a font of 20 in a row of 50, a
            // text 40 high leaves 10 and fits; one 28 high leaves 22, room for another line, and
            // fails; one 52 high leaves -2 and runs over.
            var spare = label.Rect.Size.Y - label.PreferredSize(label.Rect.Size.X, label.Rect.Size.Y).Y;
            return label.ShownFontSize >= TextSizes.Least && spare >= -1 && spare < label.ShownFontSize;
        }
    }

    /// <summary>
    /// Throws if no entry or more than one has the name, so a misspelt modifier cannot pass
    /// unnoticed.
    /// </summary>
    private static ModifierHorizontalLayout Entry(string name) => Modifiers.Entries.Single(entry => entry.RunModifier.Name == name);

    /// <summary>
    /// Flips each entry in the order given, so naming one that is on switches it off. The order
    /// matters where modifiers mute each other.
    /// </summary>
    private static void Switch(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            Entry(name).Select();
    }

    private void Open()
    {
        // Saved before the title opens, so that the menu comes up with the customization unlocked.
        new Profile(OndrelLevel: 2).Save();
        OpenTitle();
        Click("NewGame", "Zarove", "Customize");
    }
}
