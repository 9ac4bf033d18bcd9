/*
 * Checks that whatever counts towards completion can also be offered to the player. For each of
 * six characters a fresh node is set up, BecomeVeteran unlocks everything and fills the offer
 * lists, and MeetAll gathers starting items and many offers; Counted gives the names to compare
 * with. BecomeVeteran has to come first, because the lists it fills belong to the current
 * character.
 */
namespace Ondrel.Tests;

/// <summary>The completion counts every die, blessing and sentinel, so each of them must come the player's way.</summary>
public sealed class DiscoveryTests
{
    /// <summary>
    /// Dice offers are random, so rare ones need many tries: 80 rounds of two rewards with three
    /// dice ask for 480 dice per chapter. Fewer rounds could leave a die unmet and fail the test.
    /// </summary>
    private const int Chapters = 3,
        Offers = 80;

    [Fact]
    public void All_that_is_counted_is_offered_unless_a_battle_or_an_event_brings_it()
    {
        // Gathered over all characters, since a thing need only be offered to one of them.
        HashSet<string> met = [];
        List<string> counted = [];
        foreach (var character in (string[])["Vevuvu", "Vizuvodad", "Vadorezo", "Zarove", "Ravavi", "Duzuv"])
        {
            using var node = new NodeTest("SafeChest");
            BecomeVeteran(character);
            // Names are kept instead of assets, because the node and its world are disposed at the
            // end of each round.
            met.UnionWith(MeetAll().Select(static thing => thing.Name));
            counted = [.. Counted().Select(static thing => thing.Name)];
        }
        // Aerial Needle makes this die.
        Assert.Equal("NeedleDie", string.Join(' ', counted.Except(met)));
    }

    [Fact]
    public void A_die_that_no_offer_brings_is_known_once_it_was_seen()
    {
        using var node = new NodeTest("SafeChest");
        BecomeVeteran("Zarove");
        var needle = AllPlayerDicesList.Instance.GetDice("NeedleDie")!;
        // Set back explicitly, so that only the call below can make the die known.
        needle.SetCompendiumItemState(CompendiumItemState.Undiscovered);
        DicesRewardsListsList.Instance.DiceDiscovered([needle], dontGetOtherTiersDiscover: false);
        Assert.Equal(CompendiumItemState.Discovered, needle.CompendiumItemState);
    }

    private static void BecomeVeteran(string character)
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        PlayerData.Instance.CurrentCharacter = AssetsReference.Asset<Character>(character);
        DicesRewardsListsList.Instance.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        OmensListsList.Instance.PopulateCurrentCharacterUnlockedOmenTierOmenDatas(isDailyRun: false);
    }

    /// <summary>
    /// Hex dice and event blessings are taken out, as the offers gathered here aren't expected to
    /// bring them.
    /// </summary>
    private static IEnumerable<DataAsset> Counted() =>
        [
            .. AllPlayerDicesList.Instance.Counted.Except(HexDiceList.Instance.Dice),
            .. OmensListsList
                .Instance.GetAllOmensList()
                .SelectMany(static list => list.OmenDatas)
                .Where(static omen => omen.OmenTier != OmenTier.Event),
            .. CompanionsListsList.Instance.Companions,
        ];

    /// <summary>What the character starts with, and many offers of each kind in each chapter.</summary>
    private static List<DataAsset> MeetAll()
    {
        var character = PlayerData.Instance.CurrentCharacter;
        List<DataAsset> met =
        [
            .. character.CharacterDice.DefaultInventoryItems.Select(static item => item.Dice),
            .. character.CharacterOmens.DefaultOmens,
            .. Enumerable.Range(0, Offers).SelectMany(static _ => CompanionReward.Instance.GetCompanionDatas(3, shown: [])),
        ];
        // Some blessings are offered only to a player who has a sentinel.
        CurrentCompanions.Instance.RuntimeCompanions.Add(new(AssetsReference.Asset<CompanionData>("DartWren"), 0));
        for (var chapter = 0; chapter < Chapters; chapter++)
        {
            // The chapter is set before any reward is asked, so that the offers are those of that
            // chapter.
            MapHandler.Instance.MapPlayerTracker.CurrentAreaIndex = chapter;
            for (var i = 0; i < Offers; i++)
                met.AddRange([.. OfferDice("BattleDiceReward"), .. OfferDice("EpicDiceReward")]);
            met.AddRange([.. AllBlessings("StarBlessingReward"), .. AllBlessings("BlackHoleBlessingReward")]);
        }
        return met;
    }

    private static List<Dice> OfferDice(string name)
    {
        var reward = AssetsReference.Asset<DiceReward>(name);
        return reward.GetDice(reward.DiceTiers, amount: 3, shop: false, shown: []);
    }

    /// <summary>
    /// Asks for as many blessings as there can be, so one call per chapter replaces the repeated
    /// draws that dice need.
    /// </summary>
    private static List<OmenData> AllBlessings(string name) => AssetsReference.Asset<OmenReward>(name).GetOmens(int.MaxValue, shown: []);
}
