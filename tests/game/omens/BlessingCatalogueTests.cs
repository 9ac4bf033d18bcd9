/*
 * Checks the blessing catalogue: looking up by name, filling the pool on offer, unlocking by
 * level, pictures, saved discoveries and the line breaks in shown names. The catalogue is a
 * singleton that the tests change in place, by muting blessings, adding run modifiers or emptying
 * lists. xUnit builds a new instance of the class for each test, so each gets an Arena of its own,
 * which Dispose closes. Most tests change the catalogue's inputs, call the method that refills its
 * lists, and only then read them.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Which blessings are known, found and offered, and how their names are set.</summary>
public sealed class BlessingCatalogueTests : IDisposable
{
    private readonly Arena battle = Arena.With("Vevuvu");

    /// <summary>
    /// The player is read for the effect of asking, and the result is thrown away; this happens
    /// before any test body touches the catalogue.
    /// </summary>
    public BlessingCatalogueTests() => _ = battle.Player;

    private static OmensListsList Catalogue => OmensListsList.Instance;

    public void Dispose() => battle.Dispose();

    /// <summary>
    /// The loose match ignores case and spaces in "dawn horn", but an old name has to be exact: one
    /// added space turns LacertianScepter's old name into no match at all.
    /// </summary>
    [Theory]
    [InlineData("dawn horn", "DawnHornOmenData")]
    [InlineData("VadorezoZizadudav", "LacertianScepterOmenData")]
    [InlineData("Vadorezo Zizadudav", null)]
    public void A_blessing_is_found_by_a_loose_name_or_by_its_exact_old_one(string name, string? found) =>
        Assert.Equal(found, Catalogue.GetOmenData(name)?.Name);

    [Fact]
    public void Locks_and_mods_keep_blessings_from_all_runs_but_the_daily_one_and_modifiers_from_that_too()
    {
        OmenData[] blessings =
        [
            .. new[] { "ScholarsQuill", "DawnHorn", "NestEgg", "ZenithRing", "PilotFish" }.Select(Catalogue.GetOmenData)!,
        ];
        blessings[1].MuteForMod = true;
        // The modifier mutes NestEgg, which is missing from both results below. DawnHorn, muted as
        // a mod would do it, comes back in the daily run.
        RunModifiersHandler.Instance.ActiveRunModifiers.Add(new() { BlessingsToMute = [blessings[2]] });
        Assert.Equal(["PilotFish"], Offered(isDailyRun: false));
        Assert.Equal(["ScholarsQuill", "DawnHorn", "PilotFish"], Offered(isDailyRun: true));

        // Refills the pool before reading it, since the list depends on the kind of run. The
        // filter runs over the test's own array, so the result has that array's order and says
        // nothing about the catalogue's.
        string[] Offered(bool isDailyRun)
        {
            Catalogue.PopulateCurrentCharacterUnlockedOmenTierOmenDatas(isDailyRun);
            var stars = Catalogue.GetCurrentCharacterUnlockedOmenTierOmenDataList(OmenTier.Star)!.OmenDatas;
            return [.. blessings.Where(stars.Contains).Select(static omen => omen.OmenID)];
        }
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3, "StarBlessingTier")]
    [InlineData(5, "StarBlessingTier", "BlackHoleBlessingTier")]
    public void A_level_opens_all_of_a_characters_own_blessings_of_its_tier_and_no_others(int level, params string[] tiers)
    {
        foreach (var character in CharactersList.Instance.Playable)
        {
            var progression = character.CharacterProgression;
            progression.CharacterXP = 0;
            // Climbs in steps of 100 from zero until the level is reached, so the test needs no
            // table of experience per level.
            while (character.GetCharacterLevel() < level)
                progression.CharacterXP += 100;
            var own = Catalogue.GetOmensList(character)!.OmenDatas.Where(static omen => !omen.IsStarter);
            // What is left after removing the locked blessings must be just those of the named
            // tiers. At level 2 no tier is named, so every blessing but the starters has to be
            // locked.
            Assert.Equal(own.Where(omen => tiers.Contains(omen.OmenTier.Name)), own.Except(character.GetLockedOmenDatas()));
        }
    }

    /// <summary>At 28 pixels, colour and enamel alone don't tell two blessings apart.</summary>
    [Fact]
    public void Every_blessing_shows_a_thing_of_its_own_in_the_bar_and_the_same_in_the_telescope()
    {
        var blessings = Catalogue.GetAllOmensList().SelectMany(static list => list.OmenDatas).ToList();
        Assert.Distinct(blessings.Select(static omen => Thing(omen.OmenSprite!)));
        Assert.All(blessings, static omen => Assert.Equal(Thing(omen.OmenSprite!), Thing(omen.OmenLargeSprite!)));

        // Takes the part of the sprite's name after the first colon. A name without a colon throws
        // here, so each picture has to follow that pattern.
        static string Thing(Sprite picture) => picture.Name.Split(':')[1];
    }

    [Fact]
    public void Discoveries_outlive_the_game_but_open_no_lock()
    {
        OmenData[] seen = [Catalogue.GetOmenData("DawnHorn")!, Catalogue.GetOmenData("ScholarsQuill")!];
        Catalogue.BlessingsDiscovered(seen);
        // The list in memory is emptied and the states are reset before loading, so a discovery
        // can only come back from what was saved. Locks are filled in before the load, which must
        // not overwrite them: ScholarsQuill was discovered too, yet stays Locked.
        Catalogue.DiscoveredBlessings = [];
        Catalogue.SetAllBlessingsToUndiscovered();
        Catalogue.PopulateLockedOmenDatas();
        Catalogue.LoadDiscoveredBlessings();
        Assert.Equal([CompendiumItemState.Discovered, CompendiumItemState.Locked], seen.Select(static omen => omen.CompendiumItemState));
    }

    /// <summary>
    /// The break goes where the two lines differ least in length. "Trèfle de la chance" could split
    /// 6/12, 9/9 or 12/6 and takes 9/9; "Old Sun Dial" takes 7/4 over 3/8. "Œuf du" stays on one
    /// line although it has a space.
    /// </summary>
    [Theory]
    [InlineData("Dawn Horn", "Dawn\nHorn")]
    [InlineData("Œuf du", "Œuf du")]
    [InlineData("Anel do azimute", "Anel do\nazimute")]
    [InlineData("Pergaminho do mar", "Pergaminho\ndo mar")]
    [InlineData("Old Sun Dial", "Old Sun\nDial")]
    [InlineData("Trèfle de la chance", "Trèfle de\nla chance")]
    public void A_name_above_a_unit_is_broken_into_even_lines(string name, string shown) =>
        Assert.Equal(shown, OmenEffectFeedback.GetResourceNameWithLineBreakForFeedback(name));
}
