namespace Ondrel.BattleActions;

/// <summary>Purifies a unit by the face's value for every step of an effect that the unit carries.</summary>
public abstract class EffectScaledPurifyAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public Effect Effect { get; init; } = null!;

    /// <summary>Points of the effect that make one step. A step that is begun counts.</summary>
    [Range(1)]
    public int EffectAmountDivider { get; init; } = 1;

    /// <summary>Seconds from the sight of the cast to its blow. With zero it all happens at once.</summary>
    [Range(0)]
    public float VfxDelay { get; init; }

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    protected int Scale(SceneObject target, int amount, bool isAtLeastAmount)
    {
        var scaled = amount * (int)MathF.Ceiling(target.Effects.IsEffectActiveGetAmount(Effect) / (float)EffectAmountDivider);
        return scaled == 0 && isAtLeastAmount ? amount : scaled;
    }
}
