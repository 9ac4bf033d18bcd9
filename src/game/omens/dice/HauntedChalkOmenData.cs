/*
 * Looks through each batch of enhanced dice for enemy dice that had a purify value of exactly 1
 * before, and purifies the owner of each by ActionValue.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Purifies an enemy when its die that purified by 1 is enhanced.</summary>
public sealed class HauntedChalkOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VevuvuOmensHandler.Instance.OnPlayerEnhanceOmenActions, OnEnhanced);
    }

    private void OnEnhanced(IReadOnlyList<VevuvuOmensHandler.DiceInstanceEnhanced> dice)
    {
        foreach (var (die, oldValue, oldSecondValue) in dice)
        {
            var face = die.ActionFace;
            // Each action is tested with its own old value: a purify of 3 beside a second purify
            // of 1 qualifies, but a purify of 3 beside another action of 1 does not.
            var purifiedByOne =
                face.BattleAction is PurifyAction && oldValue == 1 || face.SecondBattleAction is PurifyAction && oldSecondValue == 1;
            if (die.DiceOwnerEnum != DiceOwnerEnum.ENEMY || !purifiedByOne)
                continue;
            PopUp();
            die.ActionOwner!.Corruption.Purify(ActionValue, source: null, CorruptionPurifyModifierEnum.NONE, playSFX: false);
        }
    }
}
