namespace Ondrel;

/// <summary>Becomes the solstice itself as the player's next turn begins.</summary>
public sealed class BloodySolsticeNextTurnEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        var effects = owner.Effects;
        effects.RemoveEffect(this, activateFeedback: false);
        RoutineHost.Instance.Invoke(.4f, () => effects.AddEffect(PlayerEffectsList.Instance.BloodySolsticeActiveEffect, effectAmount));
        return 0;
    }
}
