namespace Ondrel;

/// <summary>One character's blessings, by where they are found. The one that a character starts with counts as a star blessing.</summary>
public sealed class CompendiumOmensList(OmensList omens)
{
    public Character Character => omens.Character;

    public IReadOnlyList<OmenData> StarBlessings { get; } =
        omens.OmenDatas.FindAll(static omen => omen.IsStarter || omen.OmenTier == OmenTier.Star);

    public IReadOnlyList<OmenData> BlackHoleBlessings { get; } =
        omens.OmenDatas.FindAll(static omen => omen.OmenTier == OmenTier.BlackHole);

    public IReadOnlyList<OmenData> Events { get; } = omens.OmenDatas.FindAll(static omen => omen.OmenTier == OmenTier.Event);

    public List<OmenData> GetAllBlessings() => [.. StarBlessings, .. BlackHoleBlessings, .. Events];

    public int GetBlessingsCount() => StarBlessings.Count + BlackHoleBlessings.Count + Events.Count;
}
