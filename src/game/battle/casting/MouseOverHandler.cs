using Ondrel.GameStates;

namespace Tallbrook;

/// <summary>Finds out what the mouse is over, in scenes without a battle's states.</summary>
public sealed class MouseOverHandler : Component
{
    public MouseOverDetection MouseOverDetection { get; set; } = null!;

    protected override void Step() => MouseOverDetection.Execute(World.Clock.Delta);
}
