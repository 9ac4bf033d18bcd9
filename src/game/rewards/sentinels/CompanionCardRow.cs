namespace Ondrel;

/// <summary>Sentinel cards side by side, with the button that turns them to their dice.</summary>
public sealed class CompanionCardRow
{
    private const float CardStep = 462,
        CardsY = 560;

    /// <param name="x">The middle of the row.</param>
    /// <param name="buttons">A row for the button; by default it stands alone in the middle of the screen's foot.</param>
    public CompanionCardRow(Screen screen, float x, int slots, Box? buttons = null)
    {
        var row = screen.Around(x, CardsY, 0, 0).Object;
        Switch = buttons is null ? SwitchBetweenDiceCompanionButton.Add(screen) : SwitchBetweenDiceCompanionButton.AddTo(buttons);
        Cards = [.. Enumerable.Range(0, slots).Select(_ => CompanionRewardInstance.Add(row, 0, 0))];
        foreach (var card in Cards)
            card.Follow(Switch);
    }

    public SwitchBetweenDiceCompanionButton Switch { get; }

    public IReadOnlyList<CompanionRewardInstance> Cards { get; }

    /// <summary>The cards that hold a sentinel, from left to right.</summary>
    public IEnumerable<CompanionRewardInstance> Shown => Cards.Where(static card => card.Object.IsSwitchedOn);

    /// <summary>Centres one card for each sentinel and puts the others away.</summary>
    public void Show(IReadOnlyList<RuntimeCompanion> companions, Action<CompanionRewardInstance, RuntimeCompanion> fill)
    {
        foreach (var (index, card) in Cards.Index())
        {
            card.Object.SetActive(index < companions.Count);
            if (index >= companions.Count)
                continue;
            ((RectTransform)card.Transform).SetAnchoredPositionX((index - (companions.Count - 1) / 2f) * CardStep);
            fill(card, companions[index]);
        }
    }
}
