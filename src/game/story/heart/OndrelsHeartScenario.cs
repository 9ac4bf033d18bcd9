namespace Ondrel;

/// <summary>Changes the Heart's scenery as the battle against the goddess goes on.</summary>
public sealed class OndrelsHeartScenario : Component
{
    public IReadOnlyList<SceneObject> CaveSceneObjects { get; set; } = [];

    public IReadOnlyList<SceneObject> OndrelFirstAndSecondPhaseSceneObjects { get; set; } = [];

    public IReadOnlyList<SceneObject> OndrelFirstPhaseSceneObjects { get; set; } = [];

    public IReadOnlyList<SceneObject> OndrelSecondPhaseSceneObjects { get; set; } = [];

    public SceneObject OndrelPurifiedSceneObject { get; set; } = null!;

    public SceneObject OndrelPurifiedCutsceneSceneObject { get; set; } = null!;

    public SceneObject RotatedObjectsPivot { get; set; } = null!;

    public void OnChangeToOndrelFirstPhaseScenario() => ShowPhase(isFirst: true);

    public void OnChangeToOndrelSecondPhaseScenario() => ShowPhase(isFirst: false);

    public void OnChangeToOndrelPurifiedCutsceneScenario() => ShowPurified(isCutscene: true);

    public void OnChangeToOndrelPurifiedScenario() => ShowPurified(isCutscene: false);

    protected override void Wake() =>
        Object
            .When(MapChannels.Current.OnChangeToOndrelFirstPhaseScenario, OnChangeToOndrelFirstPhaseScenario)
            .When(MapChannels.Current.OnChangeToOndrelSecondPhaseScenario, OnChangeToOndrelSecondPhaseScenario)
            .When(MapChannels.Current.OnChangeToOndrelPurifiedCutsceneScenario, OnChangeToOndrelPurifiedCutsceneScenario)
            .When(MapChannels.Current.OnChangeToOndrelPurifiedScenario, OnChangeToOndrelPurifiedScenario);

    private static void Show(IReadOnlyList<SceneObject> things, bool isShown)
    {
        foreach (var thing in things)
            thing.SetActive(isShown);
    }

    /// <summary>Sets everything, since a continued run may come to the second phase without having seen the first.</summary>
    private void ShowPhase(bool isFirst)
    {
        Show(CaveSceneObjects, isShown: false);
        Show(OndrelFirstAndSecondPhaseSceneObjects, isShown: true);
        Show(OndrelFirstPhaseSceneObjects, isFirst);
        Show(OndrelSecondPhaseSceneObjects, !isFirst);
    }

    /// <summary>Sets everything as well: a victory that is taken up again comes without the moment in which the blight leaves.</summary>
    private void ShowPurified(bool isCutscene)
    {
        Show(CaveSceneObjects, isShown: false);
        Show(OndrelFirstAndSecondPhaseSceneObjects, isShown: false);
        Show(OndrelSecondPhaseSceneObjects, isShown: false);
        OndrelPurifiedSceneObject.SetActive(!isCutscene);
        RotatedObjectsPivot.SetActive(!isCutscene);
        OndrelPurifiedCutsceneSceneObject.SetActive(isCutscene);
    }
}
