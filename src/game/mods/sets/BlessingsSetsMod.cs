/*
 * Reads a character's starting blessings out of mod records. The base class picks the characters,
 * has MakeSet turn the names into assets and files the one set with each of them. Names lose their
 * blanks before the lookup, so "Iron Will" is sought as "IronWillOmenData", and repeats are
 * dropped only afterwards, by asset.
 */
namespace Ondrel;

public sealed record CharacterCustomBlessings : CharacterSetRecord
{
    public IReadOnlyList<string?>? Blessings { get; init; }
}

/// <summary>The blessings that a character starts with.</summary>
public sealed class BlessingsSetsMod : SetsMod<CharacterCustomBlessings, ModBlessingsSetInfo, BlessingsSetInfo>
{
    public override string GetPartModFolder() => "BlessingsSets";

    /// <summary>
    /// MakeSet takes Blessings as present, so a record without them must stop here.
    /// </summary>
    protected override string? FindGap(CharacterCustomBlessings record) => record.Blessings is null ? "The set has no Blessings." : null;

    protected override List<ModBlessingsSetInfo> GetCustomList(Character character) => character.CharacterOmens.CustomOmenList;

    protected override ModBlessingsSetInfo NewModSets(string publishedId) => new(publishedId);

    /// <summary>Nobody can hold a blessing twice.</summary>
    protected override BlessingsSetInfo MakeSet(string setId, CharacterCustomBlessings record) =>
        new(setId)
        {
            Omens =
            [
                .. FindAll(setId, record.Blessings!.Where(static name => !IsNone(name)), static name =>
                        OmensListsList.Instance.GetOmenData(name.Replace(" ", "") + "OmenData")
                    )
                    .Distinct(),
            ],
        };
}
