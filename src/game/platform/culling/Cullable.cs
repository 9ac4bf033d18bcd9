/*
 * Looks up the object's Renderable once in Wake, and then switches the whole object on or off as
 * told, but only while that renderer is alive.
 */
namespace Ondrel;

/// <summary>Switches its object off while nobody can see it.</summary>
public sealed class Cullable : Component
{
    private static readonly ZRLog<Cullable> Log = new();

    private Renderable? renderer;

    public void ToggleVisibility(bool isVisible)
    {
        if (renderer.IsAlive())
            Object.SetActive(isVisible);
    }

    protected override void Wake()
    {
        renderer = Object.Get<Renderable>();
        if (renderer is null)
            Log.Debug($"obj:{Object.Name} with empty Renderer");
    }
}
