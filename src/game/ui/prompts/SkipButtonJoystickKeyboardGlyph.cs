namespace Ondrel;

/// <summary>A ring that fills while Cancel is held and drains when it is let go, so that no single press skips anything.</summary>
public sealed class SkipButtonJoystickKeyboardGlyph : Component
{
    private const float RingSize = 84;

    private FadeCanvasGroup fadeCanvasGroup = null!;
    private Image ringConfirmFill = null!;
    private JoystickKeyboardGlyph joystickKeyboardGlyph = null!;
    private bool isHolding;

    /// <summary>How much of the ring fills or drains in a second of game time.</summary>
    public float SpeedTimeBySecond { get; set; } = 1;

    /// <summary>The key and the ring, at the right end of the place.</summary>
    /// <param name="isExplained">Words stand before them; beside a button that says it already, none are needed.</param>
    public static SkipButtonJoystickKeyboardGlyph Add(Box place, bool isExplained = true)
    {
        var row = place.Row(Gaps.Lines).Aligned(1, .5f);
        if (isExplained)
            row.Text("HoldToSkip").Bold().Inked();
        var glyph = row.Glyph(InputConsts.Action.Cancel);
        var ring = row.Area().Sized(RingSize, RingSize);
        ring.Picture("controls/ring");
        var fill = ring.Picture("controls/ring-fill");
        fill.Fill = FillMethod.Round;
        // A button that is hidden from the start never wakes its ring, which must not pass for a full one.
        fill.FillAmount = 0;
        ring.Picture("frame/chevron-right").Rect.Stretch(RingSize * .3f);
        var fade = row.Object.Add<FadeCanvasGroup>();
        return row.Object.Add<SkipButtonJoystickKeyboardGlyph>(prompt =>
        {
            prompt.fadeCanvasGroup = fade;
            prompt.ringConfirmFill = fill;
            prompt.joystickKeyboardGlyph = glyph;
        });
    }

    public void PressedDownSkipButton() => isHolding = true;

    public void PressedUpSkipButton() => isHolding = false;

    public bool IsSkipConfirmed() => ringConfirmFill.FillAmount >= 1;

    public void Reset()
    {
        isHolding = false;
        ringConfirmFill.FillAmount = 0;
    }

    /// <summary>Passes this step's press or release of Cancel on to the ring.</summary>
    public void FollowCancel()
    {
        if (InputManager.Instance.GetCancelButtonDown())
            PressedDownSkipButton();
        if (InputManager.Instance.GetCancelButtonUp())
            PressedUpSkipButton();
    }

    public void OnToggleSkipLeaveButtonGlyphs(bool value)
    {
        if (value)
            Reset();
        fadeCanvasGroup.Fade(value);
    }

    public void OnToggleShopRewardGlyphs(bool value) => OnToggleSkipLeaveButtonGlyphs(value);

    /// <param name="value">The mouse plays from now on.</param>
    public void OnInputChangedToMouseToggleObjects(bool value)
    {
        if (!value)
        {
            Reset();
            joystickKeyboardGlyph.SetGlyph();
        }
        fadeCanvasGroup.Fade(!value);
    }

    protected override void Wake() =>
        Object
            .When(InputManager.Instance.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects)
            .When(PromptChannels.Current.OnToggleSkipLeaveButtonGlyphs, OnToggleSkipLeaveButtonGlyphs)
            .When(PromptChannels.Current.OnToggleShopRewardGlyphs, OnToggleShopRewardGlyphs);

    protected override void OnActivated()
    {
        Reset();
        fadeCanvasGroup.Fade(InputManager.Instance.IsJoystickBeingUsed);
    }

    protected override void Step()
    {
        // Nobody reports a release during a pause, after which the ring would fill by itself.
        if (InputManager.Instance.IsPaused && InputManager.Instance.GetCancelButtonUp())
            PressedUpSkipButton();
        ringConfirmFill.FillAmount += (isHolding ? 1 : -1) * SpeedTimeBySecond * World.Clock.Delta;
    }
}
