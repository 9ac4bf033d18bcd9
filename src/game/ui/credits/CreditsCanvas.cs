namespace Ondrel;

/// <summary>The credits. There are no names to show yet, so the roll ends as soon as it has begun.</summary>
public sealed class CreditsCanvas : Component
{
    public static Template FinalCutsceneTemplate { get; } = new("FinalCutsceneCredits", static thing => thing.Add<CreditsCanvas>());

    public VoidEvent OnCreditsScrollingEnded { get; } = new();

    public void InitializeFinalCutscene(Camera? camera) => InvokeAlternatives.Invoke(this, 1, () => OnCreditsScrollingEnded.Raise());
}
