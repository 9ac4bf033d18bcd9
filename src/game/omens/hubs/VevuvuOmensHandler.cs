namespace Ondrel;

/// <summary>The hub for Vevuvu's blessings: converted and enhanced dice.</summary>
public sealed class VevuvuOmensHandler : OmensHandler
{
    public static VevuvuOmensHandler Instance => OmenHubs.Current.Vevuvu;

    public List<Action<IReadOnlyList<DiceInstance>>> OnPlayerConvertOmenActions { get; } = [];

    public List<Action<IReadOnlyList<DiceInstanceEnhanced>>> OnPlayerEnhanceOmenActions { get; } = [];

    /// <summary>What the value that a die is enhanced to is multiplied by.</summary>
    public Func<DiceInstance, int>? LunarSingularityOmenAction { get; set; }

    public void ActivateConvertOmens(IReadOnlyList<DiceInstance> diceInstances) => Call(OnPlayerConvertOmenActions, diceInstances);

    public void ActivateEnhanceOmens(IReadOnlyList<DiceInstanceEnhanced> diceInstancesEnhanced) =>
        Call(OnPlayerEnhanceOmenActions, diceInstancesEnhanced);

    public int IsLunarSingularityActiveGetMultiplier(DiceInstance diceInstance) => LunarSingularityOmenAction?.Invoke(diceInstance) ?? 1;

    /// <summary>A die with the values that it had before.</summary>
    public sealed record DiceInstanceEnhanced(DiceInstance DiceInstance, int OriginalActionValue, int OriginalSecondActionValue);
}
