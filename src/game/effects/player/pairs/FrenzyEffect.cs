using System.Collections;

namespace Ondrel;

/// <summary>Becomes the frenzy itself as the player's next turn begins.</summary>
public sealed class FrenzyEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAction(FrenzyRoutine(owner.Effects));
        return UNCHANGED;
    }

    private IEnumerator FrenzyRoutine(UnitEffects effects)
    {
        yield return Wait.Seconds(.2);
        effects.RemoveEffect(this, activateFeedback: false);
        effects.AddEffect(PlayerEffectsList.Instance.FrenzyActiveEffect, EffectsValues.NO_VALUE);
        yield return Wait.Seconds(.6);
    }
}

/// <summary>The actions that purify and corrupt ask for it, and double the player's amounts.</summary>
public sealed class FrenzyActiveEffect : Effect;
