/*
 * Searches a scene object's components by a type that may be an interface. The forms differ in
 * where they start: at the object, its parent or its root. Plural ones give a new array, the
 * others one component or null.
 */
namespace Ondrel;

/// <summary>Finds components by what they can do. The searches below an object pass by what is switched off.</summary>
public static class InterfaceExtensions
{
    extension(SceneObject thing)
    {
        public T[] GetInterfaces<T>()
            where T : class => [.. thing.Components.Where(static component => component.IsAlive()).OfType<T>()];

        public T[] GetInterfacesInChildren<T>()
            where T : class => [.. thing.AllBelow<T>()];

        // Starting at the parent takes in siblings and what is below them too; without a parent
        // the object itself is the start.
        public T[] GetInterfacesInParentAndChildren<T>()
            where T : class => (thing.Parent ?? thing).GetInterfacesInChildren<T>();

        public T[] GetInterfacesInRootAndChildren<T>()
            where T : class => thing.Root.GetInterfacesInChildren<T>();

        public T? GetInterface<T>()
            where T : class => thing.Get<T>();

        public T? GetInterfaceInChildren<T>()
            where T : class => thing.GetBelow<T>();

        public T? GetInterfaceInParentAndChildren<T>()
            where T : class => (thing.Parent ?? thing).GetBelow<T>();

        public T? GetInterfaceInRootAndChildren<T>()
            where T : class => thing.Root.GetBelow<T>();
    }
}
