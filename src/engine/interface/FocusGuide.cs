namespace Ondrel.Engine;

/// <summary>Leads the focus among the controls below it by rules of its own, in place of their places on the screen.</summary>
public abstract class FocusGuide : Component
{
    protected internal abstract void Steer(Arrow arrow);

    /// <summary>The confirming key or button while a control below has the focus.</summary>
    protected internal virtual void Submit(Control control) => control.Submit();
}
