/*
 * Opens the list of a run's modifiers and checks that closing it, by Escape or by the pad's close
 * action, gives the input back to the game. Each press is followed by a wait of 30 steps, so that
 * the assertions see the panel after it has reacted.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class ModifiersScreenTests
{
    /// <summary>
    /// The order is deliberately unlike the one shown in the list, so the test can tell sorting for
    /// display from a change to the saved choice.
    /// </summary>
    private static readonly string[] Chosen = ["StarShower", "BrokenForge", "DiceHoarder", "DawnWard", "FaintHeart"];

    [Fact]
    public void The_dots_list_all_modifiers_and_escape_closes_nothing_but_the_list()
    {
        using var run = new ModifiedRun(Chosen).PlayUntil(static () => BattleBot.IsFree);
        var dots = World.Current.Scenes.FindFirst<MoreModifierLevelIconAndLevelPanelUpperHUD>()!.Object;
        // The second round shows whether the first closing left anything behind that keeps the
        // list from opening again.
        for (var opening = 0; opening < 2; opening++)
        {
            run.Do(gestures => ThenWait(gestures, () => gestures.Click(dots)));
            Assert.Equal(
                ["DiceHoarder", "BrokenForge", "FaintHeart", "StarShower", "DawnWard"],
                ModifiersPanel.Instance.Entries.Select(static entry => entry.RunModifier.Name)
            );
            Assert.True(GameStateManager.Instance.DisableCurrentStateInput);
            run.Do(static gestures => ThenWait(gestures, () => gestures.Tap(Key.Escape)));
            Assert.Null(ScreenStack.Current.Top);
            Assert.False(GameStateManager.Instance.DisableCurrentStateInput || InputManager.Instance.IsPaused);
        }
        Assert.Equal(Chosen, SaveSystem.Instance.ChosenModifiers(PlayerData.Instance.CurrentCharacter.CharacterName).Load());
    }

    [Fact]
    public void A_list_that_the_mouse_opened_and_a_pad_closes_gives_the_input_back()
    {
        using var run = new ModifiedRun(Chosen).ToMap();
        World.Current.Scenes.FindFirst<MoreModifierLevelIconAndLevelPanelUpperHUD>()!.OnClick();
        run.Do(static gestures => gestures.Wait(30));
        Assert.True(GameStateManager.Instance.DisableCurrentStateInput);
        InputManager.Instance.SetIsJoysickBeingUsed(true);
        // The mouse opened the list, so the close action has to work although the input device has
        // changed since.
        InputManager.Instance.OpenedUICloseItAction!();
        run.Do(static gestures => gestures.Wait(30));
        Assert.False(GameStateManager.Instance.DisableCurrentStateInput);
    }

    private static void ThenWait(Gestures gestures, Action press)
    {
        press();
        gestures.Wait(30);
    }
}
