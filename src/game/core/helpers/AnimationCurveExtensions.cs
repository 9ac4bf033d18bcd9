namespace Ondrel;

public static class AnimationCurveExtensions
{
    /// <summary>The time of the last key.</summary>
    public static float GetLength(this Curve c) => c.Keys[^1].Time;
}
