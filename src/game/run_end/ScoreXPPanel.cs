/*
 * Counts the run's score on screen in two stages that must come in order. Initialize keeps the
 * total and takes one pooled row per entry, and PlayScoreList then starts the routine that fills
 * the rows in turn, shows the total and calls back. Both stages read the same live list in
 * PlayerScoreXPData, so rows and entries are matched by position alone.
 */
using System.Collections;
using System.Globalization;

namespace Ondrel;

/// <summary>The sheet on which the run's score is counted, row by row.</summary>
public sealed class ScoreXPPanel : Component
{
    private const float DelayBetweenScoreXPItemInstanceFade = .28f;

    private const int MostRowsInFullSize = 13;

    private readonly List<ScoreXPItemInstance> scoreXPItemInstances = [];
    private int runScoreXP;

    public Template ScoreXPItemInstanceTemplate { get; set; } = null!;

    public SceneObject ScoreXPItemInstancesHolder { get; set; } = null!;

    /// <summary>The total.</summary>
    public Label ScoreXPText { get; set; } = null!;

    public SceneObject ScoreXPTextHolder { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    private static SoundEvent ScoreAppearing => AssetsReference.Asset<SoundEvent>();

    private static SoundEvent ScoreSummed => AssetsReference.Asset<SoundEvent>();

    private static List<ScoreXPItemDataRuntime> Entries => PlayerScoreXPData.Instance.ScoreXPItemDatasRuntime;

    /// <summary>All rows take their places unseen, so that none moves when the next one comes.</summary>
    public void Initialize(int runScoreXP)
    {
        this.runScoreXP = runScoreXP;
        for (var i = 0; i < Entries.Count; i++)
        {
            var row = PoolHandler.Instance.GetObject(ScoreXPItemInstanceTemplate, ScoreXPItemInstancesHolder);
            scoreXPItemInstances.Add(row.Get<ScoreXPItemInstance>()!);
        }
        // The layout is settled here, before PlayScoreList pops and fades anything.
        World.Layout.RebuildNow((RectTransform)ScoreXPItemInstancesHolder.Transform);
    }

    public void PlayScoreList(Action afterAnimationAction) => Run(CountRows(afterAnimationAction));

    public void LevelUpButtonPressedFadeOutScoreXPPanel() => FadeCanvasGroup.Fade(toggle: false);

    private IEnumerator CountRows(Action afterAnimationAction)
    {
        // The size is chosen once for the whole sheet: 13 entries still get the button size, 14
        // make every row small.
        var fontSize = Entries.Count > MostRowsInFullSize ? TextSizes.Small : TextSizes.Button;
        // Zip ends with the shorter list, so an entry added after Initialize has no row and is
        // passed over.
        foreach (var (row, entry) in scoreXPItemInstances.Zip(Entries))
        {
            SFXHandler.Instance.PlaySFX(ScoreAppearing);
            row.Initialize(entry, fontSize);
            yield return Wait.Seconds(DelayBetweenScoreXPItemInstanceFade);
        }
        ScoreXPText.Text = runScoreXP.ToString(CultureInfo.InvariantCulture);
        ScoreXPTextHolder.SetActive(true);
        SFXHandler.Instance.PlaySFX(ScoreSummed);
        Motions.Pop(ScoreXPTextHolder.Transform);
        // One more pause follows the total, so ten entries take about 11 × .28 = 3.08 seconds
        // before the callback lets the score panel go on.
        yield return Wait.Seconds(DelayBetweenScoreXPItemInstanceFade);
        afterAnimationAction();
    }
}
