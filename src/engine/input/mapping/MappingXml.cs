/*
 * Parses stored text into a root element and reads typed attributes from it. Failure shows as null
 * and not as an exception, so a caller can put its own default behind each reading.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Ondrel.Engine;

/// <summary>Reads what was stored of a player's controls. Whatever is damaged counts as missing.</summary>
internal static class MappingXml
{
    /// <summary>
    /// Empty text, malformed XML and a root of another name all give null.
    /// </summary>
    public static XElement? Parse(string text, string name)
    {
        try
        {
            var root = text == "" ? null : XElement.Parse(text);
            return root?.Name == name ? root : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    /// <summary>
    /// The invariant culture keeps "0.5" readable under every system language. NaN and the
    /// infinities parse as floats, so they are turned away separately.
    /// </summary>
    public static float? Number(this XElement element, string name) =>
        float.TryParse(element.Attribute(name)?.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
        && float.IsFinite(value)
            ? value
            : null;

    /// <summary>
    /// A missing attribute, a fraction such as "1.5" and a number too large for an int give null.
    /// </summary>
    public static int? Whole(this XElement element, string name) =>
        int.TryParse(element.Attribute(name)?.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : null;

    /// <summary>One of the names of an enumeration, or nothing.</summary>
    public static T? Choice<T>(this XElement element, string name)
        where T : struct, Enum =>
        Enum.TryParse<T>(element.Attribute(name)?.Value, out var value) && $"{value}" == element.Attribute(name)!.Value ? value : null;
}
