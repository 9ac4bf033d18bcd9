namespace Ondrel;

/// <summary>What the player is asked to do next. It is said only once it can be done, and stays in sight until it is done.</summary>
public sealed partial class TutorialHandler
{
    private const string ConvertTask = "TutorialConvertTask";

    private string? shownTask;
    private bool isComforted;

    private static bool MustUseAny => Hand.Any(static die => die.ActionFace.MustUse);

    private string? FindTask() =>
        (corruptedAntiquarianPurifiedFirstTime, BattleTurn) switch
        {
            (false, 1) => FindTaskOfFirstBattle(),
            (false, 2) => "TutorialPointing",
            (true, 1) => FindTaskOfSecondBattle(),
            (true, 2) when CanConvert => ConvertTask,
            _ => null,
        };

    private static string FindTaskOfFirstBattle()
    {
        var isWholeHandLeft = Hand.Count == Battles.TutorialDiceToDrawOnFirstTurnInventoryItems.Sum(static item => item.Amount);
        return isWholeHandLeft ? "TutorialFirstTask"
            : MustUseAny ? "TutorialMustUseTask"
            : "TutorialEndTurnTask";
    }

    private string FindTaskOfSecondBattle() =>
        IsAskingForVirtues ? "TutorialUseVirtues"
        : MustUseAny ? "TutorialSecondTask"
        : IsWaiting(TutorialBattles.PurifySlot) ? "TutorialVirtuesTask"
        : IsWaiting(TutorialBattles.DrawSlot) ? "TutorialDrawTask"
        : "TutorialEndTurnTask";

    private void UpdateTask()
    {
        if (isComforted)
            return;
        if (FindTask() is not { } task)
            HideTask();
        else if (task != shownTask)
        {
            shownTask = task;
            bellKeeper.UnitDialogue!.ShowDialogueBox(UnitDialogue.GetLocalizedDialogue(task));
            if (task == ConvertTask)
                GiveFocusTo(FreeVirtue);
        }
    }

    private void HideTask()
    {
        shownTask = null;
        bellKeeper.UnitDialogue!.HideDialogueBox();
    }
}
