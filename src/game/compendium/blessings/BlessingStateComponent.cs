/*
 * Builds and fills one cell of the blessings' grids. Template runs Build once for a new cell,
 * which makes the icon and the two marks; Initialize then needs those parts to show a blessing's
 * state. A cell bears at most one mark, and none once its blessing is discovered.
 */
namespace Ondrel;

/// <summary>A blessing's cell in the compendium: its picture, or only its shadow under a question mark or a lock.</summary>
public sealed class BlessingStateComponent : ZoomableInstance
{
    private static readonly Color Shadow = new(0, 0, 0, .55f);

    private Label questionMark = null!;
    private Image lockedImage = null!;

    public static Template Template { get; } =
        new(nameof(BlessingStateComponent), static cell => cell.Add<BlessingStateComponent>().Build()) { IsRect = true };

    public OmenInstanceCompendium OmenInstanceCompendium { get; private set; } = null!;

    public void Initialize(OmenData data)
    {
        var state = data.CompendiumItemState;
        var icon = OmenInstanceCompendium;
        icon.Initialize(data);
        icon.ToggleOmenCounter(toggle: false);
        icon.SetButtonDescriptionData(CompendiumItem.DescriptionOf(state));
        // Black at .55 opacity leaves only the outline of the picture. A discovered blessing keeps
        // the colour it has.
        if (state != CompendiumItemState.Discovered)
            icon.OmenImage.Color = Shadow;
        questionMark.Enabled = state == CompendiumItemState.Undiscovered;
        lockedImage.Enabled = state == CompendiumItemState.Locked;
    }

    private void Build()
    {
        var icon = Object.NewRect("Blessing", 0, 0).Stretch().Object;
        // The flag is set in the callback of Add, ahead of the icon's own Build.
        OmenInstanceCompendium = icon.Add<OmenInstanceCompendium>(static omen => omen.Compendium = true);
        OmenInstanceCompendium.Build();
        icon.NewControl<FocusSpot>();
        questionMark = icon.NewLabel("?", 0, 0, 48, 48, TextSizes.Head).Bold();
        questionMark.Color = Colors.Unknown;
        lockedImage = icon.NewPicture("controls/lock");
    }
}
