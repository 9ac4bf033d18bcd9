/*
 * Leap is a routine that moves a freed animal's body through three stages, each waited for in
 * turn: the crouch, the rise and the change into the sign. The root carries position and overall
 * size, while the figure below it is squashed and stretched. At the end the body is inactive.
 */
using System.Collections;

namespace Ondrel;

/// <summary>A freed animal crouches, leaps into the sky above its place, and becomes its star sign there.</summary>
public static class SkyLeap
{
    private const float SecondsToCrouch = .14f,
        SecondsToRise = .5f,
        SecondsToTurn = .25f;

    /// <summary>Where its feet come to stand, and how high it may be there, below the bar with the player's things.</summary>
    private const float Ground = 1.9f,
        Room = 2.2f,
        LargestScale = .85f;

    private static readonly Curve Rise = new(new(0, 0, 0, 2.4f), new(1, 1, 0, 0));

    public static IEnumerator Leap(UnitSkeleton body, Clip? clip)
    {
        var root = body.Transform;
        var figure = body.Figure;
        var picture = Gallery.Shared.TryFind(figure.FigureName + "/sign");
        var height = (picture?.Size.Y ?? 0) * UnitTemplates.PixelSize * figure.Transform.WorldScale.Y;
        // A sign 4 units high is scaled to .55 to fit; one of 2 would allow 1.1 and is held at
        // .85. Without a picture the height is 0, the quotient infinite, and .85 applies.
        var scale = Math.Min(LargestScale, Room / height);
        // Every later stretch starts from this scale, so the steps do not multiply up.
        var stature = figure.Transform.LocalScale;
        yield return RoutineUtility.CurveRoutine(SecondsToCrouch, (_, way) =>
            figure.Transform.LocalScale = stature * new Vector3(1 + .12f * way, 1 - .2f * way, 1)
        );
        if (clip is not null)
            figure.Play(clip, isLooping: true);
        var size = root.LocalScale;
        var start = root.Position;
        // Takes the figure's offset at its final size into account: with an offset of -1, a size
        // of .9 and a scale of .5, the root stops at 2.35 and the feet at 1.9.
        var goal = start with { Y = Ground - figure.Transform.LocalPosition.Y * size.Y * scale };
        var stars = VisualEffect.LeapTrail.Play(start, Color.White);
        yield return RoutineUtility.CurveRoutine(SecondsToRise, Rise, (time, way) =>
        {
            figure.Transform.LocalScale = stature * new Vector3(1 - .1f * (1 - time), 1 + .14f * (1 - time), 1);
            root.Position = Vector3.Lerp(start, goal, way);
            root.LocalScale = size * float.Lerp(1, scale, way);
            // The shadow is gone once time reaches .25, long before the body arrives.
            body.Shadow.SetAlpha(Math.Max(1 - 4 * time, 0));
            stars?.Position = root.Position;
        });
        var shining = picture is null ? null : (body.Sign ??= StarSign.AddTo(figure.Object)).Shine(picture);
        yield return RoutineUtility.CurveRoutine(SecondsToTurn, (_, way) =>
        {
            figure.Color = Color.White.WithAlpha(1 - way);
            body.Light.SetAlpha(1 - way);
        });
        yield return shining;
        body.Object.SetActive(false);
    }
}
