namespace Ondrel;

/// <summary>An effect that only enemies carry.</summary>
public abstract class EnemyEffect : Effect
{
    /// <summary>What the owner first got of the effect. Two enemies may have begun with different amounts.</summary>
    protected int StartingAmountOf(SceneObject? owner, int otherwise) =>
        owner?.Get<UnitEffects>()?.IsEffectActiveGetEffectInstance(this)?.StartingAmount ?? otherwise;

    /// <summary>Keeps a visual on the owner until <see cref="Effect.StoreLastingVFX"/> takes it down.</summary>
    protected void ShowLastingVFX(SceneObject owner) => KeepLastingVFX(owner, GetVFX(GetVFXOwnerPosition(owner), 0));
}
