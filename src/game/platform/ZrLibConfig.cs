namespace Ondrel;

/// <summary>What a game can tell its platform layer. Empty, everything has its usual place and name.</summary>
public readonly record struct ZrLibConfig
{
    /// <summary>The folder of the slots; none is the player's data folder.</summary>
    public string? CustomSaveDataPath { get; init; }

    public string? CustomSaveFileExtension { get; init; }

    public long SaveDataSize { get; init; }

    /// <summary>How many seconds a controller may be gone before the platform asks for it.</summary>
    public Func<int>? OnControllerDisconnectBeforeApplet { get; init; }

    /// <summary>The statistics that the platform may be told.</summary>
    public IReadOnlyList<string>? ValidStats { get; init; }
}
