using Hollowlantern.Core;

namespace Ondrel;

/// <summary>Something that the player reads or presses at this moment, and how much it matters to see all of it.</summary>
public readonly record struct NeededThing(Rect Outline, float Weight)
{
    /// <summary>Of what is larger, such as a unit or a card, enough is left to see.</summary>
    private const float LargestArea = 3.5f;

    private const float WeightOfLarge = .15f;

    /// <summary>Prices, enemies' gauges and places on the map are compared with what the tooltip says, and keys say how to go on.</summary>
    public const float WeightOfVital = 3;

    /// <summary>A key is so small that it is to be seen with its rim.</summary>
    private const float RimOfKey = .18f;

    /// <summary>A panel this large is ground for other things.</summary>
    private const float GroundArea = 45;

    /// <summary>A text or an effect can be read again in a moment. The dice, gauges and buttons are what is played with.</summary>
    private const float WeightOfWords = .4f;

    /// <summary>The dice that lie beside the hand are looked at now and then.</summary>
    private const float WeightOfBowl = 1;

    /// <summary>Nobody reads what is fainter.</summary>
    private const float LeastAlpha = .4f;

    /// <summary>A picture that fills so much of the screen hides what lies behind it.</summary>
    private const float CoverArea = .9f * Camera.ViewWidth * Camera.ViewHeight;

    /// <summary>Every text, gauge, die and button in sight, but for tooltips.</summary>
    public static List<NeededThing> FindAll(World world)
    {
        List<NeededThing> things = [];
        // What is made of many pieces counts once.
        Dictionary<SceneObject, Rect> playedWith = [];
        foreach (var (what, around) in new SceneOrder().Collect(world))
        {
            var isPressed = what.IsPointerTarget && around.BlocksPointer;
            if (!isPressed && what is not Label && !IsKey(what) || around.Alpha < LeastAlpha)
                continue;
            var outline = what.GetSeenOutline();
            var area = outline.Width * outline.Height;
            if (area >= CoverArea && what is Image or Plain)
            {
                things.Clear();
                playedWith.Clear();
            }
            else if (area is <= 0 or >= GroundArea || what.Object.GetAbove<ActionDescriptionPanel>() is not null)
                continue;
            else if (area > LargestArea)
                things.Add(new(outline, WeightOfLarge));
            else if (what.Object.GetAbove<BaseNodeView>() is { IsLeftBehind: true })
                things.Add(new(outline, WeightOfWords));
            else if (what.Object.GetAbove<DiceBagDiscardButton>() is not null)
                things.Add(new(outline, WeightOfBowl));
            else if ((isPressed ? FindPlayedWith(what.Object) : FindPiece(what.Object)) is { } whole)
                playedWith[whole] = playedWith.TryGetValue(whole, out var rest) ? rest.Union(outline) : outline;
            else if (IsKey(what))
                things.Add(new(outline.Expand(RimOfKey), WeightOfVital));
            else
                things.Add(new(outline, WeightOf(what, isPressed)));
        }
        return [.. things, .. playedWith.Values.Select(static outline => new NeededThing(outline, WeightOfVital))];
    }

    /// <summary>A plate below a heading is hit by the pointer, but answers nothing, and what has a tooltip only is read.</summary>
    private static float WeightOf(Renderable what, bool isPressed) =>
        isPressed
        && what is not Label
        && what.Object.GetAbove<FocusSpot>() is null
        && what.Object.GetAbove<ZoomableInstance>() is not (null or EffectInstance)
            ? 1
            : WeightOfWords;

    /// <summary>The die, virtue, bar, button or place on a map to which this belongs.</summary>
    private static SceneObject? FindPlayedWith(SceneObject thing) =>
        FindPiece(thing)
        ?? (
            thing.GetAbove<BaseNodeView>()
            ?? thing.GetAbove<Button>()
            ?? (thing.GetAbove<Control>() is var control and not FocusSpot ? control : (Component?)null)
        )?.Object;

    /// <summary>The die, virtue or bar to which this belongs: its number hangs over its edge and is the most of it.</summary>
    private static SceneObject? FindPiece(SceneObject thing) =>
        (
            thing.GetAbove<ActionInstance>()
            ?? thing.GetAbove<CorruptedAnimalCorruptionGauge>()
            ?? thing.GetAbove<CompanionCorruptionGauge>()
            ?? thing.GetAbove<PlayerCorruptionGauge>()
            ?? (Component?)thing.GetAbove<PlayerHearts>()
        )?.Object;

    /// <summary>Shows what to press, or says what comes of it.</summary>
    private static bool IsKey(Renderable what) =>
        what is Image && what.Object.GetAbove<JoystickKeyboardGlyph>() is not null
        || what is Label && what.Object.GetAbove<JoystickKeyboardGlyphPanelBase>() is not null;
}
