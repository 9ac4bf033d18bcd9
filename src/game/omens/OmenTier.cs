namespace Ondrel;

/// <summary>Where blessings of a kind are found.</summary>
[Kind("omen_tiers")]
public sealed class OmenTier : DataAsset
{
    public const string EventBlessingNameID = "EventBlessingName";

    /// <summary>Telescopes and shops offer these.</summary>
    public static OmenTier Star => AssetsReference.Asset<OmenTier>("StarBlessingTier");

    /// <summary>Bosses offer these.</summary>
    public static OmenTier BlackHole => AssetsReference.Asset<OmenTier>("BlackHoleBlessingTier");

    public static OmenTier Event => AssetsReference.Asset<OmenTier>("EventBlessingTier");

    public static OmenTier Starter => AssetsReference.Asset<OmenTier>("StarterBlessingTier");

    public bool Boss { get; init; }

    /// <summary>Tooltips name the event where they would name the character.</summary>
    public bool EventTier { get; init; }

    /// <summary>Of the light behind an offered blessing.</summary>
    public Color OmenGlowColor { get; init; } = Color.White;
}
