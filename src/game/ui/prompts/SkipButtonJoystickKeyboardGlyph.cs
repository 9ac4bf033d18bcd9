namespace Ondrel;

/// <summary>A ring that fills while Cancel is held and drains when it is let go, so that no single press skips anything.</summary>
public sealed class SkipButtonJoystickKeyboardGlyph : Component
{
    private const float RingSize = 72,
        KeyScale = .84f,
        WidthOfWord = 116,
        HeightOfLine = 32;

    private FadeCanvasGroup fadeCanvasGroup = null!;
    private Image ringConfirmFill = null!;
    private JoystickKeyboardGlyph joystickKeyboardGlyph = null!;
    private bool isHolding;

    /// <summary>How much of the ring fills or drains in a second of game time.</summary>
    public float SpeedTimeBySecond { get; } = 1;

    /// <summary>What to do, and the key in its ring, at the right end of the place.</summary>
    public static SkipButtonJoystickKeyboardGlyph Add(Box place)
    {
        var row = place.Row(Gaps.Lines).Aligned(1, .5f);
        row.Text("HoldToSkip").Bold().Inked();
        return AddTo(row);
    }

    /// <summary>Beside the button that it presses, which says already what comes of it. There is little room.</summary>
    public static SkipButtonJoystickKeyboardGlyph AddBeside(Button button)
    {
        var row = new Box(button.Object)
            .At(button.Rect.Size.X + Gaps.Tight, -4, RingSize + Gaps.Tight + WidthOfWord, RingSize)
            .Row(Gaps.Tight)
            .Aligned(0, .5f);
        var prompt = AddTo(row);
        row.Area().Sized(width: WidthOfWord, height: HeightOfLine).Text("Hold", TextSizes.Small).Bold().Inked().Left();
        return prompt;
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
        // Nobody reports a release during a pause, or while a question is open: the ring would fill by itself.
        isHolding &= InputManager.Instance.GetCancelButtonHeld();
        ringConfirmFill.FillAmount += (isHolding ? 1 : -1) * SpeedTimeBySecond * World.Clock.Delta;
    }

    private static SkipButtonJoystickKeyboardGlyph AddTo(Box row)
    {
        var ring = row.Area().Sized(RingSize, RingSize);
        ring.Picture("controls/ring");
        var fill = ring.Picture("controls/ring-fill");
        fill.Fill = FillMethod.Round;
        // A button that is hidden from the start never wakes its ring, which must not pass for a full one.
        fill.FillAmount = 0;
        var inside = ring.Row();
        inside.Rect.LocalScale = new(KeyScale);
        var glyph = inside.Glyph(InputConsts.Action.Cancel);
        var fade = row.Object.Add<FadeCanvasGroup>();
        return row.Object.Add<SkipButtonJoystickKeyboardGlyph>(prompt =>
        {
            prompt.fadeCanvasGroup = fade;
            prompt.ringConfirmFill = fill;
            prompt.joystickKeyboardGlyph = glyph;
        });
    }
}
