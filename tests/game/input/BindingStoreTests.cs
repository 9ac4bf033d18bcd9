/*
 * Runs the binding store inside whole worlds and checks which keys, buttons and controllers a
 * player has after loading. Each test has a temporary folder of its own; Start points a world's
 * storage at it, and Restart swaps the world for a new one over the same folder, so that only what
 * was written there survives. Mapper, Player and Store follow the current world, while controllers
 * and maps held in locals belong to the world they came from. Several tests write text straight
 * into ZRPreferences, under keys that BindingKeys builds, to play the part of old or damaged data.
 */
using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel.Tests;

/// <summary>What the player has bound comes back, as far as it was kept, in the next game and with the next pad.</summary>
public sealed class BindingStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bindings").FullName;
    private World world = new();

    public BindingStoreTests() => Start();

    private static InputMapper Mapper => World.Current.Get<InputMap>().Mapper;

    private static InputPlayer Player => World.Current.Get<InputMap>().Player;

    private static UserDataStore Store => Mapper.DataStore!;

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Keys_and_buttons_are_as_the_player_left_them()
    {
        var pad = Connect("Pad");
        Rebind(Mapper.Keyboard, InputCategory.MouseWithKeyboard, InputAction.DrawPool, (int)Key.X);
        Rebind(pad, InputCategory.Default, InputAction.Play, (int)PadButton.Home);
        Store.Save();
        Restart();
        Assert.Equal((int)Key.X, ElementOf(Mapper.Keyboard, InputCategory.MouseWithKeyboard, InputAction.DrawPool));
        Assert.Equal((int)PadButton.Home, ElementOf(Connect("Pad"), InputCategory.Default, InputAction.Play));
        Assert.Equal((int)PadButton.North, ElementOf(Connect("Other pad"), InputCategory.Default, InputAction.Play));
    }

    [Fact]
    public void A_pad_that_comes_back_has_its_buttons_back_and_no_other_of_its_model_has_them()
    {
        var (first, second) = (Connect("Pad"), Connect("Pad"));
        Rebind(second, InputCategory.Default, InputAction.Play, (int)PadButton.Home);
        // Save is not called here, so the second pad's buttons must be kept without it. The first
        // pad stays connected, and the newcomer has to be matched with the one that left.
        world.Devices.Disconnect(second.Pad);
        var again = Connect("Pad");
        Assert.Equal((int)PadButton.Home, ElementOf(again, InputCategory.Default, InputAction.Play));
        Assert.Equal((int)PadButton.North, ElementOf(first, InputCategory.Default, InputAction.Play));
    }

    /// <summary>V is free for the sentinels, but the player has put something else on C.</summary>
    [Fact]
    public void What_a_map_was_stored_without_has_its_usual_key_unless_that_is_taken()
    {
        var map = new ControllerMap(ControllerType.Keyboard, (int)InputCategory.Default, layoutId: 0);
        map.CreateElementMap(new((int)InputAction.Play, (int)Key.C));
        Player.AddMap(Mapper.Keyboard, map);
        Store.Save();
        var known = new BindingKeys("InputBindings").KnownActionIds(Player, Mapper.Keyboard.Identifier, 0, 0, duplicate: 0);
        // The list holds the actions that count as known to the stored map; its empty entry and
        // the x have to be passed over. An action missing from it may get its usual key: V goes to
        // Sentinels, while CorruptionMeter gets nothing because Play sits on C. The text is
        // written after Store.Save so that the store's own saving doesn't replace it.
        ZRPreferences.SetString(known, "2,,x,4,3");
        ZRPreferences.Save();
        Restart();
        Assert.Equal((int)Key.V, ElementOf(Mapper.Keyboard, InputCategory.Default, InputAction.Sentinels));
        Assert.Null(ElementOf(Mapper.Keyboard, InputCategory.Default, InputAction.CorruptionMeter));
        Assert.Null(ElementOf(Mapper.Keyboard, InputCategory.Default, InputAction.Cancel));
    }

    [Fact]
    public void Maps_under_older_keys_are_found_and_written_under_the_newest()
    {
        var keys = new BindingKeys("InputBindings");
        var pad = Connect("Pad");
        var map = new ControllerMap(ControllerType.Joystick, categoryId: 0, layoutId: 0);
        map.CreateElementMap(new((int)InputAction.Play, (int)PadButton.Home));
        var old = keys.ControllerMap(Player, pad.Identifier, 0, 0, duplicate: 0, version: 1);
        Assert.EndsWith($"|hardwareIdentifier=Pad|hardwareGuid={pad.Identifier.HardwareTypeGuid}|duplicate=0", old);
        ZRPreferences.SetString(old, map.ToXml());
        Store.LoadPlayerData(Player.Id);
        // Loading finds the map under the version 1 key; saving then writes it under the key that
        // BindingKeys gives without a version, which is where the last line looks.
        Store.SavePlayerData(Player.Id);
        Assert.Equal((int)PadButton.Home, ElementOf(pad, InputCategory.Default, InputAction.Play));
        Assert.Equal(map.ToXml(), ZRPreferences.GetString(keys.ControllerMap(Player, pad.Identifier, 0, 0, duplicate: 0)));
    }

    /// <summary>Without a storage nothing is kept, but for who had which pad when the game started.</summary>
    [Theory]
    [InlineData(ZRPreferencesBindingStore.StorageType.Preferences, true, false)]
    [InlineData(ZRPreferencesBindingStore.StorageType.ZRPreferences, false, true)]
    [InlineData(ZRPreferencesBindingStore.StorageType.None, false, false)]
    public void Each_platform_has_its_own_storage(ZRPreferencesBindingStore.StorageType storage, bool isInPreferences, bool isInSlot)
    {
        ((ZRPreferencesBindingStore)Store).PlatformStorageTypes.Standalone = storage;
        Connect("Pad");
        Store.Save();
        var key = new BindingKeys("InputBindings").JoystickCalibrationMap(Mapper.Joysticks[0].Identifier);
        Assert.Equal((isInPreferences, isInSlot), (SaveSystem.Instance.Preference(key, "").Exists, ZRPreferences.HasKey(key)));
        Mapper.Begin(Store);
        // Here the None case differs from the calibration above: it expects !false, so the
        // assignments are in ZRPreferences although the calibration is not.
        Assert.Equal(!isInPreferences, ZRPreferences.HasKey(new BindingKeys("InputBindings").ControllerAssignments));
    }

    [Fact]
    public void Erased_progress_leaves_the_keys_alone()
    {
        Rebind(Mapper.Keyboard, InputCategory.Default, InputAction.Play, (int)Key.X);
        Store.Save();
        Assert.True(SaveSystem.Instance.DeleteFile() && SaveSystem.Instance.DeleteBackupFile());
        Restart();
        Assert.Equal((int)Key.X, ElementOf(Mapper.Keyboard, InputCategory.Default, InputAction.Play));
    }

    [Theory]
    [InlineData("")]
    [InlineData("nonsense")]
    [InlineData("""{"players":[]}""")]
    [InlineData("""{"players":[{"id":0}]}""")]
    [InlineData("""{"players":[null]}""")]
    public void A_damaged_record_takes_no_controller_from_anybody(string record)
    {
        Connect("Pad");
        // From nothing at all to a list with a null player, the records break off at different
        // depths. Loading must leave the keyboard, the mouse and the one pad with the player.
        ZRPreferences.SetString(new BindingKeys("InputBindings").ControllerAssignments, record);
        Store.Load();
        Assert.Equal((true, true, 1), (Player.HasKeyboard, Player.HasMouse, Player.Joysticks.Count));
    }

    /// <summary>
    /// Three kinds of damage: XML that breaks off, the map of another controller type, and a number
    /// beyond the 2147483647 that an int can hold. In each case Play must be back on F.
    /// </summary>
    [Theory]
    [InlineData("<KeyboardMap")]
    [InlineData("<JoystickMap categoryId=\"0\" layoutId=\"0\"/>")]
    [InlineData(
        "<KeyboardMap categoryId=\"0\" layoutId=\"0\"><ActionElementMap actionId=\"4\" elementIdentifierId=\"99999999999\"/></KeyboardMap>"
    )]
    public void A_damaged_map_is_that_of_a_new_player(string map)
    {
        ZRPreferences.SetString(
            new BindingKeys("InputBindings").ControllerMap(Player, Mapper.Keyboard.Identifier, 0, 0, duplicate: 0),
            map
        );
        Store.Load();
        Assert.Equal((int)Key.F, ElementOf(Mapper.Keyboard, InputCategory.Default, InputAction.Play));
    }

    [Fact]
    public void Keys_and_actions_that_dont_exist_are_left_out()
    {
        var map = new ControllerMap(ControllerType.Keyboard, (int)InputCategory.Default, layoutId: 0);
        // Only the last pair has both an existing action and an existing key: 999 and -1 are no
        // keys, and 12 is no action. The check reads the same map object, so the others are gone
        // from it once AddMap has returned.
        foreach (var (action, key) in (ReadOnlySpan<(int, int)>)[(4, 999), (12, (int)Key.X), (4, -1), (4, (int)Key.X)])
            map.CreateElementMap(new(action, key));
        Player.AddMap(Mapper.Keyboard, map);
        Assert.Equal((4, (int)Key.X), Assert.Single(map.ElementMaps.Select(static own => (own.ActionId, own.ElementIdentifierId))));
    }

    [Fact]
    public void A_damaged_file_gives_the_usual_keys()
    {
        Rebind(Mapper.Keyboard, InputCategory.Default, InputAction.Play, (int)Key.X);
        Store.Save();
        // The pattern takes in every copy in the folder whose name begins this way, since one
        // readable copy could bring X back.
        foreach (var copy in Directory.GetFiles(folder, "ZRReservedGameSettings*"))
            File.WriteAllText(copy, "nonsense");
        Restart();
        Assert.Equal((int)Key.F, ElementOf(Mapper.Keyboard, InputCategory.Default, InputAction.Play));
    }

    /// <summary>
    /// Gives null if the map has no element for the action; the map itself must exist, or the call
    /// throws.
    /// </summary>
    private static int? ElementOf(Controller controller, InputCategory category, InputAction action) =>
        Player
            .GetMap(controller, (int)category, layoutId: 0)!
            .ElementMaps.FirstOrDefault(element => element.ActionId == (int)action)
            ?.ElementIdentifierId;

    private static void Rebind(Controller controller, InputCategory category, InputAction action, int element)
    {
        var map = Player.GetMap(controller, (int)category, layoutId: 0)!;
        // The element is replaced by its id, so the action must already have one, or First throws.
        map.ReplaceElementMap(map.ElementMaps.First(own => own.ActionId == (int)action).Id, new((int)action, element));
    }

    private Joystick Connect(string name)
    {
        world.Devices.Connect(new(name));
        // The new pad is taken to be the last in the list, once two steps have let the mapper
        // notice it.
        world.Step(2);
        return Mapper.Joysticks[^1];
    }

    private void Restart()
    {
        // Nothing is saved here; a test that wants its changes kept calls Save first.
        world.Dispose();
        world = new();
        Start();
    }

    private void Start()
    {
        // The folder is set before the world is entered, so that what is loaded on the way in
        // comes from it.
        world.Storage.Folder = folder;
        _ = world.Enter();
        ZRPreferencesBindingStore.Begin();
    }
}
