/*
 * Covers what the option table cannot: repeated throws, pages that change with what the player
 * holds, choices that are taken back, and events that are muted. Most tests open an EventVisit,
 * whose prepare action sets up the player before the event starts, then press buttons and read the
 * options, the text and the change of purse. Passing prepare replaces the default Enrich, so
 * helpers such as WithTwoSentinels call it themselves. Some tests initialize the panel again to
 * get a first page drawn anew from the player's present state.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Luck, second thoughts and conditions in events.</summary>
public sealed class EventTests
{
    [Fact]
    public void The_fountain_keeps_only_the_throws_that_miss_and_a_restart_brings_the_same_luck()
    {
        HashSet<int> seen = [];
        // Tries seeds until 0, 1, 2 and 3 misses have each come up, and gives up after 60, when
        // the last assertion fails.
        for (var seed = 1; seed <= 60 && seen.Count < 4; seed++)
        {
            using var visit = new EventVisit("MysteriousFountain", seed: seed);
            var misses = Throw(visit);
            Assert.Equal(new Purse(Shards: -30 * misses), visit.Change);
            Assert.Equal(misses < 3 ? "FountainStar" : "FountainThrow", visit.Options[0]);
            // The replay below is needed once for each number of misses.
            if (!seen.Add(misses))
                continue;
            // Starts the event over on the same run, as a restart would. The throws must then miss
            // as often as before.
            EventBot.Panel!.Initialize(AssetsReference.Asset<ButtonCustomEventSetup>("MysteriousFountain"));
            Assert.NotEqual("", visit.Buttons[0].ResultText);
            Assert.Equal(misses, Throw(visit));
        }
        Assert.Equal([0, 1, 2, 3], seen.Order());

        static int Throw(EventVisit visit)
        {
            var throws = 0;
            for (; visit.Options[0] == "FountainThrow" && visit.Buttons[0].Button.Interactable; throws++)
            {
                // A seeded number is drawn before each throw, so luck that came from the next
                // number in that sequence could differ in the replay.
                RandomUtilities.RandomIntWithSeed(100);
                visit.Press("FountainThrow");
            }
            // A hit leaves the star as the only option, and that throw is not a miss. Two misses
            // and a hit make three throws and return 2, for a cost of 60 shards; three misses
            // leave the button in place but off and return 3.
            return visit.Options.Count == 1 ? throws - 1 : throws;
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_shrine_has_music_of_its_own_wherever_it_is_met(bool isEvent)
    {
        List<string> music = [];
        using var node = new NodeTest("BrokenShrine", prepare: () =>
        {
            var map = MapHandler.Instance;
            if (isEvent)
                map.SetEventDebug(AssetsReference.Asset<CustomEventSetup>("BrokenShrine"));
            // The listeners are added in prepare so that they hear the node open. Event and reward
            // setups both write "map", which lets one expected list serve both cases: the map's
            // music first, then the shrine's, once each.
            map.EventSetup.OnPlayBGM.EventListeners += _ => music.Add("map");
            map.RewardSetup.OnPlayBGM.EventListeners += _ => music.Add("map");
            RewardChannels.Current.OnPlayShrineBGM.EventListeners += _ => music.Add("shrine");
        });
        Assert.Equal(["map", "shrine"], music);
    }

    [Fact]
    public void The_statue_takes_offerings_until_its_dice_are_sure_to_be_epic_and_then_shows_them()
    {
        using var visit = new EventVisit("DicesmithStatue");
        // One press more than the statue accepts: five offerings of 25 make the 125 shards
        // expected below, so the sixth must cost nothing.
        for (var i = 0; i < 6; i++)
            visit.Press("StatueOffering");
        Assert.Contains("100%", visit.Button("StatueDice").ResultText);
        visit.Press("StatueDice");
        Assert.Equal(new Purse(Shards: -125, Dice: 2), visit.Change);
        var epics = PlayerDiceHolder.Instance.DicePool.InventoryItems.FindAll(static item => item.Dice.DiceTier.Name == DiceTier.Epic);
        // Sums amounts instead of counting items, since two equal dice share one item in the pool.
        Assert.Equal(2, epics.Sum(static item => item.Amount));
        var names = epics.ConvertAll(static item => item.Dice.GetLocalizedName());
        Assert.All(names, static name => Assert.Contains(name, EventBot.Panel!.EventText));
        var last = Assert.Single(visit.Buttons);
        last.BeginHover();
        // Gives the description panel time to open before its labels are read.
        visit.Node.Play(static gestures => gestures.Wait(60));
        Assert.Empty(names.Except(last.ActionDescriptionPanel!.Object.AllBelow<Label>().Select(static label => label.Text)));
    }

    [Fact]
    public void The_copies_that_a_modifier_adds_are_told_with_the_dice_that_chance_has_given()
    {
        using var visit = new EventVisit("DicesmithStatue", prepare: static () =>
            AssetsReference.Asset<RunModifier>("StellarParadox").Initialize()
        );
        visit.Press("StatueDice");
        // The statue alone gives two dice, as its row in EventOptionTests says; the other two come
        // from the modifier.
        Assert.Equal(4, visit.Change.Dice);
        var drawn = PlayerDiceHolder.Instance.DicePool.InventoryItems.TakeLast(2);
        Assert.All(drawn, static item => Assert.Contains($"{item.Amount} x {item.Dice.GetLocalizedName()}", EventBot.Panel!.EventText));
    }

    [Fact]
    public void The_parchment_stays_where_it_is_when_the_next_page_has_fewer_options()
    {
        using var visit = new EventVisit("DicesmithStatue");
        var (options, place) = (visit.Buttons.Count, Parchment());
        visit.Press("StatueDice");
        // Without fewer buttons the equal position below would prove nothing.
        Assert.True(visit.Buttons.Count < options);
        Assert.Equal(place, Parchment());

        // Finds the parchment through the one label that shows the event's text, so it must be
        // asked again after the page has changed.
        static float Parchment() =>
            EventBot.Panel!.Object.AllBelow<Label>().Single(static label => label.Text == EventBot.Panel.EventText).Transform.Position.Y;
    }

    [Fact]
    public void The_cage_leaves_no_starter_die()
    {
        using var visit = new EventVisit("DiceCage");
        visit.Press("TurnTheCage");
        // The purse does not move in the cage, as its row in EventOptionTests says, so the tier is
        // what shows that the starter dice are gone.
        Assert.Equal(0, PlayerDiceHolder.Instance.DicePool.GetDiceAmountFromSpecificTier(DiceTier.StarterDieTier));
    }

    [Fact]
    public void The_amphitheater_offers_nothing_that_is_held_or_has_no_slot()
    {
        using var visit = new EventVisit("DustyAmphitheater", prepare: static () => Hold("BookOfOneWordOmenData", "LastBeaconOmenData"));
        // The book has left no reroll for the twins to replace.
        Assert.Equal(["PlayTheHermit", "PlayThePeddler"], visit.Options.Order());

        // Fills just the empty slots and leaves taken ones alone. The hermit and the peddler then
        // have no place to go, and the page drawn again offers only the way out.
        foreach (var slot in RunesPanelInitializer.Instance.Runes)
            slot.BattleAction ??= AssetsReference.Asset<OmenData>("LastBeaconOmenData").BattleAction;
        EventBot.Panel!.Initialize(AssetsReference.Asset<ButtonCustomEventSetup>("DustyAmphitheater"));
        Assert.Equal(["WalkOn"], visit.Options);
    }

    [Fact]
    public void The_amphitheater_replaces_no_virtues_where_there_are_none()
    {
        using var visit = new EventVisit("DustyAmphitheater", prepare: static () =>
        {
            var meter = RunesPanelInitializer.Instance;
            // Empties each slot, so the twins and the prophet find nothing to replace and are not
            // offered.
            for (var slot = 0; slot < meter.Runes.Length; slot++)
                meter.ReplaceRuneWithNewRune(null, 0, slot, dontModifyNonShuffledRunes: false);
        });
        Assert.Equal(["PlayTheHermit", "PlayTheKeeper", "PlayThePeddler"], visit.Options.Order());
    }

    [Theory]
    [InlineData("AltarOfFractals")]
    [InlineData("AncestralForge")]
    [InlineData("ElderDicesmith")]
    [InlineData("ElderDicesmith", 2)]
    [InlineData("OldAssembler")]
    public void Backing_out_of_a_choice_brings_the_first_page_again(string name, int option = 0)
    {
        using var visit = new EventVisit(name, isAnimated: true, WithTwoSentinels);
        var options = visit.Options;
        var story = EventBot.Panel!.EventText;
        visit.Press(options[option]);
        // Some faces are offered before the dice.
        while (EventBot.IsWaiting)
            visit.Click(visit.Buttons[0]);
        // Without an open dice panel, the choice is one of sentinels and has its own back button.
        visit.Click(PoolEditBot.Panel?.BackButton ?? CompanionPreviewPanel.Instance.BackButton);

        Assert.True(EventBot.IsWaiting);
        Assert.Equal(options, visit.Options);
        Assert.Equal((story, default), (EventBot.Panel!.EventText, visit.Change));
        // The same option must work a second time, which shows that backing out has left nothing
        // half done.
        visit.Press(options[option]);
        visit.Finish();
    }

    [Fact]
    public void A_look_at_the_sentinels_does_not_start_an_event_over()
    {
        using var visit = new EventVisit("OldAssembler");
        visit.Press("AssemblerShards");
        CompanionChannels.Current.OnInitializeCompanionPreviewPanel.Raise();
        visit.Node.Play(CompanionPreviewBot.GoBack);
        // Starting over would bring back the first page, on which the shards could be taken again.
        Assert.Equal(["WalkOn"], visit.Options);
    }

    /// <summary>
    /// The numbers tell who is served. The junkyard takes both sentinels and gives a die for each,
    /// while the lab's one effect and the workshop's four levels are no more than a single sentinel
    /// gets in EventOptionTests.
    /// </summary>
    [Theory]
    [InlineData("SentinelJunkyard", 2, -2, 0, 0)]
    [InlineData("TinkeringLab", 0, 0, 0, 1)]
    [InlineData("ForgottenWorkshop", 0, 0, 4, 0)]
    public void Two_sentinels_get_what_is_meant_for_them(string name, int dice, int sentinels, int levels, int effects)
    {
        foreach (var isAnimated in (bool[])[true, false])
        {
            using var visit = new EventVisit(name, isAnimated, WithTwoSentinels);
            visit.Press(visit.Options[0]);
            visit.Finish();
            // The workshop also costs a heart, which has no column here, so hearts are set to zero
            // before comparing.
            Assert.Equal(new Purse(Dice: dice, Sentinels: sentinels, Levels: levels, Effects: effects), visit.Change with { Hearts = 0 });
        }
    }

    [Theory]
    [InlineData("OilSpring", "OilSentinel")]
    [InlineData("ForgottenWorkshop", "WorkshopMasterpiece")]
    [InlineData("ForgottenWorkshop", "WorkshopOverhaul")]
    public void An_upgrade_is_off_while_every_sentinel_is_at_the_top(string name, string option)
    {
        using var visit = new EventVisit(name, prepare: static () =>
        {
            WithTwoSentinels();
            CurrentCompanions.Instance.RuntimeCompanions.ForEach(static sentinel => sentinel.CompanionLevel = CompanionData.MaxLevel);
        });
        Assert.False(visit.Button(option).Button.Interactable);
    }

    [Theory]
    [InlineData("TinkeringLab")]
    [InlineData("ForgottenWorkshop")]
    public void A_choice_of_sentinel_that_cannot_be_undone_has_no_way_back(string name)
    {
        using var visit = new EventVisit(name, isAnimated: true, WithTwoSentinels);
        visit.Press(visit.Options[0]);
        // Waits until the panel is open for a choice and no longer a mere preview, since only then
        // does IsBackAllowed answer for the event.
        visit.Node.StepUntil(static () => CompanionPreviewPanel.Instance.CompanionPreviewType != CompanionPreviewType.PREVIEW);
        Assert.False(CompanionPreviewPanel.Instance.IsBackAllowed);
    }

    [Fact]
    public void Events_that_would_be_of_no_use_are_not_met()
    {
        // The visit forces its event, so Crater opens although its own condition mutes it. Ruin
        // must come before Hold, because it destroys the blessings that the player has.
        using var visit = new EventVisit("Crater", prepare: static () =>
        {
            EventVisit.Ruin();
            Hold("RisingStarOmenData", "CursedFlagOmenData", "CrimsonVaultOmenData");
        });
        Assert.Equal(
            [
                "Crater",
                "ElderDicesmith",
                "ForgottenWorkshop",
                "MysteriousFountain",
                "ReefRuins",
                "SentinelJunkyard",
                "TempleOfTheBlindGod",
                "TinkeringLab",
            ],
            Muted()
        );
        // Brings shards, a heart, a sentinel and dice but takes no blessing away, so the pages
        // still muted are those that wealth does not open.
        EventVisit.Enrich();
        Assert.Equal(["Crater", "ReefRuins", "TempleOfTheBlindGod"], Muted());

        static IEnumerable<string> Muted() =>
            World
                .Current.Assets.All<ButtonCustomEventSetup>()
                .Where(static page => !page.CheckConditionToBeSelected())
                .Select(static page => page.Name)
                .Order();
    }

    /// <summary>
    /// Enrich brings the first sentinel and this adds the second.
    /// </summary>
    private static void WithTwoSentinels()
    {
        EventVisit.Enrich();
        NodeVisit.AddSentinels("DartWren");
    }

    private static void Hold(params string[] blessings)
    {
        foreach (var name in blessings)
            OmenChannels.Current.OnDebugOmenRewardChosen.Raise(AssetsReference.Asset<OmenData>(name));
    }
}
