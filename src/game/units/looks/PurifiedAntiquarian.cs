/*
 * Puts a second body, made from the common template, exactly where the corrupted one stands, with
 * the same figure, scale and facing, and lets it idle there. The corrupted body is only read, so
 * its dissolving has to be done by the caller.
 */
namespace Ondrel;

/// <summary>Veduzu's own self stands behind the blighted body, and is seen as that dissolves.</summary>
public static class PurifiedAntiquarian
{
    private const float SecondsToRecover = 2.4f;

    public static void Show(CorruptedAnimalSpriteControl corruptedAntiquarian, SceneObject parent)
    {
        // The corrupted unit must already have its body and its animation data.
        var blighted = corruptedAntiquarian.Skeleton!;
        var body = UnitTemplates.Skeleton.Create(parent).Get<UnitSkeleton>()!;
        body.Transform.Position = corruptedAntiquarian.Transform.Position;
        body.Transform.LocalScale = blighted.Transform.LocalScale;
        body.Light.Object.SetActive(false);
        body.Smoke.Object.SetActive(false);
        body.Shadow.Transform.LocalPosition = UnitTemplates.Feet;
        body.Shadow.Transform.LocalScale = blighted.Shadow.Transform.LocalScale;
        var figure = body.Figure;
        figure.Transform.LocalPosition = UnitTemplates.Feet;
        figure.Transform.LocalScale = blighted.Figure.Transform.LocalScale;
        figure.FigureName = blighted.Figure.FigureName;
        figure.LooksRight = blighted.Figure.LooksRight;
        // One step behind: if the blighted figure has order 10, this one gets 9 and stays covered.
        figure.Order = blighted.Figure.Order - 1;
        figure.Play(corruptedAntiquarian.AnimationData!.IdleClip, isLooping: true);
        figure.MixSeconds = SecondsToRecover;
    }
}
