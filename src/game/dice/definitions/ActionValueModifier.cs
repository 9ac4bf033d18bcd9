namespace Ondrel;

/// <summary>Raises or lowers the value of every action of one kind for a while.</summary>
public sealed class ActionValueModifier(int actionValueModifierAmount, BattleActionInteractionEnum battleActionInteractionEnum)
{
    public int ActionValueModifierAmount { get; set; } = actionValueModifierAmount;

    public BattleActionInteractionEnum BattleActionInteractionEnum => battleActionInteractionEnum;
}
