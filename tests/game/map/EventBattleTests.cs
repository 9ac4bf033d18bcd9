/*
 * Plays the two event nodes that can turn into a battle, the chest and the keepers Zavez and
 * Veduzu, from the question to the return to the map. Each test owns a NodeTest, which runs the
 * node and is disposed at the end. The usual order is Listen until the question, Answer, a fight
 * that Purify cuts short, Listen again, TakeAll and finally AssertOver. FindChest takes the place
 * of the first Listen for chests, as it returns a node that is already asking.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class EventBattleTests
{
    /// <summary>
    /// These are positions in the handler's EventButtons, which Answer clicks.
    /// </summary>
    private const int Dare = 0,
        Leave = 1;

    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    /// <summary>
    /// Can only be read while a chest's handler exists, as any other handler fails the cast.
    /// </summary>
    private static bool Bites => ((CorruptedChestBattleHandler)EventBattleBot.Handler!).IsCorruptedChest;

    [Theory]
    [InlineData(false, Dare, 0, true)]
    [InlineData(false, Dare, 0, false)]
    [InlineData(false, Leave, 0, true)]
    [InlineData(true, Dare, 0, true)]
    [InlineData(true, Dare, 1, false)]
    [InlineData(true, Dare, 2, false)]
    [InlineData(true, Leave, 0, false)]
    public void Either_chest_gives_one_epic_die_to_whoever_opens_it(bool bites, int answer, int area, bool isAnimated)
    {
        using var node = FindChest(bites, area, isAnimated);
        var dice = NodeTest.Dice;
        var fanfares = 0;
        GameStateManager.Instance.EndOfBattleState.OnPlayerVictory.EventListeners += _ => fanfares++;
        var isFought = bites && answer == Dare;
        Answer(node, answer);
        if (isFought)
        {
            node.StepUntil(static () => BattleBot.IsFree);
            var chest = Assert.Single(Enemies);
            // The chest's corruption depends on the area: 40, 70 and 110 for areas 0, 1 and 2. The
            // 200 purified below is more than any of them, so one blow ends the fight.
            Assert.Equal(new[] { 40, 70, 110 }[area], chest.Corruption.CurrentCorruption);
            Assert.Equal(CorruptedAnimalsPanel.Layouts[0][0], chest.Transform.Position);
            chest.Corruption.Purify(200, BattleHandler.Instance.PlayerSceneObject);
        }
        if (answer == Dare)
        {
            // Cards are looked at only if the chest was opened. After Leave there is no offer, and
            // the count of dice below must stay the same.
            node.Offer();
            Assert.All(NodeTest.DicePanel!.Cards, static card => Assert.Equal("Epic", card.Dice!.DiceTier.Name));
        }
        node.TakeAll();
        Assert.Equal(answer == Dare ? dice + 1 : dice, NodeTest.Dice);
        // The victory event is raised once for a chest that bites and is fought, but not for a
        // harmless chest or one left alone.
        Assert.Equal(isFought ? 1 : 0, fanfares);
        AssertOver(node);
    }

    [Fact]
    public void The_chests_battle_is_one_for_blessings_that_go_by_the_hearts()
    {
        using var node = FindChest(bites: true);
        // The blessing and the hearts are set before the answer, so that both are in place when
        // the battle starts.
        OmenChannels.Current.OnOmenRewardChosen.Raise(AssetsReference.Asset<OmenData>("CarapaceVorpalPlateOmenData"));
        PlayerData.Instance.CurrentPlayerHearts = 2;
        Answer(node, Dare);
        node.StepUntil(static () => BattleBot.IsFree);
        var player = BattleHandler.Instance.PlayerSceneObject!;
        player.Corruption.Corrupt(7);
        node.Play(static gestures => gestures.Wait(400));
        Assert.Equal(5, player.Effects.IsEffectActiveGetAmount(EffectsList.Instance.VorpalPlateEffect));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_node_holds_the_same_chest_whatever_was_drawn_before(bool bites)
    {
        using var node = FindChest(bites);
        for (var draws = 0; draws < 6; draws++)
        {
            EventBattleBot.Handler!.Object.Destroy();
            // A different engine seed before each new setup shows that the kind of chest doesn't
            // hang on that random source. If it did, six draws would probably not all agree.
            RandomUtilities.SetEngineRandomSeed(draws);
            MapHandler.Instance.CurrentCustomEventSetup!.SetupScene();
            // Gives the new handler time to appear, since Bites reads it.
            node.Play(static gestures => gestures.Wait(3));
            Assert.Equal(bites, Bites);
        }
    }

    [Theory]
    [InlineData("player", true, true)]
    [InlineData("sentinel", true, false)]
    [InlineData("nobody", true, false)]
    [InlineData("Zavez", false, true)]
    [InlineData("Veduzu", false, false)]
    public void Veduzu_thanks_only_the_players_side(string freedBy, bool isThanked, bool isAnimated)
    {
        using NodeTest node = new("VeduzuBattle", isAnimated, static () => NodeVisit.AddSentinels("BastionTurtle"), area: 1);
        // The area's second boss follows the first, not Veduzu.
        PlayerData.Instance.HiddenAnomalyLevelSecondBossPackageName = "Foundry";
        var blessings = NodeTest.Blessings;
        Listen(node);
        Answer(node, Dare);
        node.StepUntil(static () => BattleBot.IsFree);
        Assert.Equal(["Zavez", "Veduzu"], Enemies.Select(static enemy => enemy.EnemyData.Name));
        // "nobody" matches no enemy, so Find returns null and the purification has no source. That
        // case is still thanked; only Zavez and Veduzu themselves are not.
        var source = freedBy switch
        {
            "player" => BattleHandler.Instance.PlayerSceneObject,
            "sentinel" => CurrentCompanions.Instance.ActiveCompanions[0],
            _ => Enemies.Find(enemy => enemy.EnemyData.Name == freedBy),
        };
        // Index 1 is Veduzu, as the order of the two names was asserted above.
        Enemies[1].Corruption.Purify(200, source);
        node.StepUntil(static () => EventBattleBot.IsTalking);
        Listen(node);
        // Veduzu's gift comes first and Zavez's last, with any one blessing between them. Taking
        // from these three adds only one blessing.
        if (isThanked)
            Assert.True(node.Offer() is ["VeduzusGiftOmenData", _, "ZavezsGiftOmenData"]);
        node.TakeAll();
        Assert.Equal(isThanked ? blessings + 1 : blessings, NodeTest.Blessings);
        AssertOver(node);
    }

    [Fact]
    public void Zavez_can_end_the_battle_in_his_own_turn()
    {
        using NodeTest node = new("VeduzuBattle", area: 1);
        var blessings = NodeTest.Blessings;
        Listen(node);
        Answer(node, Dare);
        node.StepUntil(static () => BattleBot.IsFree);
        // Veduzu is left with a single point and the player's turn is ended, so that the enemies'
        // own turn finishes the battle. The blessings then stay as they were, as no one on the
        // player's side did it.
        Enemies[1].Get<CorruptedAnimalCorruptionStats>()!.LeaveOnePoint();
        GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState);
        node.StepUntil(static () => EventBattleBot.IsTalking);
        Listen(node);
        node.TakeAll();
        Assert.Equal(blessings, NodeTest.Blessings);
        AssertOver(node);
    }

    [Fact]
    public void The_story_ends_even_if_Zavez_has_been_purified_first()
    {
        using NodeTest node = new("VeduzuBattle", area: 1);
        Listen(node);
        Answer(node, Dare);
        node.StepUntil(static () => BattleBot.IsFree);
        Enemies[0].Corruption.Purify(2000, BattleHandler.Instance.PlayerSceneObject);
        node.Play(static gestures => gestures.Wait(400));
        // Counting from the end finds Veduzu whether or not Zavez is still in the list.
        Enemies[^1].Corruption.Purify(200, BattleHandler.Instance.PlayerSceneObject);
        node.StepUntil(static () => EventBattleBot.IsTalking);
        Listen(node);
        node.TakeAll();
        AssertOver(node);
    }

    [Fact]
    public void Whoever_leaves_the_keepers_hears_them_out_and_gains_nothing()
    {
        using NodeTest node = new("VeduzuBattle", area: 1);
        var blessings = NodeTest.Blessings;
        Listen(node);
        Answer(node, Leave);
        // Listen would return at once if nobody were talking, so this makes sure that there are
        // parting words to hear.
        Assert.True(EventBattleBot.IsTalking);
        Listen(node);
        node.TakeAll();
        Assert.Equal(blessings, NodeTest.Blessings);
        AssertOver(node);
    }

    [Fact]
    public void A_grim_exchange_forgets_the_enemies_whom_the_player_has_left_alone()
    {
        using NodeTest node = new("VeduzuBattle", area: 1, prepare: static () =>
        {
            // The modifier has to be active before the node starts, and initializing the modifiers
            // afterwards puts it to work.
            RunModifiersHandler.Instance.ActiveRunModifiers.Add(AssetsReference.Asset<RunModifier>("GrimExchange"));
            RunModifiersManager.Instance.InitializeRunModifiers();
        });
        Listen(node);
        Answer(node, Leave);
        Listen(node);
        node.TakeAll();
        // Moves on to an ordinary battle in the same run, so that anything kept from the keepers
        // who were left would show there.
        Whereabouts.StandOn(NodeEnum.BATTLENORMAL, level: 2, package: "KelpForest");
        MapHandler.Instance.MapPlayerTracker.CurrentAreaLevelIndex = 1;
        MapHandler.Instance.NodePressed(0, 1);
        node.StepUntil(static () => BattleBot.IsFree);
        var reinforced = AssetsReference.Asset<Effect>("ReinforcedEffect");
        var enemies = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;
        // The two ones also say that there are exactly two enemies, each with a single point of
        // the effect.
        Assert.Equal([1, 1], enemies.Select(enemy => enemy.Effects.IsEffectActiveGetAmount(reinforced)));
    }

    [Fact]
    public void Only_the_chests_own_battle_is_recorded_under_its_name()
    {
        using var node = FindChest(bites: true);
        var run = PlayerRunData.Instance;
        run.InitializeTurnsBattle();
        Assert.Equal("CorruptedChest", run.CurrentBattle!.BattlePackage);
        Whereabouts.StandOn(NodeEnum.BATTLENORMAL, package: "KelpForest");
        // The battle setup has to be switched back before the second record, which must take the
        // new package's name and not keep the chest's.
        MapHandler.Instance.SetBattleSceneSetupToBattle();
        run.InitializeTurnsBattle();
        Assert.Equal("KelpForest", run.CurrentBattle!.BattlePackage);
    }

    /// <summary>
    /// Tries seeds 1 to 19 until the chest is of the wanted kind. The nodes that don't fit are
    /// disposed here, and the one returned belongs to the caller and is waiting at its question.
    /// </summary>
    private static NodeTest FindChest(bool bites, int area = 0, bool isAnimated = false)
    {
        for (var seed = 1; seed < 20; seed++)
        {
            NodeTest node = new("CorruptedChestBattle", isAnimated, seed: seed, area: area);
            node.StepUntil(static () => EventBattleBot.IsAsking);
            if (Bites == bites)
                return node;
            node.Dispose();
        }
        throw new InvalidOperationException("Every chest is of the same kind");
    }

    private static void Answer(NodeTest node, int answer)
    {
        node.StepUntil(static () => EventBattleBot.IsAsking);
        node.Click(EventBattleBot.Handler!.EventButtons[answer]);
    }

    /// <summary>Until the player is asked, or a conversation is over and no other follows.</summary>
    private static void Listen(NodeTest node)
    {
        // Decided once, before the loop, because the buttons may appear while it runs. On
        // entering, the loop goes on through pauses until the question comes. After an answer the
        // buttons are there, and it stops as soon as nobody talks.
        var isEntrance = EventBattleBot.Handler is not { EventButtons.Count: > 0 };
        while (isEntrance ? !EventBattleBot.IsAsking : EventBattleBot.IsTalking)
            node.Play(EventBattleBot.IsTalking ? EventBattleBot.Listen : static gestures => gestures.Wait(1));
    }

    /// <summary>
    /// To be called after TakeAll, when the node has led back to the map exactly once and has left
    /// behind no enemies, handler, battle save or victory mark.
    /// </summary>
    private static void AssertOver(NodeTest node)
    {
        Assert.Equal(1, node.ReturnsToMap);
        Assert.Empty(Enemies);
        Assert.Null(EventBattleBot.Handler);
        Assert.False(SaveSystem.Instance.OnBattle.Load());
        Assert.False(GameStateManager.Instance.EndOfBattleState.EventBattleVictory);
        // Passes if there is no skeleton at all or if the one found is inactive.
        Assert.True(World.Current.Scenes.FindFirst<CorruptedAnimalSkeleton>() is not { IsActive: true });
    }
}
