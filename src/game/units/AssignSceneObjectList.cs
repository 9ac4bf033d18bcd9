namespace Ondrel;

/// <summary>Marks a part of a sentinel that stands in the scene on its own, so that it is hidden with the sentinel.</summary>
public sealed class AssignSceneObjectList : Component
{
    protected override void Start() => MenuManagerCanvasGroup.InstanceOrNull?.AddCompanion(Object);

    protected override void OnDestroyed() => MenuManagerCanvasGroup.InstanceOrNull?.RemoveCompanion(Object);
}
