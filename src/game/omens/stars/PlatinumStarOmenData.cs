using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The cosmic orb casts these actions in place of its own.</summary>
public sealed class PlatinumStarOmenData : OmenData
{
    public PurifyEffectBasedAction DuzuvPlatinumStarAction { get; init; } = null!;

    public AreaPurifyEffectBasedAction DuzuvAreaPlatinumStarAction { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(DuzuvOmensHandler.Instance.PlatinumStarOmenActive, this);
    }
}
