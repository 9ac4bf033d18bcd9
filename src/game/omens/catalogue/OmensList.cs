/*
 * Looks up blessings by name within one character's list. A name is first brought up to date, then
 * compared in a bare form without spaces, capitals or the class ending, so asset names and class
 * names both match.
 */
namespace Ondrel;

/// <summary>The blessings of one character, or those of the neutral one.</summary>
public sealed class OmensList(Character character, List<OmenData> omenDatas)
{
    public Character Character => character;

    /// <summary>
    /// Hands out the list itself, so changes made by a caller also affect GetOmenData.
    /// </summary>
    public List<OmenData> OmenDatas => omenDatas;

    /// <summary>Saves and mods may still use names that blessings no longer have.</summary>
    public static string GetBlessingNameFixedPostRelease(string omenName) =>
        omenName switch
        {
            "BehenianChakramOmenData" => "BehenianHourglassOmenData",
            "VacuumsWingsOmenData" => "VacuumWingsOmenData",
            "VacuumsWings" => "VacuumWings",
            "VadorezoZizadudav" => "LacertianScepter",
            "ZaroveZizadudav" => "ApianLamp",
            "RavaviZizadudav" => "BehenianHourglass",
            "DuzuvZizadudav" => "AquarianOrbs",
            "IluminatingCompassOmenData" => "IlluminatingCompassOmenData",
            "TaintedKhepreshOmenData" => "RegalKhepreshOmenData",
            "ContemplationSarcophogusOmenData" => "ContemplationSarcophagusOmenData",
            _ => omenName,
        };

    /// <summary>
    /// Lower-casing must precede the last step, which matches case: "Vacuum Wings OmenData" becomes
    /// "vacuumwings".
    /// </summary>
    public static string GetOmenNameFormatedToCompare(string omenName) =>
        omenName.Replace(" ", "").ToLowerInvariant().Replace("omendata", "");

    public OmenData? GetOmenData(string omenName)
    {
        // The renaming needs the exact old spelling, so it runs before the name is stripped:
        // "VacuumsWings" turns into "VacuumWings", then "vacuumwings".
        var wanted = GetOmenNameFormatedToCompare(GetBlessingNameFixedPostRelease(omenName));
        // The first match wins, and null comes back when there is none.
        return omenDatas.Find(omen => GetOmenNameFormatedToCompare(omen.Name) == wanted);
    }
}
