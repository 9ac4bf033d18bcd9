namespace Ondrel;

/// <summary>The ending. There is nothing to see yet, so it leads straight back to the victory.</summary>
public sealed class OndrelPurifiedCutsceneHandler : Component
{
    public static Template Template { get; } =
        new(nameof(OndrelPurifiedCutsceneHandler), static thing => thing.Add<OndrelPurifiedCutsceneHandler>());

    public void Initialize(PlayerLoseVictoryPanel panel) => InvokeAlternatives.Invoke(this, 1, panel.FinalCutsceneEnded);
}
