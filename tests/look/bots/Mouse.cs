using System.Numerics;

namespace Ondrel.Look;

/// <summary>A bot's hand on the mouse: the game hears of it without any window.</summary>
internal class Mouse(World world)
{
    /// <summary>Moves it, in the scene's units.</summary>
    public virtual void MoveTo(Vector2 place) => world.Devices.MoveTo(960 + place.X * 100, 540 + place.Y * 100);

    public virtual void Press(MouseButton button = MouseButton.Left) => world.Devices.Press(button);

    public virtual void Release(MouseButton button = MouseButton.Left) => world.Devices.Release(button);

    /// <summary>Moves it to where it points at nothing.</summary>
    public virtual void Leave() => world.Devices.TakeMouseAway();
}
