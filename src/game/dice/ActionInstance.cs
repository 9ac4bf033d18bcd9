namespace Ondrel;

/// <summary>Something on the table that carries a face and can be grabbed and cast.</summary>
public class ActionInstance : Component
{
    public DiceOwnerEnum DiceOwnerEnum { get; set; }

    /// <summary>It follows the pointer.</summary>
    public bool Dragging { get; private set; }

    public void SetDragging(bool dragging) => Dragging = dragging;

    public virtual void StopFollowingMouse() { }
}
