/*
 * Starts and stops the lead through the map, both only while keys or a pad play.
 */
namespace Ondrel;

public sealed partial class InputManager
{
    /// <summary>
    /// A read adds the lead if there is none yet.
    /// </summary>
    public MapJoystickInput MapJoystickInput => Navigation<MapJoystickInput>();

    public void InitializeMapJoystickInput(MapManager mapManager)
    {
        if (IsJoystickBeingUsed)
            MapJoystickInput.Initialize(mapManager);
    }

    public void DisableMapJoystickInput()
    {
        if (IsJoystickBeingUsed)
            MapJoystickInput.DisableMapJoystickInput();
    }
}
