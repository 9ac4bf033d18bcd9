/*
 * Gives the remapping screen its texts and names. Most properties ask Text, which puts "Remap"
 * before the member's own name and looks that key up in LocalizationManager; methods whose text
 * has gaps go through Format, which fills what Text returns. Names of players, categories and
 * layouts are found by id in the input definition, while action names can take a second path,
 * through KeyOf to GetLocalizedString, without the prefix. No looked-up text is kept, so each read
 * asks LocalizationManager again; only the custom entries are cached.
 */
using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>All that the remapping screen says, in the player's language.</summary>
public sealed class LanguageDataStringReference
{
    /// <summary>
    /// These names are fixed and do not pass through LocalizationManager. The separator serves both
    /// between two modifiers and before the key itself.
    /// </summary>
    private readonly ModifierKeyNames modifierKeys = new();
    /// <summary>
    /// Null until ContainsCustomEntryKey first runs, and not rebuilt after that.
    /// </summary>
    private Dictionary<string, string>? customDict;

    /// <summary>Further texts by their keys. Of two with one key the first counts.</summary>
    public IReadOnlyList<(string Key, string Value)> CustomEntries { get; init; } = [];

    /// <summary>
    /// The compiler hands Text the property's name, so this reads the key "RemapYes". Renaming such
    /// a property changes its key, and the table must follow.
    /// </summary>
    public string Yes => Text();

    public string No => Text();

    public string Add => Text();

    public string Replace => Text();

    public string Remove => Text();

    public string Swap => Text();

    public string Cancel => Text();

    public string None => Text();

    public string Okay => Text();

    public string Done => Text();

    public string Default => Text();

    public string AssignControllerWindowTitle => Text();

    public string AssignControllerWindowMessage => Text();

    public string ControllerAssignmentConflictWindowTitle => Text();

    public string ElementAssignmentPrePollingWindowMessage => Text();

    /// <summary>
    /// The key differs from the property's name here: "RemapAssignmentConflict".
    /// </summary>
    public string ElementAssignmentConflictWindowMessage => Text("AssignmentConflict");

    public string MouseAssignmentConflictWindowTitle => Text();

    public string CalibrateControllerWindowTitle => Text();

    public string CalibrateAxisStep1WindowTitle => Text();

    public string CalibrateAxisStep2WindowTitle => Text();

    public string InputBehaviorSettingsWindowTitle => Text();

    /// <summary>
    /// Reads "RemapRestoreDefaultsTitle", so the property may be renamed without touching the
    /// table.
    /// </summary>
    public string RestoreDefaultsWindowTitle => Text("RestoreDefaultsTitle");

    public string ActionColumnLabel => Text();

    public string KeyboardColumnLabel => Text();

    public string MouseColumnLabel => Text();

    public string ControllerColumnLabel => Text();

    public string RemoveControllerButtonLabel => Text();

    public string CalibrateControllerButtonLabel => Text();

    public string AssignControllerButtonLabel => Text();

    public string InputBehaviorSettingsButtonLabel => Text();

    public string DoneButtonLabel => Text();

    public string RestoreDefaultsButtonLabel => Text();

    public string ControllerSettingsGroupLabel => Text();

    public string PlayersGroupLabel => Text();

    public string AssignedControllersGroupLabel => Text();

    public string SettingsGroupLabel => Text();

    public string MapCategoriesGroupLabel => Text();

    /// <summary>The system is no player.</summary>
    public string RestoreDefaultsWindowMessage =>
        Text(Definition.Players.Count <= 2 ? "RestoreDefaultsDescription" : "RestoreDefaultsWindowMessage_multiPlayer");

    /// <summary>
    /// The underscore and the small letter after it belong to the key:
    /// "RemapCalibrateWindow_deadZoneSliderLabel".
    /// </summary>
    public string CalibrateWindow_deadZoneSliderLabel => Text();

    public string CalibrateWindow_zeroSliderLabel => Text();

    public string CalibrateWindow_sensitivitySliderLabel => Text();

    public string CalibrateWindow_invertToggleLabel => Text();

    public string CalibrateWindow_calibrateButtonLabel => Text();

    private static InputDefinition Definition => DefaultBindings.Definition;

    /// <summary>
    /// The check must come first, because it also builds the dictionary that is read after it. An
    /// unknown key gives an empty text and no exception.
    /// </summary>
    public string GetCustomEntry(string key) => ContainsCustomEntryKey(key) ? customDict![key] : "";

