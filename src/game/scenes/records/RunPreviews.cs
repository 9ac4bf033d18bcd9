/*
 * Builds the veiled screens that show a single die or sentinel, for whichever page asks for one.
 * The type parameter lets each page bring its own kind of preview, while the layout stays the
 * same. Both methods add the preview to a new screen, give it its parts and buttons, and then tie
 * it to the shared item events through the page. AddArrows serves both.
 */
using static Ondrel.InputStringEnum;
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>The cards that open over a page when a die or a sentinel in one of its lists is clicked.</summary>
public static class RunPreviews
{
    private const float ArrowScale = 1.4f;

    /// <param name="page">All lists tell of their clicks alike, so the preview listens only while this is seen.</param>
    public static T AddDice<T>(SceneObject page)
        where T : RunStatsDicePreviewCanvas, new()
    {
        var screen = Screen.Over("Die preview", Layers.DicePreview).Veil();
        var preview = screen.Object.Add<T>();
        preview.FadeCanvasGroup = screen.Fade;
        // The leaf's place and the reading place share the point 960, 540, so they have to be
        // moved together.
        preview.LeafPlace = screen.Around(960, 540, 0, 0).Object;
        DiceLeaf.AddReadingPlace(new(screen.Content), 960, 540);
        preview.Arrows = AddArrows(screen, reach: 620, preview.OnPreviousButton, preview.OnNextButton);
        screen.BackButton(preview.OnHideDicePreview);
        screen.Prompts((InputAction.Cancel, "Back"));
        var items = CompendiumItemEvents.Instance;
        page.When(items.OnShowDicePreview, preview.OnShowDicePreview).When(items.OnSelectDiceItem, preview.OnSelectDiceItem);
        return preview;
    }

    /// <inheritdoc cref="AddDice"/>
    public static T AddSentinel<T>(SceneObject page)
        where T : RunStatsCompanionPreviewCanvas, new()
    {
        var screen = Screen.Over("Sentinel preview", Layers.DicePreview).Veil();
        var preview = screen.Object.Add<T>();
        preview.FadeCanvasGroup = screen.Fade;
        preview.CompanionReward = CompanionRewardInstance.Add(screen.Content, 0, 10);
        preview.CompanionReward.Object.Add<InspectableCard>();
        preview.Arrows = AddArrows(screen, reach: 340, preview.OnPreviousButton, preview.OnNextButton);
        // Has to exist before the prompts, which take it as the button that turns the card.
        preview.SwitchBetweenDiceCompanionButton = SwitchBetweenDiceCompanionButton.Add(screen);
        preview.SwitchBetweenDiceCompanionButton.OnSwitchBetweenDiceCompanionButtonPressed.Add(preview.SwitchBetweenDiceAndCompanion);
        screen.BackButton(preview.OnHideCompanionPreview);
        preview.Prompts = screen.PanelPrompts(x: 960, turn: preview.SwitchBetweenDiceCompanionButton);
        preview.Prompts.SelectInputStrings = [Inspect, CancelBack, ShowDiceOrSentinel];
        var items = CompendiumItemEvents.Instance;
        page.When(items.OnShowRuntimeCompanionPreview, preview.OnShowCompanionPreview)
            .When(items.OnSelectSentinelItem, preview.OnSelectSentinelItem);
        return preview;
    }

    /// <summary>
    /// Puts the arrows on a scaled object in the middle of the screen, which enlarges them along
    /// with their distance from it.
    /// </summary>
    private static PagingArrows AddArrows(Screen screen, float reach, Action previous, Action next)
    {
        var middle = screen.Around(960, 540, 0, 0).Object;
        middle.Transform.LocalScale = new(ArrowScale);
        // The scale would stretch the reach as well, so it is divided out first: 620 / 1.4 is
        // about 443, which the scale brings back to 620.
        return PagingArrows.Add(middle, reach / ArrowScale, previous, next);
    }
}
