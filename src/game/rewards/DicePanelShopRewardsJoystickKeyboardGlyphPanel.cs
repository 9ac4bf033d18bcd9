using static Ondrel.InputStringEnum;

namespace Ondrel;

/// <summary>The prompts of a panel of dice, a shop or a reward.</summary>
public sealed class DicePanelShopRewardsJoystickKeyboardGlyphPanel : JoystickKeyboardGlyphPanelBase
{
    /// <summary>What was last shown with the words of the switch, which change under it.</summary>
    private IReadOnlyList<InputStringEnum>? lastInputStrings;

    private bool disableGoBack;

    public IReadOnlyList<InputStringEnum> SelectInspectInputStrings { get; set; } = [Select, Inspect];

    public IReadOnlyList<InputStringEnum> SelectInspectHideInputStrings { get; } = [Select, Inspect, Hide];

    /// <summary>The faces of a die are gone through, of which one is to be taken.</summary>
    public IReadOnlyList<InputStringEnum> ForgeInspectInputStrings { get; } = [Select, Cancel];

    public IReadOnlyList<InputStringEnum> NonRewardDicePanelNonInspectInputString { get; } = [Inspect, CancelBack];

    public IReadOnlyList<InputStringEnum> SelectInspectBackInputStrings { get; } = [Select, Inspect, CancelBack];

    /// <summary>
    /// The button with which the screen is left without taking anything. While it is gone, the screen leads back instead.
    /// </summary>
    public SceneObject? SkipButton { get; set; }

    /// <summary>Turns the screen's cards between sentinels and dice.</summary>
    public SwitchBetweenDiceCompanionButton? SwitchBetweenDiceCompanionButton { get; private set; }

    private static bool IsOnPoolChoice =>
        GameStateManager.InstanceOrNull is { } states && states.CurrentState == states.ChooseDiceOnPoolState;

    private string SwitchLabel => SwitchBetweenDiceCompanionButton?.TextID ?? "";

    private bool LeadsBack => SkipButton is { IsActive: false } && !disableGoBack;

    public void SpeakFor(SwitchBetweenDiceCompanionButton turn)
    {
        SwitchBetweenDiceCompanionButton = turn;
        turn.Prompts = this;
        SelectInputStrings = [.. SelectInputStrings, ShowDiceOrSentinel];
        SelectInspectInputStrings = [.. SelectInspectInputStrings, ShowDiceOrSentinel];
        turn.OnSwitchBetweenDiceCompanionButtonPressed.Add(OnSwitchBetweenDiceCompanionButtonPressed);
    }

    /// <summary>The row of a reward or a shop.</summary>
    public void FollowOffers()
    {
        var prompts = PromptChannels.Current;
        Object
            .When(prompts.OnMovedToNewZoomableInstanceShopReward, OnMovedToNewZoomableInstanceShopReward)
            .When(prompts.OnToggleShopRewardGlyphs, OnToggleShopRewardGlyphs)
            .When(prompts.OnToggleInspectModeShopReward, OnToggleInspectModeShopReward);
    }

    /// <summary>The row of a panel that shows the player's sentinels.</summary>
    public void FollowSentinels()
    {
        var prompts = PromptChannels.Current;
        Object
            .When(prompts.OnMovedToNewZoomableInstanceCompanionPreview, OnMovedToNewZoomableInstanceCompanionPreview)
            .When(prompts.OnToggleInspectModeShopReward, OnToggleInspectModeShopReward);
    }

    /// <summary>The row of a panel of dice. Keys and pads alone open one in a way that is heard here.</summary>
    public void FollowDicePanel()
    {
        var prompts = PromptChannels.Current;
        Object
            .When(prompts.OnToggleInspectDicePanelReward, OnToggleInspectDicePanelReward)
            .When(prompts.OnToggleInspectNonRewardDicePanel, OnToggleInspectNonRewardDicePanel)
            .When(prompts.OnToggleInspectDicePanelForge, OnToggleInspectDicePanelForge);
    }

    public void SetDisableGoBack(bool value) => disableGoBack = value;

