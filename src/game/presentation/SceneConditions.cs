namespace Ondrel;

// What a scene carries to show or do something only where it belongs.

/// <summary>Answers only for players who want the screen to shake.</summary>
public sealed class EngineEventWithScreenshakeCheck : Component
{
    private bool screenShakeEnabled = true;

    public Response EngineEvent { get; } = new();

    public void InvokeEngineEvent()
    {
        if (screenShakeEnabled)
            EngineEvent.Invoke();
    }

    public void OnScreenShakeToggle(bool enabled) => screenShakeEnabled = enabled;

    protected override void Start() => screenShakeEnabled = SaveSystem.Instance.ScreenShakeSetting.Load();
}

/// <summary>Answers only for players who want visual effects.</summary>
public sealed class EngineEventWithVFXEnabledCheck : Component
{
    public Response EngineEvent { get; } = new();

    public bool InvokeEngineEventOnStart { get; set; }

    public void InvokeEngineEvent()
    {
        if (VFXHandler.AreEffectsOn)
            EngineEvent.Invoke();
    }

    protected override void Start()
    {
        if (InvokeEngineEventOnStart)
            InvokeEngineEvent();
    }
}

/// <summary>For what only the other scenes show.</summary>
public sealed class OnBattleSceneDisableSceneObject : Component
{
    protected override void Wake()
    {
        if (GameScenesUtils.IsBattleScene())
            Object.SetActive(false);
    }
}
