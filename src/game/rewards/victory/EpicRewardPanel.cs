namespace Ondrel;

/// <summary>
/// A choice between a sentinel, a blessing and an epic die, of which only those can be pressed that the player has room for.
/// </summary>
public sealed class EpicRewardPanel : Component
{
    private Screen screen = null!;

    public VoidEvent OnShowTutorialEpicReward { get; } = new();

    public int MaxCompanions { get; set; } = CurrentCompanions.MaxCompanions;

    /// <summary>The bar has room for every blessing that there is.</summary>
    public int MaxOmens { get; set; } = int.MaxValue;

    public Button CompanionButton { get; private set; } = null!;

    public Button OmenButton { get; private set; } = null!;

    public Button EpicDiceButton { get; private set; } = null!;

    public static EpicRewardPanel Add()
    {
        var screen = Screen.Over("EpicReward", Layers.Node).Veil(.3f);
        var panel = screen.Object.Add<EpicRewardPanel>();
        panel.screen = screen;
        panel.Build();
        return panel;
    }

    /// <summary>The epic die has to wait until its lesson is confirmed.</summary>
    public void OnCorruptionSourcePurged()
    {
        OnShowTutorialEpicReward.Raise();
        EnableButtons(withEpicDice: false);
        screen.Open();
    }

    public void OnRewardOkButtonPressed() => EnableButtons(withEpicDice: true);

    public void OnEpicRewardButtonPressed() => screen.Close();

    private void EnableButtons(bool withEpicDice)
    {
        CompanionButton.Interactable = CurrentCompanions.Instance.ActiveCompanions.Count < MaxCompanions;
        OmenButton.Interactable = PlayerCurrentOmens.Instance.ActiveOmens.Count < MaxOmens;
        EpicDiceButton.Interactable = withEpicDice;
    }

    private void Build()
    {
        var panel = screen.Panel(width: 720);
        panel.Head("Victory");
        CompanionButton = Offer("ChooseSentinel", CompanionReward.Instance);
        OmenButton = Offer("ChooseStarBlessing", OmenReward.StarBlessing);
        EpicDiceButton = Offer("ChooseEpicDie", DiceReward.Epic);
        screen.PanelPrompts(x: 960).FollowOffers();

        Button Offer(string key, Reward reward) => panel.Button(key, () =>
            {
                OnEpicRewardButtonPressed();
                reward.GetReward();
            });
    }
}
