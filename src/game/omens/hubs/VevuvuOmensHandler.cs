namespace Ondrel;

/// <summary>Asked for the blessings of the owl.</summary>
public sealed class VevuvuOmensHandler
{
    public static VevuvuOmensHandler Instance => World.Current.Get<VevuvuOmensHandler>();

    public void ActivateConvertOmens(IReadOnlyList<DiceInstance> diceInstances) { }

    public void ActivateEnhanceOmens(IReadOnlyList<DiceInstanceEnhanced> diceInstancesEnhanced) { }

    /// <summary>What the value that a die is enhanced to is multiplied by.</summary>
    public int IsLunarSingularityActiveGetMultiplier(DiceInstance diceInstance) => 1;

    /// <summary>A die with the values that it had before.</summary>
    public sealed record DiceInstanceEnhanced(DiceInstance DiceInstance, int OriginalActionValue, int OriginalSecondActionValue);
}