    public void PopulateSelectInspectBackString() => PopulateJoystickKeyboardGlyphPanel(SelectInspectBackInputStrings);

    public void PopulateSelectInspectString() => PopulateJoystickKeyboardGlyphPanel(SelectInspectInputStrings);

    public void PopulateSelectInspectHideString() => PopulateJoystickKeyboardGlyphPanel(SelectInspectHideInputStrings);

    public void OnMovedToNewZoomableInstanceShopReward(ZoomableInstance item)
    {
        if (item.Object.Get<DicePreview>() is not null)
        {
            OnFadeCanvasGroup(toggle: true);
            if (IsOnPoolChoice)
                PopulateSelectInspectHideString();
            else
                PopulateWithSwitchLabel(SelectInspectInputStrings);
        }
        else if (item is MouseOverButtons { WayBack: { } way })
        {
            OnFadeCanvasGroup(toggle: true);
            PopulateWithSwitchLabel([.. SelectInputStrings, way == Arrow.Left ? BackLeft : BackUp]);
        }
        else if (
            item is RewardZoomableInstance or OmenRewardZoomableInstance or MouseOverButtons { Button: not null }
            || item.Object.GetAbove<Button>() is { Interactable: true }
        )
            ShowCanvasGroupAndPopulateGlyphPanelWithSelectInputStrings();
        else
            OnFadeCanvasGroup(toggle: false);
    }

    public void OnMovedToNewZoomableInstanceCompanionPreview(ZoomableInstance item) => OnMovedToNewZoomableInstanceShopReward(item);

    public void ShowCanvasGroupAndPopulateGlyphPanelWithSelectInputStrings()
    {
        OnFadeCanvasGroup(toggle: true);
        PopulateWithSwitchLabel(SelectInputStrings);
    }

    /// <param name="value">False: the upper bar takes the focus. True: it gives it back.</param>
    public void OnToggleShopRewardGlyphs(bool value) => OnFadeCanvasGroup(value);

    /// <param name="value">The focus goes through what is on a card.</param>
    public void OnToggleInspectModeShopReward(bool value)
    {
        if (value)
            PopulateJoystickKeyboardGlyphPanel(InspectCancelInputStrings);
        else if (IsOnPoolChoice)
            PopulateSelectInspectHideString();
        else if (SwitchBetweenDiceCompanionButton is not null)
            PopulateJoystickKeyboardGlyphPanel(SelectInspectInputStrings, SwitchLabel);
        else if (LeadsBack)
            PopulateSelectInspectBackString();
        else
            PopulateSelectInspectString();
    }

    /// <inheritdoc cref="OnToggleInspectModeShopReward"/>
    public void OnToggleInspectDicePanelReward(bool value)
    {
        OnFadeCanvasGroup(toggle: true);
        OnToggleInspectModeShopReward(value);
    }

    /// <inheritdoc cref="OnToggleInspectModeShopReward"/>
    public void OnToggleInspectNonRewardDicePanel(bool value)
    {
        OnFadeCanvasGroup(toggle: true);
        PopulateJoystickKeyboardGlyphPanel(value ? InspectCancelInputStrings : NonRewardDicePanelNonInspectInputString);
    }

    /// <inheritdoc cref="OnToggleInspectModeShopReward"/>
    public void OnToggleInspectDicePanelForge(bool value)
    {
        OnFadeCanvasGroup(toggle: true);
        PopulateJoystickKeyboardGlyphPanel(
            value ? ForgeInspectInputStrings
            : SkipButton is { IsActive: false } ? SelectInspectBackInputStrings
            : SelectInputStrings
        );
    }

    /// <summary>The same row with the other words.</summary>
    public void OnSwitchBetweenDiceCompanionButtonPressed()
    {
        if (lastInputStrings is not null)
            PopulateWithSwitchLabel(lastInputStrings);
    }

    private void PopulateWithSwitchLabel(IReadOnlyList<InputStringEnum> kinds)
    {
        lastInputStrings = kinds;
        PopulateJoystickKeyboardGlyphPanel(kinds, SwitchLabel);
    }
}
