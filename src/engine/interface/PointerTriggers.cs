/*
 * Keeps a list of acts with the calls bound to them; each pointer event runs the calls of its act
 * through Invoke, in the order they were added.
 */
namespace Ondrel.Engine;

public enum PointerAct
{
    Enter,
    Exit,
    Down,
    Up,
    Click,
}

/// <summary>What a scene binds to the pointer's acts, in that order.</summary>
public sealed class PointerTriggers : Component, IPointerHover, IPointerPress, IPointerClick
{
    private readonly List<(PointerAct On, Action Call)> entries = [];

    public void Add(PointerAct act, Action call) => entries.Add((act, call));

    public void OnPointerEnter(PointerEvent pointer) => Invoke(PointerAct.Enter);

    public void OnPointerExit(PointerEvent pointer) => Invoke(PointerAct.Exit);

    public void OnPointerDown(PointerEvent pointer) => Invoke(PointerAct.Down);

    public void OnPointerUp(PointerEvent pointer) => Invoke(PointerAct.Up);

    public void OnPointerClick(PointerEvent pointer) => Invoke(PointerAct.Click);

    /// <returns>Whether there was one.</returns>
    public bool InvokeFirst(PointerAct act)
    {
        // Runs just the call that was added first for this act, where Invoke runs them all.
        var index = entries.FindIndex(entry => entry.On == act);
        if (index < 0)
            return false;
        entries[index].Call();
        return true;
    }

    public void Invoke(PointerAct act)
    {
        // By index, as a call may add entries: a foreach would throw then, while this loop reaches
        // the new ones too.
        for (var i = 0; i < entries.Count; i++)
            if (entries[i].On == act)
                entries[i].Call();
    }
}
