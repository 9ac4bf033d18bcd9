using System.Xml.Linq;

namespace Ondrel.Engine;

/// <summary>How a player's held actions go on.</summary>
public sealed class InputBehavior(int id, string name)
{
    public int Id => id;

    public string Name => name;

    /// <summary>Steps for which an action must be held before it repeats.</summary>
    public int RepeatDelay { get; set; } = 18;

    /// <summary>Steps from one repeat to the next.</summary>
    public int RepeatInterval { get; set; } = 6;

    public InputBehavior Copy() => new(id, name) { RepeatDelay = RepeatDelay, RepeatInterval = RepeatInterval };

    public string ToXml() =>
        new XElement(
            "InputBehavior",
            new XAttribute("id", id),
            new XAttribute("repeatDelay", RepeatDelay),
            new XAttribute("repeatInterval", RepeatInterval)
        ).ToString(SaveOptions.DisableFormatting);

    /// <summary>Takes over what <see cref="ToXml"/> gave. Of anything else it takes nothing.</summary>
    public void Import(string xml)
    {
        if (
            MappingXml.Parse(xml, "InputBehavior") is { } stored
            && stored.Whole("repeatDelay") is > 0 and var delay
            && stored.Whole("repeatInterval") is > 0 and var interval
        )
            (RepeatDelay, RepeatInterval) = (delay, interval);
    }
}
