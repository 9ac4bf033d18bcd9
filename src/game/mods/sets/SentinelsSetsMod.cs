/*
 * Turns the sentinel names of a mod record into a starting set, which the base class files with
 * each character the record is meant for.
 */
namespace Ondrel;

public sealed record SentinelsSetCustom : CharacterSetRecord
{
    public IReadOnlyList<string?>? Sentinels { get; init; }
}

/// <summary>The sentinels that a character starts with.</summary>
public sealed class SentinelsSetsMod : SetsMod<SentinelsSetCustom, ModSentinelsSetsInfo, SentinelSetInfo>
{
    public override string GetPartModFolder() => "SentinelsSets";

    protected override string? FindGap(SentinelsSetCustom record) => record.Sentinels is null ? "The set has no Sentinels." : null;

    protected override List<ModSentinelsSetsInfo> GetCustomList(Character character) => character.CharacterCompanions.CustomCompanionsList;

    protected override ModSentinelsSetsInfo NewModSets(string publishedId) => new(publishedId);

    /// <summary>
    /// The limit counts found sentinels: an unknown name is reported and uses up no place. Names
    /// beyond it are still looked up, as FindAll finishes its list first, and a repeated name isn't
    /// merged.
    /// </summary>
    protected override SentinelSetInfo MakeSet(string setId, SentinelsSetCustom record) =>
        new(setId)
        {
            Sentinels =
            [
                .. FindAll(setId, record.Sentinels!, CompanionsListsList.Instance.AllCompanionsList.GetCompanionData)
                    .Take(CurrentCompanions.MaxCompanions),
            ],
        };
}
