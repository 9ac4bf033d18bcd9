using System.Collections;

namespace Ondrel;

/// <summary>Brings the game up behind the cover of the splash scene: the platform, the saved game, the texts.</summary>
public sealed class Setup : ReferenceSingleton<Setup>
{
    private const float SecondsAfterAgreementPanel = 1;

    private float waitAgreementAnswered;

    /// <summary>Inactive until the saved game has been asked for.</summary>
    public SceneObject LocalizationManagerSceneObject { get; set; } = null!;

    /// <summary>A text that travels with the cover.</summary>
    public Template LoadingTemplate { get; set; } = null!;

    public bool IsReadyToNextScene { get; private set; }

    public bool IsAgreementAnswered { get; private set; }

    private static bool IsIntroDue => !SaveSystem.Instance.IntroductionCutscene.Exists;

    public void OnReadyToNextScene() => IsReadyToNextScene = true;

    public void OnExitAnalyticsAgreementPanel()
    {
        waitAgreementAnswered = SecondsAfterAgreementPanel;
        IsAgreementAnswered = true;
    }

    protected override void Start() => Run(BringUp());

    private IEnumerator BringUp()
    {
        var controller = GameController.Instance;
        yield return Wait.Until(() => IsReadyToNextScene);
        GameInitializer.Instance.Setup();
        LocalizationManagerSceneObject.SetActive(true);
        yield return Wait.Until(static () => LocalizationManager.InstanceOrNull is { LocalizationTableLoaded: true });
        LoadingTemplate.Create(TransitionCanvas.Instance.Object).GetBelow<Label>()!.SetAlpha(0);
        // Nothing is collected, so nobody is asked to agree.
        IsAgreementAnswered = true;
        yield return Wait.Seconds(waitAgreementAnswered);
        Debug.Log($"[ZR Activity] LaunchingActivity: {controller.LaunchingActivity}");
        yield return Wait.Until(static () => SaveSystem.Instance.IsLoaded);
        InputManager.TakeUpLastDevice();
        if (IsIntroDue && !controller.LaunchingActivity)
            controller.GoToIntroCutscene();
        else
            controller.GoToMainMenu();
    }
}
