namespace Ondrel;

/// <summary>Shows some objects and hides others in one go, and takes other batches along.</summary>
public sealed class BatchToggleActive : Component
{
    public List<SceneObject> ObjectsToEnable { get; } = [];

    public List<BatchToggleActive> BatchesToPlay { get; } = [];

    public Response EngineEventsEnable { get; } = new();

    public List<SceneObject> ObjectsToDisable { get; } = [];

    /// <summary>Those that go the other way.</summary>
    public List<BatchToggleActive> BatchesToPlayReverse { get; } = [];

    public Response EngineEventsDisable { get; } = new();

    public void Play() => Play(playForward: true);

    public void PlayReverse() => Play(playForward: false);

    /// <summary>What stands in both lists ends as the enabled ones do.</summary>
    public void Play(bool playForward)
    {
        foreach (var thing in ObjectsToDisable)
            thing.SetActive(!playForward);
        foreach (var batch in BatchesToPlayReverse)
            batch.Play(!playForward);
        EngineEventsDisable.Invoke();
        foreach (var thing in ObjectsToEnable)
            thing.SetActive(playForward);
        foreach (var batch in BatchesToPlay)
            batch.Play(playForward);
        EngineEventsEnable.Invoke();
    }
}
