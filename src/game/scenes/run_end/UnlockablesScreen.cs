/*
 * Lays out the screen of unlocked things and fills in the fields of UnlockablesPanel, which does
 * the showing. The texts, the table of cards and the new character share one stage, but each has a
 * fade of its own, so they can come and go separately. ScoreScreen calls Add and afterwards sets
 * the panel's link back to the score, which is still missing when Add returns.
 */
namespace Ondrel.Scenes;

/// <summary>The look of the <see cref="UnlockablesPanel"/>. Places count from the upper left corner of its stage.</summary>
public static class UnlockablesScreen
{
    private const float Width = 1100;

    private static NodeViewData TelescopeView => AssetsReference.Asset<NodeViewData>();

    private static NodeViewData BalancedChestView => AssetsReference.Asset<NodeViewData>();

    public static UnlockablesPanel Add(SceneObject parent, DrawLayer layer)
    {
        var screen = Screen.Over("Unlockables", layer, parent);
        screen.Content.Add<HitRect>();
        var panel = screen.Object.Add<UnlockablesPanel>();
        panel.Screen = screen;
        panel.Backdrop = AddBackdrop(screen.Content);
        panel.Stage = screen.Content.NewRect("Stage", 0, 0, Width, 1080);
        panel.StageXBesideLevelUp = 356;
        panel.NodeViewDatas = [TelescopeView, BalancedChestView];
        var stage = new Box(panel.Stage.Object);
        AddTexts(stage.At(0, 0, Width, 1080), panel);
        AddTable(stage.At(0, 172, Width, 592).Object, panel);
        panel.UnlockedCharacter = AddCharacter(stage.At(0, 0, Width, 1080));
        // Half of 1100 less half of the button's 340 puts it in the middle, from 380 to 720. At
        // 876 it clears the note, which ends at 770 + 100 = 870.
        panel.ContinueButton = StepButton.Add(stage.At(Width / 2 - 170, 876, 340, 80), "GoOn", panel.ContinueButtonPressed);
        return panel;
    }

    /// <summary>
    /// Hangs from the screen's content and not from the stage, so the sky stays in place when the
    /// stage is moved.
    /// </summary>
    private static SceneObject AddBackdrop(SceneObject content)
    {
        var backdrop = content.NewSky("planets/sky").Object;
        backdrop.NewPicture("title/stars").Pivoted();
        ScoreScreen.AddRays(backdrop.NewRect("Rays", 0, 70).Object);
        return backdrop;
    }

    private static void AddTexts(Box area, UnlockablesPanel panel)
    {
        area.At(0, 80, Width, 80).Heading("Unlocked");
        panel.UnlockablesNoteText = area.At(0, 770, Width, 100).Value().Soft();
        // Sits on the whole area, so the heading and the note fade together.
        panel.TextsFadeCanvasGroup = area.Object.Add<FadeCanvasGroup>();
    }

    private static void AddTable(SceneObject table, UnlockablesPanel panel)
    {
        var ladders = DifficultyLevels.Instance;
        panel.DiceFaceInstance2DUnlockableTemplate = UnlockableCards.DiceFaceTemplate;
        panel.OmenRewardInstanceUnlockableTemplate = UnlockableCards.BlessingTemplate;
        panel.NodeViewUnlockableTemplate = UnlockableCards.NodeViewTemplate;
        panel.UnlockablesHolder = table.Add<UnlockableCardTable>();
        panel.UnlockablesHolderFadeCanvasGroup = table.Add<FadeCanvasGroup>();
        // The badges and the daily run are children of the table from the start, though inactive,
        // while the other cards are created from the three templates above.
        panel.AnomalyLevelBadge = UnlockableCards.AddBadge(table, ladders.AnomalyLevel);
        panel.OndrelLevelBadge = UnlockableCards.AddBadge(table, ladders.OndrelLevel);
        panel.DailyRunAndRunCustomizationUnlockables = UnlockableCards.AddDailyRun(table);
    }

    private static UnlockedCharacterView AddCharacter(Box area)
    {
        var thing = area.Object;
        // Off from the start, and off again after each fade-out, so the view has to be switched on
        // before it can be seen.
        thing.SetActive(false);
        return thing.Add<UnlockedCharacterView>(view =>
        {
            view.FadeCanvasGroup = thing.Add<FadeCanvasGroup>(static fade => fade.DisableSceneObjectAfterFadeOut = true);
            var sparkle = thing.NewRect("Sparkle", 0, 70);
            sparkle.LocalScale = new(2.6f);
            view.CharacterUnlockableVFX = UnlockableVFX.Add(sparkle.Object);
            view.Planet = thing.NewPicture("planets/shadow", 0, -470);
            view.Feet = thing.NewRect("Feet", 0, -176);
            view.Feet.Object.NewPicture("interface/shadow").SetAlpha(.6f);
            // The figure and its shadow both hang from Feet, so moving Feet keeps the figure
            // standing on its shadow. The shadow is added first and lies beneath.
            view.Figure = view.Feet.Object.NewFigure(pixelsPerUnit: 92);
            area.At(0, 40, Width, 44).Text("NewCharacter", 32).Bold().Soft().Inked();
            view.CharacterNameText = area.At(0, 76, Width, 76).Value(size: TextSizes.Title).Bold().Gold().Inked();
            view.CharacterTitleText = area.At(0, 144, Width, 44).Value(size: 32).Bold().Inked();
        });
    }
}
