/*
 * Makes the number of counted dice the number of strikes of a lightning on random units, with the
 * given amount as the strength of each. With visual effects on, it also prepares a storm and hands
 * Gather and Clear to the lightning, whose queued routine calls them before the start delay and
 * after the strikes.
 */
namespace Ondrel.BattleActions;

/// <summary>One strike on anybody for each die counted. The value of its face is how hard they are.</summary>
public sealed class MadnessSurgeAction : PurifyCorruptDiceAmountBasedAction
{
    /// <summary>Seconds in which the storm gathers.</summary>
    public float DelayToStartCorruptedLightningAction { get; init; }

    /// <summary>Only quoted in the description, for one strike.</summary>
    public BattleAction CorruptAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new MadnessSurgeCustomDescription { HexDiceTier = DiceTier };

    /// <summary>
    /// The base class asks for an amount above zero; this cast is allowed even when no die is
    /// counted. It then makes no strike, but Gather and Clear still run.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => true;

    public override void CastAmount(int amount, SceneObject? source)
    {
        // Check demands this type, so the cast relies on an asset that has passed it.
        var lightning = (RandomAllTargetsLightningAction)PurifyCorruptAction;
        // Counted before the lightning is queued, so dice that move later don't change it. Four
        // dice and an amount of 3 make four strikes of 3.
        var strikes = PurifyCounter(checkConditionToBeCastedOrPreview: false);
        if (!IsVFXEnabled())
        {
            lightning.CastVariableAndTimesAmount(strikes, amount, source);
            return;
        }
        var storm = GetVFX(storeDelay: 0);
        // The effect is taken now, but the queue may reach the cast later. Its particles stay off
        // until Gather starts them.
        storm.Get<ParticleEmissionController>()!.DisableParticles();
        lightning.CastVariableAndTimesAmount(
            strikes,
            amount,
            source,
            afterLightningAction: Clear,
            delayToStart: DelayToStartCorruptedLightningAction,
            beforeDelayAction: Gather
        );

        void Gather()
        {
            storm.StartEmitting().Get<ParticleEmissionController>()!.RewindParticles();
            PlayLoopableSFX();
        }

        void Clear()
        {
            storm.StopEmittingAndStore();
            StopLoopableSFX();
        }
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            PurifyCorruptAction is RandomAllTargetsLightningAction,
            "The surge needs a lightning on anybody",
            nameof(PurifyCorruptAction)
        );
    }
}
