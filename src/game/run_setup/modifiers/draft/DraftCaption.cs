namespace Ondrel;

/// <summary>Tells below a draft's cards what they are offered for.</summary>
public sealed class DraftCaption : Component
{
    private Label Label => Object.Get<Label>()!;

    public static void Add(Screen screen) =>
        screen
            .Around(RewardPanels.MiddleOfCards, 952, 1100, 44)
            .Value(size: TextSizes.Button)
            .Bold()
            .Gold()
            .Inked()
            .Object.Add<DraftCaption>();

    protected override void OnActivated()
    {
        ShowOnceCounted();
        LocalizationManager.Instance.OnLanguageChanged += Show;
    }

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= Show;

    protected override void Wake() => Object.When(RewardChannels.Current.OnInitializedDiceRewardPanel, ShowOnceCounted);

    /// <summary>The cursor of the rewards moves only after an offer has been laid out.</summary>
    private void ShowOnceCounted() => this.InvokeAfterFrame(Show);

    private void Show()
    {
        var draft = RunModifiersManager.Instance.DraftDiceRunModifier!;
        Label.Text = draft.DraftDiceClearingReward is { RewardsCounter: > 0 } ? draft.GetLocalizedName() : "";
    }
}
