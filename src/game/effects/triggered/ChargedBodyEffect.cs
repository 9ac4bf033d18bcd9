/*
 * Each activation purifies one standing enemy by the current amount and returns a smaller amount
 * for the next one. A gain only shows a visual and strikes nothing. The strike goes straight to
 * the enemy's corruption and not through PurifyAction, so the description has to be kept in step
 * with it.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Every shield and barrier on the player's side strikes a spark at an enemy, each time a weaker one.</summary>
public sealed class ChargedBodyEffect : Effect
{
    public int DecreaseChargedBodyAmount { get; init; }

    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        EffectIncreased(effectAmount, owner, source);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source) => SpawnSecondVFXOn(owner);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // With no enemy standing nothing is struck, and the amount isn't lowered either.
        if (Enemies.ActiveCorruptedAnimals.PickStanding() is not { } enemy)
            return UNCHANGED;
        PopUp(owner);
        enemy.Corruption.Purify(effectAmount, playSFX: true);
        SpawnThirdVFXOn(enemy);
        if (IsVFXEnabled())
            PlayEffectActivationSFX();
        // Holds the queue a little longer than the corruption takes to update, so that what is
        // queued behind sees the result of this strike.
        Queue.EnqueueAction(LetDefeatSettle());
        // With an amount of 5 and a decrease of 2, the sparks purify 5, 3 and 1, and the last
        // returns 0 instead of -1.
        return Math.Max(0, effectAmount - DecreaseChargedBodyAmount);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var effects = EffectsList.Instance;
        var armor = Texts.Format("TwoEffectsOr", effects.LightShieldEffect.GetEffectName(), effects.BarrierEffect.GetEffectName());
        return Texts.Format("WheneverEffectIsAppliedPlayerSentinels", armor, PurifyAction.GetActionDescription(ForAction(amount)))
            + "\n"
            + Texts.GetLocalizedThenDecreaseEffect(this, DecreaseChargedBodyAmount).UppercaseFirst();
    }

    private static IEnumerator LetDefeatSettle()
    {
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption + 2);
    }
}
