/*
 * Adds a patch notes button to the settings and builds the page it opens. OpenFrom places the
 * button and ties its fading to the settings screen, and the first press calls Add, which makes
 * the page and hands PatchNotesCanvas the list of notes, the Entry template and the scrolled
 * content to fill. Later presses open the same page again.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>The patch notes, on one leaf of parchment.</summary>
public static class PatchNotesScreen
{
    private const float Margin = 56;

    private static readonly Template Entry = new("PatchNotesInfo", static thing =>
    {
        var entry = new Box(thing).Column(Gaps.Tight);
        // Leaves a strip of 56 free on the left, in which the star fits: it begins at 4 and is 36
        // wide, so it ends at 40.
        thing.Get<LayoutGroup>()!.Padding = new(Margin, 0, 0, 0);
        var title = entry.Value(size: TextSizes.Head).Bold().Left();
        var body = entry.Value().Left();
        title.Color = Colors.Ink;
        body.Color = Colors.Ink;
        var star = entry.At(4, 0, 36, 36);
        star.Picture("interface/button-star");
        thing.Add<PatchNotesInfo>(info =>
        {
            info.Title = title;
            info.ContentText = body;
            info.PatchNoteTitle = title.Object.Add<PatchNoteTitle>(heading =>
            {
                heading.StarIgnoreLayout = star.Rect;
                heading.StarToFollow = title.Rect;
            });
        });
    }) { IsRect = true };

    /// <summary>Gives the title's settings their button. The page is built when it is first opened.</summary>
    public static void OpenFrom(Screen settings)
    {
        // Captured by the button's action, so the page lives as long as the button and is made at
        // most once per call of OpenFrom.
        PatchNotesCanvas? page = null;
        var foot = settings.At(Gaps.Margin, 996, Frame.PageWidth, 64).Row().Aligned(1, .5f);
        var open = foot.Button("PatchNotes", () => (page ??= Add()).OnEnterPatchNotes());
        settings.Object.Get<SettingsMenuPlatformSpecific>()!.FurtherButtons.Add(open);
        var button = open.Object;
        // The button gets a fade group of its own, which the two handlers below drive along with
        // the settings' fade.
        var way = button.Add<PatchNotesSettingsButton>(way => way.FadeCanvasGroup = button.Add<FadeCanvasGroup>());
        settings.Fade.OnFadeInStarted.Add(() => way.Fade(visible: true));
        settings.Fade.OnFadeOutStarted.Add(() => way.Fade(visible: false));
    }

    private static PatchNotesCanvas Add()
    {
        var screen = Screen.Page("PatchNotes", Layers.Credits, "PatchNotes");
        var entries = screen.At(360, Frame.PageTop, 1200, Frame.PageHeight).Leaf().Scroll(Gaps.Padding).Object;
        var page = screen.Object.Add<PatchNotesCanvas>(page =>
        {
            page.PatchNotesList = PatchNotesList.Instance;
            page.TemplatePatchNotesInfo = Entry;
            page.Content = entries;
            // The scroll view sits on the parent of the scrolled content. The content must
            // therefore stay its direct child, and the view must have a bar.
            page.ActiveScrollbar = entries.Parent!.Get<ScrollView>()!.Bar!;
        });
        screen.BackButton(page.OnExitPatchNotes);
        screen.Prompts((InputAction.Cancel, "Back"));
        return page;
    }
}
