namespace Ondrel;

/// <summary>Turns all sentinel cards of a screen between the sentinels and their dice.</summary>
public sealed class SwitchBetweenDiceCompanionButton : Component
{
    public const string ShowDiceID = "ShowDice",
        ShowCompanionID = "ShowSentinel";

    private const float Width = 340,
        Height = 64;

    private LocalizedLabel buttonText = null!;

    public Button SwitchButton { get; private set; } = null!;

    /// <summary>Speaks for the button to whoever has no mouse.</summary>
    public JoystickKeyboardGlyphPanelBase? Prompts { get; set; }

    /// <summary>Only the cards of this button's own screen answer, see <see cref="CompanionRewardInstance.Follow"/>.</summary>
    public Response OnSwitchBetweenDiceCompanionButtonPressed { get; } = new();

    public bool ShowingCompanion { get; private set; } = true;

    public string TextID => ShowingCompanion ? ShowDiceID : ShowCompanionID;

    /// <summary>With its middle at that point of the picture; by default in the middle of the screen's foot.</summary>
    public static SwitchBetweenDiceCompanionButton Add(Screen screen, float x = 960, float y = 1028) =>
        Build(screen.Around(x, y, Width, Height));

    public static SwitchBetweenDiceCompanionButton AddTo(Box row) => Build(row.Area().Sized(Width, Height));

    /// <summary>Named after what the button then offers: the cards show the sentinels.</summary>
    public void SetToShowDice() => Set(showingCompanion: true);

    public void SetToShowSentinel() => Set(showingCompanion: false);

    public void SwitchBetweenDiceCompanionButtonPressed() => Set(!ShowingCompanion);

    /// <summary>For keys and pads, which switch also while the button is hidden.</summary>
    public void PressButton() => SwitchButton.OnClick.Invoke();

    protected override void Start()
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            Object.SetActive(false);
    }

    private static SwitchBetweenDiceCompanionButton Build(Box place) =>
        place.Object.Add<SwitchBetweenDiceCompanionButton>(it =>
        {
            it.SwitchButton = place.Button(ShowDiceID, it.SwitchBetweenDiceCompanionButtonPressed).WithIcon("sentinel-cards/turn");
            it.buttonText = place.Object.GetBelow<LocalizedLabel>(withInactive: true)!;
        });

    private void Set(bool showingCompanion)
    {
        ShowingCompanion = showingCompanion;
        buttonText.Key = TextID;
        OnSwitchBetweenDiceCompanionButtonPressed.Invoke();
    }
}
