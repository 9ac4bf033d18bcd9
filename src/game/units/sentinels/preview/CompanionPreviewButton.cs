/*
 * Asks for the preview panel through a channel when the button is pressed, and does nothing while
 * the run has no sentinels. Waking connects the press, sets the hover description and registers
 * the button's transform with the battle references.
 */
namespace Ondrel;

/// <summary>The button in the top bar that lays out the run's sentinels.</summary>
public sealed class CompanionPreviewButton : Component
{
    public void CompanionPreviewButtonPressed()
    {
        if (CurrentCompanions.Instance.HasCompanions)
            CompanionChannels.Current.OnInitializeCompanionPreviewPanel.Raise();
    }

    protected override void Wake()
    {
        Object.When(Object.Get<Button>()!.OnClick, CompanionPreviewButtonPressed);
        Object.Add<MouseOverButtons>(static hover =>
            hover.ButtonDescriptionData = hover.World.Assets.Find<ButtonDescriptionData>("SentinelsButton")
        );
        BattleReferences.Instance.CompanionPreviewButton.Set(Transform);
    }
}
