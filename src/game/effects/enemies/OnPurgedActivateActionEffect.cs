/*
 * Queues a coroutine on activation that casts BattleAction with the effect's amount and then, if
 * there is one, SecondBattleAction with a fixed amount of its own. Both go through Cast, which
 * shows the visuals on the targets before the action takes hold. Apart from that, BlightedSoul
 * makes the same class hide its owner's corruption meter, and the description methods build their
 * text from whichever of these settings are in use.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The owner casts one last action as it is freed, unless the battle ends with it.</summary>
public sealed class OnPurgedActivateActionEffect : EnemyEffect
{
    private const float BeforeActivatingActionDelay = .2f;

    /// <summary>Cast with the effect's amount.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    public DefaultEffectAction? SecondBattleAction { get; init; }

    public int SecondBattleActionAmount { get; init; }

    /// <summary>After the first turn, the owner's corruption can't be seen. The effect's own text names that meter.</summary>
    public bool BlightedSoul { get; init; }

    public float BeforeVFXDelay { get; init; }

    public float VfxDelay { get; init; }

    /// <summary>
    /// These are the two cases in which the description methods below read the effect's own text;
    /// otherwise the text is made from the action alone.
    /// </summary>
    protected override bool HasOwnText => BlightedSoul || SecondBattleAction is not null;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        // An effect given after the first turn hides the meter at once. One given earlier leaves
        // it visible here.
        if (BlightedSoul && UnitEffects.IsAfterFirstTurn)
            owner.Get<CorruptedAnimalEffects>()!.ToggleHideCorruption(hide: true);
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueCompanionAndEnemyDefeatAction(ActivateEffectRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    /// <summary>The owner's corruption is about to be hidden.</summary>
    public override int OptionalActivateEffect(int effectAmount, SceneObject owner)
    {
        SpawnEffectSecondVFX(owner);
        PlaySecondEffectActivationSFX();
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var action = Clause(BattleAction, amount);
        var whenFreed = Texts.GetLocalizedString("WhenEnemyDefeatedBase");
        // With a second action the first clause is only a part of a longer text, so its end is cut
        // off before it is put in.
        return SecondBattleAction is { } second
            ? Describe(SmartText.Format(whenFreed, action.RemoveLast()), SecondBattleActionAmount, second.Effect.GetEffectName())
            : SmartText.Format(whenFreed, action);
    }

    protected override string AppendedDescription() =>
        base.AppendedDescription() + (BlightedSoul ? "\n" + Texts.GetLocalizedAfterFirstCantSeeMeterBase(GetLocalizedDescription()) : "");

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // The first action is checked with 1 because its real amount is known only in battle; the
        // second is checked with the amount it will be cast with.
        BattleAction?.CheckCast(check, BattleAction.EnemyActionLogic, 1, nameof(BattleAction));
        SecondBattleAction?.CheckCast(check, SecondBattleAction.EnemyActionLogic, SecondBattleActionAmount, nameof(SecondBattleAction));
    }

    private IEnumerator ActivateEffectRoutine(int amount, SceneObject owner)
    {
        // Tested as the routine starts, since the owner's own fall may have been the last one
        // needed to end the battle.
        if (!Enemies.IsAnyEnemyActive())
            yield break;
        if (IsVFXEnabled())
            yield return Wait.Seconds(BeforeVFXDelay);
        PopUp(owner);
        ShowActivation(owner);
        // Without visuals a fixed .2 seconds still separates the pop-up from the cast.
        yield return Wait.Seconds(IsVFXEnabled() ? VfxDelay : BeforeActivatingActionDelay);
        Cast(BattleAction, amount);
        if (SecondBattleAction is { } second)
            Cast(second, SecondBattleActionAmount);
    }

    private void Cast(BattleAction action, int amount)
    {
        var logic = action.EnemyActionLogic!;
        // The targets are read before the action runs, while it can't yet have changed who they
        // are.
        if (IsSecondVFXEnabled())
            foreach (var target in logic.GetActionTargets())
                SpawnSecondVFXOn(target);
        logic.ActivateAction(action, amount, source: null);
    }
}
