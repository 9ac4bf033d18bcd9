namespace Ondrel;

/// <summary>Tells how the sentinels' dice are shown, whichever line it replaces.</summary>
public sealed class ClickOnShowDiceCustomDialogue : CustomDialogue
{
    private const string TouchID = "SentinelTutorialSeq1_3_1Touch";

    public override string GetCustomDialogue(string dialogueID) => UnitDialogue.GetLocalizedDialogue(TouchID);
}

/// <summary>Only the first line of its text.</summary>
public sealed class CompanionPreviewButtonSentinelShopCustomDialogue : CustomDialogue
{
    public override string GetCustomDialogue(string dialogueID) => UnitDialogue.GetLocalizedDialogue(dialogueID).Split('\n')[0];
}

/// <summary>Names the turns that a broken sentinel needs.</summary>
public sealed class RepairAfterXTurnsSentinelShopCustomDialogue : CustomDialogue
{
    private const int Turns = 3;

    public override string GetCustomDialogue(string dialogueID) => SmartText.Format(UnitDialogue.GetLocalizedDialogue(dialogueID), Turns);
}

/// <summary>Names the gesture that opens a die.</summary>
public sealed class DicePreviewCustomDialogue : CustomDialogue
{
    private const string TouchHoldID = "TouchHold",
        TouchHoldWithImperativeID = "TouchHoldWithUpperCaseAndImperative";

    /// <summary>The line asks the player to do it now.</summary>
    public bool Imperative { get; init; }

    public override string GetCustomDialogue(string dialogueID) =>
        SmartText.PlainFormat(
            UnitDialogue.GetLocalizedDialogue(dialogueID),
            UnitDialogue.GetLocalizedDialogue(Imperative ? TouchHoldWithImperativeID : TouchHoldID)
        );
}
