/*
 * Fills one row of the score with a name, a value and a colour, then fades it in and pops the
 * value; ScoreXPPanel takes the rows from a pool and calls Initialize on each when its turn comes.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>One row of the score: what was counted, and what that is worth.</summary>
public sealed class ScoreXPItemInstance : Component
{
    private static readonly Color Loss = Color.Hex("#A82A3C");

    public Label ScoreXPItemNameText { get; set; } = null!;

    public Label ScoreXPItemValueText { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public void Initialize(ScoreXPItemDataRuntime entry, float fontSize)
    {
        var value = entry.Score;
        Write(ScoreXPItemNameText, entry.ScoreXPItemData.GetScoreXPItemLocalizedName(entry.ScoreXPItemAmount));
        Write(ScoreXPItemValueText, value.ToString(CultureInfo.InvariantCulture));
        FadeCanvasGroup.Fade(toggle: true);
        Motions.Pop(ScoreXPItemValueText.Transform);

        void Write(Label label, string text)
        {
            label.Text = text;
            label.FontSize = fontSize;
            // The sign of the score colours both labels: -5 gives Loss, while 0 and above give
            // Ink.
            label.Color = value < 0 ? Loss : Colors.Ink;
        }
    }
}
