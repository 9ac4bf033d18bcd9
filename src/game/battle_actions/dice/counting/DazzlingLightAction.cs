/*
 * Purifies the chosen target, and then by the number of confusing actions in the hand, whose
 * values it doubles beforehand. CastTargetAmount fixes the count, and Double changes only values.
 * As the actions keep their type, another cast counts them again: a 3 becomes 6, then 12.
 */
namespace Ondrel.BattleActions;

/// <summary>Purifies by the confusing actions in the hand, and doubles them.</summary>
public sealed class DazzlingLightAction : DiceOnHandBasedPurifyAction
{
    /// <summary>For the chosen target.</summary>
    public PurifyAction SecondPurifyAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new DazzlingLightCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        var purifyAmount = GetPurifyAmount(amount);
        foreach (var die in Hand.Where(die => die.ActionFace.CountActions(Counts) > 0))
            Double(die);
        ShowOn(target);
        SecondPurifyAction.CastTargetAmount(target, amount, source);
        PurifyByCount(purifyAmount, source);
    }

    protected override bool Counts(BattleAction? action) => action is ConfuseAction;

    private void Double(DiceInstance die)
    {
        var face = die.ActionFace;
        if (Counts(face.BattleAction))
            face.ActionValue *= 2;
        // The second action is doubled on its own and only while enabled, so a face may have one
        // or both values changed.
        if (face.EnableSecondAction && Counts(face.SecondBattleAction))
            face.SecondActionValue *= 2;
        ShowChange(die, IsSecondVFXEnabled() ? GetSecondVFX(die.Transform.Position) : null);
    }
}
