namespace Ondrel;

/// <summary>A manager that is made as soon as somebody asks for it. A second one is switched off.</summary>
public abstract class AutomatedSingleton<T> : ReferenceSingleton<T>
    where T : AutomatedSingleton<T>, new()
{
    public static new T Instance => InstanceOrNull ?? World.Current.Scenes.FindFirst<T>() ?? new SceneObject(typeof(T).FullName!).Add<T>();

    public static new string Name => Instance.Object.Name;

    protected override void Wake()
    {
        if (InstanceOrNull is null)
            base.Wake();
        else
            Object.SetActive(false);
    }
}
