namespace Ondrel;

/// <summary>Fires with every conversion.</summary>
public sealed class ConvertGainSomethingOmenData : ConvertOmenData
{
    /// <summary>The value counts once for each die.</summary>
    public bool UseDiceConvertedAmount { get; init; }

    protected override void OnConverted(IReadOnlyList<DiceInstance> dice)
    {
        PopUp();
        ActivateOmenWithoutCounter(ActionValue * (UseDiceConvertedAmount ? dice.Count : 1), target: null);
    }
}
