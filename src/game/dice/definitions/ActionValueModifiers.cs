namespace Ondrel;

/// <summary>What changes the values of somebody's dice: one modifier for each kind of action.</summary>
public static class ActionValueModifiers
{
    extension(List<ActionValueModifier> modifiers)
    {
        /// <summary>In place of the one before for the same kind.</summary>
        public void Set(ActionValueModifier modifier)
        {
            if (modifiers.Find(modifier.BattleActionInteractionEnum) is { } held)
                held.ActionValueModifierAmount = modifier.ActionValueModifierAmount;
            else
                modifiers.Add(modifier);
        }

        public ActionValueModifier? Find(BattleActionInteractionEnum kind) =>
            modifiers.Find(modifier => modifier.BattleActionInteractionEnum == kind);
    }
}
