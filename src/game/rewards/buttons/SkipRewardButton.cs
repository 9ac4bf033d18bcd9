namespace Ondrel;

/// <summary>Lets the player go on without taking a reward.</summary>
public sealed class SkipRewardButton : Component
{
    private Label? starShardsText;
    private int starShards;

    public Button SkipButton { get; set; } = null!;

    public SkipButtonJoystickKeyboardGlyph SkipButtonJoystickKeyboardGlyph { get; set; } = null!;

    /// <summary>Shows the star shards that a skip gives, if it gives any.</summary>
    public SceneObject? StarShardsHolder { get; private set; }

    /// <summary>The button comes into the scene as it was left.</summary>
    public bool SkipOnEnable { get; set; }

    /// <summary>At the lower left of a screen.</summary>
    public static SkipRewardButton Add(Screen screen, Action skip, int starShards = 0)
    {
        var button = screen.At(Gaps.Margin, 996, starShards > 0 ? 340 : 240, 64).Button("Skip", skip);
        if (Platform.Instance.IsPhone)
            SkipButtonMobileController.AddTo(button);
        return AddTo(button, starShards);
    }

    /// <summary>Beside the button stands the ring that keys and pads have to fill.</summary>
    public static SkipRewardButton AddTo(Button button, int starShards = 0)
    {
        var ring = SkipButtonJoystickKeyboardGlyph.AddBeside(button);
        button.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
        return button.Object.Add<SkipRewardButton>(it =>
        {
            it.SkipButton = button;
            it.SkipButtonJoystickKeyboardGlyph = ring;
            if (starShards > 0)
                it.AddStarShards(starShards);
        });
    }

    public void Disable()
    {
        SkipButton.Interactable = false;
        Object.SetActive(false);
    }

    public void Enable()
    {
        SkipButton.Interactable = true;
        Object.SetActive(true);
    }

    protected override void OnActivated()
    {
        if (SkipOnEnable)
            return;
        SkipButton.Interactable = true;
        var earnings = PlayerData.Instance.GetEarnings(starShards);
        StarShardsHolder?.SetActive(earnings > 0);
        starShardsText?.Text = $"+{earnings}";
    }

    private void AddStarShards(int amount)
    {
        starShards = amount;
        Object.GetBelow<Label>(withInactive: true)!.Rect.OffsetMax -= new Vector2(90, 0);
        StarShardsHolder = Object.NewRect("StarShards", 100, 0, 100, 48).Object;
        starShardsText = StarShardsHolder.NewLabel("", -18, 0, 64, 44, TextSizes.Button).Bold().Gold();
        StarShardsHolder.NewPicture("icons/shard", 30).Rect.SizeDelta = new(44);
    }
}
