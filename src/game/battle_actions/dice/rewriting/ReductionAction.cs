namespace Ondrel.BattleActions;

/// <summary>Lowers what dice corrupt to a fixed value, and purifies by what it has taken away.</summary>
public class ReductionAction : ChooseCorruptPurifyDieAction
{
    public int FinalValue { get; init; }

    /// <summary>The kind of modifier that the faces lose.</summary>
    public BattleActionInteractionEnum BattleActionInteractionEnum { get; init; }

    public PurifyAction PurifyAction { get; init; } = null!;

    public OmenLogic TargetToPurifyLogic { get; init; } = null!;

    public int PurificationMultiplier { get; init; } = 1;

    /// <summary>The owner of each die is purified by what that die has lost.</summary>
    public bool PurificationToPickedDice { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ReductionCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    /// <summary>Without a choice it waits until the cast die has left the hand.</summary>
    public override void Cast(SceneObject? source)
    {
        if (DiceList.Count > 0)
            DefaultCast(target: null, source);
        else
            RoutineHost.Instance.InvokeAfterFrame(() => DefaultCast(target: null, source));
    }

    public override void CastTarget(SceneObject target, SceneObject? source) => DefaultCast(target, source);

    private void DefaultCast(SceneObject? target, SceneObject? source)
    {
        var areChosen = DiceList.Count > 0;
        var total = 0;
        foreach (var die in (areChosen ? DiceList : Hand).ToArray())
        {
            var difference = Reduce(die);
            if (PurificationToPickedDice)
                Purify(difference, die.ActionOwner, source);
            else
                total += difference;
        }
        SpawnSecondVFXOnPlayerPosition();
        PlaySFXIfVFXEnabled();
        Purify(total, target, source);
        if (areChosen)
            SendHome(DiceList);
        EndAction();
        ResetVariables();
    }

    /// <summary>Answers what the face has lost. Its new value is locked, so that Doom doesn't raise it again.</summary>
    private int Reduce(DiceInstance die)
    {
        var face = die.ActionFace;
        var first = face is { BattleAction: CorruptAction, ActionValue: >= 0 };
        var second = face is { ActiveSecondAction: CorruptAction, SecondActionValue: >= 0 };
        var difference = 0;
        if (first)
        {
            face.SetActionModifierLock(false);
            difference += face.ModifiedActionValue - FinalValue;
            face.ActionValue = FinalValue;
        }
        if (second)
        {
            face.SetSecondActionModifierLock(false);
            difference += face.SecondModifiedActionValue - FinalValue;
            face.SecondActionValue = FinalValue;
        }
        face.RemoveActionValueModifier(BattleActionInteractionEnum);
        if (first)
            face.SetActionModifierLock(true);
        if (second)
            face.SetSecondActionModifierLock(true);
        if (first || second)
            Redraw(die);
        return difference;
    }

    private void Purify(int difference, SceneObject? target, SceneObject? source)
    {
        if (difference > 0)
            TargetToPurifyLogic.ActivateOmen(PurifyAction, difference * PurificationMultiplier, target, source);
    }
}
