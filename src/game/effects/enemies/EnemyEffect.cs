namespace Ondrel;

/// <summary>An effect that only enemies carry.</summary>
public abstract class EnemyEffect : Effect
{
    /// <summary>Keeps a visual on the owner until <see cref="Effect.StoreLastingVFX"/> takes it down.</summary>
    protected void ShowLastingVFX(SceneObject owner) => KeepLastingVFX(owner, GetVFX(GetVFXOwnerPosition(owner), 0));
}
