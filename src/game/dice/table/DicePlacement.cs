namespace Ondrel;

/// <summary>Marks where a die or a virtue may be dropped: a slot, a unit.</summary>
public sealed class DicePlacement : Component
{
    public Renderable? DicePlacementImage { get; set; }

    public SceneObject? QuestionMark { get; set; }

    /// <summary>The body of the unit that the place belongs to; a slot has none.</summary>
    public SpriteControl? SpriteControl { get; set; }

    /// <summary>Over the units among which a cast at random will choose.</summary>
    public void ToggleQuestionMark(bool value) => QuestionMark?.SetActive(value);

    public void ToggleDicePlacementImage(bool value) => DicePlacementImage?.Enabled = value;

    /// <summary>The unit looks as if the pointer were on it.</summary>
    public void ToggleTargetHighligth(bool value)
    {
        if (value)
            SpriteControl?.BeginHover();
        else
            SpriteControl?.ResetOutlineBrightness();
    }

    public void ToggleBoth(bool value)
    {
        ToggleQuestionMark(value);
        ToggleDicePlacementImage(value);
        ToggleTargetHighligth(value);
    }
}
