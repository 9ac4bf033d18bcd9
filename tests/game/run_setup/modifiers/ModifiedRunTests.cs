/*
 * Checks how modifiers act on dice picks, unlocked dice lists, shrines and the runs that come
 * after. Most of the work is done through ModifiedRun, which plays to the wanted place, after
 * which the tests read the game's singletons. The longest test compares one tuple of readings
 * across a modified run, another try at it and a plain run.
 */
namespace Ondrel.Tests;

/// <summary>Where modifiers meet the rest of the game, and the runs that follow.</summary>
public sealed class ModifiedRunTests
{
    private static PlayerData Player => PlayerData.Instance;

    [Fact]
    public void A_new_characters_first_picks_wait_for_a_plain_run()
    {
        using var run = new ModifiedRun("OnlyRiskyChests").ToMap();
        var progression = Player.CurrentCharacterProgression;
        // With neither XP nor picks, the character counts as new, which is when the first picks
        // would matter.
        progression.CharacterXP = 0;
        progression.FirstChestPicksCounter = 0;
        run.PlayUntil(static () => NodeTest.DicePanel is { IsOpen: true });
        Assert.Equal(["Risky", "Risky", "Risky"], NodeTest.DicePanel!.Cards.Select(static card => card.Dice!.DiceTier.Name));
        run.ToMap();
        // Still 0 after a chest has been passed: the modified run has not used up the first picks.
        Assert.Equal(0, progression.FirstChestPicksCounter);
    }

    [Fact]
    public void A_new_character_has_own_and_shared_dice_of_every_tier_that_a_sealed_pool_may_draw()
    {
        using var run = new ModifiedRun().ToMap();
        var lists = DicesRewardsListsList.Instance;
        var tiers = World.Current.Assets.All<RunModifier>().OfType<OnlySpecificChestRunModifier>().Select(static only => only.DiceTier);
        // The XP of all characters is cleared in a loop of its own, so that no list is filled
        // while a later character still has dice unlocked by XP.
        foreach (var character in CharactersList.Instance.Playable)
            character.CharacterProgression.CharacterXP = 0;
        foreach (var character in CharactersList.Instance.Playable)
        {
            Player.CurrentCharacter = character;
            lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
            Assert.All(tiers, tier => Assert.NotEmpty(lists.GetCurrentCharacterUnlockedDiceTierDiceList(tier)!.DiceList));
            Assert.All(tiers, tier => Assert.NotEmpty(lists.GetAnyCharacterUnlockedDiceTierDiceList(tier)!.DiceList));
        }
    }

    [Fact]
    public void A_restless_journey_finds_no_heart_in_a_shrine_that_is_an_event()
    {
        // The modifier is initialized by hand before the node is set up, as no saved choice is
        // involved here.
        using var node = new NodeTest("BrokenShrine", prepare: static () =>
            AssetsReference.Asset<RunModifier>("RestlessJourney").Initialize()
        );
        AssetsReference.Asset<CustomEventSetup>("BrokenShrine").SetupScene();
        Assert.Equal("BarrenShrine", MapHandler.Instance.CurrentReward!.Name);
        var view = NodeViewFactory.Instance.CreateViewNotRandomEvent("BrokenShrine", new SceneObject("Node"));
        Assert.Equal("BarrenShrineView", view.Data!.Name);
    }

    [Fact]
    public void Another_try_drafts_and_gives_again_and_a_plain_run_keeps_nothing_of_either()
    {
        using var run = new ModifiedRun("SealedPool", "StellarHeritage", "FaintHeart", "Virtueless", "RegularCustomer", "TimeDistortion");
        var modified = (Dice: 8, Shards: 600, Hearts: 2, Virtues: 0, Blessings: 2, ClockIsOffered: false);
        Assert.Equal(modified, Start());
        Begin(GameController.Instance.TryAgain);
        Assert.Equal(modified, Start());
        // The choice is kept in the save under the character's name. Without this deletion the new
        // game would be modified again.
        SaveSystem.Instance.ChosenModifiers(Player.CurrentCharacter.CharacterName).Delete();
        GameController.Instance.GoToMainMenu();
        run.Until(GameScenesUtils.IsMainMenu).Do(static gestures => gestures.Wait(Clock.StepsPerSecond * 2));
        Begin(GameController.Instance.NewGame);
        var starters = Player.CurrentCharacter.CharacterDice.DefaultInventoryItems.Sum(static item => item.Amount);
        Assert.Equal((starters, 50, 3, 4, 0, true), Start());

        void Begin(Action start)
        {
            // The old manager can still be present just after the start, so waiting for a non-null
            // one would end too early. It has to be a different one.
            var last = GameStateManager.InstanceOrNull;
            start();
            run.Until(() => GameStateManager.InstanceOrNull is { } states && states != last);
        }

        (int, int, int, int, int, bool) Start()
        {
            run.ToMap();
            var blackHoles = OmensListsList.Instance.GetCurrentCharacterUnlockedOmenTierOmenDataList(OmenTier.BlackHole)!.OmenDatas;
            return (
                ModifiedRun.Dice.Count,
                Player.CurrentGold,
                Player.CurrentPlayerMaxHearts,
                PlayerCurrentRunes.Instance.NonShuffledRunes.Count(static virtue => virtue.BattleAction is not null),
                PlayerCurrentOmens.Instance.GetOmenDataList().Except(PlayerCurrentOmens.Instance.DefaultOmens).Count(),
                blackHoles.Exists(static blessing => blessing is PerpetualClockOmenData)
            );
        }
    }
}
