using System.Collections;

namespace Ondrel;

/// <summary>
/// A column of names that rises below the logo. The player opens it from the settings, or meets it after the first
/// victory, where the logo shrinks into its place first and there is no way back.
/// </summary>
public sealed class CreditsCanvas : Component
{
    private const float StartDelay = .5f;

    private float currentMultiplierSpeed = 1;
    private bool isInitialized;
    private Routine? opening,
        roll;

    public VoidEvent OnCreditsScrollingEnded { get; } = new();

    public float Speed { get; set; } = 25;

    public float MultiplierSpeedWhenSelecting { get; } = 2;

    public float ScaleLogoAndBackgroundFadeTime { get; } = 5;

    public float CreditsInfosFadeTime { get; } = 2;

    /// <summary>The roll ends when the column has risen this far beyond its own height.</summary>
    public float OffsetHeight { get; } = 800;

    public Vector2 FinalLogoSize { get; } = new(614.4f, 307.2f);

    public float FinalLogoScale { get; } = .35f;

    public Ease LogoScaleEase { get; } = Ease.InOutSine;

    public Color FinalBackgroundColor { get; } = Color.White.WithAlpha(.75f);

    /// <summary>The names rise at one pace, whether the battle behind them is paused or sped up.</summary>
    public bool IsRealtime { get; } = true;

    public FadeCanvasGroup CreditsCanvasFadeCanvasGroup { get; set; } = null!;

    public FadeCanvasGroup CreditsCanvasInfosFadeCanvasGroup { get; set; } = null!;

    public RectTransform CreditsHolder { get; set; } = null!;

    /// <summary>Marks the height at which the column starts.</summary>
    public Transform ResetTransform { get; set; } = null!;

    /// <summary>Dims the ending's last picture. The settings' credits have the sky behind them instead.</summary>
    public Image? BackgroundImage { get; set; }

    /// <summary>Hangs from the top of the picture with the logo in its middle, so the logo rises as this shrinks.</summary>
    public RectTransform OndrelLogoPivot { get; set; } = null!;

    public RectTransform OndrelLogo { get; set; } = null!;

    /// <summary>The click that has opened the credits doesn't speed them up.</summary>
    public void OnInitializeCredits()
    {
        StopAll();
        InitializeMainMenuCredits();
        opening = this.InvokeAfterFrame(() => isInitialized = true);
    }

    public void InitializeMainMenuCredits()
    {
        SetupMainMenuCredits();
        roll = IsRealtime ? this.InvokeRealtime(StartDelay, StartCreditsScroll) : this.Invoke(StartDelay, StartCreditsScroll);
    }

    public void SetupMainMenuCredits()
    {
        CreditsCanvasFadeCanvasGroup.Fade(toggle: true);
        CreditsHolder.LocalPosition = CreditsHolder.LocalPosition with { Y = ResetTransform.LocalPosition.Y };
        OndrelLogoPivot.SizeDelta = FinalLogoSize;
        OndrelLogo.LocalScale = new(FinalLogoScale);
        SetCurrentMultiplierSpeed(1);
    }

    public void InitializeFinalCutscene()
    {
        isInitialized = true;
        CreditsCanvasFadeCanvasGroup.CanvasGroup.Alpha = 1;
        CreditsCanvasFadeCanvasGroup.EnableFadeCanvas();
        StartCreditsFinalCutscene();
    }

    public void StartCreditsFinalCutscene()
    {
        var seconds = ScaleLogoAndBackgroundFadeTime;
        var pivot = OndrelLogoPivot;
        var background = BackgroundImage!;
        OndrelLogo.TweenScale(new(FinalLogoScale), seconds).Eased(LogoScaleEase).Realtime();
        World.Tweens.To(this, () => pivot.SizeDelta, size => pivot.SizeDelta = size, FinalLogoSize, seconds).Realtime();
        World
            .Tweens.To(this, () => background.Color, color => background.Color = color, FinalBackgroundColor, seconds)
            .Realtime()
            .OnComplete(() => CreditsCanvasInfosFadeCanvasGroup.Fade(toggle: true, StartCreditsScroll, CreditsInfosFadeTime));
    }

    public void StartCreditsScroll() => roll = Run(CreditsRoutine());

    public void SetCurrentMultiplierSpeed(float value) => currentMultiplierSpeed = value;

    public void OnCreditsBackButtonPressed()
    {
        StopAll();
        CreditsCanvasFadeCanvasGroup.Fade(toggle: false);
        isInitialized = false;
    }

    public void StopAll()
    {
        World.Tweens.Kill(this);
        opening?.Stop();
        roll?.Stop();
    }

    protected override void Step()
    {
        if (!isInitialized)
            return;
        var input = InputManager.Instance;
        var mouse = World.Devices;
        if (input.DoKeysLeadMenus ? input.GetSelectButtonDown() : mouse.WasPressed(MouseButton.Left))
            SetCurrentMultiplierSpeed(MultiplierSpeedWhenSelecting);
        else if (input.GetSelectButtonUp() || mouse.WasReleased(MouseButton.Left))
            SetCurrentMultiplierSpeed(1);
    }

    private IEnumerator CreditsRoutine()
    {
        while (CreditsHolder.LocalPosition.Y < CreditsHolder.Size.Y + OffsetHeight)
        {
            yield return Wait.Frames(1);
            var seconds = (IsRealtime ? 1 : World.Clock.TimeScale) / Clock.StepsPerSecond;
            CreditsHolder.LocalPosition += new Vector3(0, Speed * currentMultiplierSpeed * seconds, 0);
        }
        // Closing stops the roll, which must live to tell that it has ended.
        roll = null;
        if (GameScenesUtils.IsMainMenu())
            OnCreditsBackButtonPressed();
        OnCreditsScrollingEnded.Raise();
    }
}
