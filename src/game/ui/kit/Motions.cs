namespace Ondrel;

/// <summary>
/// How long things of the interface move, in seconds. How quickly they answer to the pointer stands in <see cref="HoverFeel"/>.
/// </summary>
public static class Motions
{
    public const float Panel = .22f,
        Number = .18f;

    /// <summary>A new number is that much larger at first.</summary>
    public static void Pop(Transform number)
    {
        var tweens = World.Current.Tweens;
        tweens.Kill(number);
        number.LocalScale = new(1.25f);
        tweens.To(number, () => number.LocalScale, scale => number.LocalScale = scale, Vector3.One, Number);
    }
}
