namespace Ondrel;

/// <summary>Every tier, for those who know one by its name only.</summary>
public sealed class DiceTiersList
{
    public static DiceTiersList Instance => World.Current.Get<DiceTiersList>();

    public IReadOnlyList<DiceTier> DiceTiers => World.Current.Assets.All<DiceTier>();

    public DiceTier? GetDiceTier(string name) => World.Current.Assets.Find<DiceTier>(name);
}
