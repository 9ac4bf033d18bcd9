namespace Ondrel;

/// <summary>Purifies are stronger, and each battle begins with the price for that.</summary>
public sealed class AdditionalPurifyWithDrawbackOmenData : OnStartOfBattleOmenData
{
    public int AdditionalPurifyAmount { get; init; }

    /// <summary>Every purification that anybody receives grows; else only what the player deals.</summary>
    public bool IncreasePurifyReceived { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        var hub = PurifyOmensHandler.Instance;
        Subscribe(IncreasePurifyReceived ? hub.OnAnyTargetReceivePurifyModifiers : hub.OnPlayerDealPurifyStartModifiers, amount =>
            amount + AdditionalPurifyAmount
        );
    }

    public override string OmenConvertedDescription() =>
        Lines(
            IncreasePurifyReceived
                ? Texts.Format("IncreasePurifyReceived", AdditionalPurifyAmount)
                : PurifyBonusOmenData.GetDealAdditionalPurifyLocalizedDescription(AdditionalPurifyAmount).UppercaseFirst(),
            GetStartOfBattleFormatedDescription()
        );
}
