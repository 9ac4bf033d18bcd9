namespace Ondrel;

/// <summary>Hinders the player for as long as its owner stands. The battle asks for it where it matters.</summary>
public class AuraEffects : EnemyEffect
{
    protected override string AppendedDescription() => base.AppendedDescription() + "\n" + Texts.GetLocalizedString("AuraEffectStayActive");
}

/// <summary>The player draws one die fewer for each enemy that carries it.</summary>
public sealed class ParalyzingAuraEffect : AuraEffects
{
    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        base.GetEffectDescription(amount == EffectsValues.NO_VALUE ? 1 : amount, owner);

    public override void RemoveEffect(int effectAmount, SceneObject owner) => PlayerDiceHolder.Instance.UpdateDrawDicesAmount(0);
}
