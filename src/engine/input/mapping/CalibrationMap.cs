using System.Numerics;
using System.Xml.Linq;

namespace Ondrel.Engine;

/// <summary>What the sticks of a pad are worth: where they rest, and how far and which way they lead.</summary>
public sealed class CalibrationMap
{
    private readonly AxisCalibration[] axes = [.. Enum.GetValues<PadAxis>().Select(static _ => new AxisCalibration())];

    public AxisCalibration this[PadAxis axis]
    {
        get => axes[axis - PadAxis.LeftX];
        set => axes[axis - PadAxis.LeftX] = value;
    }

    /// <summary>From -1 to 1, and zero around the rest.</summary>
    public Vector2 Apply(Vector2 stick, PadAxis across, PadAxis along)
    {
        var pushed = new Vector2(this[across].Apply(stick.X), this[along].Apply(stick.Y));
        var rest = Math.Max(this[across].DeadZone, this[along].DeadZone);
        var length = pushed.Length();
        return length <= rest ? default : pushed / length * Math.Min(1, (length - rest) / (1 - rest));
    }

    public string ToXml() =>
        new XElement(
            "CalibrationMap",
            Enum.GetValues<PadAxis>()
                .Select(axis => new XElement(
                    "Axis",
                    new XAttribute("id", (int)axis),
                    new XAttribute("deadZone", this[axis].DeadZone),
                    new XAttribute("zero", this[axis].Zero),
                    new XAttribute("sensitivity", this[axis].Sensitivity),
                    new XAttribute("invert", this[axis].Invert)
                ))
        ).ToString(SaveOptions.DisableFormatting);

    /// <summary>Takes over what <see cref="ToXml"/> gave. Of anything else it takes nothing.</summary>
    public void Import(string xml)
    {
        foreach (var stored in MappingXml.Parse(xml, "CalibrationMap")?.Elements("Axis") ?? [])
            if (
                Enum.TryParse<PadAxis>(stored.Attribute("id")?.Value, out var axis)
                && Enum.IsDefined(axis)
                && stored.Number("deadZone") is >= 0 and < 1 and var deadZone
                && stored.Number("zero") is > -1 and < 1 and var zero
                && stored.Number("sensitivity") is > 0 and var sensitivity
            )
                this[axis] = new(deadZone, zero, sensitivity, stored.Attribute("invert")?.Value == "true");
    }
}

/// <param name="DeadZone">How far the stick must leave its rest before it counts.</param>
/// <param name="Zero">Where it rests.</param>
public sealed record AxisCalibration(float DeadZone = .18f, float Zero = 0, float Sensitivity = 1, bool Invert = false)
{
    public float Apply(float raw) => Math.Clamp((raw - Zero) * Sensitivity, -1, 1) * (Invert ? -1 : 1);
}
