using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel;

/// <summary>What is printed on the buttons of game pads, model by model.</summary>
[Kind("glyphs")]
public sealed class JoystickGlyphs : DataAsset
{
    public static JoystickGlyphs Instance => AssetsReference.Asset<JoystickGlyphs>("PadGlyphs");

    /// <summary>Any pad without an entry of its own counts as one of this name.</summary>
    public string UnknownJoystick { get; init; } = "";

    /// <summary>The first that knows a model counts.</summary>
    public IReadOnlyList<ControllerEntry> ControllerEntries { get; init; } = [];

    public Sprite? GetGlyph(ActionElementMap binding)
    {
        if (binding.ControllerMap is { ControllerType: ControllerType.Joystick, Controller: { } pad })
            return GetGlyph(pad.Name, binding.ElementIdentifierId, binding.AxisRange);
        Debug.LogWarning("Must be a Joystick Map");
        return null;
    }

    public Sprite? GetGlyph(string joystick, int elementIdentifierId, AxisRange axisRange) =>
        (EntryOf(joystick) ?? EntryOf(UnknownJoystick))?.GetGlyph(elementIdentifierId, axisRange);

    /// <summary>What an action has on a new pad of the best known make, while there is none to ask.</summary>
    public Sprite? GetFallbackControllerIcon(int actionId, Pole pole)
    {
        if (ControllerEntries.LastOrDefault(static entry => entry.Name == GetPlatformControllerEntry()) is not { } entry)
            return null;
        foreach (var category in Enum.GetValues<InputCategory>())
        foreach (var binding in DefaultBindings.Of(ControllerType.Joystick, category))
            if (binding.ActionId == actionId && binding.AxisContribution == pole)
                return entry.GetGlyph(binding.ElementIdentifierId, binding.AxisRange);
        Debug.LogMistake("[ZR Glyph] No map found");
        return null;
    }

    public static string GetPlatformControllerEntry() => "Xbox One";

    private ControllerEntry? EntryOf(string joystick) => ControllerEntries.FirstOrDefault(entry => entry.IsFor(joystick));
}

/// <summary>The buttons of one make.</summary>
public sealed class ControllerEntry
{
    public string Name { get; init; } = "";

    /// <summary>Words by which the make is known in the names that the system gives to its pads.</summary>
    public IReadOnlyList<string> Joystick { get; init; } = [];

    public IReadOnlyList<GlyphEntry> Glyphs { get; init; } = [];

    public bool IsFor(string joystick) => Joystick.Any(word => joystick.Contains(word, StringComparison.OrdinalIgnoreCase));

    public Sprite? GetGlyph(int elementIdentifierId, AxisRange axisRange) =>
        Glyphs.FirstOrDefault(glyph => glyph.ElementIdentifierId == elementIdentifierId)?.GetGlyph(axisRange);
}

/// <summary>A button, or an axis with its two halves.</summary>
public sealed class GlyphEntry
{
    public PadButton Button { get; init; }

    public PadAxis? Axis { get; init; }

    public Sprite? Glyph { get; init; }

    public Sprite? GlyphPos { get; init; }

    public Sprite? GlyphNeg { get; init; }

    public int ElementIdentifierId => (int?)Axis ?? (int)Button;

    public Sprite? GetGlyph(AxisRange axisRange) =>
        axisRange switch
        {
            AxisRange.Full => Glyph,
            AxisRange.Positive => GlyphPos ?? Glyph,
            AxisRange.Negative => GlyphNeg ?? Glyph,
            _ => null,
        };
}