    public bool ContainsCustomEntryKey(string key)
    {
        // Empty entries go before duplicates do, so an entry without a value cannot claim its key:
        // of ("a", "") and ("a", "x"), "x" stays. ToDictionary would throw on a key that came
        // twice.
        customDict ??= CustomEntries
            .Where(static entry => entry.Key != "" && entry.Value != "")
            .DistinctBy(static entry => entry.Key)
            .ToDictionary(static entry => entry.Key, static entry => entry.Value);
        return customDict.ContainsKey(key);
    }

    /// <summary>
    /// The values are handed over by position and not by name, so their order has to suit the
    /// translated text.
    /// </summary>
    public string GetControllerAssignmentConflictWindowMessage(string joystickName, string otherPlayerName, string currentPlayerName) =>
        Format("ControllerAssignmentConflictWindowMessage", joystickName, otherPlayerName, currentPlayerName);

    public string GetJoystickElementAssignmentPollingWindowMessage(string actionName) =>
        Format("JoystickElementAssignmentPollingWindowMessage", actionName);

    /// <summary>
    /// The key ends in a small "_fullAxisFieldOnly", unlike the method's name, and so has to be
    /// written out.
    /// </summary>
    public string GetJoystickElementAssignmentPollingWindowMessage_FullAxisFieldOnly(string actionName) =>
        Format("JoystickElementAssignmentPollingWindowMessage_fullAxisFieldOnly", actionName);

    public string GetKeyboardElementAssignmentPollingWindowMessage(string actionName) =>
        Format("KeyboardElementAssignmentPollingWindowMessage", actionName);

    public string GetMouseElementAssignmentPollingWindowMessage(string actionName) =>
        Format("MouseElementAssignmentPollingWindowMessage", actionName);

    public string GetMouseElementAssignmentPollingWindowMessage_FullAxisFieldOnly(string actionName) =>
        Format("MouseElementAssignmentPollingWindowMessage_fullAxisFieldOnly", actionName);

    /// <summary>After this time, the window that waits for a key closes.</summary>
    public string GetTimeLeft(long seconds) => Format("TimeLeft", seconds);

    public string GetElementAlreadyInUseBlocked(string elementName) => Format("ElementAlreadyInUseBlocked", elementName);

    /// <summary>
    /// The flag only picks the wording; whether a conflict is allowed has been decided by the
    /// caller.
    /// </summary>
    public string GetElementAlreadyInUseCanReplace(string elementName, bool allowConflicts) =>
        Format(allowConflicts ? "ElementAlreadyInUseCanReplace_conflictAllowed" : "ElementAlreadyInUseCanReplace", elementName);

    public string GetMouseAssignmentConflictWindowMessage(string otherPlayerName, string thisPlayerName) =>
        Format("MouseAssignmentConflictWindowMessage", otherPlayerName, thisPlayerName);

    public string GetCalibrateAxisStep1WindowMessage(string axisName) => Format("CalibrateAxisStep1WindowMessage", axisName);

    public string GetCalibrateAxisStep2WindowMessage(string axisName) => Format("CalibrateAxisStep2WindowMessage", axisName);

    /// <summary>
    /// An id that no player has throws an ArgumentException.
    /// </summary>
    public string GetPlayerName(int playerId) => Find(Definition.Players, playerId, "player").DescriptiveName;

    public string GetControllerName(Controller controller) => controller.Name;

    /// <summary>
    /// A key is named by its code and modifiers, anything else by the controller's element and the
    /// part of the axis in use. A missing map does not match the keyboard pattern, so the second
    /// branch needs both a map and its controller.
    /// </summary>
    public string GetElementIdentifierName(ActionElementMap actionElementMap) =>
        actionElementMap.ControllerMap is { ControllerType: ControllerType.Keyboard }
            ? GetElementIdentifierName(actionElementMap.KeyCode, actionElementMap.ModifierKeyFlags)
            : GetElementIdentifierName(
                actionElementMap.ControllerMap!.Controller!,
                actionElementMap.ElementIdentifierId,
                actionElementMap.AxisRange
            );

    public string GetElementIdentifierName(Controller controller, int elementIdentifierId, AxisRange axisRange) =>
        (
            controller.GetElement(elementIdentifierId)
            ?? throw new ArgumentException($"Invalid element identifier id: {elementIdentifierId}", nameof(elementIdentifierId))
        ).NameOf(axisRange);

    /// <summary>
    /// Control and Shift with a key named "A" give "Control + Shift + A"; without modifiers the
    /// key's name stands alone.
    /// </summary>
    public string GetElementIdentifierName(Key keyCode, ModifierKeyFlags modifierKeyFlags) =>
        modifierKeyFlags == ModifierKeyFlags.None
            ? NameOf(keyCode)
            : $"{ModifierKeyFlagsToString(modifierKeyFlags)}{modifierKeys.Separator}{NameOf(keyCode)}";

