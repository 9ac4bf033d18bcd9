namespace Ondrel;

/// <summary>Shows the card of a sentinel of a list over the list's page, and steps on to the other sentinels.</summary>
public class RunStatsCompanionPreviewCanvas : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public PagingArrows Arrows { get; set; } = null!;

    public CompanionRewardInstance CompanionReward { get; set; } = null!;

    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton { get; set; } = null!;

    public DicePanelShopRewardsJoystickKeyboardGlyphPanel Prompts { get; set; } = null!;

    /// <summary>The list, row by row.</summary>
    public IReadOnlyList<IReadOnlyList<SentinelItem>> ListSentinelItems { get; set; } = [];

    public SentinelItem? CurrentSentinelItem { get; private set; }

    /// <summary>Set only after the step that opens the preview, whose press is not meant for the card.</summary>
    public bool IsOnSentinelPreview { get; private set; }

    public virtual void OnShowCompanionPreview(RuntimeCompanion runtimeCompanion)
    {
        FadeCanvasGroup.Fade(toggle: true);
        CompanionReward.Object.SetActive(true);
        ShowCard(runtimeCompanion);
        this.InvokeAfterFrame(() => IsOnSentinelPreview = true);
        SwitchBetweenDiceCompanionButton.Object.SetActive(!InputManager.Instance.IsJoystickBeingUsed);
    }

    /// <summary>The sentinel's entry is let go, so that the next click on it opens the preview again.</summary>
    public void OnHideCompanionPreview()
    {
        if (!IsOnSentinelPreview)
            return;
        FadeCanvasGroup.Fade(toggle: false);
        SwitchBetweenDiceCompanionButton.SetToShowDice();
        IsOnSentinelPreview = false;
        CurrentSentinelItem.OrNull()?.ResetClick();
        InputManager.Instance.Navigation<RunstatsCompanionPreviewJoystickInput>().Disable();
    }

    /// <summary>Turns the card to the side that its button has been switched to.</summary>
    public void SwitchBetweenDiceAndCompanion()
    {
        if (IsOnSentinelPreview && CompanionReward.ShowingCompanion != SwitchBetweenDiceCompanionButton.ShowingCompanion)
            CompanionReward.OnSwitchBetweenDiceCompanion();
    }

    public void OnPreviousButton() => Move(-1);

    public void OnNextButton() => Move(1);

    public virtual void OnSelectSentinelItem(SentinelItem sentinelItem)
    {
        CurrentSentinelItem = sentinelItem;
        Arrows.ShowFor(ListSentinelItems, sentinelItem);
    }

    public virtual void OnToggleRunStatsCompanionPreviewInstanceJoystickGlyphs(bool value) => Arrows.FadeGlyphs(value);

    public void OnPreviousButtonFakeClick() => Arrows.PressPrevious();

    public void OnNextButtonFakeClick() => Arrows.PressNext();

    private void Move(int way)
    {
        if (!IsOnSentinelPreview)
            return;
        CurrentSentinelItem.OrNull()?.ResetClick();
        if (PagingArrows.Neighbour(ListSentinelItems, CurrentSentinelItem, way) is { } item)
        {
            OnSelectSentinelItem(item);
            item.BeginHover();
            ShowCard(item.RuntimeCompanionReward!);
        }
        InputManager.Instance.FadeHighlight();
    }

    /// <summary>A card that is filled turns to its sentinel, so it is turned back for a player who was looking at the dice.</summary>
    private void ShowCard(RuntimeCompanion sentinel)
    {
        CompanionReward.InitializeCompanionReward(sentinel, sentinel.CompanionLevel);
        SwitchBetweenDiceAndCompanion();
    }
}
