/*
 * Shows the game state, the turn, the action queue, the active locks and the time scale as text on
 * a screen of its own, and offers a key shortcut to weaken the enemies. Add creates the label,
 * Start styles it, and Step rewrites it from the shared managers.
 */
using System.Diagnostics;

namespace Ondrel.Scenes;

/// <summary>
/// What goes on behind the battle, for those who work on it. Q and R together leave every enemy a single point. Other builds
/// go without.
/// </summary>
public sealed class BattleDebugOverlay : Component
{
    private Label label = null!;

    /// <summary>
    /// Without DEBUG the compiler leaves out the calls to this method, so callers need no condition
    /// of their own.
    /// </summary>
    [Conditional("DEBUG")]
    public static void Add()
    {
        var screen = Widgets.NewScreen("Debug", Layers.Notices);
        screen.Add<BattleDebugOverlay>().label = screen.NewLabel("", -640, 300, 600, 260, 18);
    }

    protected override void Start()
    {
        label.Align = TextAlign.Left;
        label.VerticalAlign = VerticalAlign.Top;
        label.Outline = new(Colors.Ink, .2f);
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
        label.Text = $"""
            state: {states.CurrentState}, before: {states.PreviouslyGameState}
            turn: {turns.CurrentTurn}, before: {turns.PreviousTurn}
            queue: {states.ActionsQueueState.GetQueuesText()}
            locks: {string.Join(", ", locks.Where(static it => it.IsOn).Select(static it => it.Name))}
            time: x{World.Clock.TimeScale}
            """;
        // Acts at every step while both keys are held, not once per press, so enemies that arrive
        // meanwhile are weakened too.
        if (!World.Devices.IsHeld(Key.Q) || !World.Devices.IsHeld(Key.R))
            return;
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            enemy.EnemyCorruption.LeaveOnePoint();
    }
}
