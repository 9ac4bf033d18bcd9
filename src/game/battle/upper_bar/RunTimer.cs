/*
 * Shows the run's time and moves the button prompt to make room for it. Start shows the timer if
 * the setting is on, and the two event handlers show or hide it later. Step rewrites the label
 * from the run's total time.
 */
namespace Ondrel;

/// <summary>The time played in this run, for players who want to see it.</summary>
public sealed class RunTimer : Component
{
    public const float PromptY = 400;

    private const float PromptYBelowTimer = 365;

    /// <summary>
    /// No real time matches -1, so the first Step writes the label even at 0 seconds.
    /// </summary>
    private long shownSecond = -1;

    public Label RunTimerTMP { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    /// <summary>Makes room for the timer.</summary>
    public RectTransform RightUpperHUDJoystickKeyboardGlyph { get; set; } = null!;

    public static string Format(double seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        // Total hours keep counting past a day: 90061 seconds give 25:01:01, where the Hours
        // property would give 01.
        return $"\t{(int)time.TotalHours:00}:{time.Minutes:00}:{time.Seconds:00}";
    }

    public void OnShowRunTimer() => EnableRunTimer();

    /// <summary>Nobody is timed while learning the game.</summary>
    public void EnableRunTimer()
    {
        // Until the tutorial has been played, the timer isn't faded in and the prompt keeps its
        // upper place.
        var isShown = SaveSystem.Instance.PlayedTutorial.Load();
        if (isShown)
            FadeCanvasGroup.Fade(toggle: true);
        PlacePrompt(isShown ? PromptYBelowTimer : PromptY);
    }

    public void OnHideRunTimer()
    {
        FadeCanvasGroup.Fade(toggle: false);
        PlacePrompt(PromptY);
    }

    protected override void Start()
    {
        var settings = SaveSystem.Instance;
        if (settings.RunTimerSetting.Load())
            EnableRunTimer();
    }

    protected override void Step()
    {
        var seconds = PlayerRunData.Instance.RunTotalTime;
        // Step runs far more often than the text changes, so the label is only rebuilt when the
        // whole second differs.
        if (shownSecond == (long)seconds)
            return;
        shownSecond = (long)seconds;
        RunTimerTMP.Text = Format(seconds);
    }

    private void PlacePrompt(float y) =>
        RightUpperHUDJoystickKeyboardGlyph.AnchoredPosition = RightUpperHUDJoystickKeyboardGlyph.AnchoredPosition with { Y = y };
}
