namespace Ondrel;

/// <summary>Each point costs its owner the cast of one die.</summary>
public sealed class FreezeEnemyEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner) => effectAmount - 1;
}

/// <summary>Each point keeps one corruption off its owner's second bar.</summary>
public sealed class DontOvercorruptEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner) => effectAmount - 1;
}
