namespace Ondrel;

/// <summary>Changes how many dice the player draws for the next turn. That draw itself puts the number back.</summary>
public abstract class DrawAmountEffect : Effect
{
    /// <summary>Only the player ever carries the effect, so one number is enough.</summary>
    private int oldEffectAmount;

    protected abstract int DicePerPoint { get; }

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        oldEffectAmount = 0;
        EffectIncreased(effectAmount, owner, source);
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        PlayerDiceHolder.Instance.UpdateDrawDicesAmount((effectAmount - oldEffectAmount) * DicePerPoint);
        oldEffectAmount = effectAmount;
    }
}

public sealed class ParalyzeEffect : DrawAmountEffect
{
    protected override int DicePerPoint => -1;

    public override int ActivateEffect(int effectAmount, SceneObject owner) => 0;
}
