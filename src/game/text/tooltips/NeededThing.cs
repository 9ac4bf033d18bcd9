namespace Ondrel;

/// <summary>Something that the player reads or presses at this moment, and how much it matters to see all of it.</summary>
public readonly record struct NeededThing(Rect Outline, float Weight)
{
    /// <summary>Of what is larger, such as a unit or a card, enough is left to see.</summary>
    private const float LargestArea = 3.5f;

    private const float WeightOfLarge = .15f;

    /// <summary>A text or an effect can be read again in a moment. The dice, gauges and buttons are what is played with.</summary>
    private const float WeightOfWords = .5f;

    /// <summary>Nobody reads what is fainter.</summary>
    private const float LeastAlpha = .4f;

    /// <summary>A picture that fills so much of the screen hides what lies behind it.</summary>
    private const float CoverArea = .9f * Camera.ViewWidth * Camera.ViewHeight;

    /// <summary>Every text, gauge, die and button in sight, but for tooltips and what lies on the card.</summary>
    public static List<NeededThing> FindAll(World world, SceneObject? card)
    {
        List<NeededThing> things = [];
        foreach (var (what, around) in new SceneOrder().Collect(world))
        {
            var isPressed = what.IsPointerTarget && around.BlocksPointer;
            if (!isPressed && what is not Label || around.Alpha < LeastAlpha)
                continue;
            var outline = what.Object.OnScreen(what is Label label ? label.TextArea : what.GetHitRect());
            var area = outline.Width * outline.Height;
            if (area >= CoverArea && what is Image or Plain)
                things.Clear();
            else if (area is > 0 and < CoverArea && what.Object.GetAbove<ActionDescriptionPanel>() is null && !IsOn(card, what.Object))
                things.Add(
                    new(
                        outline,
                        area > LargestArea ? WeightOfLarge
                            : what is Label || what.Object.GetAbove<EffectInstance>() is not null ? WeightOfWords
                            : 1
                    )
                );
        }
        return things;
    }

    private static bool IsOn(SceneObject? card, SceneObject? thing)
    {
        while (thing is not null && thing != card)
            thing = thing.Parent;
        return thing is not null;
    }
}
