namespace Ondrel;

/// <summary>Lets the player choose one of several rewards by their names.</summary>
public sealed class EventsPanel : Component
{
    private Screen screen = null!;
    private Label title = null!;
    private Box options = null!;

    public static EventsPanel GetOrCreate()
    {
        var reference = RewardReferences.Instance.EventsPanel;
        if (reference.Value is null)
            reference.Set(RewardPanels.NewScreen(nameof(EventsPanel)).Object.Add<EventsPanel>().Object);
        return reference.Value!.Get<EventsPanel>()!;
    }

    public void Initialize(string titleText, IReadOnlyList<Reward> rewards)
    {
        title.Text = titleText;
        options.Clear();
        foreach (var reward in rewards)
            options.Entry(reward.GetRewardName(), icon: null, () =>
            {
                screen.Close();
                reward.GetReward();
            });
        screen.Open();
    }

    protected override void Wake()
    {
        screen = Object.Get<Screen>()!;
        var panel = screen.Panel(width: 860);
        title = panel.Value(size: TextSizes.Head).Bold().Gold();
        options = panel.Column();
    }
}
