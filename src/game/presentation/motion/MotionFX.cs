using System.Collections;

namespace Ondrel;

/// <summary>
/// A small animation that any number of targets can share: it holds how they move, and learns at every play whom. All of it
/// happens in the first step of a play; the motion itself goes on without the routine and tells its end to
/// <c>onComplete</c>.
/// </summary>
public abstract class AbstractMotionFX<T> : DataAsset
    where T : class
{
    public virtual IEnumerator Play(T target, Response? onComplete)
    {
        yield return Wait.EndOfStep;
    }
}

/// <inheritdoc cref="AbstractMotionFX{T}"/>
public abstract class AbstractReversibleMotionFX<T> : AbstractMotionFX<T>
    where T : class
{
    public virtual IEnumerator PlayReverse(T target, Response? onComplete)
    {
        yield return Wait.EndOfStep;
    }
}

/// <summary>Done at once, and undone.</summary>
public abstract class SwitchFX<T> : AbstractReversibleMotionFX<T>
    where T : class
{
    public sealed override IEnumerator Play(T target, Response? onComplete) => Switch(target, isForward: true, onComplete);

    public sealed override IEnumerator PlayReverse(T target, Response? onComplete) => Switch(target, isForward: false, onComplete);

    /// <summary>Else nothing happens, and nobody is called.</summary>
    protected virtual bool CanSet => true;

    protected abstract void Set(T target, bool isForward);

    private IEnumerator Switch(T target, bool isForward, Response? onComplete)
    {
        if (CanSet)
        {
            Set(target, isForward);
            onComplete?.Invoke();
        }
        yield return Wait.EndOfStep;
    }
}

public sealed class EnableSceneObjectFX : SwitchFX<SceneObject>
{
    protected override void Set(SceneObject target, bool isForward) => target.SetActive(isForward);
}

public sealed class DisableSceneObjectFX : SwitchFX<SceneObject>
{
    protected override void Set(SceneObject target, bool isForward) => target.SetActive(!isForward);
}

public sealed class EnableImageRaycastFX : SwitchFX<Image>
{
    protected override void Set(Image target, bool isForward) => target.IsPointerTarget = isForward;
}

/// <summary>Puts one target after the other on the corners of a polygon, clockwise from the top, their heads outwards.</summary>
public sealed class CanvasSetPositionAsPolygonVertexFX : SwitchFX<RectTransform>
{
    private int i;

    public float Radius { get; init; } = 1;

    public int VertexCount { get; init; } = 6;

    protected override bool CanSet => VertexCount > 2;

    protected override void Set(RectTransform target, bool isForward)
    {
        var angle = MathF.Tau * i / VertexCount;
        var (sin, cos) = MathF.SinCos(angle);
        target.AnchoredPosition = new Vector2(sin, cos) * Radius;
        target.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -angle);
        i = (i + (isForward ? 1 : VertexCount - 1)) % VertexCount;
    }
}
