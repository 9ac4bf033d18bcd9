/*
 * Moves values towards an end over time. Each To overload puts a getter, a setter and a blend into
 * a tween and adds it to one list, which Step advances by the world's clock. Ending a tween merely
 * marks it; the sweep that closes Step takes it off the list.
 */
using System.Numerics;

namespace Ondrel.Engine;

public delegate T Blend<T>(T from, T to, float progress);

public sealed class Tweens(World world)
{
    private readonly List<Tween> playing = [];

    /// <summary>Starts moving a value from wherever it then is to an end. <paramref name="target"/> is what it lives on.</summary>
    public Tween To<T>(object target, Func<T> get, Action<T> set, T end, float seconds, Blend<T> blend)
    {
        var tween = new Tween<T>(target, get, set, end, seconds, blend);
        playing.Add(tween);
        return tween;
    }

    /// <summary>
    /// The progress passed in is already eased, so the blend itself is linear: from 2 to 10 at .25
    /// gives 4.
    /// </summary>
    public Tween To(object target, Func<float> get, Action<float> set, float end, float seconds) =>
        To(target, get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public Tween To(object target, Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        To(target, get, set, end, seconds, Vector2.Lerp);

    public Tween To(object target, Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        To(target, get, set, end, seconds, Vector3.Lerp);

    public Tween To(object target, Func<Color> get, Action<Color> set, Color end, float seconds) =>
        To(target, get, set, end, seconds, Color.Lerp);

    /// <summary>Stops every tween that was started on this target, without its completion.</summary>
    public void Kill(object target)
    {
        // Marking leaves the list unchanged, so a setter or completion may call this in the middle
        // of Step.
        foreach (var tween in playing)
            if (ReferenceEquals(tween.Target, target))
                tween.Kill();
    }

    internal void Step()
    {
        // The count is taken beforehand: a tween that a completion starts is appended and first
        // moves in the next step. A foreach would throw on that.
        for (int i = 0, count = playing.Count; i < count; i++)
        {
            var tween = playing[i];
            if (!tween.IsPlaying)
                continue;
            if (!tween.Target.IsAlive())
            {
                tween.Kill();
                continue;
            }
            try
            {
                tween.Step(world.Clock);
            }
            catch (Exception exception)
            {
                // One failing tween ends here, while the others still get their step.
                world.Log.Failure("A tween", exception);
                tween.Kill();
            }
        }
        playing.RemoveAll(static tween => !tween.IsPlaying);
    }
}
