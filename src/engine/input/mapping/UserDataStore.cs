namespace Ondrel.Engine;

/// <summary>Keeps what a player has made of the controls from one start of the game to the next. The mapper says when.</summary>
public abstract class UserDataStore : Component
{
    public abstract void Save();

    public abstract void SaveControllerData(int playerId, ControllerType controllerType, int controllerId);

    public abstract void SaveControllerData(ControllerType controllerType, int controllerId);

    public abstract void SavePlayerData(int playerId);

    public abstract void SaveInputBehavior(int playerId, int behaviorId);

    public abstract void Load();

    public abstract void LoadControllerData(int playerId, ControllerType controllerType, int controllerId);

    public abstract void LoadControllerData(ControllerType controllerType, int controllerId);

    public abstract void LoadPlayerData(int playerId);

    public abstract void LoadInputBehavior(int playerId, int behaviorId);

    public abstract void SaveControllerMap(int playerId, ControllerMap? controllerMap);

    /// <summary>The stored map, if there is one.</summary>
    public abstract ControllerMap? LoadControllerMap(int playerId, ControllerIdentifier controller, int categoryId, int layoutId);

    protected internal abstract void OnInitialize();

    protected internal abstract void OnControllerConnected(Controller controller);

    protected internal abstract void OnControllerDisconnected(Controller controller);

    protected internal abstract void OnControllerPreDisconnect(Controller controller);
}
