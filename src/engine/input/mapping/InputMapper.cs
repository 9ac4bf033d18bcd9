namespace Ondrel.Engine;

/// <summary>
/// Stands between the devices and what a game has its players do: who has which controller, and what each key, button or
/// axis is bound to. All of it can change while the game runs.
/// </summary>
public sealed class InputMapper
{
    private readonly List<Joystick> joysticks = [];

    public InputMapper(Devices devices, InputDefinition definition)
    {
        Definition = definition;
        Keyboard = new(devices);
        Mouse = new(devices);
        Players = [.. definition.Players.Select(player => new InputPlayer(this, player))];
        // The first one is the system.
        var first = Players[1];
        first.HasKeyboard = true;
        first.HasMouse = true;
        foreach (var pad in devices.Pads)
            Connect(pad);
        devices.PadConnected += Connect;
        devices.PadLeaving += Disconnect;
    }

    /// <summary>The controller's maps are the defaults until somebody who listens has put others in their place.</summary>
    public event Action<Controller>? ControllerConnected;

    /// <summary>The controller is about to go, and its bindings with it.</summary>
    public event Action<Controller>? ControllerPreDisconnect;

    public event Action<Controller>? ControllerDisconnected;

    public InputDefinition Definition { get; }

    public IReadOnlyList<InputPlayer> Players { get; }

    public KeyboardController Keyboard { get; }

    public MouseController Mouse { get; }

    public IReadOnlyList<Joystick> Joysticks => joysticks;

    public UserDataStore? DataStore { get; private set; }

    /// <summary>From now on the store hears of controllers that come and go.</summary>
    public void Begin(UserDataStore store)
    {
        DataStore = store;
        ControllerConnected += store.OnControllerConnected;
        ControllerPreDisconnect += store.OnControllerPreDisconnect;
        ControllerDisconnected += store.OnControllerDisconnected;
        store.OnInitialize();
    }

    public InputPlayer? GetPlayer(int id) => Players.FirstOrDefault(player => player.Id == id);

    public Joystick? GetJoystick(int id) => joysticks.Find(joystick => joystick.Id == id);

    public Controller? GetController(ControllerType type, int id) =>
        type switch
        {
            ControllerType.Keyboard when id == Keyboard.Id => Keyboard,
            ControllerType.Mouse when id == Mouse.Id => Mouse,
            ControllerType.Joystick => GetJoystick(id),
            _ => null,
        };

    public Controller? GetController(ControllerIdentifier identifier) =>
        identifier == Keyboard.Identifier ? Keyboard
        : identifier == Mouse.Identifier ? Mouse
        : joysticks.Find(joystick => joystick.Identifier == identifier);

    /// <summary>Gives each pad that nobody has to the player with the fewest.</summary>
    public void AutoAssignJoysticks()
    {
        foreach (var joystick in joysticks)
            if (!Players.Any(player => player.Holds(joystick)))
                Players.Skip(1).MinBy(static player => player.Joysticks.Count)?.AddController(joystick);
    }

    private void Connect(Pad pad)
    {
        var id = 0;
        while (GetJoystick(id) is not null)
            id++;
        var number = 0;
        while (joysticks.Exists(other => other.Identifier.DeviceInstanceGuid == Joystick.InstanceGuidOf(pad.Name, number)))
            number++;
        var joystick = new Joystick(pad, id, number);
        joysticks.Add(joystick);
        if (Definition.AutoAssignJoysticks)
            AutoAssignJoysticks();
        ControllerConnected?.Invoke(joystick);
    }

    private void Disconnect(Pad pad)
    {
        if (joysticks.Find(joystick => joystick.Pad == pad) is not { } gone)
            return;
        ControllerPreDisconnect?.Invoke(gone);
        joysticks.Remove(gone);
        foreach (var player in Players)
            player.Forget(gone);
        ControllerDisconnected?.Invoke(gone);
    }
}
