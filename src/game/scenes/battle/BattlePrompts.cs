/*
 * Shows a column of key and pad hints on the battle table and keeps it up to date. Add builds the
 * panel, gives its prompts one common height, and then subscribes it to the prompt and dice
 * channels and to the game states, so that the panel changes with what is pointed at and with what
 * the battle is doing.
 */
namespace Ondrel.Scenes;

/// <summary>What keys or a pad do in a battle, between the bag and the hand.</summary>
public static class BattlePrompts
{
    private const int Places = 4;

    /// <summary>So all of them stand below the rim of the tray.</summary>
    private const float PromptHeight = 35;

    public static void Add(SceneObject table, GameStateManager states)
    {
        // The box is 140 high, which is just Places times PromptHeight, 4 * 35, with no gap
        // between the prompts. A fifth prompt or a greater height would need a taller box.
        var column = new Box(table).At(206, 936, 186, 140).Column(0).Aligned(0, .5f);
        var row = JoystickKeyboardGlyphPanelBase.Add<BattleJoystickKeyboardGlyphPanel>(column, Places);
        // The glyph and the frame round it get the same height, so that neither stretches a line
        // beyond its share of the column.
        foreach (var prompt in row.JoystickKeyboardGlyphs)
        {
            prompt.PadGlyphHeight = PromptHeight;
            ((RectTransform)prompt.GlyphFrame.Transform).Sized(height: PromptHeight);
        }
        var prompts = PromptChannels.Current;
        var dice = DiceChannels.Current;
        // The panel's own object listens. The event for showing a preview carries a value that the
        // panel has no use for, so a lambda drops it; the other handlers are passed directly. The
        // later entries follow the start of single game states.
        row.Object.When(prompts.OnMovedToDiceInstance, row.OnMovedToDiceInstance)
            .When(prompts.OnMovedToRuneInstance, row.OnMovedToRuneInstance)
            .When(prompts.OnMovedToTargetUnitZoomableInstance, row.OnMovedToTargetUnitZoomableInstance)
            .When(prompts.OnMovedToMouseOverButtons, row.OnMovedToMouseOverButtons)
            .When(prompts.OnMovedToDiceInstanceChooseDiceState, row.OnMovedToDiceInstanceChooseDiceState)
            .When(prompts.OnToggleInspectModeBattleTargetUnit, row.OnToggleInspectModeBattleTargetUnit)
            .When(dice.OnShowDicePreview, _ => row.OnShowDicePreview())
            .When(dice.OnHideDicePreview, row.OnHideDicePreview)
            .When(prompts.OnStartAnyChooseTargetStateJoystick, row.OnStartAnyChooseTargetStateJoystick)
            .When(prompts.OnStartNoTargetSelectionCastStateJoystick, row.OnStartNoTargetSelectionCastStateJoystick)
            .When(prompts.OnShowHideGlyphPanel, row.OnShowHideGlyphPanel)
            .When(states.ActionsQueueState.OnStateChangeVoid, row.OnStartActionsQueueState)
            .When(states.NoInteractionState.OnStateChangeVoid, row.OnStartNoInteractionState)
            .When(states.ChooseDiceOnPoolState.OnStateChangeVoid, row.OnStartChooseDiceOnPoolState)
            .When(states.DrawDiceState.OnStateChangeVoid, row.OnStartDrawDiceState)
            .When(states.EndPlayerTurnState.OnStateChangeVoid, row.OnStartEndPlayerTurnState)
            .When(states.PrecisionActionState.OnStateChangeVoid, row.OnStartPrecisionActionState)
            .When(states.RerollingDiceState.OnStateChangeVoid, row.OnStartRerollingDiceState);
    }
}
