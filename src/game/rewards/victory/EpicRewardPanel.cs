namespace Ondrel;

/// <summary>A choice between a sentinel, a blessing and an epic die, of which only those can be pressed that the player has room for.</summary>
public sealed class EpicRewardPanel : Component
{
    public VoidEvent OnShowTutorialEpicReward { get; } = new();

    public int MaxCompanions { get; set; } = 2;

    public int MaxOmens { get; set; }

    public Button CompanionButton { get; set; } = null!;

    public Button OmenButton { get; set; } = null!;

    public Button EpicDiceButton { get; set; } = null!;

    public Screen Screen { get; set; } = null!;

    /// <summary>The epic die has to wait until its lesson is confirmed.</summary>
    public void OnCorruptionSourcePurged()
    {
        OnShowTutorialEpicReward.Raise();
        EnableButtons(withEpicDice: false);
        Screen.Open();
    }

    public void OnRewardOkButtonPressed() => EnableButtons(withEpicDice: true);

    public void OnEpicRewardButtonPressed() => Screen.Close();

    private void EnableButtons(bool withEpicDice)
    {
        CompanionButton.Interactable = CurrentCompanions.Instance.ActiveCompanions.Count < MaxCompanions;
        OmenButton.Interactable = PlayerCurrentOmens.Instance.ActiveOmens.Count < MaxOmens;
        EpicDiceButton.Interactable = withEpicDice;
    }
}
