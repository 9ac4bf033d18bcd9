namespace Ondrel;

/// <summary>On a touch screen a skip button has to be held, so that no stray tap throws a reward away.</summary>
public sealed class SkipButtonMobileController : Component, IPointerPress
{
    private static readonly Edges TouchMargin = new(-28, -28, -24, -44);

    private Button button = null!;
    private bool isHolding;

    /// <summary>How much of the filling one second of holding adds, and one of letting go takes.</summary>
    public float SpeedTimeBySecond { get; } = 2;

    public Image SkipConfirmFilling { get; set; } = null!;

    public Response SkipButtonEvent { get; } = new();

    /// <summary>A full hold then does what a click on the button did.</summary>
    public static void AddTo(Button button)
    {
        var filling = button.Object.NewPlate("interface/button-gold-fill");
        filling.Fill = FillMethod.Horizontal;
        filling.FillAmount = 0;
        filling.IsPointerTarget = false;
        filling.Object.SiblingIndex = 1;
        button.Object.Add<SkipButtonMobileController>(held => held.SkipConfirmFilling = filling).SkipButtonEvent.Add(button.Click);
    }

    public void OnPointerDown(PointerEvent pointer) => isHolding = button.Interactable;

    public void OnPointerUp(PointerEvent pointer) => isHolding = false;

    protected override void Wake() => button = Object.Get<Button>()!;

    protected override void Start()
    {
        SkipConfirmFilling.Object.SetActive(true);
        button.Enabled = false;
        Object.GetBelow<Image>()!.HitPadding = TouchMargin;
    }

    protected override void Step()
    {
        SkipConfirmFilling.FillAmount += World.Clock.Delta * (isHolding ? SpeedTimeBySecond : -SpeedTimeBySecond);
        if (!isHolding || SkipConfirmFilling.FillAmount < 1)
            return;
        SkipButtonEvent.Invoke();
        isHolding = false;
        SkipConfirmFilling.FillAmount = 0;
    }
}
