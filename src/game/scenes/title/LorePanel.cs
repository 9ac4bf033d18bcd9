/*
 * Lays out the lore panel and hands each label, picture and button to the CharacterLorePanel
 * component that works with them. Add does this inside the component's own set-up callback and
 * passes the same box to one helper for each region: head, modifiers, level, topics, difficulty
 * ladders and buttons. Nothing here reads a character; only the two difficulty ladders are bound
 * to data while building. The screens behind the two side buttons are made on the first press and
 * then kept.
 */
namespace Ondrel.Scenes;

/// <summary>The look of the <see cref="CharacterLorePanel"/>. Places count from the panel's upper left corner.</summary>
public static class LorePanel
{
    private const int MostStars = 5,
        ModifierColumns = 6;

    /// <summary>
    /// Two ladders of 340 leave a gap of 16 within the width of 696. Change these together, as the
    /// right ladder is placed from the right edge.
    /// </summary>
    private const float Left = Gaps.Padding,
        Width = 696,
        LadderWidth = 340,
        ArrowSize = 52,
        ArrowReach = 112,
        ArrowY = 80;

    private static readonly Color Brown = Color.Hex("#7A4A2A");

    public static CharacterLorePanel Add(Screen screen, Action play)
    {
        var place = screen.At(1096, 48, 776, 976);
        return place.Object.Add<CharacterLorePanel>(panel =>
        {
            var box = place.At(0, 0, 776, 976).On("interface/panel", padding: default, Widgets.Overhang);
            AddHead(box, panel);
            // The negative offset reaches out of the panel to x 56 on the screen, since 1096 -
            // 1040 = 56. As a child of the panel's place, the block still appears and disappears
            // with the panel.
            AddModifiers(place.At(-1040, 612, ModifierColumns * ModifiersPanel.IconSize, 330), panel);
            panel.CharacterXPGaugePanel = AddLevel(box.At(Left, 164, Width, 48).Row(Gaps.Lines).Aligned(0, .5f));
            AddLeaf(box.At(Left, 214, Width, 348), panel);
            var ladders = DifficultyLevels.Instance;
            panel.AnomalyDifficultyLevelPanel = AddLadder(box, Left, ladders.AnomalyLevel);
            panel.OndrelDifficultyLevelPanel = AddLadder(box, Left + Width - LadderWidth, ladders.OndrelLevel);
            AddButtons(box, panel, play);
        });
    }

    private static void AddHead(Box box, CharacterLorePanel panel)
    {
        panel.CharacterIconPanel = CharacterIconPanel.Add(box.At(108, 104, 0, 0).Object, 0, 0, size: 112, isOnCharacterSelection: true);
        panel.NameText = box.At(200, 44, 344, 70).Value(size: TextSizes.Title).Bold().Gold().Left();
        panel.TitleText = box.At(202, 112, 360, 40).Value(size: TextSizes.Button).Soft().Left();
        box.At(566, 34, 170, 34).Text("Complexity", TextSizes.Small).Soft();
        // Five stars of 34 without a gap fill the 170 exactly, so a higher MostStars needs a
        // smaller size or a wider row.
        var stars = box.At(566, 70, 170, 36).Row(0);
        for (var star = 0; star < MostStars; star++)
            panel.ComplexityStars.Add(stars.Picture("icons/star", size: 34));
        var hearts = box.At(566, 112, 170, 40).Row(0);
        for (var heart = 0; heart < PlayerHearts.MostHearts; heart++)
            panel.Hearts.Add(hearts.Picture("icons/heal", size: 34).Object);
    }

    /// <summary>Below the portraits, where all of them have room.</summary>
    private static void AddModifiers(Box place, CharacterLorePanel panel)
    {
        var rows = place.Column(Gaps.Tight);
        panel.ModifiersBlock = rows.Object;
        rows.Text("Modifiers").Bold().Gold().Inked().Left();
        // Without a gap, six icons take up just the width that Add gave this block.
        panel.ModifiersGridLayoutGroup = rows.Grid(ModifierColumns, new(ModifiersPanel.IconSize), gap: 0).Object.Get<GridLayout>()!;
    }

    /// <summary>
    /// The three widths add up to 664, which leaves 32 of the row's 696 for its two gaps.
    /// </summary>
    private static CharacterXPGaugePanel AddLevel(Box row) =>
        row.Object.Add<CharacterXPGaugePanel>(gauge =>
        {
            gauge.CharacterLevelText = row.Value(size: TextSizes.Button).Bold().Left().Sized(width: 160);
            gauge.CharacterXPGauge = row.Gauge(width: 280);
            gauge.CharacterXPText = row.Value().Soft().Right().Sized(width: 224);
        });

    private static void AddLeaf(Box area, CharacterLorePanel panel)
    {
        var leaf = area.Leaf();
        (_, panel.ProfessionText) = Topic(0, "Profession");
        (panel.ZizadudavTopic, panel.ZizadudavText) = Topic(1, "Relic");
        (_, panel.PlanetText) = Topic(2, "Planet");
        // Its tooltip tells the name that only this game has for it.
        panel.ZizadudavTopic.Explained("ZizadudavTopic", surroundings: leaf.Object);
        panel.ZizadudavTopic.NewControl<FocusSpot>();
        // The topics end at 10 + 72 = 82, so the line runs right along their lower edge.
        leaf.At(32, 82, Width - 64, 2).Object.Add<Plain>(static rule => rule.Color = Brown.WithAlpha(.4f));
        panel.DescriptionText = leaf.At(32, 90, Width - 64, 242).Value().Left();

        (SceneObject Topic, Label Value) Topic(int column, string key)
        {
            const float width = (Width - 24) / 3;
            var topic = leaf.At(12 + column * width, 10, width, 72);
            topic.At(0, 0, width, 32).Text(key, TextSizes.Small).Color = Brown;
            return (topic.Object, topic.At(10, 30, width - 20, 38).Value().Bold());
        }
    }

