namespace Ondrel;

/// <summary>How those who lead keys and pads show and hide the prompts of a screen.</summary>
public sealed class PromptChannels
{
    public static PromptChannels Current => World.Current.Get<PromptChannels>();

    public BoolEvent OnToggleSkipLeaveButtonGlyphs { get; } = new();

    public BoolEvent OnToggleShopRewardGlyphs { get; } = new();

    public BoolEvent OnToggleSwitchBetweenDiceCompanionButtonGlyphs { get; } = new();

    public BoolEvent OnToggleRingOrbitMenuCompendiumGlyphs { get; } = new();

    /// <summary>The focus of keys or a pad has come to a die of the battle.</summary>
    public VoidEvent OnMovedToDiceInstance { get; } = new();

    public VoidEvent OnMovedToRuneInstance { get; } = new();

    public VoidEvent OnMovedToTargetUnitZoomableInstance { get; } = new();

    public VoidEvent OnMovedToMouseOverButtons { get; } = new();

    /// <summary>The focus has come to a die while an action chooses some.</summary>
    public VoidEvent OnMovedToDiceInstanceChooseDiceState { get; } = new();

    /// <summary>True: the focus goes through the effects of a unit. False: it is back in the battle.</summary>
    public BoolEvent OnToggleInspectModeBattleTargetUnit { get; } = new();

    /// <summary>A target is chosen with keys or a pad.</summary>
    public VoidEvent OnStartAnyChooseTargetStateJoystick { get; } = new();

    /// <summary>What needs no target waits to be confirmed.</summary>
    public VoidEvent OnStartNoTargetSelectionCastStateJoystick { get; } = new();

    /// <summary>True: the developers' overlay opens, which needs the mouse.</summary>
    public BoolEvent OnToggleDebug { get; } = new();
}
