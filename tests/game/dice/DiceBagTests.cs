/*
 * Exercises the player's dice bags and the holder around them: stacks and their counts, lookup by
 * old names, forging, saving, starter sets, the size of the next draw and rerolls. The tests make
 * their models with the base class, which also registers them as assets, and then work on the
 * shared holder through its shortcuts. A bag keeps stacks of a model and an amount, so most checks
 * compare model objects and not names. Where a test needs a die in the hand it draws a copy, which
 * remembers the model it came from.
 */
using static Ondrel.BattleActionInteractionEnum;

namespace Ondrel.Tests;

public sealed class DiceBagTests : DiceBox
{
    [Fact]
    public void A_bag_counts_its_dice_and_tells_the_total()
    {
        var guard = NewDie("Guard");
        var royal = NewDie("Royal Guard");
        var totals = new List<string>();
        DicePool.OnDicePoolChange.EventListeners += totals.Add;
        // The listener hears only of calls that ask for a text: 2 after this one, then 4, because
        // the silent royal in between still counts.
        DicePool.IncreaseDiceAmount(guard, 2, insertAsFirst: false, updateDicePoolText: true);
        DicePool.IncreaseDiceAmount(royal, 1, insertAsFirst: true, updateDicePoolText: false);
        DicePool.IncreaseDiceAmount(guard, 1, insertAsFirst: true, updateDicePoolText: true);
        Assert.Equal(["2", "4"], totals);
        // Inserting as first matters only for a die without a stack. The last guard joined its old
        // stack, so the royal stays in front.
        Assert.Equal([royal, guard, guard, guard], DicePool.GetAllDices());
        // A missing die gives -1 when asked for by object but 0 when asked for by name. The name
        // ignores case and must match as a whole, or the royal guard would make it 4.
        Assert.Equal(
            (3, 3, -1, 0),
            (
                DicePool.GetDiceAmount(guard),
                DicePool.GetSpecificDiceAmount("GUARD"),
                DicePool.GetDiceAmount(NewDie("Ward")),
                DicePool.GetSpecificDiceAmount("Ward")
            )
        );
        // Taking the last of a stack removes the stack itself, so HasDice is false and not merely
        // the amount 0. This call is silent; the final text 0 comes from clearing.
        DicePool.DecreaseDiceAmount(guard, 3, updateDicePoolText: false);
        Assert.False(DicePool.HasDice(guard));
        DicePool.ClearAllDices();
        Assert.Equal("0", totals[^1]);
    }

    [Theory]
    [InlineData("LinkBoost", "Link Boost S", "link:boost", "LinkBoostS")]
    [InlineData("OwlLight", "owl-light", "Owllight")]
    [InlineData("ClamorPact", "Clamour Pact")]
    public void Dice_are_found_by_the_names_that_they_had_in_older_saves(string current, params string[] names)
    {
        var die = NewDie(current);
        // The lookup overlooks case, spaces and punctuation and also knows former spellings, so
        // "Link Boost Sdie" leads to LinkBoostDie.
        foreach (var name in names)
            Assert.Same(die, AllPlayerDicesList.Instance.GetDice(name + "die"));
        AllPlayerDicesList.Instance.DiceMods.Add(new() { Name = current + " Die" });
        // As soon as a mod brings a die of the current name, the old name no longer leads to the
        // die of the game.
        Assert.NotSame(die, AllPlayerDicesList.Instance.GetDice(names[0] + "die"));
    }

    [Fact]
    public void Old_names_of_discovered_dice_are_replaced()
    {
        List<string> names = ["InnerPiece", "Guard", "InnerPeace"];
        Assert.True(DicesList.CheckDiscoveredDiceWithDiceNameTransformed(names));
        // The list is changed in place. InnerPiece leaves the front and its new name stands behind
        // Guard; the InnerPeace that was already there is kept too, so duplicates are not merged.
        Assert.Equal(["Guard", "InnerPeace", "InnerPeace"], names);
        // The result tells whether anything was replaced, so a second pass over the same list
        // gives false.
        Assert.False(DicesList.CheckDiscoveredDiceWithDiceNameTransformed(names));
    }

