namespace Ondrel;

/// <summary>
/// Tells that the run is won or lost, and leads on to its score. A victory in the Heart takes the way through the ending.
/// </summary>
public sealed class PlayerLoseVictoryPanel : ReferenceSingleton<PlayerLoseVictoryPanel>
{
    private const float BackgroundFadeAlpha = .8f,
        BackgroundFadeSeconds = .4f;

    private bool finalCutsceneEnded;

    public Screen Screen { get; set; } = null!;

    /// <summary>All that gives way to the score: only the darkened battle stays.</summary>
    public FadeCanvasGroup Outcome { get; set; } = null!;

    public SceneObject LosePanel { get; set; } = null!;

    public FinalVictoryPanel FinalVictoryPanel { get; set; } = null!;

    public StepButton ContinueButton { get; set; } = null!;

    public Graphic BackgroundFade { get; set; } = null!;

    public VictoryDefeatScorePanel VictoryDefeatScorePanel { get; set; } = null!;

    public Template OndrelPurifiedCutsceneHandlerTemplate { get; set; } = null!;

    public bool Victory { get; set; }

    public void Initialize()
    {
        DialogueChannels.Current.OnHideDialogueInputCanvas.Raise();
        DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
        GameStateManager.Instance.RunEnded = true;
        GameStateManager.Instance.OnMoveCameraToCenter.Raise();
        World.Get<View>().ForgetPictures();
        Screen.Open();
        ContinueButton.Offer();
        LosePanel.SetActive(!Victory);
        FinalVictoryPanel.Object.SetActive(Victory);
        if (Victory)
            FinalVictoryPanel.Initialize();
        var lastButtons = VictoryDefeatScorePanel.TryAgainMainMenuButtonsHolder;
        lastButtons.TryAgainButton.Object.SetActive(!Victory);
        lastButtons.NewRunButton.Object.SetActive(false);
        InputManager.Instance.Lead<LoseFinalVictoryCanvasJoystickInput>(lead => lead.Initialize(this, Victory));
    }

    public void ContinueButtonPressed()
    {
        ContinueButton.Withdraw();
        if (Victory && MapHandler.Instance.IsOnOndrelsHeart && !finalCutsceneEnded)
        {
            GameStateManager.Instance.IsEndingShown = true;
            OndrelPurifiedCutsceneHandlerTemplate.Create();
            return;
        }
        Outcome.Fade(toggle: false);
        BackgroundFade.TweenAlpha(BackgroundFadeAlpha, BackgroundFadeSeconds);
        VictoryDefeatScorePanel.Initialize(Victory);
    }

    public void FinalCutsceneEnded()
    {
        finalCutsceneEnded = true;
        ContinueButton.Offer();
        InputManager.Instance.Lead<LoseFinalVictoryCanvasJoystickInput>(lead => lead.Initialize(this, Victory));
    }

    /// <summary>Whoever ends the run only creates the panel. It opens at once, before anybody celebrates.</summary>
    protected override void OnActivated() => Initialize();
}
