namespace Ondrel;

/// <summary>Says how many star shards there are to gain in this run.</summary>
public sealed class StarShardsCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public required GoldReward StarShards { get; init; }

    public override string GetLocalizedDescription(string id) => Texts.Format(id, StarShards.RealAmount);
}
