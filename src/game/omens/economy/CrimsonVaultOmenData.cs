namespace Ondrel;

/// <summary>Swallows all star shards that the player would earn, and bursts in Ground Zero.</summary>
public sealed class CrimsonVaultOmenData : TransformingOmenData
{
    public OmenData DestroyedVaultOmenData { get; init; } = null!;

    /// <summary>As the map announces it: nobody who finds the vault has heard the area's name.</summary>
    public int ChapterOfOpening => Array.IndexOf(MapHandler.Instance.AreaOrder, AssetsReference.Asset<AreaEnum>("GroundZero")) + 1;

    /// <summary>What the player really finds in it. By then, the vault no longer swallows anything.</summary>
    public int Content => RunModifiersManager.InstanceOrNull?.GetModifiedEarnings(ActionValue) ?? ActionValue;

    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, Content, ChapterOfOpening);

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
