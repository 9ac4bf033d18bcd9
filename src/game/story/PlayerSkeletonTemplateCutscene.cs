namespace Ondrel;

/// <summary>A place in a cutscene for any of the characters, measured like a unit from its middle.</summary>
public sealed class PlayerSkeletonTemplateCutscene : Component
{
    public FigureRenderer Skeleton { get; set; } = null!;

    public Transform ShadowTransform { get; set; } = null!;

    public void Initialize(Character character)
    {
        if (character.UnitsMiscData?.CustomSkeletonSceneObjectPosition is { } place)
            Skeleton.Transform.LocalPosition = place;
        if (character.UnitsMiscData?.CustomShadowScaling is { } size)
            ShadowTransform.LocalScale = size;
        character.AnimationData!.ShowIdle(Skeleton);
        Skeleton.Time = World.Random.Looks.Float(0, 2);
    }
}
