/*
 * Writes the game's state, turns, queue, locks and time scale into a label. Step reads the
 * managers anew and replaces the whole text each time, so nothing is kept between steps. Add must
 * be used to create it, as it sets the label that Step needs.
 */
namespace Ondrel.Scenes;

/// <summary>What goes on behind the battle.</summary>
public sealed class BattleStates : Component
{
    private Label label = null!;

    public static SceneObject Add()
    {
        var screen = Widgets.NewScreen("States", Layers.Notices);
        screen.Add<BattleStates>(states => states.label = DeveloperTools.AddText(screen, -640, 300, 600, 260));
        return screen;
    }

    protected override void Step()
    {
        var states = GameStateManager.Instance;
        var turns = TurnManager.Instance;
        (bool IsOn, string Name)[] locks =
        [
            (states.ActionQueueLock, "queue"),
            (states.EndOfBattleStateQueueLock, "end of battle"),
            (states.DisableCurrentStateInput, "input"),
        ];
        // Only locks that are on are named: queue and input give "locks: queue, input", and with
        // none on nothing follows the colon.
        label.Text = $"""
            state: {states.CurrentState}, before: {states.PreviouslyGameState}
            turn: {turns.CurrentTurn}, before: {turns.PreviousTurn}
            queue: {states.ActionsQueueState.GetQueuesText()}
            locks: {string.Join(", ", locks.Where(static it => it.IsOn).Select(static it => it.Name))}
            time: x{World.Clock.TimeScale}
            """;
    }
}
