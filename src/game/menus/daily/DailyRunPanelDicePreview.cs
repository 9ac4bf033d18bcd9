/*
 * Keeps IsOnDicePreview in step with showing and hiding a die. Showing one also gives the pad's
 * lead to this preview, and a later change of the glyphs gives or withdraws that lead, but only
 * while a die is shown.
 */
namespace Ondrel;

/// <summary>Steps through the day's dice, and takes the focus of the screen below along.</summary>
public sealed class DailyRunPanelDicePreview : RunStatsDicePreviewCanvas
{
    public bool IsOnDicePreview { get; private set; }

    private static InputManager Input => InputManager.Instance;

    public override void OnShowDicePreview(Dice dice)
    {
        base.OnShowDicePreview(dice);
        IsOnDicePreview = true;
        Input.Lead<RunstatsDicePreviewJoystickInput>(lead => lead.Initialize(this));
    }

    public override void OnHideDicePreview()
    {
        base.OnHideDicePreview();
        IsOnDicePreview = false;
    }

    public override void OnSelectDiceItem(DiceItem diceItem)
    {
        // Only a die of the day's pool knows its canvas; for another item the cast yields null and
        // the canvas isn't told.
        base.OnSelectDiceItem(diceItem);
        (diceItem as DailyRunDiceItem)?.DailyRunCanvas.SetNewDiceZoomable(diceItem);
    }

    public override void OnToggleRunStatsDicePreviewInstanceJoystickGlyphs(bool value)
    {
        base.OnToggleRunStatsDicePreviewInstanceJoystickGlyphs(value);
        if (!IsOnDicePreview)
            return;
        if (Input.IsJoystickBeingUsed)
            Input.Lead<RunstatsDicePreviewJoystickInput>(lead => lead.Initialize(this));
        else
            Input.Navigation<RunstatsDicePreviewJoystickInput>().Disable();
    }
}
