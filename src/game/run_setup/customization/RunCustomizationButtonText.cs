namespace Ondrel;

/// <summary>Keeps the name of its label's button a secret until the goddess has been beaten.</summary>
public sealed class RunCustomizationButtonText : Component
{
    private Label Label => Object.Get<Label>()!;

    public void CheckShowQuestionMarkBeforeDefeatingOndrel(string localizedText)
    {
        if (SaveSystem.Instance.IsOndrelLevelTwoUnlockedOnVevuvu())
            Label.Text = localizedText;
        else
            this.InvokeAfterFrame(() => Label.Text = LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes());
    }
}
