namespace Ondrel;

/// <summary>The ways out of a run that has been counted and saved.</summary>
public sealed class TryAgainMainMenuButtonsHolder : Component
{
    public ZoomableInstance TryAgainButton { get; set; } = null!;

    public ZoomableInstance NewRunButton { get; set; } = null!;

    public ZoomableInstance MainMenuButton { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    private ZoomableInstance[] ZoomableInstances => field ??= [TryAgainButton, MainMenuButton];

    public List<ZoomableInstance> GetAllActiveZoomableInstances() => [.. ZoomableInstances.Where(static button => button.Object.IsActive)];
}
