namespace Ondrel;

/// <summary>Lets the player go on without taking a reward.</summary>
public sealed class SkipRewardButton : Component
{
    public Button SkipButton { get; set; } = null!;
}
