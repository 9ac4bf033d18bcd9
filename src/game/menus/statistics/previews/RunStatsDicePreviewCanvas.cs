namespace Ondrel;

/// <summary>Shows a die of a list over the list's page, and steps on to the other dice.</summary>
public class RunStatsDicePreviewCanvas : MainMenuPreviewCanvas
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public PagingArrows Arrows { get; set; } = null!;

    /// <summary>The list, row by row.</summary>
    public IReadOnlyList<IReadOnlyList<DiceItem>> ListDiceItems { get; set; } = [];

    public DiceItem? CurrentDiceItem { get; private set; }

    public virtual void OnShowDicePreview(Dice dice)
    {
        FadeCanvasGroup.Fade(toggle: true);
        ShowDicePreview(dice, CompendiumItemState.Discovered);
    }

    /// <summary>The die's entry is let go, so that the next click on it opens the preview again.</summary>
    public virtual void OnHideDicePreview()
    {
        FadeCanvasGroup.Fade(toggle: false);
        HideDicePreview();
        CurrentDiceItem.OrNull()?.ResetClick();
        InputManager.Instance.Navigation<RunstatsDicePreviewJoystickInput>().Disable();
    }

    public void HideIfShown()
    {
        if (CurrentPreview is not null)
            OnHideDicePreview();
    }

    public void OnPreviousButton() => Move(-1);

    public void OnNextButton() => Move(1);

    public virtual void OnSelectDiceItem(DiceItem diceItem)
    {
        CurrentDiceItem = diceItem;
        Arrows.ShowFor(ListDiceItems, diceItem);
    }

    public virtual void OnToggleRunStatsDicePreviewInstanceJoystickGlyphs(bool value) => Arrows.FadeGlyphs(value);

    public void OnPreviousButtonFakeClick() => Arrows.PressPrevious();

    public void OnNextButtonFakeClick() => Arrows.PressNext();

    private void Move(int way)
    {
        CurrentDiceItem.OrNull()?.ResetClick();
        if (PagingArrows.Neighbour(ListDiceItems, CurrentDiceItem, way) is not { } item)
            return;
        OnSelectDiceItem(item);
        item.BeginHover();
        HideDicePreview();
        ShowDicePreview(item.Dice!, CompendiumItemState.Discovered);
    }
}
