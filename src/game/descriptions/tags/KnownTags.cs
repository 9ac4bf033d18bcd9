namespace Ondrel;

/// <summary>The tags that belong to rules of the game, and not to a single thing of its content.</summary>
public static class KnownTags
{
    public static UnforgeableTag UnforgeableTag => AssetsReference.Asset<UnforgeableTag>();

    public static Tag TimelessTag => AssetsReference.Asset<Tag>();

    public static Tag MandatoryTag => AssetsReference.Asset<Tag>();

    /// <summary>For dice whose target the player may choose.</summary>
    public static Tag MandatoryChoiceTag => AssetsReference.Asset<Tag>();

    public static Tag OverCorruptionTag => AssetsReference.Asset<Tag>();

    /// <summary>Explains the marks of the chapters, as "C1C3".</summary>
    public static Tag ChaptersTag => AssetsReference.Asset<Tag>();
}
