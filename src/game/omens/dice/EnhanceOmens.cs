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
            var purifiedByOne =
                face.BattleAction is PurifyAction && oldValue == 1 || face.SecondBattleAction is PurifyAction && oldSecondValue == 1;
            if (die.DiceOwnerEnum != DiceOwnerEnum.ENEMY || !purifiedByOne)
                continue;
            Icon?.EnqueueOmenFeedbackAndPlay();
            die.ActionOwner!.Corruption.Purify(ActionValue, source: null, CorruptionPurifyModifierEnum.NONE, playSFX: false);
        }
    }
}

/// <summary>Multiplies what hex dice are enhanced to.</summary>
public sealed class LunarSingularityOmenData : OmenData
{
    public DiceTier HexDiceTier { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Func<DiceInstance, int>>(
            static slot => VevuvuOmensHandler.Instance.LunarSingularityOmenAction = slot,
            die => die.Dice.DiceTier == HexDiceTier ? ActionValue : 1
        );
    }
}

/// <summary>Listens to nothing, so no blessing of this kind is offered.</summary>
public class OnEnhanceOmenData : OmenData
{
    public override string OmenConvertedDescription() => Format(OmenIDDescription, TriggerAmount) + GetBaseDescription();
}

public sealed class YellowBeamOmenData : OnEnhanceOmenData
{
    public void ActivateYellowBeam(int diceRefinedAmount) => ActivateOmenWithoutCounter(diceRefinedAmount * ActionValue, null);
}