    [Theory]
    [InlineData(DiceTier.Safe, false, true)]
    [InlineData(DiceTier.Hex, false, false)]
    [InlineData(DiceTier.Safe, true, false)]
    public void Forging_exchanges_one_die_of_the_pool(string tier, bool isGuest, bool isExchanged)
    {
        var model = NewDie("Guard", tier);
        // Set before Draw and Forge, because both copy the model.
        model.RemoveAfterBattle = isGuest;
        DicePool.IncreaseDiceAmount(model, 3, insertAsFirst: false, updateDicePoolText: false);
        var drawn = Draw(model);
        var forged = Forge(model, 0);
        DicePool.DiceForged(drawn, forged);
        // Only the safe die that is no guest is exchanged: one of three leaves its stack and the
        // forged one goes to the front. In the other cases the bag stays as it was.
        Assert.Equal(isExchanged ? [forged, model, model] : [model, model, model], DicePool.GetAllDices());
        // The drawn die takes the forged one as its original even when the bag did not change, and
        // a guest stays marked for removal after the battle.
        Assert.Equal((forged, isGuest), (drawn.OriginalDice, forged.RemoveAfterBattle));
    }

    [Fact]
    public void A_saved_pool_comes_back_with_its_forged_faces()
    {
        var guard = NewDie("Guard");
        var royal = NewDie("Royal Guard+");
        // Made without NewDie, so it is not among the assets and cannot be found again on loading.
        var lost = new PlayerDice { DiceName = "Gone From The Game" };
        var forged = Forge(guard, 2);
        foreach (var (die, amount) in new[] { (royal, 2), (forged, 1), (lost, 4), (guard, 3) })
            DicePool.IncreaseDiceAmount(die, amount, insertAsFirst: false, updateDicePoolText: false);
        SaveSystem.Instance.SaveDiceInventory();
        SaveSystem.Instance.StoreCachedFile();
        // The storage is looked at only after the inventory was saved, the cached file stored and
        // the world moved on a step.
        World.Step();
        // Names are saved in lower case without spaces, but the plus stays. A plain die has an
        // empty face list; a forged one keeps its model's name and lists just the changed face
        // with its index. Only the beginning is compared, which leaves the later stacks open.
        Assert.StartsWith(
            """
            {"DiceInventorySave":{"DiceSaves":[{"DiceName":"royalguard+","DiceAmount":2,"DiceFaceForged":[]},{"DiceName":"guard","DiceAmount":1,"DiceFaceForged":[{"FaceIndex":2,"FaceName":"Forged","BattleActionName":"CorruptAction","ActionValue":6,"EnableSecondAction":true,"SecondBattleActionName":"PurifyAction","SecondActionValue":2}]},
            """,
            World.Storage.Load("SaveFile.sav").ToString()
        );
        // A new save system has nothing cached from the old one, so what is loaded must come from
        // the storage.
        World.Set(new SaveSystem());

        SaveSystem.Instance.LoadDiceInventory();
        // The filter leaves out the forged copy, which shares the name GuardDie but is another
        // object. The lost die would pass the filter, so its absence shows that it was dropped. No
        // die comes twice, so loading replaces the stacks that were still in the bag.
        Assert.Equal([royal, royal, guard, guard, guard], DicePool.GetAllDices().Where(die => die.Name != "GuardDie" || die == guard));
        // Stacks keep their saved order: the royals are at 0, the forged guard at 1.
        var back = DicePool.InventoryItems[1].Dice;
        Assert.NotSame(guard, back);
        // The model has 1, 2, 3, 4, 5, 1; only index 2 was forged, from 3 to 6.
        Assert.Equal([1, 2, 6, 4, 5, 1], back.DiceFaces.Select(face => face.ActionValue));
        Assert.Equal(["PurifyAction", "PurifyAction", "CorruptAction"], back.DiceFaces.Take(3).Select(face => face.BattleAction!.Name));
        Assert.Equal(
            forged.GetForgedFaces().Select(face => face.SecondActionValue),
            back.GetForgedFaces().Select(face => face.SecondActionValue)
        );
    }

