/*
 * Answers the omen's question whether to throw the hand again: Play judges the hand, and Press
 * waits, clicks and leaves. If the panel is put aside, only its unhide button is pressed, and the
 * answer is left to a later Play, which counts the hand anew.
 */
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>Throws a hand again in which more than a third of the dice corrupt.</summary>
internal sealed class BottledAuroraBot : ScreenBot
{
    private const int StepsToFade = 20;

    public static BottledAuroraOmenCanvas? Panel =>
        MiscOmensHandler.Instance.BottledAuroraOmenAction.IsHeld
            ? AssetsReference.Asset<BottledAuroraOmenData>(nameof(BottledAuroraOmenData)).Canvas
            : null;

    public static bool IsAsking => Panel is { IsAsking: true };

    public override bool IsUp => IsAsking;

    public static void Press(Gestures gestures, Button button)
    {
        gestures.Wait(StepsToFade);
        gestures.Click(button.Object);
        gestures.Leave();
    }

    public override void Play()
    {
        var panel = Panel!;
        var hand = PlayerDiceManager.Instance.GetAllDicesFromHand();
        // Multiplied, so that no integer division rounds: of five dice, one corrupting gives 3 > 5
        // and keeps the hand, two give 6 > 5.
        var isBad = hand.Count(static die => die.ActionFace.BattleAction is CorruptAction) * 3 > hand.Count;
        var answer = isBad ? panel.RerollButton : panel.CancelButton;
        Press(Gestures, panel.IsPutAside ? panel.UnhideButton : answer);
    }
}
