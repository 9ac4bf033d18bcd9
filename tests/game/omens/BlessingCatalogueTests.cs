using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Which blessings are known, found and offered, and how their names are set.</summary>
public sealed class BlessingCatalogueTests : IDisposable
{
    private readonly Arena battle = Arena.With("Vevuvu");

    public BlessingCatalogueTests() => _ = battle.Player;

    private static OmensListsList Catalogue => OmensListsList.Instance;

    public void Dispose() => battle.Dispose();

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
        RunModifiersHandler.Instance.ActiveRunModifiers.Add(new() { BlessingsToMute = [blessings[2]] });
        Assert.Equal(["PilotFish"], Offered(isDailyRun: false));
        Assert.Equal(["ScholarsQuill", "DawnHorn", "PilotFish"], Offered(isDailyRun: true));

        string[] Offered(bool isDailyRun)
        {
            Catalogue.PopulateCurrentCharacterUnlockedOmenTierOmenDatas(isDailyRun);
            var stars = Catalogue.GetCurrentCharacterUnlockedOmenTierOmenDataList(OmenTier.Star)!.OmenDatas;
            return [.. blessings.Where(stars.Contains).Select(static omen => omen.OmenID)];
        }
    }

    [Fact]
    public void Discoveries_outlive_the_game_but_open_no_lock()
    {
        OmenData[] seen = [Catalogue.GetOmenData("DawnHorn")!, Catalogue.GetOmenData("ScholarsQuill")!];
        Catalogue.BlessingsDiscovered(seen);
        Catalogue.DiscoveredBlessings = [];
        Catalogue.SetAllBlessingsToUndiscovered();
        Catalogue.PopulateLockedOmenDatas();
        Catalogue.LoadDiscoveredBlessings();
        Assert.Equal([CompendiumItemState.Discovered, CompendiumItemState.Locked], seen.Select(static omen => omen.CompendiumItemState));
    }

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