    [Fact]
    public void A_face_that_was_forged_over_a_timeless_one_of_a_mod_comes_back_timeless()
    {
        var guard = NewDie("Guard");
        guard.DiceFacesModded = [.. guard.DiceFaces.Select(static face => new DiceFace(face) { Timeless = true })];
        // The saved face itself is not timeless, since it is made from the plain faces. What the
        // result has at index 2 must come from the mod's face at that place.
        var save = new DiceSave { DiceFaceForged = [DiceFaceSave.Of(guard.DiceFaces[0], 2)] };
        Assert.True(SaveSystem.TryToCreateForgedDice(save, guard, out _).GetDiceFaces()[2].Timeless);
    }

    [Theory]
    [InlineData("mod", "set", 2)]
    [InlineData("mod", "gone", 1)]
    [InlineData(null, null, 1)]
    public void A_run_starts_with_the_chosen_dice_or_else_the_characters_own(string? mod, string? set, int dice)
    {
        var guard = NewDie("Guard");
        var character = PlayerData.Instance.CurrentCharacter = new()
        {
            CharacterName = "Vevuvu",
            CharacterDice = new() { DefaultInventoryItems = [new(guard, 1)] },
        };
        // The set has two dice and the character's own list one, so the amount tells which of them
        // was used.
        character.CharacterDice.CustomInventoryItemsList.Add(
            new("mod") { StarterDiceSetInfosList = { new("set") { InventoryItemList = [new(guard, 2)] } } }
        );
        // The key begins with the character's name. Without a key, or with a set that the mod no
        // longer has, the pool falls back to the character's own dice.
        if (mod is not null)
            SaveSystem.Instance.SaveKey("VevuvuModStarterDiceSetBattleString", new ModSetSave(mod, set!));
        var pool = new PlayerDiceInventoryData { EnableCurrentCharacter = true };
        pool.OnResetToStartRunState();
        Assert.Equal(dice, pool.GetDicesAmount());
        // Changes the first stack during the run. The second reset gives the old amount again only
        // if the pool does not share its stacks with the character's set.
        pool.UpdateDiceAmount(0, 5, updateDicePoolText: false);
        pool.OnResetToStartRunState();
        Assert.Equal(dice, pool.GetDicesAmount());
    }

    [Fact]
    public void The_next_draw_is_the_characters_with_what_was_added_and_never_below_none()
    {
        var texts = new List<string>();
        Holder.OnUpdateDrawAmountText.EventListeners += texts.Add;
        Holder.InitializeBattle();
        Holder.ModifyDrawDicesAmountModifier(-2);
        Holder.UpdateDrawDicesAmount(1);
        // The default of 5, less 2 and plus 1, gives 4.
        Assert.Equal(4, Holder.GetDrawDiceAmountWithOmensModifiers());
        Holder.ModifyDrawDicesAmountModifier(-9);
        // Another -9 would lead to -5, but the amount stops at 0.
        Assert.Equal(0, Holder.GetDrawDiceAmountWithOmensModifiers());
        Holder.SetDefaultDrawDicesAmount();
        // Going back to the default also drops the modifiers, or it would still be 0.
        Assert.Equal(5, Holder.GetDrawDiceAmountWithOmensModifiers());
        // Zero carries a plus sign as well. The 3 that stood between the first two changes is
        // never told, and a text can come twice with the same value.
        Assert.Equal(["+4", "+4", "+0", "+5"], texts);
    }

    [Fact]
    public void The_player_holds_one_modifier_of_a_kind_for_the_whole_hand()
    {
        var model = NewDie("Guard");
        var purifying = Draw(model, face: 2);
        var corrupting = Draw(model, face: 5);
        Holder.TogglePlayerActionValueModifier(new(1, PURIFY));
        Holder.TogglePlayerActionValueModifier(new(3, PURIFY));
        // The second modifier takes the place of the first: 3 + 3 is 6, where adding both would
        // give 7. The corrupting face keeps its 1.
        Assert.Equal((6, 1), (purifying.ActionFace.ModifiedActionValue, corrupting.ActionFace.ModifiedActionValue));
        Assert.Equal(3, Assert.Single(Holder.ActionValueModifiers).ActionValueModifierAmount);
        // A corrupting die must be used and a purifying one need not be, so with one of each there
        // is a free die but not two.
        Assert.Equal(
            (true, true, true, false),
            (
                Holder.IsAnyPurifyCorruptAction(corrupt: true),
                Holder.IsAnyMustUseDice(),
                Holder.IsAnyPlayableNonMustUseActions(),
                Holder.IsAtLeastTwoNonMustUseDice()
            )
        );
    }

