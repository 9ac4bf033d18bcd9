namespace Ondrel;

/// <summary>Something on the table that carries a face and can be grabbed and cast.</summary>
public abstract class ActionInstance : Component
{
    /// <summary>What it would cast now.</summary>
    public ActionFace ActionFace => GetActionFace();

    public DiceOwnerEnum DiceOwnerEnum { get; set; }

    /// <summary>It follows the pointer.</summary>
    public bool Dragging { get; private set; }

    public void SetDragging(bool dragging) => Dragging = dragging;

    public virtual void StopFollowingMouse() { }

    protected abstract ActionFace GetActionFace();
}
