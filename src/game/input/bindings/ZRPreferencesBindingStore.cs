/*
 * Saves and loads what the input mapper holds for its players: controller maps, behaviors,
 * calibrations of pads and who has which controller. Begin creates the store and hands it to the
 * mapper, and OnInitialize then loads. The public methods find the player or controller, and
 * private ones write or read the texts, mostly as XML, under keys from BindingKeys. Assignments
 * are loaded before maps, because maps are read for the controllers that a player holds. Pads that
 * come and go later are handled by the connection callbacks, which share two flags to protect the
 * stored assignments.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>
/// Keeps the player's bindings in a file beside the saved game, which an erased game leaves alone. Whatever is missing there
/// or damaged is as for a new player.
/// </summary>
public sealed partial class ZRPreferencesBindingStore : UserDataStore
{
    private static readonly int[] AllActionIds = [.. DefaultBindings.Definition.Actions.Select(static action => action.Id)];
    /// <summary>
    /// Stored beside each map, so that a later load can tell an action that did not exist yet from
    /// one the player has left unbound. It must stay below AllActionIds, from which it is built.
    /// </summary>
    private static readonly string AllActionIdsString = string.Join(',', AllActionIds);

    /// <summary>A restored assignment must not be overwritten before it has been read.</summary>
    private bool deferredJoystickAssignmentLoadPending;

    /// <summary>
    /// Once true it stays so; only the first pad, if none was there at the start, sets off the
    /// deferred restoring.
    /// </summary>
    private bool wasJoystickEverDetected;

    public enum StorageType
    {
        /// <summary>
        /// Makes IsEnabledForCurrentPlatform false, as if the store were switched off.
        /// </summary>
        None,
        Preferences,
        ZRPreferences,
    }

    /// <summary>Where each platform keeps bindings.</summary>
    public PlatformStorage PlatformStorageTypes { get; set; } = new();

    /// <summary>Off, nothing is stored.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>
    /// Also decides whether the first pad to be connected later brings back the stored assignments.
    /// </summary>
    public bool LoadDataOnStart { get; set; } = true;

    /// <summary>
    /// Off, connecting a pad does not save the assignments either.
    /// </summary>
    public bool LoadJoystickAssignments { get; set; } = true;

    public bool LoadKeyboardAssignments { get; set; } = true;

    public bool LoadMouseAssignments { get; set; } = true;

    /// <summary>
    /// Part of each key, so after a change the entries stored under the former prefix are no longer
    /// found.
    /// </summary>
    public string PreferencesKeyPrefix { get; set; } = "InputBindings";

    public bool IsEnabledForCurrentPlatform => IsEnabled && GetStorageTypeForCurrentPlatform() != StorageType.None;

    private static InputMapper Mapper => World.Current.Get<InputMap>().Mapper;

    private static InputDefinition Definition => Mapper.Definition;

    /// <summary>
    /// One switch is enough for the whole record to be written, with keyboard, mouse and pads; the
    /// single switches count when it is read.
    /// </summary>
    private bool LoadsControllerAssignments => LoadJoystickAssignments || LoadKeyboardAssignments || LoadMouseAssignments;

    /// <summary>
    /// Made on each use, so that it follows a change of the prefix.
    /// </summary>
    private BindingKeys Keys => new(PreferencesKeyPrefix);

    /// <summary>Makes the store of this world and has it bring back what the player has bound, unless that has been done.</summary>
    public static void Begin()
    {
        var world = World.Current;
        // The mapper's own store serves as the mark that this has been done, so a second call
        // makes no second store.
        if (world.Get<InputMap>().Mapper.DataStore is not null)
            return;
        var thing = new SceneObject("Bindings");
        world.Scenes.Keep(thing);
        Mapper.Begin(thing.Add<ZRPreferencesBindingStore>());
    }

    public StorageType GetStorageTypeForCurrentPlatform() => PlatformStorageTypes.Of(Platform.Instance);

    public override void Save()
    {
        if (!IsEnabledForCurrentPlatform)
            return;
        foreach (var player in Mapper.Players)
            WritePlayer(player);
        foreach (var joystick in Mapper.Joysticks)
            WriteCalibration(joystick);
        if (LoadsControllerAssignments)
            SaveControllerAssignments();
        Flush();
    }

    public override void SaveControllerData(int playerId, ControllerType controllerType, int controllerId)
    {
        if (!IsEnabledForCurrentPlatform)
            return;
        // Maps are stored per player, so nothing is written for a controller that this player does
        // not hold.
        if (
            Mapper.GetPlayer(playerId) is { } player
            && Mapper.GetController(controllerType, controllerId) is { } controller
            && player.Holds(controller)
        )
            WriteController(player, controller);
        // Flushes even if nothing was written above, which also carries out what
        // OnControllerPreDisconnect has left waiting.
        Flush();
    }

    public override void SaveControllerData(ControllerType controllerType, int controllerId)
    {
        if (!IsEnabledForCurrentPlatform)
            return;
        // Only pads have a calibration; for a keyboard or a mouse nothing is written.
        if (Mapper.GetController(controllerType, controllerId) is Joystick joystick)
            WriteCalibration(joystick);
        Flush();
    }

    public override void SavePlayerData(int playerId)
    {
        if (!IsEnabledForCurrentPlatform)
            return;
        if (Mapper.GetPlayer(playerId) is { } player)
            WritePlayer(player);
        Flush();
    }

    public override void SaveInputBehavior(int playerId, int behaviorId)
    {
        if (!IsEnabledForCurrentPlatform)
            return;
        if (Mapper.GetPlayer(playerId) is { } player && player.GetBehavior(behaviorId) is { } behavior)
            Write(Keys.InputBehavior(player, behaviorId), behavior.ToXml());
        Flush();
    }

    public override void Load()
    {
        if (!IsEnabledForCurrentPlatform)
            return;
        // Must come first: ReadPlayer goes through the controllers a player holds, so a pad given
        // out later would be left without its stored maps.
        if (LoadsControllerAssignments)
            LoadControllerAssignmentsNow();
        foreach (var player in Mapper.Players)
            ReadPlayer(player);
        foreach (var joystick in Mapper.Joysticks)
            ReadCalibration(joystick);
    }

    public override void LoadControllerData(int playerId, ControllerType controllerType, int controllerId)
    {
        if (!IsEnabledForCurrentPlatform || Mapper.GetPlayer(playerId) is not { } player)
            return;
        ReadController(player, controllerType, controllerId);
        // Follows the reading, so that the layouts are applied to the maps just added.
        player.ApplyMapLayouts();
        LoadControllerData(controllerType, controllerId);
    }

    public override void LoadControllerData(ControllerType controllerType, int controllerId)
    {
        if (IsEnabledForCurrentPlatform && Mapper.GetController(controllerType, controllerId) is Joystick joystick)
            ReadCalibration(joystick);
    }

    public override void LoadPlayerData(int playerId)
    {
        if (IsEnabledForCurrentPlatform && Mapper.GetPlayer(playerId) is { } player)
            ReadPlayer(player);
    }

    public override void LoadInputBehavior(int playerId, int behaviorId)
    {
        // A missing entry reaches Import as empty text.
        if (IsEnabledForCurrentPlatform && Mapper.GetPlayer(playerId) is { } player && player.GetBehavior(behaviorId) is { } behavior)
            behavior.Import(Read(Keys.InputBehavior(player, behaviorId)));
    }

    /// <summary>
    /// Writes without a flush, so that a caller with several maps can flush once after the last.
    /// The map and the list of known actions go under keys with the same ending and must be written
    /// together, since loading judges the one by the other.
    /// </summary>
    public override void SaveControllerMap(int playerId, ControllerMap? controllerMap)
    {
        if (Mapper.GetPlayer(playerId) is not { } player || controllerMap?.Controller?.Identifier is not { } controller)
            return;
        // Of two pads of one model held by a player the first gets 0 and the second 1, by their
        // order among the player's controllers. Another order at loading would swap their maps.
        var duplicate = GetDuplicateIndex(player, controller);
        var (category, layout) = (controllerMap.CategoryId, controllerMap.LayoutId);
        Write(Keys.ControllerMap(player, controller, category, layout, duplicate), controllerMap.ToXml());
        Write(Keys.KnownActionIds(player, controller, category, layout, duplicate), AllActionIdsString);
    }

    public override ControllerMap? LoadControllerMap(int playerId, ControllerIdentifier controller, int categoryId, int layoutId)
    {
        if (Mapper.GetPlayer(playerId) is not { } player)
            return null;
        var duplicate = GetDuplicateIndex(player, controller);
        // Tries the keys of version 2, then 1, then 0. Saving writes under version 2, so after the
        // first save an older entry is no longer reached.
        var text = ReadFirst(version => Keys.ControllerMap(player, controller, categoryId, layoutId, duplicate, version));
        var map = ControllerMap.CreateFromXml(controller.ControllerType, text);
        // A map that names another category or layout than the one asked for is refused, and the
        // null tells ReadController to add nothing.
        if (map is not null && (map.CategoryId, map.LayoutId) == (categoryId, layoutId))
        {
            var known = ReadFirst(version => Keys.KnownActionIds(player, controller, categoryId, layoutId, duplicate, version));
            AddDefaultMappingsForNewActions(map, ParseIds(known));
            return map;
        }
        return null;
    }

    protected override void OnInitialize()
    {
        if (!LoadDataOnStart)
            return;
        Load();
        // Without a pad the record is left alone: saving now would store empty lists of pads, and
        // the deferred run would have nothing to restore once a pad is connected.
        if (!LoadsControllerAssignments || Mapper.Joysticks.Count == 0)
            return;
        wasJoystickEverDetected = true;
        SaveControllerAssignments();
    }

    protected override void OnControllerConnected(Controller controller)
    {
        if (!IsEnabledForCurrentPlatform || controller is not Joystick joystick)
            return;
        foreach (var player in Mapper.Players)
            if (player.Holds(joystick))
            {
                // A pad that already has an owner gets its maps here; assigning pads from the
                // record is the matter of the deferred run below.
                ReadController(player, ControllerType.Joystick, joystick.Id);
                player.ApplyMapLayouts();
            }
        ReadCalibration(joystick);
        if (LoadDataOnStart && LoadJoystickAssignments && !wasJoystickEverDetected)
            Run(LoadJoystickAssignmentsDeferred());
        // The flag is raised by the first stretch of the deferred run, before its wait. Once it is
        // up no save happens here, and the run saves by itself at its end.
        if (LoadJoystickAssignments && !deferredJoystickAssignmentLoadPending)
            SaveControllerAssignments();
        wasJoystickEverDetected = true;
    }

    protected override void OnControllerDisconnected(Controller controller)
    {
        if (IsEnabledForCurrentPlatform && LoadsControllerAssignments)
            SaveControllerAssignments();
    }

    /// <summary>What was bound on the pad is written with whatever is written next.</summary>
    protected override void OnControllerPreDisconnect(Controller controller)
    {
        if (!IsEnabledForCurrentPlatform || controller is not Joystick joystick)
            return;
        // The pad must still be among the player's controllers here, as both Holds and the
        // duplicate number in the key depend on it.
        foreach (var player in Mapper.Players)
            if (player.Holds(joystick))
                WriteMaps(player, joystick);
        WriteCalibration(joystick);
    }

    /// <summary>Tells apart several pads of one model that a player has.</summary>
    private static int GetDuplicateIndex(InputPlayer player, ControllerIdentifier identifier) =>
        Mapper.GetController(identifier) is { } controller
            ? player.Controllers.TakeWhile(other => other != controller).Count(other => IsSameHardware(other.Identifier, identifier))
            : 0;

    /// <summary>
    /// With a guid the identifier does not matter; without one it decides. The newest keys are
    /// built by the same rule, so the two must change together, or pads that share a key could get
    /// the same number.
    /// </summary>
    private static bool IsSameHardware(ControllerIdentifier one, ControllerIdentifier other) =>
        one.ControllerType == other.ControllerType
        && one.HardwareTypeGuid == other.HardwareTypeGuid
        && (one.HardwareTypeGuid != default || one.HardwareIdentifier == other.HardwareIdentifier);

    private static IEnumerable<int> ParseIds(string text)
    {
        // Parts that are no whole number are passed over: "1,x,3" gives 1 and 3, and an empty text
        // gives nothing.
        foreach (var part in text.Split(','))
            if (int.TryParse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var id))
                yield return id;
    }

    /// <summary>The game may do more than when the map was stored: what is new has its usual keys, but for those that are taken.</summary>
    private static void AddDefaultMappingsForNewActions(ControllerMap map, IEnumerable<int> knownActionIds)
    {
        var known = knownActionIds.ToHashSet();
        // Without a list nothing can be called new. Going on would treat all actions as new and
        // bring back keys that the player has taken away.
        if (known.Count == 0)
            return;
        // If the list holds 1 and 2 and the usual map also binds action 3, only the elements for 3
        // are added, each unless it conflicts with the map as it stands by then.
        foreach (var usual in Definition.GetDefaultMap(map.ControllerType, map.CategoryId, map.LayoutId)?.ElementMaps ?? [])
            if (!known.Contains(usual.ActionId) && !map.DoesElementAssignmentConflict(usual))
                map.CreateElementMap(usual);
    }

    /// <summary>
    /// Saving passes over the same categories that ReadController leaves out, so both sides must
    /// use the same test.
    /// </summary>
    private static IEnumerable<ControllerMap> GetAssignableMaps(InputPlayer player, Controller controller) =>
        player
            .GetMaps(controller)
            .Where(static map => Definition.MapCategories.Any(own => own.Id == map.CategoryId && own.IsUserAssignable));

    private void WritePlayer(InputPlayer player)
    {
        foreach (var behavior in player.Behaviors)
            Write(Keys.InputBehavior(player, behavior.Id), behavior.ToXml());
        foreach (var controller in player.Controllers)
            WriteMaps(player, controller);
    }

    private void WriteController(InputPlayer player, Controller controller)
    {
        WriteMaps(player, controller);
        if (controller is Joystick joystick)
            WriteCalibration(joystick);
    }

    private void WriteMaps(InputPlayer player, Controller controller)
    {
        foreach (var map in GetAssignableMaps(player, controller))
            SaveControllerMap(player.Id, map);
    }

    private void WriteCalibration(Joystick joystick) =>
        Write(Keys.JoystickCalibrationMap(joystick.Identifier), joystick.Calibration.ToXml());

    private void ReadCalibration(Joystick joystick) => joystick.Calibration.Import(Read(Keys.JoystickCalibrationMap(joystick.Identifier)));

    private void ReadPlayer(InputPlayer player)
    {
        foreach (var behavior in player.Behaviors)
            behavior.Import(Read(Keys.InputBehavior(player, behavior.Id)));
        // Walks a copy, so that a change to the player's controllers during the reading cannot
        // break the loop.
        foreach (var controller in player.Controllers.ToArray())
            ReadController(player, controller.Type, controller.Id);
        player.ApplyMapLayouts();
    }

    private void ReadController(InputPlayer player, ControllerType controllerType, int controllerId)
    {
        if (Mapper.GetController(controllerType, controllerId) is not { } controller)
            return;
        // Each pair of category and layout has its own key and is looked up by itself, so one that
        // is missing or damaged leaves the others unaffected.
        foreach (var category in Definition.MapCategories.Where(static category => category.IsUserAssignable))
        foreach (var layout in Definition.Layouts)
            if (LoadControllerMap(player.Id, controller.Identifier, category.Id, layout.Id) is { } map)
                player.AddMap(controller, map);
    }

    /// <summary>The value of the first key that exists, be it empty.</summary>
    private string ReadFirst(Func<int, string> keyOf) => BindingKeys.Versions.Select(keyOf).FirstOrDefault(Has) is { } key ? Read(key) : "";
}
