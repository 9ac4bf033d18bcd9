using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Battles in which nobody touches the mouse.</summary>
public sealed class KeysAndPadTests
{
    private static GameStateManager States => GameStateManager.Instance;

    private static InputManager Input => InputManager.Instance;

    [Fact]
    public void A_battle_is_won_with_real_key_presses()
    {
        using var battle = WithKeys(Arena.With("Vevuvu").AgainstDummy(corruption: 14));
        Assert.Equal((battle.Hand[0], 1, 0), (Input.CurrentZoomableInstance, Input.HorizontalIndex, Input.VerticalIndex));
        for (var turn = 1; turn <= 2; turn++)
        {
            while (battle.Hand.Count > 0 && !battle.IsWon)
            {
                // The die under the focus is aimed at the enemy by itself, and the next die takes its place.
                Tap(battle, Key.Return);
                Assert.Equal(battle.Enemy, Input.CurrentTargetInstance?.Object);
                Tap(battle, Key.Return);
                battle.Do(static () => { });
            }
            if (!battle.IsWon)
                EndTurn(battle);
        }
        Assert.True(battle.IsWon);
    }

    private static Arena WithKeys(Arena battle) => battle.Preparing(static () => Input.ChangeToKeyboardOrJoystick());

    private static void Tap(Arena battle, params Key[] keys) =>
        battle.Play(hand =>
        {
            foreach (var key in keys)
            {
                hand.Tap(key);
                hand.Wait(4);
            }
        });

    private static void EndTurn(Arena battle)
    {
        foreach (var key in (ReadOnlySpan<Key>)[Key.PageUp, Key.PageDown])
            battle.World.Devices.Press(key);
        battle.Play(static hand => hand.Wait(1));
        foreach (var key in (ReadOnlySpan<Key>)[Key.PageUp, Key.PageDown])
            battle.World.Devices.Release(key);
        battle.Do(static () => { });
    }
}
