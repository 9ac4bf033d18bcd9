namespace Ondrel;

/// <summary>On which enemies are called into a battle that is already fought.</summary>
public sealed class MinionChannels
{
    public static MinionChannels Current => World.Current.Get<MinionChannels>();

    /// <summary>Who could come; how many do depends on the room.</summary>
    public ListCorruptedAnimalDataEvent OnSpawnMinions { get; } = new();

    /// <summary>What is seen where the next ones appear.</summary>
    public TemplateEvent OnSpawnMinionVFX { get; } = new();
}
