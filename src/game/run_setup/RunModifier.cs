namespace Ondrel;

/// <summary>Something that the player has chosen to be different in a run.</summary>
public class RunModifier : DataAsset
{
    public int RunModifierVariableAmount { get; init; }
}

/// <summary>Enemies begin with less corruption, and are reinforced for it.</summary>
public sealed class GrimExchangeRunModifier : RunModifier
{
    /// <summary>A share of what they begin with, less than zero.</summary>
    public float LoseCorruptionPercentage { get; init; }

    public float ApplyReinforcedPercentage { get; init; }

    /// <summary>What the enemies of this battle are still to get.</summary>
    public List<ReinforcedAmount> ReinforcedAmounts { get; } = [];

    /// <summary>One who has no end is reinforced every turn instead.</summary>
    public void VoidsmithBattle(SceneObject voidsmith) { }

    public sealed record ReinforcedAmount(SceneObject Enemy, int Amount);
}
