/*
 * Watches a set of objects through a CullingGroup and switches each as it comes into or goes out
 * of sight. RunCulling fills two lists and an array of spheres in the order of the given meshes,
 * so one index means the same object in all three. The group's event brings that index back to
 * OnStateChanged. RunCulling is a coroutine and has to run to its end, or the camera keeps the
 * widened field of view.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Measures things once, and switches each off while it is out of the camera's sight.</summary>
public sealed class CullingManager : ZRSingletonComponent<CullingManager>
{
    /// <summary>At this angle everything is in sight, and what then leaves it is noticed.</summary>
    private const float WidestFieldOfView = 179;

    private const float SecondsToSettle = 1,
        UsualRadius = 1;

    private readonly List<Cullable> cullables = [];
    private readonly List<float> cullablesRadius = [];
    private BoundingSphere[] all = [];
    private CullingGroup? group;

    public List<SceneObject> Holders { get; set; } = [];

    public IEnumerator RunCulling(IReadOnlyList<SceneObject> allMeshes)
    {
        cullables.Clear();
        cullablesRadius.Clear();
        foreach (var mesh in allMeshes)
        {
            var cullable = mesh.Get<Cullable>() ?? mesh.Add<Cullable>();
            cullable.Enabled = true;
            cullables.Add(cullable);
            cullablesRadius.Add(Measure(mesh));
        }
        var camera = World.Get<View>().StageCamera!;
        var fieldOfView = camera.FieldOfView;
        // Positions are read here only, so an object that moves later keeps its old sphere until
        // the next run.
        all = [.. cullables.Zip(cullablesRadius, static (cullable, radius) => new BoundingSphere(cullable.Transform.Position, radius))];
        // A later run reuses the group, so the handler is attached just once.
        group ??= Object.Add<CullingGroup>(group => group.StateChanged += OnStateChanged);
        group.TargetCamera = camera;
        group.SetBoundingSpheres(all);
        yield return Wait.Seconds(SecondsToSettle);
        camera.FieldOfView = WidestFieldOfView;
        yield return Wait.Seconds(SecondsToSettle);
        camera.FieldOfView = fieldOfView;
    }

    /// <summary>
    /// IndexOf gives -1 for a cullable that isn't listed, and the answer is then null.
    /// </summary>
    public BoundingSphere? GetBoundingSphere(Cullable cullable) => cullables.IndexOf(cullable) is >= 0 and var index ? all[index] : null;

    public void OnStateChanged(VisibilityChange change)
    {
        Debug.Log($"evt index:{change.Index} becomeVisible:{change.IsVisible} becomeInvisible:{!change.IsVisible}");
        cullables[change.Index].ToggleVisibility(change.IsVisible);
    }

    protected override void OnDestroyed()
    {
        group?.StateChanged -= OnStateChanged;
        if (group.IsAlive())
            group.Remove();
        group = null;
        foreach (var cullable in cullables)
            if (cullable.IsAlive())
                cullable.Enabled = false;
    }

    private static float Measure(SceneObject mesh)
    {
        // Without a renderer or an area the radius is 1. At scale 1, an area of 6 by 8 has half
        // sides of 3 and 4, which gives 5.
        if (mesh.Get<Renderable>()?.Area is not { } area)
            return UsualRadius;
        var scale = mesh.Transform.LocalScale;
        var extents = area.Size / 2 * new Vector2(mesh.Transform.WorldScale.X, mesh.Transform.WorldScale.Y);
        return MathF.Sqrt(extents.X * extents.X * scale.X + extents.Y * extents.Y * scale.Y);
    }
}
