using System.Text.RegularExpressions;

namespace Ondrel;

/// <summary>Which names slots may have: what the strictest platform takes for a folder. None can lead out of the data folder.</summary>
public static partial class SlotNames
{
    private const int MostLetters = 31;

    public static void PlatformRulesCheckFileName(string fileName)
    {
        if (fileName.Length > MostLetters)
            throw new NotSupportedException(
                $"fileName:{fileName} not accepted! PS4 has 31 char limit for a DirName (we call fileName). So change this, otherwise it wouldn't work on PS4"
            );
        var rule = Rule();
        if (rule.Count(fileName) != 1)
            throw new NotSupportedException(
                $"Couldn't match expected naming rule for PS4 platform. It will likely not work for it. Filename:{fileName}. It just allows for the following regex:{rule}"
            );
    }

    /// <summary>Writes the names of the slots that belong to callers into a buffer, as many as it takes.</summary>
    public static int List(IEnumerable<string> slots, string[] names)
    {
        var count = 0;
        foreach (var slot in slots)
        {
            if (count == names.Length)
                break;
            if (!IsOurs(slot))
                names[count++] = slot;
        }
        return count;
    }

    private static bool IsOurs(string slot) =>
        slot.StartsWith(ZRPreferences.AllGameSettingsBinarySlotName, StringComparison.Ordinal)
        || slot.StartsWith(ZRPlatformManager.IgnoreFileNamePrefix, StringComparison.Ordinal);

    [GeneratedRegex(@"(^[a-zA-Z0-9\-\.\*\@]+\z)")]
    private static partial Regex Rule();
}
