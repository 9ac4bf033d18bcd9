namespace Ondrel;

/// <summary>
/// Skip, shuffle and confirm at the foot of an offer. Each tells the cards first; the panel adds its own answer to the
/// button's click. Once the player has confirmed or skipped, nothing can be pressed until <see cref="BeginOffer"/>.
/// </summary>
public sealed class RewardButtons
{
    private readonly ConfirmRewardButtonSFXHandler sound;
    private readonly int starShardsForSkip;

    private RewardButtons(Screen screen, int starShardsForSkip, Box? shufflePlace)
    {
        this.starShardsForSkip = starShardsForSkip;
        SkipRewardButton = SkipRewardButton.Add(screen, SkipPressed, starShardsForSkip);
        shufflePlace ??= screen.At(1288, 996, 280, 64);
        Shuffle = shufflePlace.Button("Shuffle", ShufflePressed).WithIcon("icons/reroll").Sized(280, 64);
        Confirm = screen.At(1592, 992, 280, 72).Button("Confirm", ConfirmPressed, isPrimary: true);
        Confirm.Interactable = false;
        foreach (var button in (ReadOnlySpan<Button>)[Shuffle, Confirm])
            button.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
        Confirm.Object.Get<MouseOverButtons>()!.WayBack = Arrow.Up;
        sound = screen.Content.Add<ConfirmRewardButtonSFXHandler>();
        screen.Content.When(Channels.OnRewardButtonPressed, _ => Confirm.Interactable = !IsAnswered);
    }

    public bool IsAnswered { get; private set; }

    /// <summary>The cards were drawn anew. Each reward can be shuffled once.</summary>
    public bool IsShuffled { get; private set; }

    public Button Confirm { get; }

    public Button Shuffle { get; }

    public SkipRewardButton SkipRewardButton { get; }

    public Button Skip => SkipRewardButton.SkipButton;

    private static RewardChannels Channels => RewardChannels.Current;

    /// <param name="shufflePlace">By default beside the confirmation.</param>
    public static RewardButtons Add(Screen screen, int starShardsForSkip = 0, Box? shufflePlace = null) =>
        new(screen, starShardsForSkip, shufflePlace);

    /// <summary>New cards lie there, and none is selected.</summary>
    public void BeginOffer()
    {
        IsAnswered = false;
        Confirm.Interactable = false;
        Shuffle.Interactable = true;
        Skip.Interactable = true;
    }

    /// <summary>The next reward can be shuffled again.</summary>
    public void EndReward() => IsShuffled = false;

    /// <summary>Only a blessing lets the player shuffle.</summary>
    public bool IsShuffleButtonActive() => !IsShuffled && OmenChannels.Current.ShuffleOmenActiveBoolReference.Value;

    /// <summary>The button is there only for whoever may shuffle.</summary>
    public void CheckIfShuffleOmenActive() => Shuffle.Object.SetActive(IsShuffleButtonActive());

    public void DisableConfirmButtonInteractions()
    {
        Confirm.Interactable = false;
        sound.StopSFX();
    }

    private void ConfirmPressed()
    {
        EndOffer();
        Channels.OnConfirmRewardButtonPressed.Raise();
    }

    private void SkipPressed()
    {
        EndOffer();
        if (starShardsForSkip > 0)
            PlayerData.Instance.ModifyGold(starShardsForSkip);
        Channels.OnSkipRewardButtonPressed.Raise();
    }

    private void ShufflePressed()
    {
        DisableConfirmButtonInteractions();
        IsShuffled = true;
        CheckIfShuffleOmenActive();
        Channels.OnShuffleRewardButtonPressed.Raise();
    }

    private void EndOffer()
    {
        IsAnswered = true;
        DisableConfirmButtonInteractions();
        Shuffle.Interactable = false;
        Skip.Interactable = false;
    }
}
