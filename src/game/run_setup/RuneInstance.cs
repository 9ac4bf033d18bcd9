namespace Ondrel;

/// <summary>A virtue on the player's meter, which is picked up and cast like a die.</summary>
public sealed class RuneInstance : ActionInstance
{
    /// <summary>The virtue's place on the meter.</summary>
    public int Index { get; set; }

    public ActionFace Face { get; set; } = null!;

    public void HighlightRuneInstance() { }

    public void RemoveHighlightRuneInstance() { }

    /// <summary>While the virtue is carried or lies on a slot, it is drawn above the table.</summary>
    public void ToggleOnDragCanvasLayerAndCamera(bool toggle) { }

    protected override ActionFace GetActionFace() => Face;
}
