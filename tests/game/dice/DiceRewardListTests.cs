/*
 * Checks which dice DicesRewardsListsList offers to the current character and from the pool shared
 * by everybody, and which ones it marks as locked or discovered. The constructor registers tiers
 * and characters and makes the owl current; a test then adds dice, calls a Populate method and
 * compares names. Dice, modifiers and the save are reached through singletons, so the lists have
 * to be populated again after a change. Reload imitates a new start of the game, to show what the
 * save alone brings back.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>Which dice a run may offer, and which the player has seen.</summary>
public sealed class DiceRewardListTests : DiceBox
{
    private readonly Character any,
        owl;

    public DiceRewardListTests()
    {
        foreach (var name in (string[])[DiceTier.Starter, DiceTier.Safe, DiceTier.Balanced, DiceTier.Hex])
            Add(new DiceTier { Name = name, DiceMesh = new() });
        any = Add(new Character { Name = "Any", CharacterEnum = true });
        // One level at 100 XP opens the die Late Bloom and the Corrupt face of value 1; below that
        // both are locked.
        owl = Add(
            new Character
            {
                Name = "Owl",
                CharacterProgression = new()
                {
                    CharacterLevelTable = new() { LevelXP = [100] },
                    CharacterLevelUnlockables = [new() { DiceNames = ["Late Bloom"], DiceFaces = [new("", 1, Corrupt)] }],
                },
            }
        );
        PlayerData.Instance.CurrentCharacter = owl;
    }

    private static DicesRewardsListsList Lists => DicesRewardsListsList.Instance;

    /// <summary>
    /// Zeta is added before Alpha yet comes after it, so the order is not that of adding. The
    /// starter die appears in neither run. The daily run passes over locks and the mute but leaves
    /// the mod die out. Dice made here have Corrupt as their second face, so that alone does not
    /// lock one; Tainted has it first as well.
    /// </summary>
    [Theory]
    [InlineData(false, "Alpha Zeta Modded", "Shared")]
    [InlineData(true, "Alpha Muted Zeta LateBloom+", "Shared Tainted")]
    public void A_run_is_offered_what_is_unlocked_and_the_daily_run_what_everybody_has(bool dailyRun, string own, string shared)
    {
        Die("Zeta", owl);
        Die("Late Bloom+", owl, DiceTier.Balanced);
        Die("Alpha", owl);
        Die("Muted", owl).MuteForMod = true;
        Die("First", owl, DiceTier.Starter);
        Die("Shared", any);
        Die("Tainted", any, first: Corrupt);
        List<PlayerDice> mods = [ModDie(owl, DiceTier.Safe), ModDie(owl, DiceTier.Hex)];
        Lists.PopulateDiceTierDiceListsMods(mods);
        Lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun);
        Assert.Equal((own, shared), (Names(Lists.GetAllUnlockedDiceCurrentCharacter()), Names(Lists.GetAllUnlockedDiceAnyCharacter())));
        // The Safe mod die was taken out of the list passed in, while the Hex one stayed in it.
        Assert.Equal(DiceTier.Hex, Assert.Single(mods).DiceTier.Name);
    }

    [Fact]
    public void A_modifier_mutes_every_die_whose_name_holds_its_word_for_one_run()
    {
        Die("Guard", owl);
        Die("Guard+", owl, DiceTier.Balanced);
        Die("Royal Guard", any);
        Die("Vanguard", any);
        // Spaces do not count, so this word hits "Royal Guard" and "Guard+". Case does: "Vanguard"
        // holds only a small "guard" and stays.
        RunModifiersHandler.Instance.ActiveRunModifiers.Add(new() { DiceToMute = ["Gu ard"] });
        Lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        Assert.Equal("Vanguard", Names([.. Lists.GetAllUnlockedDiceCurrentCharacter(), .. Lists.GetAllUnlockedDiceAnyCharacter()]));
        RunModifiersHandler.Instance.ActiveRunModifiers.Clear();
        Lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        Assert.Equal("Guard Guard+", Names(Lists.GetAllUnlockedDiceCurrentCharacter()));
    }

    [Theory]
    [InlineData(false, CompendiumItemState.Discovered)]
    [InlineData(true, CompendiumItemState.Undiscovered)]
    public void A_discovery_covers_the_other_tiers_at_the_latest_when_the_game_is_loaded(bool alone, CompendiumItemState atOnce)
    {
        var plain = Die("Star Guard", any);
        var better = Die("Star Guard+", any, DiceTier.Balanced);
        var other = Die("Other", any);
        Lists.LoadCompendiumStates();
        Lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        // The same die given twice must leave one entry, "StarGuard", without space or plus. As
        // that entry fits both tiers, loading discovers the plain die even when the flag held it
        // back at first.
        Lists.DiceDiscovered([better, better], dontGetOtherTiersDiscover: alone);
        Assert.Equal((atOnce, CompendiumItemState.Discovered), (plain.CompendiumItemState, better.CompendiumItemState));
        Reload();
        Assert.Equal(["StarGuard"], Lists.DiscoveredDice);
        Assert.Equal(
            (CompendiumItemState.Discovered, CompendiumItemState.Undiscovered),
            (plain.CompendiumItemState, other.CompendiumItemState)
        );
    }

    [Fact]
    public void An_old_name_in_the_save_still_discovers_its_die_and_a_lock_outweighs_a_discovery()
    {
        var pact = Die("Clamor Pact", owl);
        var late = Die("Late Bloom", owl);
        SaveSystem.Instance.SaveKey("DiscoveredDiceSave", new List<string> { "ClamourPact", "LateBloom" }, saveAndStoreCache: true);
        Reload();
        Assert.Equal((CompendiumItemState.Discovered, CompendiumItemState.Locked), (pact.CompendiumItemState, late.CompendiumItemState));
        // Loading has also rewritten the save: the old spelling is gone, the new one stands at the
        // end, and the locked die keeps its entry.
        Assert.Equal(["LateBloom", "ClamorPact"], SaveSystem.Instance.LoadKey<List<string>>("DiscoveredDiceSave"));
    }

    [Fact]
    public void A_new_level_opens_the_dice_of_its_faces_and_a_face_of_no_die_does_no_harm()
    {
        var tainted = Die("Tainted", any, first: Corrupt);
        Lists.LoadCompendiumStates();
        owl.CharacterProgression.CharacterXP = 100;
        // The first face pairs Purify with Corrupt, which no die here has. The second belongs to
        // Tainted, whose lock the 100 XP have lifted.
        Lists.DiceFacesDiscovered([new("", 1, Purify, 1, Corrupt), new("", 1, Corrupt)]);
        Lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        Assert.Equal([tainted], Lists.GetAllUnlockedDiceAnyCharacter());
        Assert.Equal(["Tainted"], Lists.DiscoveredDice);
    }

    [Fact]
    public void A_copy_leads_back_to_its_die_and_stays_a_mod_s()
    {
        var mod = ModDie(owl, DiceTier.Safe);
        PlayerDice[] dice = [Die("Own", owl), Die("Shared", any), Die("Wound", null, DiceTier.Hex), mod];
        Lists.PopulateDiceTierDiceListsMods([mod]);
        Lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        Assert.Equal(dice, dice.Select(static die => Lists.GetOriginalDice(die.InstantiateDataAssetTryingToCopyDiceFacesModded())));
        Assert.True(mod.InstantiateDataAssetTryingToCopyDiceFacesModded().Mod);
    }

    private static string Names(IEnumerable<Dice> dice) => string.Join(' ', dice.Select(static die => die.DiceName.Replace(" ", "")));

    private static void Reload()
    {
        SaveSystem.Instance.PerformSave();
        SaveSystem.Instance.CreateCache();
        // Emptied only after saving, so that what is loaded next comes from the save and not from
        // memory.
        Lists.DiscoveredDice = [];
        Lists.LoadCompendiumStates();
    }

    private PlayerDice Die(string name, Character? owner, string tier = DiceTier.Safe, BattleAction? first = null) =>
        Add(Made(name, owner, tier, first ?? Purify));

    /// <summary>
    /// Unlike Die this does not call Add, so the die gets into the lists only through
    /// PopulateDiceTierDiceListsMods.
    /// </summary>
    private PlayerDice ModDie(Character owner, string tier)
    {
        var die = Made("Modded", owner, tier, Purify);
        die.Mod = true;
        return die;
    }

    private PlayerDice Made(string name, Character? owner, string tier, BattleAction first) =>
        new()
        {
            Name = name + "Die",
            DiceName = name,
            Character = owner,
            DiceTier = World.Assets.Find<DiceTier>(tier)!,
            DiceFaces = [new("", 1, first), new("", 1, Corrupt)],
        };
}
