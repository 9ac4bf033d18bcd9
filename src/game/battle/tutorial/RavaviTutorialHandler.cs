namespace Ondrel;

/// <summary>Stands before Ravavi's first battle, and starts it when the player is ready.</summary>
public sealed class RavaviTutorialHandler : Component
{
    public static Template Template { get; } = new(nameof(RavaviTutorialHandler), static thing => thing.Add<RavaviTutorialHandler>());

    public void PlayHighlightAnimationAndShowTooltip() => GameStateManager.Instance.InitializeBattle();
}
