namespace Ondrel;

/// <summary>Adds to every purify that any unit receives.</summary>
public class IncreasePurifyReceivedByAllTargetsOmenData : OmenData
{
    public int AdditionalPurifyAmount { get; init; }

    public static string GetIncreasePurifyReceivedByAllTargetsLocalizedString(int amount) => Format("IncreasePurifyReceived", amount);

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyOmensHandler.Instance.OnAnyTargetReceivePurifyModifierOmenActions, amount => amount + AdditionalPurifyAmount);
    }

    public override string OmenConvertedDescription() => GetIncreasePurifyReceivedByAllTargetsLocalizedString(AdditionalPurifyAmount);
}

/// <summary>In exchange, the player receives more corruption.</summary>
public sealed class DiademOfMadnessOmenData : IncreasePurifyReceivedByAllTargetsOmenData
{
    public int AdditionalCorruptionAmount { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Func<int, int>>(static slot => MiscOmensHandler.Instance.OnPlayerCorruptedDiademOfMadnessAction = slot, ModifyCorruption);
    }

    public override string OmenConvertedDescription() =>
        Lines(base.OmenConvertedDescription(), Format("IncreaseCorruptionReceivedByPlayer", AdditionalCorruptionAmount));

    private int ModifyCorruption(int amount)
    {
        Icon?.EnqueueOmenFeedbackAndPlay();
        return amount + AdditionalCorruptionAmount;
    }
}
