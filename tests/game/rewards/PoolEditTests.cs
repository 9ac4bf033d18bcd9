/*
 * Plays rewards that change the dice pool and reads the outcome from the pool, the player's
 * counters and the returns to the map. Giving puts the named rewards into the DestroyDice node
 * before it is played, and they are answered in the order of that list. A die is chosen with
 * PickDie; a forging goes through PickFace and then Answer, which confirms or refuses. Two tests
 * save, empty and reload the pool, so that what they read can only come from the save.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Destroying, duplicating and forging, as rewards of a node.</summary>
public sealed class PoolEditTests
{
    private static PlayerDiceInventoryData Pool => PlayerDiceHolder.Instance.DicePool;

    [Theory, InlineData(true), InlineData(false)]
    public void Edits_follow_one_another_and_each_ends_once(bool isAnimated)
    {
        using var node = Giving(isAnimated, "DestroyDiceReward", "DestroyOneDieReward", "DuplicateDieReward", "ForgePurify9Reward");
        var dice = NodeTest.Dice;

        // The two destroying rewards take these three picks together. The pick after the loop is
        // the one to duplicate, and forging needs a face only.
        for (var picks = 0; picks < 3; picks++)
            node.PickDie();
        node.PickDie();
        node.PickFace(0);
        node.Answer(confirm: true);
        node.TakeAll();

        var player = PlayerData.Instance;
        Assert.Equal((3, 1, 1), (player.DiceDestroyedAmount, player.DiceDuplicatedAmount, player.DiceFacesForgedAmount));
        // Three dice destroyed and one duplicated make two fewer; forging leaves the number as it
        // was.
        Assert.Equal((dice - 2, 1), (NodeTest.Dice, node.ReturnsToMap));
    }

    [Theory, InlineData("DestroyDiceReward"), InlineData("DuplicateDieReward"), InlineData("ForgePurify9Reward")]
    public void Skipping_changes_nothing(string reward)
    {
        using var node = Giving(isAnimated: false, reward);
        var dice = Pool.GetAllDices();

        node.Click(node.EditPanel().SkipRewardButton!);
        node.TakeAll();

        Assert.Equal(dice, Pool.GetAllDices());
        Assert.Equal(1, node.ReturnsToMap);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Three_copies_come_from_one_pick_and_epic_dice_only_where_any_die_will_do(bool anyDie)
    {
        using var node = new NodeTest("DuplicateDie", prepare: () =>
        {
            // Put at the front of the pool, the epic die heads the panel if it is allowed at all,
            // so the first die shown tells whether it was filtered out.
            Pool.IncreaseDiceAmount(Epic(), 1, insertAsFirst: true, updateDicePoolText: true);
            AssetsReference.Asset<ClearingReward>("DuplicateDie").Rewards =
            [
                new DuplicateDiceReward { DuplicateDiceAmount = 3, AnyDie = anyDie },
            ];
        });
        var first = node.EditPanel().Dices[0];
        var held = Pool.GetDiceAmount(first);

        node.PickDie();

        Assert.Equal(anyDie, first == Epic());
        // One pick adds three copies beside the one that was held, and the counter counts copies,
        // not picks.
        Assert.Equal((held + 3, 3), (Pool.GetDiceAmount(first), PlayerData.Instance.DiceDuplicatedAmount));

        static Dice Epic() => AllPlayerDicesList.Instance.Dice.First(static die => die.DiceTier.Name == DiceTier.Epic);
    }

    [Fact]
    public void Forging_changes_one_copy_only_once_it_is_confirmed_and_survives_saving()
    {
        using var node = Giving(isAnimated: false, "ForgePurify9Reward");
        var plain = node.EditPanel().Dices[0];
        var held = Pool.GetDiceAmount(plain);

        var face = node.PickFace(5);
        // The new face is already shown before the question is answered.
        Assert.Equal(9, face.DiceFace.ActionValue);
        node.Answer(confirm: false);
        // Refusing must bring back the very face object of the plain die, not one that only looks
        // the same.
        Assert.Same(plain.DiceFaces[5], face.DiceFace);
        node.PickFace(2);
        node.Answer(confirm: true);
        SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
        // Emptied before loading, so that the dice checked below come from the save and not from
        // memory.
        Pool.ClearAllDices();
        SaveSystem.Instance.LoadDiceInventory();

        // Forging must work on a copy, since the plain die is still shared by its other copies.
        Assert.False(plain.DiceHasKeepChangesFlag());
        Assert.Equal(held - 1, Pool.GetAllDices().Count(die => die.Name == plain.Name && !die.DiceHasKeepChangesFlag()));
        var forged = Pool.GetAllDices()[0].DiceFaces;
        Assert.Equal(
            plain.DiceFaces.Select(static (face, i) => i == 2 ? 9 : face.ActionValue),
            forged.Select(static face => face.ActionValue)
        );
    }

    [Fact]
    public void A_die_that_is_forged_twice_keeps_both_faces_through_saving()
    {
        using var node = Giving(isAnimated: false, "ForgePurify9Reward", "ForgePurify7Reward");

        for (var face = 0; face < 2; face++)
        {
            // The first forge panel may still be up with its work done. Waiting for one that isn't
            // forged keeps the second pick from landing there.
            node.StepUntil(static () => PoolEditBot.Panel is ForgeDicePanel { IsForged: false });
            node.PickFace(face);
            node.Answer(confirm: true);
        }
        SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
        Pool.ClearAllDices();
        SaveSystem.Instance.LoadDiceInventory();

        // Exactly one changed die shows that the second forging went to the die that was already
        // forged, with 9 on face 0 and 7 on face 1.
        var forged = Assert.Single(Pool.GetAllDices(), static die => die.DiceHasKeepChangesFlag());
        Assert.Equal([9, 7], forged.DiceFaces.Take(2).Select(static face => face.ActionValue));
    }

    [Fact]
    public void The_bar_that_is_hidden_for_duplicating_takes_no_clicks()
    {
        using var node = new NodeTest("DuplicateDie", withMap: true);
        node.EditPanel();

        node.PressInBar(BattleReferences.Instance.MapButton);

        Assert.False(MapManager.Instance.IsOpened);
    }

    [Fact]
    public void A_face_that_cannot_be_forged_refuses()
    {
        using var node = new NodeTest("DuplicateDie", prepare: static () =>
        {
            var die = AllPlayerDicesList.Instance.Dice.First(static die => die.DiceFaces[0].BattleAction!.NonForgeable);
            // At the front of the pool, this die is the one whose first face is picked below.
            Pool.IncreaseDiceAmount(die, 1, insertAsFirst: true, updateDicePoolText: true);
            AssetsReference.Asset<ClearingReward>("DuplicateDie").Rewards = [AssetsReference.Asset<Reward>("ForgePurify9Reward")];
        });

        var face = node.PickFace(0);

        Assert.Null(PoolEditBot.Question);
        // Confirms that the pick did land on a face that can't be forged, and that it was left in
        // place.
        Assert.True(face.DiceFace.BattleAction!.NonForgeable);
    }

    [Fact]
    public void A_choice_of_faces_leads_to_the_forge()
    {
        using var node = Giving(isAnimated: false, "ForgeChoiceReward");
        node.StepUntil(static () => RewardReferences.Instance.EventsPanel.Value is not null);
        node.Rest();
        var options = RewardReferences.Instance.EventsPanel.Value!.Get<EventsPanel>()!.EventButtons.ToList();

        // Taking the second option would expose a panel that leads to the first whatever is
        // clicked.
        node.Click(options[1]);
        node.PickFace(0);
        node.Answer(confirm: true);
        node.TakeAll();

        Assert.Equal(3, options.DistinctBy(static option => option.LoreText).Count());
        Assert.Equal(options[1].LoreText, PoolEditReferences.Instance.ForgeDiceReward!.GetRewardName());
        Assert.Equal((1, 1), (PlayerData.Instance.DiceFacesForgedAmount, node.ReturnsToMap));
    }

    /// <summary>
    /// The rewards are replaced in the callback that prepares the node, so they are in place when
    /// it is played.
    /// </summary>
    private static NodeTest Giving(bool isAnimated, params string[] rewards) =>
        new("DestroyDice", isAnimated, () =>
            AssetsReference.Asset<ClearingReward>("DestroyDice").Rewards = [
                .. rewards.Select(static name => AssetsReference.Asset<Reward>(name)),
            ]
        );
}
