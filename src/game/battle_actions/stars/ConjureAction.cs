using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Makes the orb in the star act: as often as the face says, or as an effect of the player allows.</summary>
public sealed class ConjureAction : BattleAction
{
    /// <summary>The action conjures with the corrupted Duzuv's ring, not the player's.</summary>
    public bool EvilConstellation { get; init; }

    /// <summary>The action can't be cast while it would activate nothing.</summary>
    public bool EnableBasedOnEffect { get; init; }

    public Effect? ActivateStarBasedEffect { get; init; }

    public float EffectMultiplier { get; init; } = 1;

    public bool LastStarActivationWithDelay { get; init; }

    public float VfxDelay { get; init; }

    /// <summary>Is cast first, with the face's value.</summary>
    public BattleAction? BattleActionBeforeConjure { get; init; }

    public OmenLogic? BattleActionBeforeConjureOmenLogic { get; init; }

    /// <summary>The face's value counts only through what the first action made of it.</summary>
    public bool RighteousConjuration { get; init; }

    public bool EnableBattleActionBeforeConjure => BattleActionBeforeConjure is not null;

    protected override CustomBattleActionDescription DefaultDescription => new CastOrbCustomDescription();

    private Constellation Constellation => Constellation.Of(EvilConstellation);

    public int GetActivateAmount(int amount)
    {
        var held = ActivateStarBasedEffect is { } effect ? BattleHandler.Instance.PlayerEffects!.IsEffectActiveGetAmount(effect) : 0;
        return (int)MathF.Ceiling(EffectMultiplier * (amount + held));
    }

    /// <summary>The code for "no value" is no amount, and takes nothing off the count.</summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        EnableBattleActionBeforeConjure || !EnableBasedOnEffect || GetActivateAmount(Math.Max(0, actionValue)) > 0;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) => Conjure(target, amount, source);

    public override void CastAmount(int amount, SceneObject? source) => Conjure(null, amount, source);

    public override void Cast(SceneObject? source)
    {
        if (VFXHandler.AreEffectsOn)
            Queue.EnqueueAction(VFXRoutine(source, 0));
        else
            ActivateByEffect(0, source);
    }

    private void Conjure(SceneObject? target, int amount, SceneObject? source)
    {
        if (!EnableBattleActionBeforeConjure)
        {
            if (LastStarActivationWithDelay)
                Constellation.OnActivateLastStarActivationWithDelay.Raise();
            Constellation.OnActivateStarAbility.Raise(amount);
        }
        else if (VFXHandler.AreEffectsOn)
            Queue.EnqueueAction(VFXRoutine(source, amount));
        else
        {
            BattleActionBeforeConjureOmenLogic!.ActivateOmen(BattleActionBeforeConjure, amount, target, source);
            ActivateByEffect(amount, source);
        }
    }

    private IEnumerator VFXRoutine(SceneObject? source, int amount)
    {
        SpawnVFXOnPlayerPosition();
        PlaySFXIfVFXEnabled();
        if (EnableBattleActionBeforeConjure)
            BattleActionBeforeConjureOmenLogic!.ActivateOmen(BattleActionBeforeConjure, amount, source: source);
        yield return Wait.Seconds(VfxDelay);
        ActivateByEffect(amount, source);
    }

    private void ActivateByEffect(int amount, SceneObject? source)
    {
        Constellation.OnActivateStarAbility.Raise(GetActivateAmount(RighteousConjuration ? 0 : amount));
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }
}
