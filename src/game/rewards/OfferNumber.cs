namespace Ondrel;

/// <summary>Says in the heading of an offer which one it is, where a node gives several alike: each looks like the last.</summary>
public sealed class OfferNumber : Component
{
    private string heading = "";

    protected override void Wake()
    {
        Object
            .Get<LocalizedLabel>()!
            .OnShown.Add(text =>
            {
                heading = text;
                ShowOnceCounted();
            });
        var channels = RewardChannels.Current;
        Object.When(channels.OnInitializedDiceRewardPanel, ShowOnceCounted).When(channels.OnInitializedOmenRewardPanel, ShowOnceCounted);
    }

    /// <summary>The cursor of the rewards moves only after an offer has been laid out.</summary>
    private void ShowOnceCounted() => this.InvokeAfterFrame(Show);

    private void Show()
    {
        var (number, amount) = MapHandler.Instance.CurrentReward?.CountAlike() ?? default;
        var isCounted = amount > 1;
        Object.Get<Label>()!.Text = isCounted
            ? LocalizationManager.Instance.Format("OneOfSeveralOffers", heading, number, amount)
            : heading;
        // With the number, the flourishes on both sides would reach into the prompt at the edge.
        foreach (var beside in Object.Parent!.Children)
            beside.SetActive(beside == Object || !isCounted);
    }
}
