using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>What the remapping screen says, in the player's language.</summary>
public sealed class LanguageDataStringReference
{
    public string KeyboardColumnLabel => Text();

    public string ControllerColumnLabel => Text();

    public string ElementAssignmentConflictWindowMessage => Text("AssignmentConflict");

    public string RestoreDefaultsWindowTitle => Text("RestoreDefaultsTitle");

    public string RestoreDefaultsWindowMessage => Text("RestoreDefaultsDescription");

    public string GetJoystickElementAssignmentPollingWindowMessage(string actionName) =>
        Format("JoystickElementAssignmentPollingWindowMessage", actionName);

    public string GetKeyboardElementAssignmentPollingWindowMessage(string actionName) =>
        Format("KeyboardElementAssignmentPollingWindowMessage", actionName);

    /// <summary>After this time, the window that waits for a key closes.</summary>
    public string GetTimeLeft(long seconds) => Format("TimeLeft", seconds);

    public string GetElementAlreadyInUseBlocked(string elementName) => Format("ElementAlreadyInUseBlocked", elementName);

    public string GetElementAlreadyInUseCanReplace(string elementName) => Format("ElementAlreadyInUseCanReplace", elementName);

    public static string KeyOf(ActionInfo action, Pole pole) => KeyOf(action.IsAxis ? action.DescriptiveNameOf(pole) : action.Name);

    /// <summary>
    /// Under which key the name of an action, or of one of its directions, stands among the texts: often that of a button.
    /// </summary>
    public static string KeyOf(string actionName) =>
        actionName switch
        {
            "DicePool" => "AllDice_N",
            "DrawPool" => "DiceBag_N",
            "Discard" => "Discard_N",
            "CorruptionMeter" => "PlayerMeter_N",
            "EndTurn" => "EndTurn_N",
            "Map" => "OpenMap_N",
            "Start" => "PauseMenu",
            _ => actionName,
        };

    private static string Text([CallerMemberName] string name = "") => LocalizationManager.Instance.GetLocalizedString($"Remap{name}");

    private static string Format(string name, params object?[] values) => SmartText.Format(Text(name), values);
}
