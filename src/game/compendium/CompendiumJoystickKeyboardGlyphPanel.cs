namespace Ondrel;

/// <summary>The prompts at the compendium's foot. The one that turns a sentinel's card says what the card will then show.</summary>
public sealed class CompendiumJoystickKeyboardGlyphPanel : Component
{
    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton { get; set; } = null!;

    /// <summary>The key or pad button that turns the card, with its words.</summary>
    public SceneObject SwitchPrompt { get; set; } = null!;

    public bool EnableSwitchBetweenDiceCompanionButton
    {
        get => SwitchPrompt.IsSwitchedOn;
        set => SwitchPrompt.SetActive(value);
    }

    public void Refresh() => SwitchPrompt.GetBelow<LocalizedLabel>(withInactive: true)!.Key = SwitchBetweenDiceCompanionButton.TextID;

    protected override void Wake() => SwitchBetweenDiceCompanionButton.OnSwitchBetweenDiceCompanionButtonPressed.Add(Refresh);

    protected override void Step()
    {
        var input = InputManager.Instance;
        var isCardLookedAt = ScreenStack.Current.Top is { LendsFocus: true } || input.IsPressAnswered;
        if (EnableSwitchBetweenDiceCompanionButton && input.DoKeysLeadMenus && !isCardLookedAt && input.GetPlayButtonUp())
            SwitchBetweenDiceCompanionButton.PressButton();
    }
}
