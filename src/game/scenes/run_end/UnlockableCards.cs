/*
 * Builds the cards that present what a player has unlocked. Build makes the frame common to all of
 * them, and the caller then puts its own thing into the Showcase and names the part to zoom. Dice
 * faces, blessings and nodes come from templates, so there can be any number of them. The badges
 * and the daily run are made once, directly on the table, and wait there switched off.
 */
namespace Ondrel.Scenes;

/// <summary>The looks of the <see cref="UnlockableCard"/>, one for each kind of thing.</summary>
public static class UnlockableCards
{
    private const float ThingSize = 104;

    /// <summary>
    /// Its button is not interactable: the blessing is there to be looked at, not chosen.
    /// </summary>
    private static readonly Template Blessing = OmenRewardInstance.NewTemplate("UnlockedBlessing", ThingSize, static blessing =>
        blessing.Object.Add<Button>().Interactable = false
    );

    public static Template DiceFaceTemplate { get; } = new("DiceFaceInstance2DUnlockable", BuildDiceFace) { IsRect = true };

    public static Template BlessingTemplate { get; } = new("OmenRewardInstanceUnlockable", BuildBlessing) { IsRect = true };

    public static Template NodeViewTemplate { get; } = new("NodeViewUnlockable", BuildNodeView) { IsRect = true };

    public static DifficultyLevelIconAndLevelPanelUnlockables AddBadge(SceneObject table, DifficultyLevel ladder)
    {
        var card = AddHidden(table, ladder.Name, ladder.AnomalyLevel ? "risky" : "balanced", "clans/laurel", out var icon);
        card.LeavesMoreToTooltip = true;
        icon.Object.NewLabel("", 0, 0, 100, 100, 44).Bold().Inked();
        // The component was put on the icon by AddHidden, so the lookup finds it. The asset's key
        // is the ladder's name with "Unlocked" after it, and a new ladder needs an asset so named.
        icon.Object.Get<MouseOverButtons>()!.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>(ladder.Name + "Unlocked");
        return card.Object.Add<DifficultyLevelIconAndLevelPanelUnlockables>(badge =>
        {
            badge.DifficultyLevel = ladder;
            badge.DifficultyLevelIcon = icon;
            badge.UnlockedItemText = card.NameText;
            badge.ZoomableIcon = card.ZoomableInstance;
        });
    }

    public static SceneObject AddDailyRun(SceneObject table)
    {
        var card = AddHidden(table, "DailyRun", "safe", "title/planet-sun", out _);
        // The text holds a key at first, so it has to be set before Localize is called.
        card.NameText.Text = "DailyAndCustomRuns_N";
        card.NameText.Object.Localize();
        card.Description.ActionDescriptionText.Text = "DailyAndCustomRuns_D";
        card.Description.ActionDescriptionText.Object.Localize();
        return card.Object;
    }

    private static UnlockableCard AddHidden(SceneObject table, string name, string window, string picture, out Image icon)
    {
        var thing = table.NewRect(name, 0, 0).Object;
        thing.SetActive(false);
        var card = Build(thing, window);
        icon = card.Showcase.Object.NewPicture(picture);
        card.ZoomableInstance = icon.Object.Add<MouseOverButtons>();
        return card;
    }

    private static void BuildDiceFace(SceneObject thing)
    {
        var card = Build(thing, "starter");
        var face = DiceFaceInstance2D.Template.Create(card.Showcase.Object).Get<DiceFaceInstance2D>()!;
        face.UnlockableVFX = card.UnlockableVFX;
        // The face itself is what zooms here; a blessing and a node hand over a part of themselves
        // instead.
        card.ZoomableInstance = face;
    }

    private static void BuildBlessing(SceneObject thing)
    {
        var card = Build(thing, "enchantment");
        var blessing = Blessing.Create(card.Showcase.Object).Get<OmenRewardInstance>()!;
        blessing.UnlockableVFX = card.UnlockableVFX;
        card.LargeParts.NewPicture("run-end/card-band", 0, 60);
        // The blessing writes into this label on the band, which goes with the card's large parts,
        // and not into the card's NameText.
        blessing.BlessingUnlockedText = card.LargeParts.NewLabel("", 0, 60, 256, 60, TextSizes.Small).Bold().Inked();
        card.ZoomableInstance = blessing.Zoomable;
    }

    private static void BuildNodeView(SceneObject thing)
    {
        var card = Build(thing, "balanced");
        var node = NodeViewTemplates.Minor.Create(card.Showcase.Object).Get<MinorNodeView>()!;
        node.Unlockable = true;
        // The node writes its name straight into the card's own label, so this card needs no
        // second one.
        node.NodeViewUnlockedText = card.NameText;
        node.UnlockableVFX = card.UnlockableVFX;
        card.ZoomableInstance = node.Tooltip;
    }

    /// <param name="window">The tier of dice whose window the card borrows.</param>
    private static UnlockableCard Build(SceneObject thing, string window)
    {
        thing.NewPlate("interface/panel", Widgets.Overhang);
        var card = thing.Add<UnlockableCard>();
        var large = thing.NewRect("Large", 0, 0).Object;
        card.LargeParts = large;
        // The tier completes the picture's path, as in "rewards/window-starter", so it must match
        // an existing picture.
        card.Window = large.NewPicture("rewards/window-" + window, 0, 152);
        card.Window.Transform.LocalScale = new(.8f);
        large.NewPicture("run-end/card-rule", 0, -44);
        card.Showcase = thing.NewRect("Showcase", 0, 0);
        // Made before the caller adds its thing to the Showcase, so the sparkle lies behind it.
        var sparkle = card.Showcase.Object.NewRect("Sparkle", 0, 0);
        sparkle.LocalScale = new(.56f);
        card.UnlockableVFX = UnlockableVFX.Add(sparkle.Object);
        // The name hangs from the card and the description from the large parts, so hiding those
        // takes the description away and leaves the name.
        card.Description = ActionDescriptionInstance.AddPlain(
            thing,
            name: thing.NewLabel("", 0, 0, 0, 0).Bold().Shrinking(),
            description: large.NewLabel("", 0, -164, 304, 208, TextSizes.Button).Shrinking()
        );
        return card;
    }
}
