namespace Ondrel.BattleActions;

/// <summary>
/// Purifies by the number of actions of one kind that the hand shows. It is aimed like any other action: no dice are chosen.
/// </summary>
public abstract class DiceOnHandBasedPurifyAction : ChooseDiceAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public OmenLogic TargetToPurifyLogic { get; init; } = null!;

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    protected int CountedActions => Hand.Sum(die => die.ActionFace.CountActions(Counts));

    public virtual int GetPurifyAmount(int amount) => amount * CountedActions;

    protected abstract bool Counts(BattleAction? action);

    protected void PurifyByCount(int purifyAmount, SceneObject? source)
    {
        if (purifyAmount > 0)
            TargetToPurifyLogic.ActivateOmen(PurifyAction, purifyAmount, source: source);
    }

    /// <summary>A die of the hand shows its new face, under the visual effect if there is one.</summary>
    protected static void ShowChange(DiceInstance die, SceneObject? visual)
    {
        if (visual is not null)
            die.Carry(visual);
        die.UpdateDiceFace(updateOutline: true);
    }
}
