using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Battles in which nobody touches the mouse.</summary>
public sealed class KeysAndPadTests
{
    private static InputManager Input => InputManager.Instance;

    private static (int Row, int Column) Place => (Input.VerticalIndex, Input.HorizontalIndex);

    [Fact]
    public void A_battle_is_won_with_real_key_presses()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(corruption: 14);
        Assert.Equal((battle.Hand[0], (0, 1)), (Input.CurrentZoomableInstance, Place));
        while (!battle.IsWon)
        {
            // The die under the focus is aimed at the enemy by itself, and the next die takes its place.
            for (var cast = battle.Hand.Count; cast > 0 && !battle.IsWon; cast--)
            {
                Tap(battle, Key.Return);
                Assert.Equal(battle.Enemy, Input.CurrentTargetInstance?.Object);
                Tap(battle, Key.Return);
                battle.Do(static () => { });
            }
            if (!battle.IsWon)
                Hold(battle, Key.PageUp, Key.PageDown);
        }
        Assert.True(PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter == 2);
    }

    [Fact]
    public void Both_shoulders_end_the_turn_once_and_one_alone_opens_its_pile()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        List<string> heard = [];
        battle.Do(() =>
        {
            DiceChannels.Current.OnTryOpenDrawPoolPanel.EventListeners += _ => heard.Add("bag");
            DiceChannels.Current.OnTryOpenDiscardPanel.EventListeners += _ => heard.Add("pile");
            TurnManager.Instance.EnemyTurn.OnStartTurnEvent.EventListeners += _ => heard.Add("end");
        });
        Hold(battle, Key.PageUp, Key.PageDown);
        Assert.Equal(["end"], heard);
        // By now the bag is empty, and has nothing to show.
        Tap(battle, Key.PageUp, Key.PageDown);
        Assert.Equal(["end", "pile"], heard);
    }

    [Fact]
    public void The_focus_keeps_its_place_after_a_cast_that_was_called_off_and_else_begins_at_the_first_die()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        var hand = battle.Hand;
        Tap(battle, Key.RightArrow, Key.RightArrow, Key.Return, Key.Backspace);
        battle.Do(static () => { });
        Assert.Equal((hand[2], (0, 3), 5), (Input.CurrentZoomableInstance, Place, battle.Hand.Count));
        Tap(battle, Key.Return, Key.Return);
        battle.Do(static () => { });
        Assert.Equal((hand[0], (0, 1), 4), (Input.CurrentZoomableInstance, Place, battle.Hand.Count));
    }

    [Fact]
    public void Every_effect_of_a_unit_and_the_detail_above_them_open_their_tooltips()
    {
        using var battle = Arena.With("Ravavi").WithPad().AgainstDummy();
        string[] effects = ["LightShieldEffect", "DodgeEffect", "ThornEffect"];
        foreach (var effect in effects)
            battle.Give(battle.Player, effect, 2);
        var icons = battle.Player.Effects.ActiveEffectsList;
        List<ZoomableInstance?> expected = [.. icons, battle.World.Scenes.FindFirst<SoulHeatHUD>()!.Hover];
        Tap(battle, Key.UpArrow, Key.LeftArrow, Key.Tab);
        Key[] way = [.. Enumerable.Repeat(Key.RightArrow, icons.Count - 1), Key.UpArrow, Key.DownArrow];
        Assert.Equal(expected, way.Select(Look));
        Tap(battle, Key.Backspace);
        Assert.Equal((Input.CurrentZoomableInstance, battle.Player), (Input.LastZoomableInstance, Input.LastZoomableInstance!.Object));

        ZoomableInstance? Look(Key next)
        {
            battle.Play(static hand => hand.Wait(30));
            var item = Input.LastZoomableInstance is { MouseOver: true, ActionDescriptionPanel: not null } open ? open : null;
            Tap(battle, next);
            return item;
        }
    }

    [Fact]
    public void The_gauge_of_a_sentinel_explains_itself_above_its_effects()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle").AgainstDummy();
        battle.Do(static () => { });
        var sentinel = CurrentCompanions.Instance.ActiveCompanions[0];
        var gauge = sentinel.Sentinel.CompanionCorruptionStats.CompanionCorruptionGauge!.Object.Get<MouseOverButtons>()!;
        battle.Give(sentinel, "ThornEffect", 2);
        battle.Do(() => Input.GoToZoomableInstance(sentinel.Get<TargetUnitZoomableInstance>()!));
        Tap(battle, Key.Tab, Key.UpArrow);
        battle.Play(static hand => hand.Wait(30));
        Assert.Equal((gauge, true), (Input.LastZoomableInstance, gauge is { MouseOver: true, ActionDescriptionPanel: not null }));
        Tap(battle, Key.DownArrow);
        Assert.Equal(sentinel.Effects.ActiveEffectsList[0], Input.LastZoomableInstance);
    }

    [Fact]
    public void A_pad_that_is_unplugged_while_aiming_loses_no_die_and_the_keys_go_on()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        var pad = new Pad("Second");
        var hand = battle.Hand;
        var devices = battle.World.Devices;
        devices.Connect(pad);
        foreach (
            var change in (System.Action[])
                [
                    () => pad.Press(PadButton.South),
                    () => pad.Release(PadButton.South),
                    () => pad.Press(PadButton.South),
                    () => devices.Disconnect(pad),
                ]
        )
        {
            change();
            battle.Play(static gestures => gestures.Wait(10));
        }
        Assert.Equal(hand[0], BattleHandler.Instance.CurrentActionInstance);
        Tap(battle, Key.Backspace);
        Assert.Equal(hand, battle.Do(static () => { }).Hand);
    }

    [Fact]
    public void Faces_that_were_put_aside_come_back_after_the_player_has_looked_into_the_bag()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        var lifted = battle.Hand[1];
        battle.Show(battle.Hand[0], new("Precision"));
        Tap(battle, Key.Return, Key.Return, Key.F);
        battle.Until(static () => PrecisionBot.Panel.IsWaitingForPick);
        // Away with the faces, a die of the bag laid open and closed, the bag closed, and back.
        Tap(battle, Key.Backspace, Key.PageUp, Key.Tab, Key.Tab, Key.Backspace);
        Assert.Equal((true, false), (PrecisionBot.Panel.IsPutAside, lifted.Object.IsActive));
        Tap(battle, Key.Backspace);
        Assert.Equal((true, true), (PrecisionBot.Panel.IsWaitingForPick, lifted.Object.IsActive));
    }

    private static void Tap(Arena battle, params Key[] keys) =>
        battle.Play(hand =>
        {
            foreach (var key in keys)
            {
                hand.Tap(key);
                hand.Wait(15);
            }
        });

    /// <summary>Pressed one after the other, and let go in the same order.</summary>
    private static void Hold(Arena battle, params Key[] keys)
    {
        foreach (var change in (ReadOnlySpan<Action<Key>>)[battle.World.Devices.Press, battle.World.Devices.Release])
        foreach (var key in keys)
        {
            change(key);
            battle.Play(static gestures => gestures.Wait(2));
        }
        battle.Do(static () => { });
    }
}
