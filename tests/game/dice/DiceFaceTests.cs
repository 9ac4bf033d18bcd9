/*
 * Pins down how the faces of a die compute their values, how they are copied, and how names lead
 * to text keys and actions. A face has its own value and a modified one; a modifier raises the
 * modified value when its kind fits the face's action. The tests toggle modifiers, locks and
 * actions in a set order and compare the two values after it.
 */
using static Ondrel.BattleActionInteractionEnum;

namespace Ondrel.Tests;

public sealed class DiceFaceTests : DiceBox
{
    [Fact]
    public void Modifiers_change_only_actions_of_their_kind_and_never_add_up()
    {
        var face = new DiceFace("", 3, Purify, 1, Corrupt);
        // The second action is set without a value, so its value is 0.
        var single = new DiceFace("", 3, Corrupt) { SecondBattleAction = Purify };
        foreach (
            var (amount, kind, first, second) in new[]
            {
                (2, PURIFY, 5, 1),
                (2, PURIFY, 5, 1),
                (3, PURIFY, 6, 1),
                (4, CORRUPT, 6, 5),
                (0, PURIFY, 3, 5),
            }
        )
        {
            // A modifier replaces the earlier one of its kind and is counted from the face's own
            // value: 3 + 2 is 5 both times, then 3 + 3 is 6. The corrupting 4 changes just the
            // second action, 1 + 4, and the purifying 0 brings the first back to 3.
            face.ToggleActionValueModifier([new(amount, kind)]);
            single.ToggleActionValueModifier([new(amount, kind)]);
            Assert.Equal((first, second), (face.ModifiedActionValue, face.SecondModifiedActionValue));
        }
        // The corrupting 4 on 3 gives 7, and the purifying 0 after it leaves that alone.
        Assert.Equal((7, 0), (single.ModifiedActionValue, single.SecondModifiedActionValue));
    }

    [Fact]
    public void A_locked_value_stays_until_the_next_modifier_after_the_lock()
    {
        var face = new DiceFace("", 4, Purify);
        face.ToggleActionValueModifier([new(2, PURIFY)]);
        face.SetActionModifierLock(true);
        face.ToggleActionValueModifier([new(5, PURIFY)]);
        // Still 4 + 2: the 5 that arrived under the lock does not show.
        Assert.Equal(6, face.ModifiedActionValue);
        face.UnlockActionModifiers();
        // Unlocking alone is not the moment of change. The next toggle, though of another kind,
        // counts the remembered 5 again, so 4 + 5 gives 9.
        face.ToggleActionValueModifier([new(1, CORRUPT)]);
        Assert.Equal(9, face.ModifiedActionValue);
    }

    [Theory]
    [InlineData(false, 6, 6)]
    [InlineData(true, 6, 8)]
    public void The_value_as_it_stands_can_become_the_faces_own(bool isLocked, int value, int modified)
    {
        var face = new DiceFace("", 4, Purify);
        face.ToggleActionValueModifier([new(2, PURIFY)]);
        face.SetActionModifierLock(isLocked);
        // The modified 6 becomes the face's own value in both cases. Without a lock the modifier
        // is gone afterwards; with one its 2 is kept and counts on top of the new value, which
        // gives 8.
        face.TurnActionValueIntoModifiedActionValueAndReset();
        Assert.Equal((value, modified), (face.ActionValue, face.ModifiedActionValue));
    }

    [Fact]
    public void A_face_that_gets_another_action_loses_what_the_old_one_gained()
    {
        var face = new DiceFace("", 3, Purify);
        face.ToggleActionValueModifier([new(2, PURIFY)]);
        // Copied while the bonus counts: the copy keeps the 5 under its new action, while the face
        // itself loses the 2 and is back at 3.
        var copy = new DiceFace(face);
        face.BattleAction = copy.BattleAction = Corrupt;
        face.UpdateActionValueModifier();
        copy.UpdateActionValueModifier();
        Assert.Equal(3, face.ModifiedActionValue);
        Assert.Equal(5, copy.ModifiedActionValue);
    }

    [Fact]
    public void Changing_a_die_in_battle_leaves_its_twin_and_its_model_alone()
    {
        var model = NewDie("Guard");
        var one = model.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var twin = model.InstantiateDataAssetTryingToCopyDiceFacesModded();
        // Three sorts of change follow: a value within a face, a whole face exchanged, and a
        // modifier. Each would show in the twin or the model if faces or their list were shared.
        one.DiceFaces[0].ActionValue = 9;
        one.DiceFaces[1] = new("", 1, Corrupt);
        one.ToggleActionValueModifier([new(1, PURIFY)]);
        Assert.Equal(model.DiceFaces.Select(Text), twin.DiceFaces.Select(Text));
        Assert.Equal(["1 PurifyAction", "2 PurifyAction"], model.DiceFaces.Take(2).Select(Text));
        Assert.Equal((model.Name, model.DiceTier), (one.Name, one.DiceTier));

        static string Text(DiceFace face) => $"{face.ModifiedActionValue} {face.BattleAction}";
    }

    [Fact]
    public void Faces_from_a_mod_are_in_use_except_in_the_daily_run()
    {
        var die = NewDie("Guard");
        die.DiceFacesModded = [new("", 7, Purify)];
        var copy = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        // The copy has mod faces of its own, so the 8 does not reach the model's 7.
        copy.GetDiceFaces()[0].ActionValue = 8;
        Assert.Equal((7, 8), (die.GetDiceFaces()[0].ActionValue, copy.GetDiceFaces()[0].ActionValue));
        GameController.Instance.SetIsDailyRun(true);
        // The daily run goes back to the ordinary faces, whose first value is 1.
        Assert.Equal(1, die.GetDiceFaces()[0].ActionValue);
    }

    /// <summary>
    /// Spaces, the plus and the word Die drop out of the key, so an upgraded die shares the text of
    /// the plain one. A custom ID goes before the name.
    /// </summary>
    [Theory]
    [InlineData("Star Guard+", null, "StarGuard_N")]
    [InlineData("Star Guard+", "X", "X_N")]
    [InlineData("Die Hard", null, "Hard_N")]
    public void The_name_gives_the_key_of_its_text(string name, string? custom, string key) =>
        Assert.Equal(key, new Dice { DiceName = name, CustomDiceNameID = custom }.GetNameID());

    [Theory]
    [InlineData("Purify", "PurifyAction")]
    [InlineData("purify action", "PurifyAction")]
    [InlineData("Pu rifyAct ion", "PurifyAction")]
    [InlineData("CompanionBoost", "SentinelBoost")]
    [InlineData("companionboost", null)]
    [InlineData("AutoTurret", "AreaSentinelAutoTurret")]
    [InlineData("Owl-Light", "OwlLight")]
    [InlineData("Nonsense", null)]
    public void Actions_are_found_by_all_names_that_they_ever_had(string name, string? found)
    {
        // Only the names matter here, so three purifying actions stand in under them.
        foreach (var other in (string[])["SentinelBoost", "AreaSentinelAutoTurret", "OwlLight"])
            Add(new BattleActions.PurifyAction { Name = other });
        Assert.Equal(found, BattleActions.BattleActionsList.Instance.GetBattleAction(name)?.Name);
        // An unknown name leaves one line behind, a found one none. A replaced name such as
        // CompanionBoost needs its exact case, while current names do not.
        Assert.Equal(found is null ? 1 : 0, Lines.Count);
    }
}
