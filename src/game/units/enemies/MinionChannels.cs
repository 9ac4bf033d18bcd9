namespace Ondrel;

/// <summary>On which enemies are called into a battle that is already fought.</summary>
public sealed class MinionChannels
{
    public static MinionChannels Current => World.Current.Get<MinionChannels>();

    /// <summary>Who could come; how many do depends on the room.</summary>
    public ListCorruptedAnimalDataEvent OnSpawnMinions { get; } = new();

    /// <summary>The assembler is about to build new ones.</summary>
    public VoidEvent OnSpawnSentinels { get; } = new();

    /// <summary>Exactly who comes.</summary>
    public ListCorruptedAnimalDataEvent OnSpawnMinionsUsingMinionsListWithoutModifications { get; } = new();

    /// <summary>Seconds that the battle waits once the next ones have come.</summary>
    public FloatEvent OnOverrideSpawnMinionsFinalDelay { get; } = new();

    /// <summary>Seconds between their visual and the next ones themselves.</summary>
    public FloatEvent OnOverrideSpawnMinionDelayWithVFX { get; } = new();

    /// <summary>What is seen where the next ones appear.</summary>
    public TemplateEvent OnSpawnMinionVFX { get; } = new();
}
