namespace Ondrel;

/// <summary>The hub for Vevuvu's blessings: converted and enhanced dice.</summary>
public sealed class VevuvuOmensHandler
{
    public static VevuvuOmensHandler Instance => OmenHubs.Current.Vevuvu;

    public Hook<Action<IReadOnlyList<DiceInstance>>> OnPlayerConvertOmenActions { get; } = new();

    public Hook<Action<IReadOnlyList<DiceInstanceEnhanced>>> OnPlayerEnhanceOmenActions { get; } = new();

    /// <summary>To which value a die is enhanced.</summary>
    public Hook<Func<int, DiceInstance, int>> LunarSingularityOmenAction { get; } = new();

    /// <summary>A die with the values that it had before.</summary>
    public sealed record DiceInstanceEnhanced(DiceInstance DiceInstance, int OriginalActionValue, int OriginalSecondActionValue);
}
