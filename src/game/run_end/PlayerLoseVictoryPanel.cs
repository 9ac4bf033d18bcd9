using Ondrel.Scenes;

namespace Ondrel;

/// <summary>
/// Tells that the run is won or lost, and leads on to its score. A victory in the Heart takes the way through the ending.
/// </summary>
public sealed class PlayerLoseVictoryPanel : ReferenceSingleton<PlayerLoseVictoryPanel>
{
    private const float BackgroundFadeAlpha = .8f,
        BackgroundFadeSeconds = .4f;

    private OndrelPurifiedCutsceneHandler? ending;
    private bool finalCutsceneEnded;

    public static Template DefeatTemplate { get; } = new("PlayerLosePanel", static thing => RunEnd.Build(thing, isWon: false));

    public static Template VictoryTemplate { get; } = new("PlayerVictoryPanel", static thing => RunEnd.Build(thing, isWon: true));

    /// <summary>Later than <see cref="GameStateManager.RunEnded"/>, which stops the clocks as soon as the last boss falls.</summary>
    public static bool IsRunOver => InstanceOrNull is not null;

    /// <summary>The upper bar is gone meanwhile, and so are its keys and the pause, which would lie under the ending's black.</summary>
    public static bool IsEndingShown => InstanceOrNull is { ending.IsOver: false };

    public Screen Screen { get; set; } = null!;

    /// <summary>All that gives way to the score: only the darkened battle stays.</summary>
    public FadeCanvasGroup Outcome { get; set; } = null!;

    public SceneObject LosePanel { get; set; } = null!;

    public FinalVictoryPanel FinalVictoryPanel { get; set; } = null!;

    public StepButton ContinueButton { get; set; } = null!;

    public Graphic BackgroundFade { get; set; } = null!;

    public VictoryDefeatScorePanel VictoryDefeatScorePanel { get; set; } = null!;

    public bool Victory { get; private set; }

    public static PlayerLoseVictoryPanel Open(bool victory)
    {
        var panel = (victory ? VictoryTemplate : DefeatTemplate).Create().Get<PlayerLoseVictoryPanel>()!;
        panel.Initialize(victory);
        return panel;
    }

    public void Initialize(bool victory)
    {
        DialogueChannels.Current.OnHideDialogueInputCanvas.Raise();
        DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
        Victory = victory;
        GameStateManager.Instance.RunEnded = true;
        RunEndChannels.Current.OnMoveCameraToCenter.Raise();
        World.Get<View>().ForgetPictures();
        Screen.Open();
        ContinueButton.Offer();
        LosePanel.SetActive(!victory);
        FinalVictoryPanel.Object.SetActive(victory);
        if (victory)
            FinalVictoryPanel.Initialize();
        var lastButtons = VictoryDefeatScorePanel.TryAgainMainMenuButtonsHolder;
        lastButtons.TryAgainButton.Object.SetActive(!victory);
        lastButtons.NewRunButton.Object.SetActive(false);
        InputManager.Instance.Lead<LoseFinalVictoryCanvasJoystickInput>(lead => lead.Initialize(this, victory));
    }

    public void ContinueButtonPressed()
    {
        ContinueButton.Withdraw();
        if (Victory && MapHandler.Instance.IsOnOndrelsHeart && !finalCutsceneEnded)
        {
            ending = OndrelPurifiedCutsceneHandler.Template.Create().Get<OndrelPurifiedCutsceneHandler>()!;
            ending.Initialize(this);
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
}
