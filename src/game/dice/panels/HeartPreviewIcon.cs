using System.Globalization;

namespace Ondrel;

/// <summary>The button that counts the player's hearts between two battles, and opens the look at them.</summary>
public sealed class HeartPreviewIcon : Component
{
    private FadeCanvasGroup fadeCanvasGroup = null!;

    public Button HeartButton { get; set; } = null!;

    public Label HeartCounterText { get; set; } = null!;

    /// <summary>No battle is being fought, or none any more.</summary>
    public void OnShowHeartIcon()
    {
        HeartButton.Interactable = true;
        fadeCanvasGroup.Fade(toggle: true);
    }

    public void OnHideHeartIcon()
    {
        HeartButton.Interactable = false;
        fadeCanvasGroup.Fade(toggle: false);
    }

    public void OnUpdateCurrentHearts(int hearts) => HeartCounterText.Text = hearts.ToString(CultureInfo.InvariantCulture);

    public void TryOpenCorruptionMeterPanel()
    {
        if (HeartButton.Interactable)
            HeartButton.Click();
    }

    protected override void Wake()
    {
        Object.Add<Canvas>();
        fadeCanvasGroup = Object.Add<FadeCanvasGroup>();
        HeartButton.Interactable = false;
    }
}
