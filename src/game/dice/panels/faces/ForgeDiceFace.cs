namespace Ondrel;

/// <summary>Marks a flat face that was changed for good, or one without a die, which is about to be forged onto one.</summary>
public sealed class ForgeDiceFace : Component
{
    public void ToggleForgeDiceFace(Dice? dice, DiceFace face) =>
        Object.SetActive(dice is null || !dice.DiceTier.IsEnemy && face.KeepChanges);
}
