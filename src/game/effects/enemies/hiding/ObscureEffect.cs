namespace Ondrel;

/// <summary>After the first turn, its owner's second bar can't be seen. The effect's own text names that bar.</summary>
public sealed class ObscureEffect : EnemyEffect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (UnitEffects.IsAfterFirstTurn)
            owner.Get<CorruptedAnimalEffects>()!.ToggleHideOverCorruption(hide: true);
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        SpawnVFXOn(owner);
        PlayEffectActivationSFX();
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.GetLocalizedAfterFirstCantSeeMeterBase(GetLocalizedDescription());
}
