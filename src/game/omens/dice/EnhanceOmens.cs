namespace Ondrel;

/// <summary>Multiplies what hex dice are enhanced to.</summary>
public sealed class LunarSingularityOmenData : OmenData
{
    public DiceTier HexDiceTier { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VevuvuOmensHandler.Instance.LunarSingularityOmenAction, (value, die) =>
            die.Dice.DiceTier == HexDiceTier ? value * ActionValue : value
        );
    }
}

/// <summary>Listens to nothing, so no blessing of this kind is offered.</summary>
public class OnEnhanceOmenData : OmenData
{
    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, TriggerAmount) + GetBaseDescription();
}

public sealed class YellowBeamOmenData : OnEnhanceOmenData
{
    public void ActivateYellowBeam(int diceRefinedAmount) => ActivateOmenWithoutCounter(diceRefinedAmount * ActionValue, target: null);
}
