/*
 * Holds event options to one table that says what each may do to the player's purse and whether a
 * player with nothing can take it. The table feeds three theories by option name; each case looks
 * up its row, opens a fresh EventVisit, presses the button and lets the visit's bot walk the rest
 * of the way to the map. Between them they compare animated with plain runs, the save with the
 * running game, and the buttons a ruined player sees. A separate fact checks the table against the
 * game's own pages.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Every option of every event, from the first page to the map.</summary>
public sealed class EventOptionTests
{
    /// <summary>
    /// A row is found by its option name alone, so this way out, which other pages share, can have
    /// only one row.
    /// </summary>
    private const string WalkOn = "WalkOn";

    /// <param name="Changes">Several, where luck decides.</param>
    /// <param name="IsFree">A player who has nothing can take it too.</param>
    private sealed record Row(string Event, string Option, Purse[] Changes, bool IsFree = false);

    /// <summary>
    /// An option may stand in one row only, because the tests look it up with Single, which throws
    /// on a second match. The outcome must equal one of the listed purses in all its fields, so a
    /// field left out means no change and default means that nothing moves. FountainThrow needs
    /// two: a miss costs 30 shards, a hit costs none and gives a blessing.
    /// </summary>
    private static readonly Row[] Table =
    [
        new("DustyAmphitheater", "PlayTheHermit", [new(Blessings: 1)], IsFree: true),
        new("DustyAmphitheater", "PlayTheTwins", [new(Blessings: 1)], IsFree: true),
        new("DustyAmphitheater", "PlayTheProphet", [new(Blessings: 1)], IsFree: true),
        new("DustyAmphitheater", "PlayThePeddler", [new(Blessings: 1)], IsFree: true),
        new("DustyAmphitheater", "PlayTheKeeper", [new(Blessings: 1)], IsFree: true),
        new("DicesmithStatue", "StatueDice", [new(Dice: 2)], IsFree: true),
        new("DicesmithStatue", "StatueOffering", [new(Shards: -25)]),
        new("MessageBottle", "BottleShards", [new(Shards: 40)], IsFree: true),
        new("MessageBottle", "BottleDie", [new(Dice: 1)], IsFree: true),
        new("MessageBottle", "BottleMap", [default], IsFree: true),
        new("StraySentinel", "StrayOffer", [new(Sentinels: 1)], IsFree: true),
        new("HermitsScales", "ScalesDie", [new(Dice: -1)], IsFree: true),
        new("HermitsScales", "ScalesShards", [new(Shards: 30)], IsFree: true),
        new("ReefRuins", "ReachForVessel", [new(Shards: 150, Hearts: -1)]),
        new("ReefRuins", "RuinsShards", [new(Shards: 50)], IsFree: true),
        new("ReefRuins", "ReachForVault", [new(Blessings: 1)], IsFree: true),
        new("Crater", "CarryTheStar", [new(Blessings: 1)], IsFree: true),
        new("AltarOfFractals", "AltarOneCopy", [new(Dice: 1)], IsFree: true),
        new("AltarOfFractals", "AltarTwoCopies", [new(Dice: 2)], IsFree: true),
        new("AncestralForge", "SunMould", [new(Faces: 1)], IsFree: true),
        new("AncestralForge", "HandMould", [new(Faces: 1)], IsFree: true),
        new("AncestralForge", "WallMould", [new(Faces: 1)], IsFree: true),
        new("AncestralForge", "ShellMould", [new(Faces: 1)], IsFree: true),
        new("AncestralForge", "RainMould", [new(Faces: 1)], IsFree: true),
        new("MysteriousFountain", "FountainThrow", [new(Shards: -30), new(Blessings: 1)]),
        new("MysteriousFountain", "FountainHeart", [new(Hearts: -1), new(Hearts: -1, Blessings: 2)]),
        new("TinkeringLab", "LabTurret", [new(Effects: 1)]),
        new("OilSpring", "OilSentinel", [new(Levels: 1)]),
        new("OilSpring", "OilHeart", [new(Hearts: 1)], IsFree: true),
        new("TempleOfTheBlindGod", "TempleBlessings", [new(Blessings: 3)], IsFree: true),
        new("TempleOfTheBlindGod", "TempleDice", [new(Dice: 2, Blessings: 1)], IsFree: true),
        new("DiceCage", "TurnTheCage", [default], IsFree: true),
        new("ElderDicesmith", "MeltDice", [new(Dice: -2)]),
        new("ElderDicesmith", "SellDice", [new(Shards: 80, Dice: -2)]),
        new("ElderDicesmith", "StrikeDie", [new(Faces: 1)], IsFree: true),
        new("ForgottenWorkshop", "WorkshopMasterpiece", [new(Hearts: -1, Levels: 4)]),
        new("ForgottenWorkshop", "WorkshopOverhaul", [new(Levels: 1)]),
        new("OldAssembler", "AssemblerCopy", [new(Sentinels: 1)]),
        new("OldAssembler", "AssemblerShards", [new(Shards: 60)], IsFree: true),
        new("SentinelJunkyard", "RetireSentinels", [new(Dice: 1, Sentinels: -1)]),
        new("ForsakenPlanetarium", "GiveUpAStar", [new(Blessings: 1)]),
        new("ForsakenPlanetarium", WalkOn, [default], IsFree: true),
    ];

    /// <summary>
    /// Names rather than rows, since a public test method cannot take a parameter of the private
    /// type Row.
    /// </summary>
    public static TheoryData<string> Options => [.. Table.Select(static row => row.Option)];

    [Fact]
    public void The_table_has_every_option_of_every_page()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        var options = world
            .Assets.All<ButtonCustomEventSetup>()
            .Where(static page => page.EventID != "")
            .SelectMany(static page => page.EventButtonDatas)
            .Select(static option => option.EventAction.Name);
        // Names are compared as a set, so an option on several pages needs one row. This looks one
        // way only: a row whose option is gone from its event fails in the theories, where
        // Offering throws after seed 19.
        var missing = options.Except(Table.Select(static row => row.Option));
        Expect.None(
            missing.Select(static option => $"{option} is in no row of EventOptionTests: add one that says what the player pays and gets")
        );
    }

    [Theory]
    [MemberData(nameof(Options))]
    public void An_option_gives_what_it_says_with_and_without_animations(string option)
    {
        var row = Table.Single(row => row.Option == option);
        // Take seeds the engine's own random numbers differently in the two runs, so a result that
        // hangs on them, or on animations, shows up here as a difference.
        Assert.Equal(Take(row, isAnimated: true), Take(row, isAnimated: false));
    }

    [Theory]
    [MemberData(nameof(Options))]
    public void An_option_is_saved_whole_on_the_map_and_not_at_all_before(string option)
    {
        var row = Table.Single(row => row.Option == option);
        var visit = EventVisit.Offering(row.Event, option, isAnimated: false);
        Dictionary<string, string> taken;
        string saved;
        using (visit)
        {
            visit.Press(option);
            visit.Finish();
            // Both are read while the visit is open, because the comparison below comes after it
            // is disposed.
            taken = RunMemory.Belongings();
            saved = SavedRun.Now;
        }
        Assert.Equal(taken, SavedRun.Belongings(saved, isOnMap: true));
        // Null when the bot met no further page to choose on. Otherwise the save from before its
        // last choice must still hold just what the player brought, so that leaving the game
        // midway keeps neither gain nor cost.
        if (visit.SavedBeforeLastPress is { } earlier)
            Assert.Equal(visit.Brought, SavedRun.Belongings(earlier, isOnMap: false));
    }

    [Theory]
    [MemberData(nameof(Options))]
    public void A_player_who_has_nothing_sees_every_option_and_always_gets_away(string option)
    {
        var row = Table.Single(row => row.Option == option);
        using var visit = EventVisit.Offering(row.Event, option, isAnimated: false, EventVisit.Ruin);
        var button = visit.Button(option);
        // The two go together: a free option is on and names no obstacle, any other is off and
        // must tell the player why.
        Assert.Equal(
            (row.IsFree, !row.IsFree),
            (button.Button.Interactable, button.EventButtonData.EventAction.Obstacle is { Length: > 0 })
        );
        // Pressed even when it is off, to see that such a press changes nothing. Finish then
        // proves that the page still has a way out.
        visit.Press(option);
        Assert.True(row.IsFree || visit.Change == default);
        visit.Finish();
        if (row.IsFree)
            Assert.Contains(visit.Change, row.Changes);
    }

    [Fact]
    public void Copies_of_a_die_that_is_not_epic_are_refused_to_a_player_who_has_none()
    {
        using var visit = new EventVisit("AltarOfFractals", prepare: NodeTest.LeaveOnlyEpicDice);
        // In the order of the page: with only epic dice in the pool, the second button alone is
        // off.
        Assert.Equal([true, false, true], visit.Buttons.Select(static button => button.Button.Interactable));
    }

    /// <returns>All that the player owns in the end, which nothing but the node may decide.</returns>
    private static Dictionary<string, string> Take(Row row, bool isAnimated)
    {
        using var visit = EventVisit.Offering(row.Event, row.Option, isAnimated);
        // Read before the press, which may replace the page and its buttons.
        var promise = visit.Button(row.Option).ResultText;
        RandomUtilities.SetEngineRandomSeed(isAnimated ? 1 : 2);
        visit.Press(row.Option);
        visit.Finish();
        Assert.Contains(visit.Change, row.Changes);
        // The text must name the amount without its sign, so -25 asks for "25 star shards". When
        // the shards have not moved, as after a lucky throw, nothing is asked of it.
        Assert.True(visit.Change.Shards == 0 || promise.Contains($"{Math.Abs(visit.Change.Shards)} star shards"), promise);
        Assert.True(visit.Change.Hearts == 0 || promise.Contains("a heart"), promise);
        return RunMemory.Belongings();
    }
}