    [Fact]
    public void Counts_are_about_the_dice_in_play_and_between_battles_about_the_run()
    {
        var guard = NewDie("Guard");
        var royal = NewDie("Royal Guard", DiceTier.Risky);
        DicePool.IncreaseDiceAmount(guard, 4, insertAsFirst: false, updateDicePoolText: false);
        Holder.DrawPool.IncreaseDiceAmount(guard, 1, insertAsFirst: false, updateDicePoolText: false);
        Holder.Discard.IncreaseDiceAmount(royal, 1, insertAsFirst: false, updateDicePoolText: false);
        Draw(royal);
        // In battle the draw bag, discard and hand count: one guard and two royals hold "guard",
        // and one has exactly that name. The four in the run's pool are left out.
        Assert.Equal((3, 1), (Holder.GetDiceByNameAmount("guard", exactName: false), Holder.GetDiceByNameAmount("guard", exactName: true)));
        // Each die has five purifying faces, so three dice in play give 15 and the one in the hand
        // gives 5.
        Assert.Equal(
            (15, 5),
            (
                Holder.GetAmountOfActions(Purify, onlyFromHand: false, onlyFromDicePool: false),
                Holder.GetAmountOfActions(Purify, onlyFromHand: true, onlyFromDicePool: false)
            )
        );
        // A tier without dice can be asked for as well and gives 0.
        Assert.Equal(
            (1, 2, 0),
            (
                Holder.GetDiceByTypeAmount()[DiceTier.Safe],
                Holder.GetDiceByTypeAmount()[DiceTier.Risky],
                Holder.GetDiceByTypeAmount()[DiceTier.Debug]
            )
        );
        Managers.Add<InputManager>();
        Managers.Add<GameplayHandler>();
        // On the map the same question is answered from the run's pool, which has the four guards
        // and no royal.
        Managers.Add<GameStateManager>().SetState(GameStateManager.Instance.MapState);
        Assert.Equal(4, Holder.GetDiceByNameAmount("guard", exactName: false));
    }

    [Fact]
    public void Rolling_one_die_again_and_again_in_a_turn_is_remembered_until_it_counts()
    {
        // Registered under the name of the holder's property before the first reroll, so that the
        // holder can find it.
        World.Assets.Add(
            new AchievementData
            {
                Name = nameof(Holder.DenyingDestinyAchievementData),
                Id = "DenyingDestiny",
                AchievementVariableAmount = 3,
            }
        );
        var one = Draw(NewDie("Guard"));
        var other = Draw(NewDie("Ward"));
        Holder.DiceInstanceRerolledListAndCheckAchievement([one, other, one]);
        // Forgets the rerolls of this die alone. Otherwise it would have been listed four times
        // after the next call, more than the 3 that unlock.
        Holder.RemoveDiceRerolledFromRerolledDiceInstances(one);
        Assert.Same(other, Assert.Single(Holder.RerolledDiceInstances).DiceInstance);
        Holder.DiceInstanceRerolledListAndCheckAchievement([one, one, other]);
        Assert.False(Holder.DenyingDestinyAchievementData.IsUnlocked());
        // With this call the other die has been listed three times, which reaches the amount.
        // Unlocking also empties the list, so counting starts anew.
        Holder.DiceInstanceRerolledListAndCheckAchievement([one, other]);
        Assert.True(Holder.DenyingDestinyAchievementData.IsUnlocked());
        Assert.Empty(Holder.RerolledDiceInstances);
    }

    /// <summary>A copy with a face changed for good.</summary>
    private Dice Forge(Dice model, int face)
    {
        // The change is made on a copy, so the model keeps its own face at this index.
        var forged = model.InstantiateDataAssetTryingToCopyDiceFacesModded();
        forged.DiceFaces[face] = new("Forged", 6, Corrupt, 2, Purify) { KeepChanges = true };
        return forged;
    }
}
