namespace Ondrel;

/// <summary>Marks where a die or a virtue may be dropped: a slot, a unit.</summary>
public sealed class DicePlacement : Component
{
    public Renderable? DicePlacementImage { get; set; }

    public SceneObject? QuestionMark { get; set; }

    /// <summary>Over the units among which a cast at random will choose.</summary>
    public void ToggleQuestionMark(bool value) => QuestionMark?.SetActive(value);

    public void ToggleDicePlacementImage(bool value) => DicePlacementImage?.Enabled = value;
}
