/*
 * Shows the chapter's name and slides its block in when the chapter animation starts, and out
 * again once the map has finished scrolling. Both ways share Slide, which waits, fades and moves
 * the block between its resting place and a point 90 to the right.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Announces the chapter while the map glides over a new area's tower.</summary>
public sealed class CurrentArea : Component
{
    private const float SlideSeconds = .7f,
        SlideDistance = 90;

    private Vector2 restingPlace;

    public Label CurrentChapterText { get; set; } = null!;

    public FadeCanvasGroup CurrentChapterFadeCanvasGroup { get; set; } = null!;

    public float ChapterAnimationDelay { get; } = .5f;

    public float ChapterBackAnimationDelay { get; } = 1.5f;

    private RectTransform Block => (RectTransform)CurrentChapterFadeCanvasGroup.Transform;

    public void OnAreaTextChange()
    {
        if (LocalizationManager.InstanceOrNull is not { LocalizationTableLoaded: true } texts)
            return;
        var map = MapHandler.Instance;
        // The area index starts at 0, so the first area reads as chapter 1. The Heart has a text
        // without a number.
        CurrentChapterText.Text = map.IsOnOndrelsHeart
            ? texts.GetLocalizedString("FinalChapter")
            : texts.Format("Chapter", map.CurrentAreaIndex + 1);
    }

    public void OnStartChapterAnimation() => Run(Slide(ChapterAnimationDelay, isComing: true));

    public void OnMapScrollTopBottomAnimationEnded() => Run(Slide(ChapterBackAnimationDelay, isComing: false));

    /// <summary>
    /// Taken once, before a slide can move the block. Read later, it could hold a place halfway
    /// along.
    /// </summary>
    protected override void Wake() => restingPlace = Block.AnchoredPosition;

    private IEnumerator Slide(float delay, bool isComing)
    {
        yield return Wait.RealSeconds(delay);
        CurrentChapterFadeCanvasGroup.Fade(isComing);
        // Towards the map: on the other side hangs the ribbon.
        var aside = restingPlace + new Vector2(SlideDistance, 0);
        // An unfinished slide would go on writing the position and fight the new one.
        World.Tweens.Kill(Block);
        Block.AnchoredPosition = isComing ? aside : restingPlace;
        World
            .Tweens.To(
                Block,
                () => Block.AnchoredPosition,
                place => Block.AnchoredPosition = place,
                isComing ? restingPlace : aside,
                SlideSeconds
            )
            .Realtime();
    }
}
