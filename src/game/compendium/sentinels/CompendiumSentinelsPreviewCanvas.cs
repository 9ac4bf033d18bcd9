namespace Ondrel;

/// <summary>
/// The card beside the list of sentinels. Its level, and whether it shows the sentinel or the die, stay from one to the next.
/// </summary>
public sealed class CompendiumSentinelsPreviewCanvas : Component
{
    private CompendiumItemState currentClickedCompendiumItemState;

    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton { get; set; } = null!;

    /// <summary>The card is made when the first sentinel is shown.</summary>
    public CompanionRewardInstance CompanionReward => field ??= AddCard();

    public RuntimeCompanion? CurrentClickedRuntimeCompanion { get; private set; }

    /// <summary>Stands in the card's window in place of a sentinel that the player hasn't met.</summary>
    private Label QuestionMark { get; set; } = null!;

    public void OnShowCompanionPreview(RuntimeCompanion sentinel, CompendiumItemState state)
    {
        OnMouseOverToShowSentinelPreview(sentinel, state);
        CurrentClickedRuntimeCompanion = sentinel;
        currentClickedCompendiumItemState = state;
    }

    public void OnMouseOverToShowSentinelPreview(RuntimeCompanion sentinel, CompendiumItemState state)
    {
        var card = CompanionReward;
        if (sentinel == card.RuntimeCompanion)
            return;
        sentinel.CompanionLevel = card.CurrentLevel;
        card.ToggleCompanionSceneObjects(value: true);
        card.InitializeCompanionReward(sentinel, sentinel.CompanionLevel, compendiumItemState: state);
        QuestionMark.Enabled = state != CompendiumItemState.Discovered;
    }

    public void ShowLastSentinel()
    {
        if (CurrentClickedRuntimeCompanion is { } sentinel)
            OnShowCompanionPreview(sentinel, currentClickedCompendiumItemState);
    }

    public void ShowSentinel() => SwitchBetweenDiceCompanionButton.SetToShowDice();

    private CompanionRewardInstance AddCard()
    {
        var card = CompanionRewardInstance.Add(Object, DiceLeaf.Middle, 12);
        card.Compendium = true;
        card.DiceFaceInstance2DTemplate = DiceFaceInstance2D.VeiledTemplate;
        card.Object.Add<InspectableCard>();
        card.Follow(SwitchBetweenDiceCompanionButton);
        QuestionMark = card.CompanionInitializer.Object.Parent!.NewLabel("?", 0, -20, 240, 240, 180).Bold().Gold().Inked();
        return card;
    }
}
