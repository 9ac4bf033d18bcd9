namespace Ondrel;

/// <summary>A die in a list: its tier, its name, and how many there are of it.</summary>
public class DiceItem : CompendiumItem
{
    private int count;
    private bool isForged,
        isInCompendium;

    public static Template Template { get; } = NewTemplate<DiceItem>();

    /// <summary>None for a die that the player can't own.</summary>
    public PlayerDice? Dice { get; private set; }

    /// <param name="compendium">The name tells whether a mod has switched the die off.</param>
    public void SetDice(
        Dice value,
        int count = 0,
        bool compendium = false,
        bool isForged = false,
        int lineIndex = 0,
        int elementIndex = 0,
        bool forceDiscovered = false
    )
    {
        LineIndex = lineIndex;
        ElementIndex = elementIndex;
        this.count = count;
        this.isForged = isForged;
        isInCompendium = compendium;
        Dice = value as PlayerDice;
        Row.Icon!.Sprite = value.DiceTier.ListIcon;
        CompendiumItemState = forceDiscovered || Dice is null ? CompendiumItemState.Discovered : Dice.CompendiumItemState;
        Show(CompendiumItemState, NameOf(value), isForged);
    }

    /// <summary>Marks the entry as chosen, and tells nobody.</summary>
    public void FakeClicked() => Clicked = true;

    public override void Reload()
    {
        if (Dice is not null)
            SetDice(Dice, count, isInCompendium, isForged);
    }

    protected override void RaisePreview() => Events.OnShowDicePreview.Raise(Dice!);

    protected override void RaiseSelect() => Events.OnSelectDiceItem.Raise(this);

    protected override void RaiseMouseOver() => Events.OnMouseOverDiceItem.Raise(this);

    protected override void RaiseMouseExit() => Events.OnMouseExitDiceItem.Raise();

    /// <summary>On a page that has been left, the tooltip is gone already.</summary>
    protected override void HideTooltipOfChosen()
    {
        if (Object.IsActive)
            this.InvokeAfterFrame(HideTooltip);
    }

    private string NameOf(Dice die)
    {
        var name = count > 1 ? $"{count} x {die.GetLocalizedName()}" : die.GetLocalizedName();
        return isInCompendium && die is PlayerDice { MuteForMod: true }
            ? name + Texts.GetLocalizedString("Space") + Texts.GetLocalizedString("Muted")
            : name;
    }
}
