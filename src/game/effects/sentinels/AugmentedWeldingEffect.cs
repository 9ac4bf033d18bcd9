namespace Ondrel;

/// <summary>A sentinel can take that much more corruption. Each gain purifies a random enemy by half of the new maximum.</summary>
public sealed class AugmentedWeldingEffect : Effect
{
    /// <summary>It gets no action to cast, so it must be one that purifies by itself.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    public override bool Suits(SceneObject unit) => unit.Get<CompanionInitializer>() is not null;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        owner.Get<CompanionCorruptionStats>()!.InitializeAugmentedWelding();
        EffectIncreased(effectAmount, owner, source);
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        var meter = owner.Get<CompanionCorruptionStats>()!;
        meter.IncreaseMaxCorruption(effectAmount);
        OmenLogic.ActivateOmen(battleAction: null, (int)meter.MaxCorruption / 2);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(OmenLogic.IsDirect, "The logic gets no action to cast", nameof(OmenLogic));
    }
}
