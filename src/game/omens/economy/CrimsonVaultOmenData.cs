namespace Ondrel;

/// <summary>Swallows all star shards that the player would earn, and bursts in Ground Zero.</summary>
public sealed class CrimsonVaultOmenData : TransformingOmenData
{
    public OmenData DestroyedVaultOmenData { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.CrimsonVaultOmenActive, this);
        Subscribe(MiscOmensHandler.Instance.CrimsonVaultReachedGroundZeroAction, Open);
    }

    /// <summary>The vault goes first, or it would swallow its own shards.</summary>
    private void Open()
    {
        TurnInto(DestroyedVaultOmenData);
        PlayerData.Instance.ModifyGold(ActionValue);
        SaveSystem.Instance.SaveOmenAndGold();
    }
}
