namespace Ondrel;

/// <summary>Says how to begin, with the device that is in use.</summary>
public sealed class PressStartText : Component
{
    public const string PressStartID = "PressStart",
        PressAnyButtonID = "PressAnyButton";

    public Label PressStarText { get; set; } = null!;

    public void SetLocalizedText()
    {
        var texts = LocalizationManager.Instance;
        var hasPad = InputManager.Instance.IsJoystickBeingUsed;
        var press = hasPad ? texts.GetLocalizedString(PressAnyButtonID) : texts.GetLocalizedString("Click");
        PressStarText.Text = hasPad && LanguagesIndexes.IsCurrentLanguageJapanese ? press : texts.Format(PressStartID, press);
    }

    /// <summary>The stored language and controls are put in force as the scene starts, so this waits for the end of that step.</summary>
    protected override void Start()
    {
        if (LocalizationManager.Instance.LocalizationTableLoaded)
            this.InvokeAfterFrame(SetLocalizedText);
    }
}
