/*
 * Shows a character's level and experience, and plays the steps of a level-up. Initialize sets the
 * numbers and the resting picture, and GainXPAnimation fills the gauge from there. If that
 * completes the level, the remaining methods follow in the order they are written: zoom in, rays,
 * draining the gauge, zoom out. Each is called when the step before it has ended, and they need
 * both Dial and LevelUpPanel, while the still bar works without a Dial.
 */
namespace Ondrel;

/// <summary>
/// A character's level, and how far it is to the next. Where characters are chosen it is a bar that stands still; at the end
/// of a run it is a dial that fills, and swings aside for each new level.
/// </summary>
public sealed class CharacterXPGaugePanel : Component
{
    private const string LevelGaugeID = "LevelGauge",
        MaxGaugeID = "MaxGauge";

    private const float GaugeFillAnimationDuration = 1.2f,
        XPTextFadeOutSeconds = .3f,
        XPTextFadeInSeconds = .4f;

    private static readonly Curve GaugeFillAnimationCurve = new(new(0, 0, 0, 0), new(1, 1, .4f, 0));

    /// <summary>
    /// Only Initialize writes these two. A gain animation does not move them, so a further gain
    /// would start from the old value unless Initialize is called again.
    /// </summary>
    private int characterCurrentLevelXP,
        nextLevelXP;
    /// <summary>
    /// The height at which the panel first stood, remembered once by MoveForLevel.
    /// </summary>
    private float? nonMaxLevelYPosition;

    public Label CharacterLevelText { get; set; } = null!;

    public Label CharacterXPText { get; set; } = null!;

    public Image CharacterXPGauge { get; set; } = null!;

    /// <summary>How much of its picture a full gauge fills: the dial is open at its foot.</summary>
    public float FullFillAmount { get; set; } = 1;

    /// <summary>None where characters are chosen.</summary>
    public XPDial? Dial { get; set; }

    /// <summary>Where characters are chosen, the panel moves by this much once there is no experience to tell.</summary>
    public float MaxLevelCharacterXPGaugePanelYPositionAdjustment { get; set; }

    public LevelUpPanel LevelUpPanel { get; set; } = null!;

    public int CharacterLevel { get; private set; }

    private static SoundEvent GainingXP => AssetsReference.Asset<SoundEvent>();

    private static SoundEvent LevelUpGauge => AssetsReference.Asset<SoundEvent>();

    private static SoundEvent LevelUp => AssetsReference.Asset<SoundEvent>();

    private bool IsAtMaxLevel => CharacterLevel == CharacterProgression.MaxLevel;

    public void Initialize(int characterLevel, int characterCurrentLevelXP, int nextLevelXP)
    {
        CharacterLevel = characterLevel;
        this.characterCurrentLevelXP = characterCurrentLevelXP;
        this.nextLevelXP = nextLevelXP;
        UpdateLevelText();
        CharacterXPText.Object.SetActive(!IsAtMaxLevel);
        // At the last level the gauge is simply full, and ShowXP with its division by nextLevelXP
        // is not used.
        if (IsAtMaxLevel)
            Fill(1);
        else
            ShowXP(characterCurrentLevelXP);
        if (Dial is null)
            MoveForLevel();
        else
            Dial.ShowAvatar(PlayerData.Instance.CurrentCharacter);
    }

    /// <summary>
    /// Moves the gauge from the experience given to Initialize up to finalXP. The level rises only
    /// if finalXP equals nextLevelXP exactly, so a gain must be cut off there: with 100 needed,
    /// going from 30 to 80 stops at .8, while going to 100 also raises the level.
    /// </summary>
    public void GainXPAnimation(int finalXP, Action afterAnimationAction)
    {
        SFXHandler.Instance.PlaySFX(GainingXP);
        Animate(
            share => ShowXP(float.Lerp(characterCurrentLevelXP, finalXP, share)),
            () =>
            {
                // Runs before the level is raised, so the callback still reads the old
                // CharacterLevel.
                afterAnimationAction();
                if (finalXP != nextLevelXP)
                    return;
                SFXHandler.Instance.PlaySFX(LevelUpGauge);
                CharacterLevel++;
                UpdateLevelText();
                Dial!.PulseLevelBackground();
            }
        );
    }

    public void LevelUpButtonPressedPlayGaugeZoomAnimation()
    {
        SFXHandler.Instance.PlaySFX(LevelUp);
        // Lifts the dial to the raised layer before it grows. GaugeZoomOutAnimationEnded puts it
        // back on the score's layer.
        Layers.RaisedGauge.ApplyTo(Dial!.Canvas);
        Dial.ZoomIn();
        CharacterXPText.TweenAlpha(0, XPTextFadeOutSeconds);
        LevelUpPanel.FadeCanvasGroup.Fade(toggle: true);
    }

    public void GaugeZoomAnimationEnded() => Dial!.FadeLevelBackgroundAndRays(toggle: false);

    public void UnlockablesPanelFadeOutEnded()
    {
        UpdateLevelText();
        Dial!.FadeLevelBackgroundAndRays(toggle: true);
        // Below the last level the full gauge first drains to zero, and the zoom out waits for
        // that. At the last level it stays full and the zoom starts at once.
        if (IsAtMaxLevel)
            ZoomOut();
        else
            Animate(share => Fill(1 - share), ZoomOut);

        void ZoomOut()
        {
            LevelUpPanel.ResettingGaugeAnimationEnded();
            Dial.ZoomOut();
        }
    }

    public void GaugeZoomOutAnimationEnded()
    {
        Layers.Score.ApplyTo(Dial!.Canvas);
        if (IsAtMaxLevel)
            return;
        ShowXP(0);
        CharacterXPText.TweenAlpha(1, XPTextFadeInSeconds);
    }

    private void Animate(Action<float> show, Action then) =>
        Run(RoutineUtility.CurveRoutine(GaugeFillAnimationDuration, GaugeFillAnimationCurve, (_, share) => show(share), then));

    private void UpdateLevelText()
    {
        var texts = LocalizationManager.Instance;
        CharacterLevelText.Text = IsAtMaxLevel ? texts.GetLocalizedString(MaxGaugeID) : texts.Format(LevelGaugeID, CharacterLevel);
    }

    private void ShowXP(float levelXP)
    {
        // The text drops the fraction, so 49.9 on the way up still reads 49, while the gauge moves
        // smoothly.
        CharacterXPText.Text = LocalizationManager.Instance.Format("LevelExperience", (int)levelXP, nextLevelXP);
        Fill(levelXP / nextLevelXP);
    }

    /// <summary>
    /// Takes a share from 0 to 1 and scales it to the usable part of the picture: half a level with
    /// a FullFillAmount of .8 fills .4. The spark is hidden when the gauge is empty or full.
    /// </summary>
    private void Fill(float share)
    {
        CharacterXPGauge.FillAmount = share * FullFillAmount;
        Dial?.PointSpark(CharacterXPGauge.FillAmount, isSeen: share is > 0 and < 1);
    }

    private void MoveForLevel()
    {
        var panel = (RectTransform)Transform;
        // Every move is counted from the first height, so repeated calls do not add up. With a
        // start of 100 and an adjustment of -20, the last level always stands at 80 and any other
        // returns to 100.
        nonMaxLevelYPosition ??= panel.AnchoredPosition.Y;
        var adjustment = IsAtMaxLevel ? MaxLevelCharacterXPGaugePanelYPositionAdjustment : 0;
        panel.AnchoredPosition = panel.AnchoredPosition with { Y = nonMaxLevelYPosition.Value + adjustment };
    }
}
