namespace Ondrel.Engine;

public enum PointerAct { Enter, Exit, Down, Up, Click }

/// <summary>What a scene binds to the pointer's acts, in that order. Keys and pads invoke the same entries.</summary>
public sealed class PointerTriggers : Component, IPointerHover, IPointerPress, IPointerClick
{
    private readonly List<(PointerAct On, Action Call)> entries = [];

    public void Add(PointerAct act, Action call) => entries.Add((act, call));

    public void InvokeAll(PointerAct act)
    {
        for (var i = 0; i < entries.Count; i++)
            if (entries[i].On == act) entries[i].Call();
    }

    public void OnPointerEnter(PointerEvent pointer) => InvokeAll(PointerAct.Enter);

    public void OnPointerExit(PointerEvent pointer) => InvokeAll(PointerAct.Exit);

    public void OnPointerDown(PointerEvent pointer) => InvokeAll(PointerAct.Down);

    public void OnPointerUp(PointerEvent pointer) => InvokeAll(PointerAct.Up);

    public void OnPointerClick(PointerEvent pointer) => InvokeAll(PointerAct.Click);
}
