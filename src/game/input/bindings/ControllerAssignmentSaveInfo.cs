namespace Ondrel;

/// <summary>Which controllers belonged to whom when the game was last played.</summary>
public sealed class ControllerAssignmentSaveInfo
{
    public List<PlayerInfo> Players { get; init; } = [];

    public PlayerInfo? FindPlayer(int playerId) => Players.Find(player => player.Id == playerId);

    /// <summary>All must be there: a player who seems to have no keyboard could not play.</summary>
    public sealed class PlayerInfo
    {
        public required int Id { get; init; }

        public required bool HasKeyboard { get; init; }

        public required bool HasMouse { get; init; }

        public required List<JoystickInfo> Joysticks { get; init; }
    }

    public sealed class JoystickInfo
    {
        public Guid InstanceGuid { get; init; }

        public string HardwareIdentifier { get; init; } = "";

        public int Id { get; init; }
    }
}
