using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Turns a die to the face that the player picks. Whatever else was cast along with it happens first.</summary>
public sealed class PrecisionAction : ChooseDiceAction
{
    private static readonly Curve DiceRotationAnimationCurve = Curve.Smooth((0, 0), (1, 1));

    /// <summary>Seconds in which the die turns, before it goes home.</summary>
    public float DiceRotationAnimationDuration { get; init; } = .5f;

    /// <summary>For trying dice out: the die that casts the action bursts.</summary>
    public bool PrecisionDiceDebug { get; init; }

    /// <summary>Leads on in place of the action, when the sands of time have kept the die that cast it.</summary>
    public Action? SandsOfTimePrecisionAction { get; set; }

    private static SandsOfTimeEffect Sands => PlayerEffectsList.Instance.SandsOfTimeEffect;

    private static DicePreviewPrecisionActionCanvas Panel => BattleReferences.Instance.PrecisionPanel!;

    /// <summary>The sands of time hold their throw back from now until the turned die is home.</summary>
    public void SetPrecisionActionPlayed() => Sands.PrecisionActionPlayed = true;

    /// <summary>The action needs no number, but a mod may give it one.</summary>
    public override int GetNonOverrideDiceToSelectAmount(ActionFace actionFace) => 1;

    public override void Cast(SceneObject? source)
    {
        if (PrecisionDiceDebug)
            BattleHandler.Instance.CastDie?.DestroyDiceDisposeAction();
        SetPrecisionActionPlayed();
        Queue.EnqueueAction(BeforePrecisionActionRoutine());
    }

    public void DiceFaceChosen(DiceFace diceFace)
    {
        var die = DiceList[0];
        die.RotateToDiceFace(diceFace, DiceRotationAnimationDuration, DiceRotationAnimationCurve);
        PlaySecondSFX();
        if (IsVFXEnabled())
            AttachVFX(die);
        RoutineHost.Instance.Run(DiceFaceChosenRoutine(die));
    }

    /// <summary>A copy of the goddess that has become an orb does not count as defeated, but its die is gone.</summary>
    private static bool IsInPlay(DiceInstance die) =>
        die.Object.IsActive
        && CurrentCorruptedAnimals.Instance.IsAnyEnemyActive()
        && (die.DiceOwnerEnum == DiceOwnerEnum.PLAYER || !die.ActionOwner!.Corruption.IsDefeated());

    /// <summary>Blows that were cast along with it are judged first. The queue waits, so that none of them gives control back.</summary>
    private IEnumerator BeforePrecisionActionRoutine()
    {
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption + 1);
        Queue.EnqueueAction(PrecisionActionRoutine());
    }

    private IEnumerator PrecisionActionRoutine()
    {
        if (DiceList is not [var die, ..] || !IsInPlay(die))
        {
            EndPrecision(goOn: null);
            yield break;
        }
        States.SetState(States.PrecisionActionState);
        yield return Wait.EndOfStep;
        PlaySFX();
        Panel.ShowDiceFaceChoosePanel(die, this);
        // A later step, such as a blessing's reroll, would give control back while the die is still held up.
        yield return Wait.Until(() => DiceList.Count == 0);
    }

    private IEnumerator DiceFaceChosenRoutine(DiceInstance die)
    {
        Panel.HideDiceFaceChoosePanel();
        yield return Wait.Seconds(DiceRotationAnimationDuration);
        die.DiceVisuals.SetDefaultLayer();
        SendHome([die], LeadOn);
    }

    private void LeadOn(DiceInstance die)
    {
        die.UpdateDiceFace(updateOutline: true);
        EndPrecision(ContinueWithQueueOrChoice);
    }

    /// <summary>A die that the sands have kept is thrown even if no face was picked, and its roll leads on.</summary>
    private void EndPrecision(Action? goOn)
    {
        ResetVariables();
        var sandsThrow = SandsOfTimePrecisionAction;
        SandsOfTimePrecisionAction = null;
        if (Sands.SandsOfTimeTriggered && sandsThrow is not null)
            sandsThrow();
        else
            goOn?.Invoke();
        Sands.PrecisionActionPlayed = false;
    }
}
