/*
 * Shows the choice between rerolling and keeping the drawn hand, and holds the draw until one is
 * picked. Add builds two screens, the question and a small one with the button that leads back to
 * it. OnShowBottledAuroraCanvas opens the question, ToggleBottleAuroraCanvas switches between the
 * screens, and both answers end in Answer, which lets the draw go on. IsAsking guards these steps,
 * so that clicks outside an open question do nothing.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Asks whether the hand is thrown again. The question can be put aside to see the battle, and stays open meanwhile.</summary>
public sealed class BottledAuroraOmenCanvas : Component
{
    /// <summary>
    /// Both are set in Add, so a canvas must be created through it.
    /// </summary>
    private Screen question = null!,
        aside = null!;

    public Button RerollButton { get; private set; } = null!;

    public Button CancelButton { get; private set; } = null!;

    public Button HideButton { get; private set; } = null!;

    public Button UnhideButton { get; private set; } = null!;

    /// <summary>From the draw until the player has answered.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>
    /// Derived from the question screen, so it needs no flag of its own: still asking, but the
    /// question is closed.
    /// </summary>
    public bool IsPutAside => IsAsking && !question.IsOpen;

    public static BottledAuroraOmenCanvas Add()
    {
        var question = Screen.Over("BottledAurora", Layers.Precision);
        var canvas = question.Object.Add<BottledAuroraOmenCanvas>();
        canvas.question = question;
        var panel = question.Panel(700);
        // In the sky, so that the player sees the enemies and their dice while choosing.
        panel.Rect.AnchoredPosition += new Vector2(0, 330);
        panel.Head("BottledAurora_N");
        var answers = panel.Row();
        canvas.RerollButton = answers.Button("RerollHand", canvas.RerollHandButtonPressed, isPrimary: true);
        canvas.CancelButton = answers.Button("KeepHand", canvas.CancelButtonPressed);
        canvas.HideButton = question.Around(960, 380, 360, 60).Button("SeeBattle", canvas.HideButtonPressed);
        canvas.aside = Screen.Over("BottledAuroraAside", Layers.Precision, question.Object);
        canvas.aside.Transform.LocalScale = Vector3.One;
        canvas.UnhideButton = canvas.aside.Around(960, 380, 360, 60).Button("BackToDice", canvas.UnhideButtonPressed, isPrimary: true);
        canvas.Object.When(OmenChannels.Current.OnShowBottledAuroraCanvas, canvas.OnShowBottledAuroraCanvas);
        return canvas;
    }

    /// <summary>
    /// Raised through OmenChannels. The canvas is handed to the joystick input, so that a pad can
    /// drive the same choice.
    /// </summary>
    public void OnShowBottledAuroraCanvas()
    {
        IsAsking = true;
        question.Open();
        InputManager.Instance.Lead<BottledAuroraOmenJoystickInput>(lead => lead.Initialize(this));
        ShowPrompts();
    }

    /// <summary>
    /// Passes the continuation on without running it; Answer decides whether it still may run.
    /// </summary>
    public void RerollHandButtonPressed() => Answer(RerollAction.Plain.RerollHandOmenCast);

    public void CancelButtonPressed() => Answer(GameStateManager.Instance.DrawDiceState.BottledAuroraCanceled);

    public void HideButtonPressed() => ToggleBottleAuroraCanvas(show: false);

    public void UnhideButtonPressed() => ToggleBottleAuroraCanvas(show: true);

    public void ToggleBottleAuroraCanvas(bool show)
    {
        // Lets only real changes through: hiding needs an open question, showing needs one that
        // was put aside. A repeated hide finds false against true and returns.
        if (!IsAsking || show != IsPutAside)
            return;
        if (show)
        {
            aside.Close();
            question.Open();
            ShowPrompts();
            return;
        }
        question.Close();
        // With a joystick the button for coming back is not shown, so the way back must come from
        // the input side through this method.
        if (!InputManager.Instance.IsJoystickBeingUsed)
            aside.Open();
    }

    /// <summary>
    /// Called at each opening of the question, since the glyph panel matters only to joystick
    /// players.
    /// </summary>
    private static void ShowPrompts()
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            PromptChannels.Current.OnShowHideGlyphPanel.Raise();
    }

    /// <summary>A second click while the panel fades must not lead the draw on twice.</summary>
    private void Answer(Action goOn)
    {
        if (!IsAsking)
            return;
        // Cleared before goOn runs, so that a further press during the continuation or the fade is
        // turned away above.
        IsAsking = false;
        goOn();
        question.Close();
    }
}
