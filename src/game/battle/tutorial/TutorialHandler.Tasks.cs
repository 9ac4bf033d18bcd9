namespace Ondrel;

/// <summary>What the player is asked to do next. It is said only once it can be done, and stays in sight until it is done.</summary>
public sealed partial class TutorialHandler
{
    private const string ConvertTask = "TutorialConvertTask",
        RoomTask = "TutorialRoomTask",
        FreeTask = "TutorialFreeTask";

    /// <summary>Whoever else is speaking is heard out first.</summary>
    private readonly Queue<Action> toSay = [];
    private string? shownTask;
    private bool isComforted;

    private bool IsAnybodySpeakingInPassing =>
        new UnitDialogueGetter[] { bellKeeper, zavez, player }.Any(static speaker => speaker.UnitDialogue is { IsSpeakingInPassing: true });

    private static bool MustUseAny => Hand.Any(static die => die.ActionFace.MustUse);

    /// <summary>What the antiquarian's die shows would fill the player's meter, and a star can still prevent it.</summary>
    private bool IsHeartAtStake =>
        antiquarian.CorruptedAnimalActivation.BasicDiceInstance is { } die
        && PlayerCorruption.CurrentCorruption + PlayerCorruption.Foresee(die.ActionFace.ModifiedActionValue)
            >= PlayerCorruption.MaxCorruption
        && PlayerDiceHolder.Instance.IsAnyPurifyCorruptAction(corrupt: false);

    private string TaskAgainstHisDie => CanFreeHim ? FreeTask : RoomTask;

    /// <summary>With all stars of the dice and of the virtues that are lit.</summary>
    private bool CanFreeHim =>
        Hand.Concat<ActionInstance>(runesPanel.RunesPanelInitializer.Virtues.Where(static virtue => virtue.CanBeCast))
            .Where(static star => star.ActionFace.IsPurifyCorruptAction(corrupt: false))
            .Sum(static star => star.ActionFace.ModifiedActionValue) >= antiquarian.CorruptedAnimalCorruptionStats.CurrentCorruption;

    private string? FindTask() =>
        (corruptedAntiquarianPurifiedFirstTime, BattleTurn) switch
        {
            (false, 1) => FindTaskOfFirstBattle(),
            (true, 1) => FindTaskOfSecondBattle(),
            (true, 2) when CanConvert => ConvertTask,
            _ when IsHeartAtStake => TaskAgainstHisDie,
            (false, 2) => "TutorialPointing",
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
        : IsHeartAtStake ? TaskAgainstHisDie
        : "TutorialEndTurnTask";

    private void SpeakInTurn()
    {
        while (toSay.Count > 0 && !IsAnybodySpeakingInPassing)
            toSay.Dequeue()();
    }

    /// <summary>The bubble of the player's character would lie under the task, which comes back once that is read.</summary>
    private void MakeWayForPlayer()
    {
        if (shownTask is null || player.UnitDialogue is not { IsSpeakingInPassing: true })
            return;
        HideTask();
        toSay.Enqueue(UpdateTask);
    }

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
