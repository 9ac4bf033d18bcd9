using System.Collections;

namespace Ondrel;

/// <summary>
/// Watches places that are known beforehand. What comes of it when one is seen or no longer seen is the subclass's choice.
/// </summary>
public abstract class OfflineCustomCullingManager<T> : Component
{
    private CullingGroup? group;

    public CullableRef[]? AllCullableRefs { get; protected set; }

    /// <summary>Starts the watch. The places are looked up now if nobody has done it.</summary>
    public IEnumerator PrepareCulling()
    {
        if (AllCullableRefs is null)
            FillAllCullableRefs();
        group ??= Object.Add<CullingGroup>(group => group.StateChanged += OnStateChanged);
        group.TargetCamera = World.Get<View>().StageCamera;
        group.SetBoundingSpheres([.. AllCullableRefs!.Select(static place => new BoundingSphere(place.Pos, place.Radius))]);
        yield return Wait.EndOfStep;
    }

    /// <summary>Sets <see cref="AllCullableRefs"/>.</summary>
    protected abstract void FillAllCullableRefs();

    protected abstract void OnStateChanged(VisibilityChange change);

    protected override void OnDestroyed()
    {
        group?.StateChanged -= OnStateChanged;
        if (group.IsAlive())
            group.Remove();
        group = null;
    }

    public readonly record struct CullableRef(Vector3 Pos, float Radius, T Obj);
}
