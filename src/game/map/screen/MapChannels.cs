namespace Ondrel;

/// <summary>What the map's screen tells the rest of the scene, and what the screen is told.</summary>
public sealed class MapChannels
{
    public static MapChannels Current => World.Current.Get<MapChannels>();

    public VoidEvent OnMapManagerEndedTransitionShowMap { get; } = new();

    public VoidEvent OnMapManagerEndedTransitionHideMap { get; } = new();

    /// <summary>The glide over a new area's tower begins.</summary>
    public VoidEvent OnStartChapterAnimation { get; } = new();

    public VoidEvent OnMapScrollTopBottomAnimationEnded { get; } = new();

    /// <summary>The player has entered a node, and the map's model knows it already.</summary>
    public VoidEvent OnNodePressed { get; } = new();

    /// <summary>A reward that was given in the middle of an event is over.</summary>
    public VoidEvent OnAfterRewardFadeInCanvasAndUpdateEventsPanel { get; } = new();

    /// <summary>Only the goddess is left in the Heart, and the scenery becomes hers.</summary>
    public VoidEvent OnChangeToOndrelFirstPhaseScenario { get; } = new();

    public VoidEvent OnChangeToOndrelSecondPhaseScenario { get; } = new();

    public VoidEvent OnChangeToOndrelPurifiedCutsceneScenario { get; } = new();

    public VoidEvent OnChangeToOndrelPurifiedScenario { get; } = new();
}
