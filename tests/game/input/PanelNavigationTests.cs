/*
 * Visits nodes of a run with keys or a pad alone and checks where the focus is, what a press
 * chooses and whether one can get out again. Visit builds a NodeTest with gold, sentinels and no
 * lessons; Lead then steps until a screen is enabled and has a focused item, and Press plays words
 * such as "right select" as keys. Many tests hang on time: a press soon after another, or while a
 * screen is still coming, must not choose, so they put a wait before the one that counts.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The panels of a run with keys or a pad alone.</summary>
public sealed class PanelNavigationTests
{
    /// <summary>
    /// Names that NodeTest can open. Visits pairs each of the 28 with three skills, which makes 84
    /// cases, so a name added here brings three more.
    /// </summary>
    private static readonly string[] Nodes =
    [
        "HardBattleReward",
        "BossBattleReward",
        "Telescope",
        "GoldenChest",
        "Sentinel",
        "SentinelUpgrade",
        "DestroyDice",
        "DuplicateDie",
        "Shrine",
        "BrokenShrine",
        "ForgeShop",
        "SentinelShop",
        "EpicShop",
        "DustyAmphitheater",
        "DicesmithStatue",
        "MessageBottle",
        "StraySentinel",
        "HermitsScales",
        "ReefRuins",
        "AltarOfFractals",
        "AncestralForge",
        "MysteriousFountain",
        "TinkeringLab",
        "OilSpring",
        "ElderDicesmith",
        "ForgottenWorkshop",
        "OldAssembler",
        "SentinelJunkyard",
    ];

    private static InputManager Input => InputManager.Instance;

    public static MatrixTheoryData<string, string> Visits => new(Nodes, ["careful", "careless", "ascetic"]);

    [Theory, MemberData(nameof(Visits))]
    public void A_pad_leads_through_a_node_and_out_of_it(string name, string skill)
    {
        using var node = Visit(name, isAnimated: skill == "careless");
        node.LeaveToBot(Skill.Named(skill, new(1)));
        // A node left with the input still switched off would lock the player out of what comes
        // next.
        Assert.False(GameStateManager.Instance.DisableCurrentStateInput);
    }

    [Theory, InlineData("CorruptedChestBattle"), InlineData("VeduzuBattle")]
    public void A_pad_walks_away_from_an_event_battle(string name)
    {
        using var node = Visit(name, isAnimated: false);
        node.LeaveToBot(Skill.Named("ascetic", new(1)));
    }

    /// <summary>The moves begin at the first card. Places are those of the lead's list.</summary>
    [Theory]
    [InlineData("SafeChest", true, "right right right", 2)]
    [InlineData("SafeChest", true, "right right down", 4)]
    [InlineData("SafeChest", true, "right right down left up", 0)]
    [InlineData("SafeChest", true, "right down up", 1)]
    [InlineData("SafeChest", false, "right down up", 1)]
    [InlineData("SafeChest", false, "right right down left", 4)]
    [InlineData("SafeChest", false, "down select", 4)]
    [InlineData("SafeChest", true, "right select", 4)]
    [InlineData("SafeChest", false, "right select up", 1)]
    [InlineData("Telescope", true, "left down", 3)]
    [InlineData("Telescope", true, "left down right up", 2)]
    [InlineData("Telescope", false, "right down up", 2)]
    [InlineData("Telescope", false, "left up down", 0)]
    [InlineData("Telescope", false, "left down select", 4)]
    [InlineData("Sentinel", false, "down select", 4)]
    [InlineData("ForgeShop", false, "right right right", 7)]
    [InlineData("ForgeShop", false, "right right right up left right", 6)]
    [InlineData("ForgeShop", false, "down right right up", 7)]
    [InlineData("EpicShop", false, "right right right", 3)]
    [InlineData("EpicShop", false, "right down left up", 0)]
    [InlineData("EpicShop", false, "select left", 0)]
    [InlineData("SentinelShop", false, "right down down", 5)]
    [InlineData("SentinelShop", false, "down down select up", 2)]
    [InlineData("Shrine", false, "right right down left", 2)]
    [InlineData("Shrine", false, "cancel up left", 0)]
    public void Moves_follow_the_screen(string name, bool canShuffle, string presses, int place)
    {
        using var node = Visit(name, isAnimated: false, canShuffle);
        var lead = Lead(node);
        // With SafeChest, "right right right" ends at 2: the moves go from 0 to 1 to 2, and the
        // third finds nothing further right.
        Press(node, presses);
        Assert.Equal(place, lead.CurrentIndex);
        // A lead can keep its index while its item has lost the focus, so the item is asked as
        // well.
        Assert.True(lead.GetCurrentZoomableInstance()!.MouseOver);
    }

    /// <summary>The press after that still belongs to the same haste.</summary>
    [Theory]
    [InlineData("MessageBottle")]
    [InlineData("CorruptedChestBattle")]
    [InlineData("Shrine", "right")]
    public void Select_completes_what_is_still_being_written_and_only_a_later_press_chooses(string name, string? before = null)
    {
        using var node = Visit(name, isAnimated: false);
        var lead = Lead(node);
        if (before is not null)
            Press(node, before);
        // The pair puts the lead's state and its item side by side: it holds as long as the lead
        // is enabled and on the same item, and breaks if either changes.
        var choice = (true, lead.GetCurrentZoomableInstance());
        Assert.True(lead.IsStillWriting);
        // The first press finishes the writing. The second follows after a wait of only 4 and must
        // be ignored; after a further 40 a press chooses.
        Press(node, "select select");
        Assert.False(lead.IsStillWriting);
        Assert.Equal(choice, (lead.Enabled, lead.GetCurrentZoomableInstance()));
        node.Play(static gestures => gestures.Wait(40));
        Press(node, "select");
        Assert.NotEqual(choice, (lead.Enabled, lead.GetCurrentZoomableInstance()));
    }

    [Theory]
    [InlineData("SafeChest", true)]
    [InlineData("SafeChest", false)]
    [InlineData("Telescope", true)]
    [InlineData("EpicShop", true)]
    [InlineData("DestroyDice", true)]
    [InlineData("DestroyDice", false)]
    public void Who_presses_on_while_a_screen_comes_chooses_nothing_until_they_wait_or_look_around(string name, bool waits)
    {
        using var node = Visit(name, isAnimated: true);
        while (Focus is null)
            PressOnce();
        var first = Focus;
        PressOnce();
        Assert.Equal(first, Focus);
        // Two ways to be taken seriously again: leave the keys alone for 60, or move, which shows
        // that one has looked.
        if (waits)
            node.Play(static gestures => gestures.Wait(60));
        else
            Press(node, "right");
        var last = Focus;
        PressOnce();
        Assert.NotEqual(last, Focus);

        void PressOnce()
        {
            node.Play(static gestures => gestures.Tap(Key.Return));
            // A wait of 16 is shorter than the pause after which a press counts again, so these
            // presses stay one run of haste.
            node.Play(static gestures => gestures.Wait(16));
        }
    }

    [Fact]
    public void Who_presses_on_in_a_shop_neither_chooses_as_it_opens_nor_buys_what_was_just_chosen()
    {
        using var node = Visit("EpicShop", isAnimated: true);
        node.Play(static gestures => gestures.Wait(30));
        Press(node, "select");
        var lead = (ShopJoystickInput)Lead(node);
        // The select before this came while the shop was still opening, and this one follows too
        // closely; neither may light the confirm button.
        Press(node, "select");
        Assert.False(lead.IsConfirmButtonActive());
        node.Play(static gestures => gestures.Wait(40));
        // The first press chooses an item and lights the confirm button; the second would buy if
        // it counted, and the button would go out.
        Press(node, "select select");
        Assert.True(lead.IsConfirmButtonActive());
        node.Play(static gestures => gestures.Wait(40));
        Press(node, "select");
        Assert.False(lead.IsConfirmButtonActive());
    }

    [Fact]
    public void Who_presses_on_does_not_yet_give_a_sentinel_away()
    {
        using var node = Visit("Sentinel", isAnimated: false);
        Lead(node);
        Press(node, "select select");
        node.StepUntil(static () => CompanionPreviewPanel.Instance.IsOpened);
        node.Play(static gestures => gestures.Wait(60));
        Press(node, "select select");
        // Two quick presses leave the preview open, so the second of them did not confirm; one
        // more after a pause does.
        Assert.True(CompanionPreviewPanel.Instance.IsOpened);
        node.Play(static gestures => gestures.Wait(40));
        Press(node, "select");
        Assert.False(CompanionPreviewPanel.Instance.IsOpened);
    }

    [Fact]
    public void A_short_press_of_Cancel_skips_nothing()
    {
        using var node = Visit("SafeChest", isAnimated: false);
        Lead(node);
        Press(node, "right cancel");
        // The tap of Cancel was too short to leave the offer. Skip then does leave, which shows
        // that the way out was open all along.
        Assert.True(NodeTest.DicePanel!.IsOpen);
        node.Skip();
        node.StepUntil(() => node.ReturnsToMap > 0);
    }

    [Fact]
    public void A_list_without_dice_gives_none_and_can_be_left()
    {
        using var node = new NodeTest("DuplicateDie", isAnimated: false, NodeTest.LeaveOnlyEpicDice, withPad: true);
        var dice = NodeTest.Dice;
        node.StepUntil(static () => Input.Navigation<AllDicePanelJoystickInput>().Enabled);
        node.Play(static gestures => gestures.Wait(30));
        // There is no die to choose or to inspect, so each of these presses must pass without
        // effect, and the bot must still find the way out.
        Press(node, "select inspect select");
        node.LeaveToBot();
        Assert.Equal(dice, NodeTest.Dice);
    }

    [Fact]
    public void A_skip_that_is_forbidden_does_not_take_the_focus()
    {
        using var node = new NodeTest(
            "SafeChest",
            isAnimated: false,
            static () =>
            {
                // Visit has no room for the modifier, so the set-up is given here by hand; the
                // modifier is what forbids the skip.
                NodeVisit.SkipLessons();
                RunModifiersManager.Instance.DiceHoarderRunModifierActive = true;
            },
            withPad: true
        );
        // The focus starts on the first card and moves on to the second, so the forbidden skip
        // neither takes it nor stands between them.
        Assert.Equal(0, Lead(node).CurrentIndex);
        Press(node, "right");
        Assert.Equal(1, Lead(node).CurrentIndex);
    }

    [Theory, InlineData("SafeChest"), InlineData("Sentinel")]
    public void A_closer_look_ends_with_the_scene_in_which_it_was_opened(string name)
    {
        using var node = Visit(name, isAnimated: false);
        Lead(node);
        Press(node, "inspect");
        // The scene is entered again with the closer look still open. If the look lived on it
        // would keep the arrow keys, and right would not reach the new lead.
        node.Enter();
        var lead = Lead(node);
        Press(node, "right");
        Assert.Equal(1, lead.CurrentIndex);
    }

    [Fact]
    public void After_a_closer_look_at_its_levels_a_card_shows_again_what_is_sold()
    {
        using var node = Visit("SentinelShop", isAnimated: false);
        var lead = Lead(node);
        // Each "next" shows the card one level up, so two of them give OfferedLevel + 2. Cancel
        // must put back the level for sale and leave no shading.
        Press(node, "right inspect next next");
        var card = lead.GetCurrentZoomableInstance()!.Object.Get<CompanionRewardInstance>()!;
        Assert.Equal(card.OfferedLevel + 2, card.CurrentLevel);
        Press(node, "cancel");
        Assert.Equal((card.OfferedLevel, false), (card.CurrentLevel, card.IsShaded));
    }

    [Fact]
    public void A_prayer_that_can_not_be_said_tells_why()
    {
        using var node = Visit("Shrine", isAnimated: false);
        var prayer = Lead(node).GetCurrentZoomableInstance()!;
        node.StepUntil(() => prayer.ActionDescriptionPanel is { CanvasGroup.Alpha: 1 });
        Assert.Equal("You have all your hearts.", prayer.ActionDescriptionPanel!.ActionDescriptionInstance.ActionDescriptionText.Text);
    }

    [Fact]
    public void Up_and_down_climb_the_meter_of_virtues()
    {
        using var node = Visit("SafeChest", isAnimated: false);
        Lead(node);
        Input.UpperHUDJoystickInput.GoToUpperHUDRightFirstItem();
        Press(node, "select");
        node.Play(static gestures => gestures.Wait(30));
        var lead = Input.Navigation<HeartPreviewPanelJoystickInput>();
        var lowest = lead.GetCurrentZoomableInstance()!;
        Press(node, "up");
        Assert.True(lead.GetCurrentZoomableInstance()!.Transform.Position.Y > lowest.Transform.Position.Y);
        // The first Down undoes the Up and the second finds nothing lower, so the focus stays on
        // the lowest item.
        Press(node, "down down");
        Assert.Equal(lowest, lead.GetCurrentZoomableInstance());
    }

    [Theory, InlineData(Key.P, "DicePool"), InlineData(Key.C, "HeartsPreview"), InlineData(Key.V, nameof(CompanionPreviewPanel))]
    public void Over_an_offer_too_a_panel_opens_and_closes_with_its_own_key(Key key, string screen)
    {
        using var node = Visit("SafeChest", isAnimated: false);
        var lead = Lead(node);
        var offer = ScreenStack.Current.Top;
        // The same key is tapped twice: first it brings the panel to the top of the stack, then it
        // takes it away and the offer is on top again.
        foreach (var expected in (string[])[screen, offer!.Object.Name])
        {
            node.Play(gestures => gestures.Tap(key));
            node.Play(static gestures => gestures.Wait(30));
            Assert.Equal(expected, ScreenStack.Current.Top?.Object.Name);
        }
        Press(node, "right");
        Assert.Equal((1, true), (lead.CurrentIndex, lead.GetCurrentZoomableInstance()!.MouseOver));
    }

    /// <summary>The forge begins anew when one of its own panels of dice has closed, but not after a look.</summary>
    [Theory]
    [InlineData("DicesmithStatue", "down", Key.P)]
    [InlineData("ForgeShop", "right right", Key.P)]
    [InlineData("ForgeShop", "right", Key.V)]
    public void A_panel_that_was_opened_with_its_key_gives_the_focus_back_to_where_it_was(string name, string presses, Key key)
    {
        using var node = Visit(name, isAnimated: false);
        var lead = Lead(node);
        // The presses lead away from the first item, so a focus that merely starts over would be
        // noticed.
        Press(node, presses);
        var focus = lead.GetCurrentZoomableInstance()!;
        Look();
        Assert.Equal((focus, true), (lead.GetCurrentZoomableInstance(), focus.MouseOver));
        var bar = Input.UpperHUDJoystickInput;
        bar.GoToUpperHUDRightFirstItem();
        focus = bar.CurrentZoomableInstanceUpperHUD!;
        Look();
        Assert.Equal((focus, true), (bar.CurrentZoomableInstanceUpperHUD, focus.MouseOver));

        void Look()
        {
            node.Play(gestures => gestures.Tap(key));
            node.Play(static gestures => gestures.Wait(30));
            Press(node, "cancel");
            node.Play(static gestures => gestures.Wait(30));
        }
    }

    [Fact]
    public void Only_the_last_panel_that_opened_hears_of_a_pause()
    {
        using var node = Visit("SafeChest", isAnimated: false);
        var offer = Lead(node);
        // Raising the channel opens the pool over the offer without touching the offer's focus, so
        // both have a focused item at once. The pause must then take it from the pool alone.
        DiceChannels.Current.OnShowPoolCanvas.Raise(PlayerDiceHolder.Instance.DicePool);
        node.Play(static gestures => gestures.Wait(30));
        var pool = Input.Navigation<AllDicePanelJoystickInput>();
        Assert.Equal((true, true), (offer.GetCurrentZoomableInstance()!.MouseOver, pool.CurrentZoomableDicePreview!.MouseOver));
        Input.OptionsButtonPressed();
        node.Play(static gestures => gestures.Wait(2));
        Assert.Equal((true, false), (offer.GetCurrentZoomableInstance()!.MouseOver, pool.CurrentZoomableDicePreview.MouseOver));
    }

    [Fact]
    public void A_release_that_closes_a_panel_does_nothing_in_the_one_below()
    {
        using var node = Visit("SafeChest", isAnimated: false);
        Lead(node);
        var bar = Input.UpperHUDJoystickInput;
        bar.GoToUpperHUDRightFirstItem();
        DiceChannels.Current.OnShowPoolCanvas.Raise(PlayerDiceHolder.Instance.DicePool);
        node.Play(static gestures => gestures.Wait(30));
        // The pool lies over a focused bar. One Cancel may close just the pool; a second is needed
        // to leave the bar.
        Press(node, "cancel");
        Assert.NotNull(bar.CurrentZoomableInstanceUpperHUD);
        Press(node, "cancel");
        Assert.Null(bar.CurrentZoomableInstanceUpperHUD);
    }

    [Theory]
    [InlineData(Key.RightArrow, Key.UpArrow, 1)]
    [InlineData(Key.LeftArrow, Key.UpArrow, 2)]
    public void Of_two_directions_at_once_the_table_of_a_card_decides(Key first, Key second, int face)
    {
        using var node = Visit("SafeChest", isAnimated: false);
        Lead(node);
        Press(node, "inspect");
        World.Current.Devices.Press(first);
        World.Current.Devices.Press(second);
        // Both keys are down before the single step runs, so the lead sees them together: Up with
        // Right gives face 1, Up with Left face 2.
        node.Play(static gestures => gestures.Wait(1));
        Assert.Equal(face, Input.Navigation<DicePreviewJoystickInput>().SelectedDiceFaceIndex());
    }

    /// <summary>What a press of Select would choose, if a screen has opened.</summary>
    private static ZoomableInstance? Focus =>
        Input
            .Object.AllBelow<BaseJoystickInput>()
            .Where(static lead => lead is { Enabled: true } and not UpperHUDJoystickInput)
            .Select(static lead => lead.GetCurrentZoomableInstance())
            .FirstOrDefault(static focus => focus is { IsActive: true, MouseOver: true });

    private static NodeTest Visit(string name, bool isAnimated, bool canShuffle = false) =>
        new(
            name,
            isAnimated,
            () =>
            {
                // The set-up gives the visit something to spend and to act on: 600 gold for the
                // shops, two sentinels for nodes that need them, and the shuffle only if the test
                // asks for it.
                NodeVisit.SkipLessons();
                NodeVisit.AddSentinels("CogAnt", "VaneHare");
                PlayerData.Instance.ModifyGold(600);
                OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(canShuffle);
            },
            withPad: true
        );

    /// <summary>Waits until a screen has taken the focus.</summary>
    private static RewardJoystickInput Lead(NodeTest node)
    {
        // An enabled lead may still have no focused item while its screen comes in, so both are
        // awaited. The search is then repeated, because the condition only answers yes or no.
        node.StepUntil(static () => Find() is { } lead && lead.GetCurrentZoomableInstance() is { MouseOver: true });
        return Find()!;

        static RewardJoystickInput? Find() => Input.Object.AllBelow<RewardJoystickInput>().Find(static lead => lead.Enabled);
    }

    private static void Press(NodeTest node, string presses)
    {
        foreach (var press in presses.Split(' '))
        {
            // Words not listed, "cancel" among them, press Backspace, so a misspelt word cancels
            // instead of failing.
            var key = press switch
            {
                "up" => Key.UpArrow,
                "down" => Key.DownArrow,
                "left" => Key.LeftArrow,
                "right" => Key.RightArrow,
                "select" => Key.Return,
                "inspect" => Key.Tab,
                "next" => Key.PageDown,
                _ => Key.Backspace,
            };
            node.Play(gestures => gestures.Tap(key));
            // The wait of 4 is long enough for one move to take effect and short enough for two
            // presses of select to count as haste.
            node.Play(static gestures => gestures.Wait(4));
        }
    }
}