    /// <summary>
    /// Starts from the action's Name, whereas the overload with a range starts from its descriptive
    /// names.
    /// </summary>
    public string GetActionName(int actionId) => GetLocalizedString(FindAction(actionId).Name);

    public string GetActionName(int actionId, AxisRange axisRange)
    {
        var action = FindAction(actionId);
        // The arms are tried from the top, so each one with a condition must stand before the
        // plain one for the same direction. An action called "Steer" with no positive name of its
        // own becomes "Steer +", and one that has such a name shows its localized text.
        return axisRange switch
        {
            AxisRange.Full => action.DescriptiveName,
            AxisRange.Positive when action.PositiveDescriptiveName != "" => GetLocalizedString(action.PositiveDescriptiveName),
            AxisRange.Positive => $"{action.DescriptiveName} +",
            AxisRange.Negative when action.NegativeDescriptiveName != "" => GetLocalizedString(action.NegativeDescriptiveName),
            AxisRange.Negative => $"{action.DescriptiveName} -",
            _ => throw new ArgumentOutOfRangeException(nameof(axisRange)),
        };
    }

    public string GetMapCategoryName(int id) => Find(Definition.MapCategories, id, "map category").DescriptiveName;

    public string GetActionCategoryName(int id) => Find(Definition.ActionCategories, id, "action category").DescriptiveName;

    /// <summary>
    /// The controller type appears only in the error message. The search runs over one list of
    /// layouts, whatever the type.
    /// </summary>
    public string GetLayoutName(ControllerType controllerType, int id) =>
        Find(Definition.Layouts, id, $"{controllerType} layout").DescriptiveName;

    /// <summary>Three at most, of which Shift is the last.</summary>
    public string ModifierKeyFlagsToString(ModifierKeyFlags flags)
    {
        (ModifierKeyFlags Flag, string Name)[] names =
        [
            (ModifierKeyFlags.Control, modifierKeys.Control),
            (ModifierKeyFlags.Command, modifierKeys.Command),
            (ModifierKeyFlags.Alt, modifierKeys.Alt),
            (ModifierKeyFlags.Shift, modifierKeys.Shift),
        ];
        // The array sets the order, not the values of the flags. Take counts after the filter:
        // Control, Alt and Shift give "Control + Alt + Shift", but with all four set Shift drops
        // out. No flags give an empty text.
        return string.Join(
            modifierKeys.Separator,
            names.Where(entry => flags.HasFlag(entry.Flag)).Take(3).Select(static entry => entry.Name)
        );
    }

    /// <summary>
    /// The pole matters only for an axis; a button goes by its Name.
    /// </summary>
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

    /// <summary>
    /// "EndTurn" is looked up as "EndTurn_N", and a name that KeyOf does not list is looked up as
    /// it is.
    /// </summary>
    public string GetLocalizedString(string actionName) => LocalizationManager.Instance.GetLocalizedString(KeyOf(actionName));

    /// <summary>
    /// The key's number serves as the id of the keyboard element, so the two numberings must agree.
    /// A key without an element fails here.
    /// </summary>
    private static string NameOf(Key key) => World.Current.Get<InputMap>().Mapper.Keyboard.GetElement((int)key)!.Name;

    /// <summary>
    /// Turns a missing action into an exception that names the id, so callers need no null check.
    /// </summary>
    private static ActionInfo FindAction(int id) =>
        Definition.GetAction(id) ?? throw new ArgumentException($"Invalid action id: {id}", nameof(id));

    /// <summary>
    /// The first group with the id counts. The kind is there only to make the exception readable.
    /// </summary>
    private static InputGroup Find(IReadOnlyList<InputGroup> groups, int id, string kind) =>
        groups.FirstOrDefault(group => group.Id == id) ?? throw new ArgumentException($"Invalid {kind} id: {id}", nameof(id));

    /// <summary>
    /// The default is filled in where the call is written, so the name is that of the calling
    /// member unless one is passed.
    /// </summary>
    private static string Text([CallerMemberName] string name = "") => LocalizationManager.Instance.GetLocalizedString($"Remap{name}");

    /// <summary>
    /// The name has to be passed on: left out, Text would receive "Format" and look for
    /// "RemapFormat".
    /// </summary>
    private static string Format(string name, params object?[] values) => SmartText.Format(Text(name), values);

    /// <summary>As printed on keyboards everywhere.</summary>
    private sealed record ModifierKeyNames(
        string Control = "Control",
        string Alt = "Alt",
        string Shift = "Shift",
        string Command = "Command",
        string Separator = " + "
    );
}
