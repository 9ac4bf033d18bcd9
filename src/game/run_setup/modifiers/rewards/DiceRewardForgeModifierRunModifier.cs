namespace Ondrel;

/// <summary>In the order in which they change a die.</summary>
public enum DiceRewardForgeModifierRunModifierType
{
    FATALJIX,
    DICESMITHFEVER,
}

/// <summary>Every die that a reward hands out has been at the forge.</summary>
public sealed class DiceRewardForgeModifierRunModifier : RunModifier
{
    public required DiceRewardForgeModifier DiceRewardForgeModifier { get; init; }

    public DiceRewardForgeModifierRunModifierType DiceRewardForgeModifierRunModifierType { get; init; }

    public override void Initialize()
    {
        if (DiceRewardForgeModifierRunModifierType == DiceRewardForgeModifierRunModifierType.FATALJIX)
            Hooks.FatalJinxDiceRewardForgeModifier.Add(DiceRewardForgeModifier);
        else if (DiceRewardForgeModifierRunModifierType == DiceRewardForgeModifierRunModifierType.DICESMITHFEVER)
            Hooks.DicesmithFeverDiceRewardForgeModifier.Add(DiceRewardForgeModifier);
    }
}
