namespace Ondrel;

/// <summary>Marks a part of the battle's interface that is not seen while the map or a panel covers the battle.</summary>
public sealed class LowerMenu : Component
{
    protected override void Wake() => MenuManagerCanvasGroup.InstanceOrNull?.GameplayCanvasGroup.Add(Object.Add<CanvasGroup>());
}
