namespace Ondrel;

/// <summary>Puts up the scenery of the area that the player has come to, and tells its name.</summary>
public sealed class EnviromentInitializer : Component
{
    private SceneObject? environmentSceneObject;
    private int spawnedSceneObjectAreaIndex = -1;

    /// <summary>The area's name as players read it.</summary>
    public StringEvent OnAreaTextChange { get; } = new();

    /// <summary>The same area keeps its scenery from battle to battle.</summary>
    public void OnInitializeScenario()
    {
        var map = MapHandler.Instance;
        if (spawnedSceneObjectAreaIndex == map.CurrentAreaIndex)
            return;
        spawnedSceneObjectAreaIndex = map.CurrentAreaIndex;
        Show(map.CurrentArea.AreaEnviromentData);
        if (LocalizationManager.InstanceOrNull?.LocalizationTableLoaded == true)
            UpdateAreaText();
    }

    public void UpdateAreaText()
    {
        if (MapHandler.Instance.CurrentArea.AreaEnviromentData is { AreaName: not "" } area)
            OnAreaTextChange.Raise(LocalizationManager.Instance!.GetLocalizedString(area.AreaName));
    }

    /// <summary>For a look at another area, without going there.</summary>
    public void OnChangeAreaDebug(int areaIndex) => Show(World.Assets.All<AreaEnviromentData>()[areaIndex]);

    protected override void Wake()
    {
        if (LocalizationManager.InstanceOrNull is { } texts)
            Object.When(texts.OnLocalizedTableLoaded, UpdateAreaText);
    }

    protected override void OnActivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged += UpdateAreaText;

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= UpdateAreaText;

    private void Show(AreaEnviromentData? area)
    {
        if (environmentSceneObject is not null)
            World.Get<View>().ForgetPictures();
        environmentSceneObject?.Destroy();
        environmentSceneObject = area?.EnviromentTemplate?.Create(Object);
    }
}
