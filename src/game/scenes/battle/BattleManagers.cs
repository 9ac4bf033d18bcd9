/*
 * Puts the managers of a dice battle on one object and sets up how they work together. Add starts
 * from the general managers, adds those for turns, battle, dice and states, and then gives the
 * game states their mouse and pad actions, which decide what input does in each state. After that
 * it assigns sounds, subscribes to events, and creates the feedback screen, the dice panels and
 * the dice table. Scenes call it before they build anything else, and fetch single managers from
 * the object it returns.
 */
using Ondrel.GameStates;

namespace Ondrel.Scenes;

/// <summary>What every scene needs in which dice are thrown and cast.</summary>
public static class BattleManagers
{
    public static SceneObject Add()
    {
        var managers = Managers.Add();
        managers.Add<VFXHandler>();
        managers.Add<GameplayHandler>();
        managers.Add<CursorHandler>();
        var turns = managers.Add<TurnManager>();
        var battle = managers.Add<BattleHandler>();
        managers.Add<PlayerDiceManager>();
        managers.Add<DiceDiscardingHandler>(discarding => discarding.UiDeckShuffleIn = Sound("DieDiscard"));
        ReshuffleDiscardedDicesHandler.Instance.UiDeckShuffleOut = Sound("DieShuffle");
        var states = managers.Add<GameStateManager>();
        // The mouse picks up what a key has clicked, too.
        states.ChooseActionState.MouseActions = [new ChooseActionStateMouseKeyboardAction(), new ChooseActionStateMouseAction()];
        // Picking a target allows more than choosing an action does: the mouse can also reach
        // other dice, hover, and grab another die in place of the current one.
        states.DiceTargetCastState.MouseActions =
        [
            new DiceTargetCastStateMouseAction(),
            new ChooseDiceStatePlayerDiceMouseKeyboardAction(),
            new OnMouseOverDiceTargetCastState(),
            new GrabAnotherMouseAction(),
        ];
        // A chained assignment: both states hold the same collection with the same action objects,
        // so whatever an action remembers is shared between them.
        states.ChooseDiceState.MouseActions = states.ChoosePlayerDiceState.MouseActions = [
            new ChooseDiceStateMouseAction(),
            new ChooseDiceStatePlayerDiceMouseKeyboardAction(),
            new OnMouseOverDiceTargetCastState(),
        ];
        // The action for the player's own dice is left out here, because only enemy dice are to be
        // chosen.
        states.ChooseEnemyDiceState.MouseActions = [new ChooseDiceStateMouseAction(), new OnMouseOverDiceTargetCastState()];
        // The collection is created anew in each pass, so these four states do not share an action
        // object, unlike the chained assignments. Of the four, NoInteractionState and
        // ActionsQueueState get a counterpart for the pad further down.
        foreach (
            var busy in (GameState[])[states.NoInteractionState, states.ActionsQueueState, states.DrawDiceState, states.RerollingDiceState]
        )
            busy.MouseActions = [new EarlyPressMouseAction()];
        states.ChooseActionState.JoystickActions = [new ChooseActionStateJoystickAction()];
        states.ChooseActionStateInspectOnly.JoystickActions = [new ChooseActionStateInspectOnlyJoystickAction()];
        // The same action class as for the state above, told by its flag that it serves the
        // tutorial's preview.
        states.ChooseActionTutorialDicePreviewState.JoystickActions =
        [
            new ChooseActionStateInspectOnlyJoystickAction { TutorialDicePreview = true },
        ];
        states.DiceTargetCastState.JoystickActions = [new DiceTargetCastStateJoystickAction()];
        // One action object serves all three dice-choosing states on a pad, although with the
        // mouse the enemy state differs.
        states.ChooseDiceState.JoystickActions =
            states.ChoosePlayerDiceState.JoystickActions =
            states.ChooseEnemyDiceState.JoystickActions =
                [new ChooseDiceStateJoystickAction()];
        states.NoInteractionState.JoystickActions = [new EarlyPressJoystickAction()];
        states.ActionsQueueState.JoystickActions = [new EarlyPressJoystickAction()];
        states.EndPlayerTurnState.JoystickActions = [new EndPlayerTurnStateJoystickAction()];
        // In a pause the menu lies above everything: what was pointed at hears that the pointer has left.
        states.AlwaysActiveActions = [new MouseOverDetection()];
        // The last entry belongs to the InputManager, which must therefore already be on the
        // object when Managers.Add returns.
        states.AlwaysActiveDuringBattleSceneButOnPauseMenuActions =
        [
            new DrawPoolDiscardMouseKeyboardAction(),
            new UpperUIButtonsMouseKeyboardAction(),
            managers.Get<InputManager>()!.OnMouseRightClickPreviewDice,
        ];
        // Lists the states in which drawn dice can be picked up. The player's dice have all three
        // of these, the companions' lack ChoosePlayerDiceState, and the units' have
        // ChooseEnemyDiceState but not ChooseActionState.
        states.DrawDiceState.ActionInstanceData = new()
        {
            PointAndClickDraggableStates = [states.ChooseActionState, states.ChooseDiceState, states.ChoosePlayerDiceState],
        };
        states.DrawDiceState.CompanionActionInstanceData = new()
        {
            PointAndClickDraggableStates = [states.ChooseActionState, states.ChooseDiceState],
        };
        states.DrawDiceState.UnitActionInstanceData = new()
        {
            PointAndClickDraggableStates = [states.ChooseDiceState, states.ChooseEnemyDiceState],
        };
        CameraHandler.Add(turns, states);
        states.DrawDiceState.UiDiceDrawingToHandSFX = Sound("DieToHand");
        states.EndPlayerTurnState.EndTurnButtonSFX = Sound("TurnEnds");
        states.EndPlayerTurnState.DiscardDiceEndTurnSFX = Sound("HandSwept");
        // The sound handler is looked up when the event comes, not while the scene is being wired.
        // ChooseActionState has two handlers, and the one that takes back a reminder is added
        // first.
        managers
            .When(states.DrawDiceState.OnRollDices, () => SFXHandler.Instance.OnRollDices())
            .When(EnemyChannels.Current.OnBossDefeated, states.OnBossDefeated)
            .When(DiceChannels.Current.OnHoverEndTurn, battle.OnMouseOverEndTurn)
            .When(states.ChooseActionState.OnStateChangeVoid, battle.TakeHeededReminderBack)
            .When(states.ChooseActionState.OnStateChangeVoid, battle.OnStartChooseActionState)
            .When(states.EndPlayerTurnState.OnStateChangeVoid, battle.TakeReminderBack)
            .When(states.InitializeBattleState.OnShowBattleStartPanel, Play("BattleBegins"))
            .When(turns.DrawTurn.OnStartTurnEvent, Play("TurnStart"))
            .When(turns.EnemyTurn.OnStartTurnEvent, Play("BeastsTurn"));
        var feedbacks = Widgets.NewScreen("Feedbacks", Layers.Feedbacks);
        feedbacks.Add<FeedbackCanvas>();
        Widgets.NewScreen("ChooseDice", Layers.CastSlots).Add<DiceTargetCastSpacePanel>();
        DicePanels.Add(managers.Get<InputManager>()!);
        DiceTable.Template.Create();
        return managers;

        // Reads the managers variable, so it can be called only after that has been assigned. The
        // result may be null, which the sound properties and PlaySFX are given as it is.
        SoundEvent? Sound(string name) => managers.World.Assets.Find<SoundEvent>(name);

        // Returns a handler and plays nothing yet: both the sound and the handler that plays it
        // are looked up each time the event is raised.
        System.Action Play(string name) => () => SFXHandler.Instance.PlaySFX(Sound(name));
    }
}
