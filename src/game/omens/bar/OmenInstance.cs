using System.Globalization;

namespace Ondrel;

/// <summary>The icon of a blessing, in the bar or on any other screen. It only ever reads the blessing's counter.</summary>
public class OmenInstance : ZoomableInstance, IPointerHover
{
    private const float SecondsBetweenQueuedFeedbacks = .1f,
        ShakeDuration = .5f,
        ShakePower = 6,
        FlashDuration = .7f,
        FlashScale = 1.35f;

    private static readonly Color MutedColor = new(.3f, .3f, .3f);

    private Routine? newFeedbackDelay,
        flash;
    private Tween? blinking;

    /// <summary>Fills the rectangle that it is given.</summary>
    public static Template Template { get; } = new(nameof(OmenInstance), static icon => icon.Add<OmenInstance>().Build()) { IsRect = true };

    public OmenData OmenData { get; private set; } = null!;

    public Image OmenImage { get; private set; } = null!;

    public Label OmenCounterText { get; private set; } = null!;

    /// <summary>The icon stands in the compendium, where a blessing that a mod mutes is grey.</summary>
    public bool Compendium { get; set; }

    public bool IsBlinking => blinking is not null;

    /// <summary>What shakes, so that the icon itself stays where its layout put it.</summary>
    private RectTransform Body { get; set; } = null!;

    /// <summary>A light behind the picture.</summary>
    private Image BackgroundImage { get; set; } = null!;

    private static SceneObject? Player => CurrentActiveUnits.Instance.PlayerSceneObject;

    /// <summary>Gives the icon its picture, light and counter; for the templates of derived icons too.</summary>
    public void Build()
    {
        EnableActionDescriptionPanel = true;
        Body = ((RectTransform)Object.NewChild("Body").Transform).Stretch();
        BackgroundImage = Body.Object.NewPlate("particles/soft", new(-26));
        BackgroundImage.IsPointerTarget = false;
        BackgroundImage.Color = Colors.GoldLight.WithAlpha(0);
        OmenImage = Body.Object.NewChild("Icon").Add<Image>(static image => image.PreservesAspect = true);
        OmenImage.Rect.Stretch();
        OmenCounterText = Body.Object.NewLabel("", 0, 0, 0, 0, 27);
        OmenCounterText.Rect.Stretch();
        OmenCounterText.Align = TextAlign.Right;
        OmenCounterText.VerticalAlign = VerticalAlign.Middle;
        OmenCounterText.Wraps = false;
        OmenCounterText.Edged();
    }

    public void Initialize(OmenData omenData, int omenCounter = 0)
    {
        OmenData = omenData;
        OmenImage.Sprite = omenData.OmenSprite;
        OmenImage.Color = omenData.MuteForMod && Compendium ? MutedColor : Color.White;
        ShowCounter(omenCounter);
    }

    public void UpdateOmenCounter() => ShowCounter(OmenData.Counter);

    public void ToggleOmenCounter(bool toggle) => OmenCounterText.Object.SetActive(toggle);

    /// <summary>Waits its turn among the player's pop-ups. A blessing that acts many times at once shows itself once.</summary>
    public void EnqueueOmenFeedbackAndPlay()
    {
        if (newFeedbackDelay is { HasEnded: false })
            return;
        newFeedbackDelay = this.Invoke(SecondsBetweenQueuedFeedbacks, null);
        Player?.Effects.UnitFeedbackHandler.EnqueueOmenFeedbackAndPlay(ActivateOmenFeedback);
    }

    public void ActivateOmenFeedback()
    {
        PlayOmenShakeFeedback();
        if (Player is { } player)
            OmenEffectFeedback.Take().PlayOmenFeedback(OmenData, player.Transform.Position);
    }

    public void PlayOmenShakeFeedback()
    {
        if (!Object.IsActive)
            return;
        RoutineUtility.ShakeRoutine(this, Body);
        flash?.Stop();
        flash = Run(RoutineUtility.CurveRoutine(FlashDuration, (time, _) => Flash(1 - time)));
    }

    /// <summary>Says that the blessing is about to act, until it is told to stop.</summary>
    public void PlayBlinkingFeedback() =>
        blinking ??= World.Tweens.To(this, static () => 0f, Glow, 1f, .5f).Eased(Ease.InOutSine).Swinging();

    public void StopBlinkingFeedback()
    {
        blinking?.Undo();
        blinking = null;
    }

    public void ToggleBlinkingFeedback(bool toggle)
    {
        if (toggle)
            PlayBlinkingFeedback();
        else
            StopBlinkingFeedback();
    }

    /// <summary>A shake of its own, on the picture: the icon may be shaking already.</summary>
    public void DestroyOmen(Action afterShakeAction) =>
        Run(RoutineUtility.ShakeRoutineEnumerator(OmenImage.Transform, ShakeDuration, ShakePower, afterShakeAction));

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    protected override void OnDeactivated()
    {
        base.OnDeactivated();
        StopBlinkingFeedback();
        Flash(0);
    }

    protected override void InitializeActionDescriptionPanel()
    {
        OmenData.InitializeActionDescriptionPanel();
        ActionDescriptionPanel!.InitializeOmenInstance(this);
    }

    private void ShowCounter(int counter)
    {
        ToggleOmenCounter(OmenData.EnableOmenCounter && !OmenData.DisableOmenCounterText);
        OmenCounterText.Text = counter.ToString(CultureInfo.InvariantCulture);
    }

    private void Flash(float strength)
    {
        BackgroundImage.SetAlpha(strength);
        Body.LocalScale = new(float.Lerp(1, FlashScale, strength * strength));
    }

    private void Glow(float strength)
    {
        BackgroundImage.SetAlpha(strength);
        OmenImage.Transform.LocalScale = new(float.Lerp(1, 1.1f, strength));
    }
}
