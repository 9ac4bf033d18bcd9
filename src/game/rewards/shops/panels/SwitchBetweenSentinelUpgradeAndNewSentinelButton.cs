/*
 * Keeps the sentinel shop's page button in step with the page on screen. Add builds the button,
 * finds its parts and starts it on the new sentinels. A click only raises the event in
 * ShopChannels and refreshes the tooltip; turning the page means setting AreUpgradesShown, whose
 * setter updates everything that depends on it.
 */
namespace Ondrel;

/// <summary>Turns the sentinel shop's page. It is named after the page that it leads to.</summary>
public sealed class SwitchBetweenSentinelUpgradeAndNewSentinelButton : Component
{
    private const string NewSentinelIcon = "icons/gear",
        SentinelUpgradeIcon = "icons/uplift";

    private LocalizedLabel buttonText = null!;
    private Image buttonIconImage = null!;
    private MouseOverButtons mouseOverButtons = null!;
    private SceneObject shuffleSentinelButton = null!,
        upgradeNote = null!;

    /// <summary>The upgrades are on the screen. Else the new sentinels are, which can be shuffled.</summary>
    public bool AreUpgradesShown
    {
        get;
        set
        {
            field = value;
            // The button describes the other page: while the upgrades are shown it offers the new
            // sentinels, and the reverse. The text, icon and tooltip below all follow this choice.
            var description = value ? NewSentinelButton : SentinelUpgradeButton;
            buttonText.Key = description.ButtonName + "_N";
            buttonIconImage.Sprite = Gallery.Shared.Find(value ? NewSentinelIcon : SentinelUpgradeIcon);
            mouseOverButtons.ButtonDescriptionData = description;
            shuffleSentinelButton.SetActive(!value);
            upgradeNote.SetActive(value);
        }
    }

    private static ButtonDescriptionData NewSentinelButton => AssetsReference.Asset<ButtonDescriptionData>();

    private static ButtonDescriptionData SentinelUpgradeButton => AssetsReference.Asset<ButtonDescriptionData>();

    public static SwitchBetweenSentinelUpgradeAndNewSentinelButton Add(
        Box place,
        SceneObject shuffleSentinelButton,
        SceneObject upgradeNote
    )
    {
        var pressed = ShopChannels.Current.OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed;
        var button = place.Button(SentinelUpgradeButton.ButtonName + "_N", pressed.Raise).WithIcon(SentinelUpgradeIcon);
        var it = button.Object.Add<SwitchBetweenSentinelUpgradeAndNewSentinelButton>();
        it.buttonText = button.Object.GetBelow<LocalizedLabel>(withInactive: true)!;
        // Takes the last child for the icon, so anything appended to the button before this line
        // would be picked instead.
        it.buttonIconImage = button.Object.Children[^1].Get<Image>()!;
        it.mouseOverButtons = button.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
        it.shuffleSentinelButton = shuffleSentinelButton;
        it.upgradeNote = upgradeNote;
        // Runs the setter once for a consistent start. It has to come after the fields above are
        // filled, since the setter uses them all.
        it.AreUpgradesShown = false;
        button.OnClick.Add(it.mouseOverButtons.RefreshTooltip);
        return it;
    }
}
