using System.Runtime.CompilerServices;

namespace Ondrel;

public sealed class ZoomableInstanceEvent([CallerMemberName] string name = "") : GameEvent<ZoomableInstance>(name);

/// <summary>How those who lead keys and pads show and hide the prompts of a screen.</summary>
public sealed class PromptChannels
{
    public static PromptChannels Current => World.Current.Get<PromptChannels>();

    public BoolEvent OnToggleSkipLeaveButtonGlyphs { get; } = new();

    public BoolEvent OnToggleShopRewardGlyphs { get; } = new();

    /// <summary>The focus of keys or a pad has come to something on the screen of a reward, a shop or an event.</summary>
    public ZoomableInstanceEvent OnMovedToNewZoomableInstanceShopReward { get; } = new();

    /// <summary>The focus has come to a sentinel's card that is only looked at.</summary>
    public ZoomableInstanceEvent OnMovedToNewZoomableInstanceCompanionPreview { get; } = new();

    /// <summary>True: the focus goes through the faces or effects of what is offered. False: it is back on the screen.</summary>
    public BoolEvent OnToggleInspectModeShopReward { get; } = new();

    /// <summary>The same in a panel of dice of which one is to be taken.</summary>
    public BoolEvent OnToggleInspectDicePanelReward { get; } = new();

    /// <summary>The same in a panel of dice that is only looked at.</summary>
    public BoolEvent OnToggleInspectNonRewardDicePanel { get; } = new();

    /// <summary>The same in the forge's panel of dice.</summary>
    public BoolEvent OnToggleInspectDicePanelForge { get; } = new();

    /// <summary>A screen over the battle can be put aside to look at what lies below.</summary>
    public VoidEvent OnShowHideGlyphPanel { get; } = new();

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
}
