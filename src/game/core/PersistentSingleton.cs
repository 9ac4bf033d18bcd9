namespace Ondrel;

/// <summary>A manager that outlives its scene. One that a later scene brings along goes at once.</summary>
public abstract class PersistentSingleton<T> : ReferenceSingleton<T>
    where T : PersistentSingleton<T>
{
    protected override void Wake()
    {
        if (InstanceOrNull is not null)
            Object.Destroy();
        else
            World.Scenes.Keep(Object);
        base.Wake();
    }
}
