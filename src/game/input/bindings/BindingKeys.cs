/*
 * Builds the text keys under which controller assignments, maps, known action ids, behaviors and
 * calibrations are stored. The keys are put together from the prefix, the player's name and the
 * controller's identity, so a change to one of these, or to the wording of a key, leaves entries
 * already stored unfound. For maps and known ids Suffix does the work by version: the newest is
 * the default, and the older ones serve readers that go through Versions.
 */
namespace Ondrel;

/// <summary>
/// Under which keys a player's controls are stored. Maps have been stored under other keys before; those are still read, the
/// latest first.
/// </summary>
public sealed class BindingKeys(string prefix)
{
    private const int Original = 0,
        IncludeDuplicateJoystickIndex = 1,
        SupportDisconnectedControllers = 2;

    /// <summary>
    /// A reader stops at the first key that exists, so a newer version belongs in front of the
    /// others.
    /// </summary>
    public static readonly int[] Versions = [SupportDisconnectedControllers, IncludeDuplicateJoystickIndex, Original];

    public string ControllerAssignments => $"{prefix}_ControllerAssignments";

    /// <param name="duplicate">How many of the player's controllers of that model come before this one.</param>
    public string ControllerMap(
        InputPlayer player,
        ControllerIdentifier controller,
        int categoryId,
        int layoutId,
        int duplicate,
        int version = SupportDisconnectedControllers
    ) => $"{Of(player)}|dataType=ControllerMap{Suffix(controller, categoryId, layoutId, duplicate, version)}";

    /// <inheritdoc cref="ControllerMap"/>
    public string KnownActionIds(
        InputPlayer player,
        ControllerIdentifier controller,
        int categoryId,
        int layoutId,
        int duplicate,
        int version = SupportDisconnectedControllers
    ) => $"{Of(player)}|dataType=ControllerMap_KnownActionIds{Suffix(controller, categoryId, layoutId, duplicate, version)}";

    public string InputBehavior(InputPlayer player, int behaviorId) => $"{Of(player)}|dataType=InputBehavior|id={behaviorId}";

    /// <summary>All pads of a model share it.</summary>
    public string JoystickCalibrationMap(ControllerIdentifier joystick) =>
        $"{prefix}|dataType=CalibrationMap|controllerType={joystick.ControllerType}"
        + $"|hardwareIdentifier={joystick.HardwareIdentifier}|hardwareGuid={joystick.HardwareTypeGuid}";

    /// <summary>
    /// For a pad with a hardware guid and duplicate 1, version 2 gives kv=2, the map part, the guid
    /// and duplicate=1. Version 1 gives the map part, the identifier, the guid and duplicate=1.
    /// Version 0 is like version 1 without the duplicate, so two pads of one model share an entry
    /// there.
    /// </summary>
    private static string Suffix(ControllerIdentifier controller, int categoryId, int layoutId, int duplicate, int version)
    {
        var isJoystick = controller.ControllerType == ControllerType.Joystick;
        var map =
            $"|controllerMapType={Ondrel.Engine.ControllerMap.NameOf(controller.ControllerType)}|categoryId={categoryId}|layoutId={layoutId}";
        var identifier = $"|hardwareIdentifier={controller.HardwareIdentifier}";
        var guid = $"|hardwareGuid={controller.HardwareTypeGuid}";
        var number = isJoystick && version != Original ? $"|duplicate={duplicate}" : "";
        // The identifier is added only when there is no guid to tell the model by.
        if (version == SupportDisconnectedControllers)
            return $"|kv={version}{map}{guid}{(controller.HardwareTypeGuid == default ? identifier : "")}{number}";
        return $"{map}{identifier}{(isJoystick ? guid : "")}{number}";
    }

    private string Of(InputPlayer player) => $"{prefix}|playerName={player.Name}";
}
