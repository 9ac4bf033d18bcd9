/*
 * Builds one hidden plate and reuses it for each notice. Step looks at the current notice and
 * starts Show, which fades the plate in, waits, fades it out and dismisses the notice, so that a
 * later Step finds the next.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Shows one notice after another at the top of the screen, above every scene and the curtain between them.</summary>
public sealed class NoticeBoard : PersistentSingleton<NoticeBoard>
{
    private const float SecondsToRead = 10,
        Width = 1400,
        Height = 72,
        HeightWithDetail = 112,
        HeightAboveDetail = 18;

    private const int LongestDetail = 130;

    private Notices notices = null!;
    private FadeCanvasGroup fade = null!;
    private LocalizedLabel line = null!;
    private Label detail = null!;
    private Routine? showing;

    public static void Add()
    {
        var screen = Widgets.NewScreen("Notices", Layers.Notices);
        // It hangs just below a run's upper bar.
        var place = screen.NewRect("Notice", 0, 452, Width, Height);
        // With the pivot on the top edge, that edge stays at 452 and the plate grows downwards
        // when a detail makes it taller.
        place.Pivot = new(.5f, 1);
        var plate = place.Object;
        // Only the plate is switched off. The board sits on the screen above it, so Step keeps
        // running while nothing shows.
        plate.SetActive(false);
        plate.NewPlate("interface/panel-small").IsPointerTarget = false;
        var line = plate.NewLabel("", 0, HeightAboveDetail, Width - 80, 40, TextSizes.Button);
        line.Style = FontStyle.Bold;
        line.Color = Colors.GoldLight;
        line.AutoSize = true;
        line.MinimumFontSize = TextSizes.Least;
        screen.Add<NoticeBoard>(board =>
        {
            board.notices = screen.World.Get<Notices>();
            board.line = line.Object.Add<LocalizedLabel>();
            board.detail = plate.NewLabel("", 0, -22, Width - 80, 32, TextSizes.Small);
            board.detail.Color = Colors.Soft;
            board.fade = plate.Add<FadeCanvasGroup>(static fade => fade.DisableSceneObjectAfterFadeOut = true);
        });
    }

    protected override void Step()
    {
        if (notices.Current is not { } notice || showing is { HasEnded: false })
            return;
        // A notice that ended while it waited is dropped without a fade, and the next one is
        // looked at in a later step.
        if (notice.IsOver)
            notices.Dismiss();
        else
            showing = Run(Show(notice));
    }

    private IEnumerator Show(Notice notice)
    {
        line.Key = notice.Key;
        detail.Text = notice.Detail.InOneLine(LongestDetail);
        var hasDetail = notice.Detail.Length > 0;
        ((RectTransform)fade.Transform).SizeDelta = new(Width, hasDetail ? HeightWithDetail : Height);
        ((RectTransform)line.Transform).AnchoredPosition = new(0, hasDetail ? HeightAboveDetail : 0);
        fade.Fade(toggle: true);
        // Counted from the start of the fade-in, so the ten seconds include it.
        var end = World.Clock.RealSeconds + SecondsToRead;
        yield return Wait.Until(() => notice.IsOver || World.Clock.RealSeconds >= end);
        fade.Fade(toggle: false);
        // The fade switches the plate off when it is done, which ends this wait. Dismissing comes
        // last: a notice still current when the routine ends would be shown again.
        yield return Wait.Until(() => !fade.Object.IsActive);
        notices.Dismiss();
    }
}