    private static DifficultyLevelPanel AddLadder(Box page, float left, DifficultyLevel ladder)
    {
        const float middle = LadderWidth / 2;
        var well = page.At(left, 580, LadderWidth, 276).On("frame/well", padding: default);
        return well.Object.Add<DifficultyLevelPanel>(panel =>
        {
            panel.DifficultyLevel = ladder;
            panel.DifficultyLevelTitleText = well.At(12, 6, LadderWidth - 24, 38).Value().Bold().Gold();
            var locked = well.At(middle - 32, 100, 64, 72).Picture("controls/lock").Object;
            locked.Explained(ladder.Name + "Locked");
            locked.NewControl<FocusSpot>();
            panel.LockedImage = locked;

            // Holds all that belongs to an open ladder: stars, arrows, badge and description. One
            // entry in ObjectsToHideIfHidden therefore covers them together, while the title and
            // the lock hang on the well and are not hidden with it.
            var open = well.At(0, 0, LadderWidth, 276);
            // Where the ladder ends, a star keeps the arrow's place.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                open.At(middle + side * ArrowReach, ArrowY, 0, 0).Object.NewPicture("interface/button-star");
            panel.ObjectsToHideIfHidden = [open.Object];
            // Shares its middle with the star at side -1, at 170 - 112 = 58, and is added later so
            // that it covers the star while it is shown.
            panel.PreviousDifficultyLevelButton = Arrow(
                open,
                -ArrowReach,
                "frame/chevron-left",
                panel.PreviousDifficultyLevelButtonPressed
            );
            panel.NextDifficultyLevelButton = Arrow(open, ArrowReach, "frame/chevron-right", panel.NextDifficultyLevelButtonPressed);
            var badge = open.At(middle - 56, 26, 112, 112);
            panel.DifficultyLevelImage = badge.Picture("clans/laurel");
            panel.DifficultyLevelLevelText = badge.Value(size: TextSizes.Head).Bold().Inked();
            badge.Object.Explained(ladder.Name + "Badge", surroundings: page.Object);
            badge.Object.NewControl<FocusSpot>();
            panel.DifficultyLevelBackground = badge.Object;
            panel.DifficultyLevelDescriptionText = open.At(12, 124, LadderWidth - 24, 144).Value(size: TextSizes.Small);
        });

        // Takes x as the distance of the arrow's middle from the ladder's middle, and turns it
        // into an upper left corner: for -112 that is 170 - 112 - 26 = 32, and 80 - 26 = 54 down.
        static SceneObject Arrow(Box parent, float x, string picture, Action act) =>
            parent.At(middle + x - ArrowSize / 2, ArrowY - ArrowSize / 2, ArrowSize, ArrowSize).IconButton(picture, act, ArrowSize).Object;
    }

    /// <summary>Play keeps its place between its neighbours. The sets stay hidden until a mod brings some.</summary>
    private static void AddButtons(Box box, CharacterLorePanel panel, Action play)
    {
        // Starts switched off; CharacterChoice switches it on when the mod channel raises
        // OnEnableSetsModsButton.
        panel.SetsModsButton = AddSets(box.At(Left, 876, 152, 60));
        var button = box.At(200, 866, 344, 80).Object.NewButton("Play", 0, 0, 344, 80, isPrimary: true);
        button.OnClick.Add(play);
        panel.PlayButton = button.Object;
        panel.PlayButtonText = button.Object.GetBelow<Label>(withInactive: true)!;
        panel.PlayButtonText.Wraps = false;
        panel.RunCustomizationButton = AddCustomize(box.At(Left + Width - 176, 876, 176, 60), panel);
    }

    private static SceneObject AddSets(Box place)
    {
        SetsModsCanvas? canvas = null;
        // The variable outlives this method inside the button's action, so the first press builds
        // the screen and later presses show the same one.
        var button = place.Button("ModSets", () => (canvas ??= SetsScreen.Add()).OnShowSetsModsCanvas()).Object;
        button.SetActive(false);
        return button;
    }

    private static SceneObject AddCustomize(Box place, CharacterLorePanel panel)
    {
        RunCustomizationCanvas? canvas = null;
        var button = place.Button("Customize", Show).Object;
        button.Add<DisableButtonBeforeOndrelIsDefeated>();
        var label = button.GetBelow<LocalizedLabel>(withInactive: true)!;
        label.Object.Get<Label>()!.Wraps = false;
        // The text is checked each time the label is shown, not just once here, so it can follow
        // progress made since the panel was built.
        label.OnShown.Add(label.Object.Add<RunCustomizationButtonText>().CheckShowQuestionMarkBeforeDefeatingOndrel);
        // The focus can rest on it while its button is off.
        button.NewControl<FocusSpot>();
        return button;

        void Show()
        {
            if (canvas is null)
            {
                canvas = CustomizationScreen.Add();
                // Closing the customization brings the panel's modifiers up to date. Subscribing
                // only where the canvas is made keeps this to one call per closing, however often
                // the button is pressed.
                canvas.Object.When(canvas.Screen.Fade.OnFadeOutEnded, panel.ShowModifiers);
            }
            // Raised after the canvas exists, so that on the first press there is already one to
            // hear it.
            RunSetupChannels.Current.OnShowRunCustomizationCanvas.Raise();
        }
    }
}
