/*
 * Checks the row of seven virtues, which the game's classes call runes: when each opens, how it is
 * grabbed and cast, what silences, refreshes or replaces it, and how the row is saved and chosen
 * for a new run. The player's corruption is the meter that opens them, so tests cast Corrupt or
 * Purify on the player to move it and then compare the open slots as a string of digits. Slot n
 * opens at n corruption, counted from 0. Current holds the runes as data and Meter the objects on
 * the table; both are static instances that belong to the running game and not to a test.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class VirtueTests
{
    private static PlayerCurrentRunes Current => PlayerCurrentRunes.Instance;

    private static RunesPanelInitializer Meter => RunesPanelInitializer.Instance;

    /// <summary>The slots whose virtues the player could pick up, as digits.</summary>
    private static string Open =>
        string.Concat(Meter.Virtues.Where(static virtue => virtue.CanDrag()).Select(static virtue => virtue.Rune.Index));

    [Fact]
    public void Virtues_open_with_the_meter_stay_open_when_it_falls_and_are_cast_once_a_turn()
    {
        using var battle = WithSevenVirtues().Corrupted(3);
        // Corruption falls from 3 to 1, yet slots 2 and 3 stay open.
        battle.Cast("Purify", 2, on: battle.Player);
        Assert.Equal("0123", Open);

        battle.Cast(battle.Virtue(2), on: battle.Enemy).Cast(battle.Virtue(0), on: battle.Enemy);
        // Slot 2 purifies 3 and slot 0 purifies 1, since each value is one more than its slot.
        Assert.Equal(50 - 3 - 1, battle.Enemy.Corruption.CurrentCorruption);
        battle.Cast("Corrupt", 3, on: battle.Player);
        // 1 + 3 = 4 opens slot 4, while the used slots 0 and 2 stay closed until the turn ends.
        Assert.Equal("134", Open);

        battle.EndTurn();
        Assert.Equal("01234", Open);
    }

    [Fact]
    public void A_virtue_that_must_be_used_keeps_the_turn_from_ending()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(2, "Corrupt", 1);
        battle.Cast("Corrupt", 2, on: battle.Player);
        // At 2 corruption the virtue is open and blocks the end of the turn. The refusal must
        // leave the battle playable, because the same turn is finished on the next line.
        Assert.Throws<ArenaException>(battle.EndTurn);
        battle.Cast(battle.Virtue(2), on: battle.Enemy).EndTurn();
    }

    [Fact]
    public void A_virtue_chooses_dice_and_comes_home_from_its_slot()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Convert", 1);
        var virtue = battle.Virtue(0);
        var die = battle.Show(battle.Hand[0], new("Corrupt", 3));
        battle.Cast(virtue, choosing: die);
        Assert.IsType<PurifyAction>(die.ActionFace.BattleAction);
        // Compared in two dimensions, so a difference in depth between virtue and slot does not
        // matter.
        Assert.Equal(virtue.Slot!.Position.ConvertToVector2(), virtue.Transform.Position.ConvertToVector2());
        Assert.Equal("", Open);
    }

    /// <summary>By a drag or two clicks, while the first sticks to the mouse.</summary>
    [Theory]
    [InlineData("Draw", true)]
    [InlineData("Draw", false)]
    [InlineData("Corrupt", true)]
    [InlineData("Convert", true)]
    [InlineData("Convert", false)]
    public void What_is_grabbed_next_takes_the_place_of_what_was_held(string held, bool isDragged)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(50).WithVirtue(0, held, 1).WithVirtue(1, "Purify", 2).Corrupted(1);
        // Gives a held Convert a die that it can change; without one it would be dark and could
        // not be grabbed.
        battle.Show(battle.Hand[0], new("Corrupt", 3));
        var (first, next) = (battle.Virtue(0), battle.Virtue(1));
        battle.Play(hand =>
        {
            hand.Click(first.Object);
            hand.Wait(20);
            if (isDragged)
                hand.Drag(next.Object, () => Gestures.OnStage(battle.Enemy));
            else
            {
                hand.Click(next.Object);
                hand.Click(() => Gestures.OnStage(battle.Enemy));
            }
            hand.Wait(60);
        });
        // Only the second virtue was cast: it took 2 from 50 and closed, while the first is still
        // open.
        Assert.Equal((48, "0"), (battle.Enemy.Corruption.CurrentCorruption, Open));
        Assert.Equal((true, false), (first.IsAtRest, BattleHandler.Instance.CurrentActionInstance is not null));
        // A last ordinary cast proves that no half-finished grab blocks the hand.
        battle.Cast(battle.Hand[0], on: battle.Player);
    }

    [Fact]
    public void The_first_key_picks_up_the_last_virtue_and_Escape_puts_it_back()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).WithVirtue(2, "Purify", 2).Corrupted(2);
        var virtue = battle.Virtue(2);
        var home = virtue.Transform.Position;
        // Slots 0 and 2 are both open and the first key takes slot 2, so the keys count from the
        // end of the row.
        Tap(Key.F1);
        Assert.Same(virtue, BattleHandler.Instance.CurrentActionInstance);
        battle.Do(() => Tap(Key.Escape));
        Assert.Equal("02", Open);
        Assert.Equal(home, virtue.Transform.Position);

        // A step follows both the press and the release, so the game sees each change. Without the
        // second step the next tap could begin before the release was noticed.
        void Tap(Key key)
        {
            battle.World.Devices.Press(key);
            battle.World.Step();
            battle.World.Devices.Release(key);
            battle.World.Step();
        }
    }

    /// <summary>
    /// After the refresh and one cast, 1 to 6 are open, and the silence leaves them so; lifting it
    /// brings back even the used slot 0. With a fallen star the silence closes them all and lifting
    /// it opens none.
    /// </summary>
    [Theory]
    [InlineData(false, "123456", "0123456")]
    [InlineData(true, "", "")]
    public void A_silence_spares_refreshed_virtues_unless_a_star_has_fallen(bool hasFallenStar, string silenced, string lifted)
    {
        using var battle = WithSevenVirtues();
        battle.Cast("Refresh");
        Assert.Equal("0123456", Open);
        battle.Cast(battle.Virtue(0), on: battle.Enemy);
        Current.SetPlayerHaveFallenStar(hasFallenStar);
        battle.Do(Current.DisableAllRunes);
        Assert.Equal(silenced, Open);
        battle.Do(Current.SilencingAuraRemovedActivateRunes);
        Assert.Equal(lifted, Open);
    }

    [Fact]
    public void After_a_silence_the_meter_lights_only_the_virtues_that_it_still_reaches()
    {
        using var battle = WithSevenVirtues().Corrupted(3);
        battle.Cast("Purify", 2, on: battle.Player).Give(battle.Player, "SilencedEffect", 1);
        Assert.Equal("", Open);
        battle.EndTurn();
        // The silence has run out with the turn. The meter stands at 3 - 2 = 1, so slots 2 and 3,
        // which were open before the silence, do not come back.
        Assert.Equal("01", Open);
    }

    [Fact]
    public void A_virtue_that_is_silenced_while_it_rises_sinks_again()
    {
        using var battle = WithSevenVirtues();
        // Both calls share one Do, so the silence arrives before the virtues have had time to
        // finish rising.
        battle.Do(static () =>
        {
            Meter.RunesPanel.OnPlayerPurifiedCorrupted(3);
            Current.DisableAllRunes();
        });
        Assert.Equal("", Open);
    }

    [Fact]
    public void With_multiple_use_a_virtue_opens_whenever_the_meter_crosses_its_mark()
    {
        using var battle = WithSevenVirtues().Corrupted(2);
        battle.Do(static () => Meter.RunesPanel.OnToggleMultipleUseRune(true));
        battle.Cast(battle.Virtue(2), on: battle.Enemy).Cast("Purify", 1, on: battle.Player);
        // Slot 2 is used and the meter falls to 1. Raising it to 2 again crosses the mark and
        // reopens the slot within the same turn, which the once-a-turn rule would forbid.
        Assert.Equal("01", Open);
        battle.Cast("Corrupt", 1, on: battle.Player);
        Assert.Equal("012", Open);
    }

    [Fact]
    public void Shuffled_virtues_rest_where_they_belong_and_return_to_their_order()
    {
        using var battle = WithSevenVirtues().Corrupted(3);
        battle.Virtue(0);
        // ToList fixes the places now. A lazy query would run only at the comparison and check the
        // shuffled row against itself.
        var places = Meter.Virtues.Select(static virtue => virtue.Transform.LocalPosition).ToList();
        for (var i = 0; i < 10; i++)
            battle.Do(Meter.ShuffleVirtues);
        Assert.Equal(places, Meter.Virtues.Select(static virtue => virtue.Transform.LocalPosition));
        // Opening goes by slot and not by what was shuffled into it, so 3 corruption still opens 0
        // to 3.
        Assert.Equal("0123", Open);
        // The values began as 1 to 7 in slot order, so any other order shows that the contents
        // moved while the places did not.
        Assert.NotEqual([1, 2, 3, 4, 5, 6, 7], Meter.Virtues.Select(static virtue => virtue.Rune.ActionValue));

        Meter.ResetRunesToNonShuffledRunes();
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Current.Runes.Select(static rune => rune.ActionValue));
    }

    [Fact]
    public void A_slot_is_emptied_filled_and_restored()
    {
        using var battle = WithSevenVirtues().Corrupted(2);
        // The copy must be taken before the slot is emptied, as it is what GoBackToOldRune puts
        // back.
        var old = battle.Virtue(1).Rune.Copy();
        battle.Do(static () => Meter.ReplaceRuneWithNewRune(null, 0, 1, dontModifyNonShuffledRunes: true));
        Assert.Equal("02", Open);
        // The unshuffled row keeps the old action because of the flag above; a replacement that
        // reached it would lose what the row returns to.
        Assert.Same(old.BattleAction, Current.NonShuffledRunes[1].BattleAction);
        battle.Do(() => Meter.GoBackToOldRune(old));
        Assert.Equal("012", Open);
    }

    [Fact]
    public void A_modifier_changes_what_virtues_show_and_cast_and_lights_none_that_is_closed()
    {
        using var battle = WithSevenVirtues();
        battle.Do(static () => Meter.RunesPanel.ToggleActionValueModifierVizuvodad(new(2, BattleActionInteractionEnum.PURIFY)));
        var shown = battle.Virtue(0).ActionFaceInstance2D;
        // Slot 0 has value 1 and the modifier adds 2. The cast below takes the same 3 from 50, so
        // the number shown and the number used agree.
        Assert.Equal(("3", true), (shown.ActionValue.Text, shown.Raised.Object.IsActive));
        // At 0 corruption slot 1 is closed. The modifier applies to it too, but must not turn its
        // image white as if it were open.
        Assert.NotEqual(Color.White, battle.Virtue(1).ActionFaceInstance2D.ActionImage.Color);
        battle.Cast(battle.Virtue(0), on: battle.Enemy);
        Assert.Equal(47, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void Reef_Song_and_Empower_raise_each_strike_of_a_virtue()
    {
        using var battle = Arena.With("Vizuvodad").AgainstDummy(50).WithVirtue(0, "TwinSmash", 2);
        battle.Give(battle.Player, "ReefSongEffect", 1).Give(battle.Player, "EmpowerEffect", 1);
        battle.Cast(battle.Virtue(0), on: battle.Enemy);
        // Two strikes of 2, and the effects together add 4 to each: 50 - 12 = 38. Added once per
        // cast, they would leave 42.
        Assert.Equal(50 - 2 * (2 + 3 + 1), battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void The_codex_answers_the_first_virtue_of_a_turn_and_no_later_one()
    {
        using var battle = WithSevenVirtues().Holding("CodexOfBurdens").Corrupted(2);
        battle.Cast(battle.Virtue(1), on: battle.Enemy);
        // The codex closes the whole row after the first virtue. The row is then reopened by hand,
        // and the second cast closes only its own slot.
        Assert.Equal("", Open);
        battle.Do(Current.SilencingAuraRemovedActivateRunes).Cast(battle.Virtue(1), on: battle.Enemy);
        Assert.Equal("02", Open);
    }

    [Fact]
    public void A_refresh_opens_all_virtues_even_in_a_silence_and_says_so()
    {
        using var battle = WithSevenVirtues();
        battle.Give(battle.Player, "SilencedEffect", 1);
        Assert.Contains("unless you refresh them", PlayerEffectsList.Instance.SilencedEffect.GetEffectDescription(1, battle.Player));
        var refresh = battle.Show(battle.Hand[0], new("Refresh"));
        Assert.Contains("all your virtues again, whatever your corruption is", battle.ReadTooltip(refresh));
        // Opens all seven although the player is silenced and has 0 corruption, which would reach
        // slot 0 alone.
        battle.Cast(refresh);
        Assert.Equal("0123456", Open);
        Assert.Contains("even while you are silenced", battle.ReadTooltip(battle.Virtue(4)));
    }

    [Fact]
    public void A_virtue_says_at_which_corruption_it_lights_up_and_why_it_is_dark()
    {
        using var battle = WithSevenVirtues().Corrupted(2);
        battle.Cast(battle.Virtue(2), on: battle.Enemy);
        Assert.Contains("Lights up every turn, even at 0 corruption.", battle.ReadTooltip(battle.Virtue(0)));
        // Slot 1 is open at 2 corruption, so its tooltip has no need to compare the meter with its
        // mark, as that of slot 4 does.
        Assert.DoesNotContain("You have", battle.ReadTooltip(battle.Virtue(1)));
        Assert.Contains("Already used this turn.", battle.ReadTooltip(battle.Virtue(2)));
        Assert.Contains(
            "Lights up once a turn at 4 corruption and stays lit even if your corruption falls.\nYou have 2.",
            battle.ReadTooltip(battle.Virtue(4))
        );

        battle.Give(battle.Player, "SilencedEffect", 1);
        Assert.Contains("Can’t be used: Silenced.", battle.ReadTooltip(battle.Virtue(1)));
    }

    [Fact]
    public void The_careful_bot_casts_a_virtue_that_is_better_than_its_dice()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 5);
        var virtue = battle.Virtue(0);
        Assert.Same(virtue, Skill.Named("careful", new(1)).Choose(Move.FindAll())?.Thing);
    }

    [Fact]
    public void A_heart_that_is_saved_refreshes_the_virtues()
    {
        using var battle = WithSevenVirtues();
        battle.Cast(battle.Virtue(0), on: battle.Enemy).Give(battle.Player, "IndigoSoulEffect", 1);
        battle.Cast("Corrupt", 7, on: battle.Player);
        Assert.Equal(0, battle.Player.Corruption.CurrentCorruption);
        // Slot 0 was already used and the saved heart leaves 0 corruption, so neither the meter
        // nor the once-a-turn rule explains seven open slots; the refresh does.
        Assert.Equal("0123456", Open);
    }

    [Fact]
    public void The_preview_shows_virtues_and_hearts_without_touching_either()
    {
        using var battle = WithSevenVirtues().Corrupted(1);
        // The sacrifice is announced while the preview is up. Afterwards the hearts must still be
        // 2 and the open slots those of 1 corruption.
        battle.Do(DiceChannels.Current.OnShowHeartsPreview.Raise).Do(HeartChannels.Current.OnPlayerSacrificeHeart.Raise);
        Assert.Equal(7, battle.World.Scenes.FindFirst<HeartPreviewPanel>()!.Object.AllBelow<RuneInstance>().Count);
        battle.Do(DiceChannels.Current.OnHideHeartsPreview.Raise);
        Assert.Equal(2, PlayerData.Instance.CurrentPlayerHearts);
        Assert.Equal("01", Open);
    }

    [Fact]
    public void A_saved_row_comes_back_whole_and_without_actions_that_no_longer_exist()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(3, "Purify", 4);
        battle.Virtue(3);
        var saves = SaveSystem.Instance;
        saves.SaveRunes();
        // Emptied between saving and loading, so the row can only have come from the save.
        Current.SetRunes(Rune.EmptyRow());
        saves.LoadRunes();
        Assert.Equal("- - - PurifyAction4 - - -", Row());

        // The unknown action leaves slot 0 empty instead of moving DrawAction forward, and the
        // slots that the short save does not mention are empty too.
        saves.SaveKey("RunesSave", new RuneSaves { RuneActionFaceSaves = [new("", "Gone", 3), new("", "DrawAction", 1)] });
        saves.LoadRunes();
        Assert.Equal("- DrawAction1 - - - - -", Row());

        saves.DeleteKey("RunesSave");
        // Without a save the load falls back to the row that the arena set up, and it writes the
        // save again, as the last line checks.
        saves.LoadRunes();
        Assert.Equal("- - - PurifyAction4 - - -", Row());
        Assert.True(saves.HasKey("RunesSave"));
    }

    [Fact]
    public void A_new_run_takes_a_mods_set_or_else_the_chosen_one_or_else_the_characters()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1);
        battle.Virtue(0);
        var saves = SaveSystem.Instance;
        // Names a mod's set that is not there yet, and the chosen set is empty, so both are passed
        // over and the character's own row is used. Each later step adds the next stronger source.
        saves.ModSetBattle(ModSetKind.Virtues, "Vevuvu").Save(new("mod", "set"));
        saves.VirtuesOfRun("Vevuvu").Save(new());
        // The space after the value ends the first slot, so PurifyAction10 would not pass for
        // PurifyAction1.
        Assert.StartsWith("PurifyAction1 ", NewRow());

        saves.VirtuesOfRun("Vevuvu").Save(new() { RuneActionFaceSaves = [new("", "DrawAction", 2)] });
        Assert.StartsWith("DrawAction2 ", NewRow());

        // Adding the set makes the name saved above resolve, and it now wins over the chosen
        // DrawAction.
        var set = new VirtueSetInfo("set") { Runes = [new("", 5, BattleActionsList.Instance.CorruptAction, 0)] };
        PlayerData.Instance.CurrentCharacter.CharacterRunes.CustomRunesList.Add(new("mod") { VirtuesSetInfosList = { set } });
        Assert.StartsWith("CorruptAction5", NewRow());

        static string NewRow()
        {
            Current.OnResetToStartRunState();
            return Row();
        }
    }

    [Fact]
    public void What_finds_no_die_to_work_on_is_dark_and_says_why_until_there_is_one()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy().WithVirtue(0, "Convert", 1);
        var virtue = battle.Virtue(0);
        // Slot 0 needs no corruption, so it is dark only because Convert finds no fitting die.
        Assert.False(virtue.LitDisc.Enabled);

        var die = battle.Show(battle.Hand[1], new("Convert", 1));
        battle.Cast(battle.Hand[0], on: battle.Enemy);
        Assert.Contains("No die in your hand fits right now.", battle.ReadTooltip(virtue));
        Assert.Contains("No die in your hand fits right now.", battle.ReadTooltip(die));
        Assert.Equal((false, true), (virtue.LitDisc.Enabled, IsGrey()));
        Assert.Contains("No effect right now.", battle.ReadTooltip(battle.Show(battle.Hand[^1], new("Repair"))));

        battle.Show(battle.Hand[^1], new("Corrupt", 2));
        // Casting the first die has moved the Convert die to index 0, so this casts another one
        // and keeps the die whose tooltip is read next.
        battle.Cast(battle.Hand[1], on: battle.Enemy);
        Assert.DoesNotContain("No die in your hand fits", battle.ReadTooltip(virtue));
        Assert.DoesNotContain("No die in your hand fits", battle.ReadTooltip(die));
        Assert.Equal((true, false), (virtue.LitDisc.Enabled, IsGrey()));

        // Reads the tint of the face that was rolled: red below one half counts as grey, while an
        // untinted white image has 1.
        bool IsGrey() =>
            die.DiceVisuals.DiceModel.DiceFaceInstances[die.RolledDiceFaceIndex].ActionFaceInstance.ActionImage.Color is { R: < .5f };
    }

    /// <summary>
    /// One word per slot, the action's name followed by its value, or a dash for a slot without an
    /// action.
    /// </summary>
    private static string Row() =>
        string.Join(' ', Current.Runes.Select(static rune => rune.BattleAction is { } action ? action.Name + rune.ActionValue : "-"));

    /// <summary>Each purifies one more than the number of its slot.</summary>
    private static Arena WithSevenVirtues()
    {
        // The arena is not disposed here; the using of the calling test owns it. WithVirtue
        // changes the arena in place, so its result can be dropped in the loop.
        var battle = Arena.With("Vevuvu").AgainstDummy(50);
        for (var slot = 0; slot < Rune.SlotCount; slot++)
            battle.WithVirtue(slot, "Purify", slot + 1);
        return battle;
    }
}
