namespace Ondrel;

/// <summary>Each point costs its owner the cast of one die.</summary>
public sealed class FreezeEnemyEffect : Effect
{
    /// <summary>A tint for the frozen body, and the seconds in which it would come. Bodies are not tinted by either.</summary>
    public Color FreezeColor { get; init; } = new(0, 0, 1);

    public float FreezeColorTransitionDuration { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner) => effectAmount - 1;
}

/// <summary>Each point keeps one corruption off its owner's second bar.</summary>
public sealed class DontOvercorruptEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner) => effectAmount - 1;
}
