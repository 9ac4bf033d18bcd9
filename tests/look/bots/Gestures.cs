using System.Numerics;

namespace Ondrel.Look;

/// <summary>
/// What somebody is about to do with mouse and keys, one thing a step. Places are asked for when their moment has come,
/// for things move.
/// </summary>
internal class Gestures(Mouse mouse)
{
    /// <summary>A little longer than the button wants to be held.</summary>
    private const int StepsToEndTurn = 40;

    /// <summary>So far a carried die first moves straight up: it has to leave the hand before it is aimed.</summary>
    private static readonly Vector2 Lift = new(0, .7f);

    /// <summary>Each is asked again in the next step until it is done.</summary>
    private readonly Queue<Func<bool>> planned = new();

    public bool IsIdle => planned.Count == 0;

    /// <summary>Where something is seen, be it on the table or on a canvas of the stage.</summary>
    public static Vector2 PlaceOf(SceneObject thing) =>
        thing.GetAbove<Canvas>() is { Space: Space.Stage } ? OnStage(thing) : thing.Transform.Position.ConvertToVector2();

    /// <summary>Where something of the stage is seen.</summary>
    public static Vector2 OnStage(SceneObject unit) => World.Current.Get<View>().StageToTable(unit.Transform.Position).ConvertToVector2();

    /// <summary>Before each step of the world.</summary>
    public void Step()
    {
        if (planned.TryPeek(out var next) && next())
            planned.Dequeue();
    }

    public virtual void Click(SceneObject thing) => Click(() => PlaceOf(thing));

    /// <summary>Closes what is open, or lets go of what is held.</summary>
    public virtual void PutAway() => Tap(Key.Escape);

    /// <summary>Goes on in a talk, or puts away what any press puts away.</summary>
    public virtual void GoOn(Func<Vector2> where) => Click(where);

    public virtual void TurnPage(Button arrow, bool isForward) => Click(arrow.Object);

    /// <summary>Shows the dice of the offered sentinels, or the sentinels again.</summary>
    public virtual void SwitchCards(SceneObject button) => Click(button);

    /// <summary>Picks one face of a die in a panel of dice.</summary>
    public virtual void PickFace(DicePreview die, int face) => Click(die.DiceFaceInstance2Ds[face].Object);

    /// <summary>Looks at another level of an offered sentinel.</summary>
    public virtual void Browse(PageArrow arrow) => Click(arrow.Object);

    /// <summary>Opens the preview of a die.</summary>
    public virtual void Preview(Func<Vector2> where) => RightClick(where);

    /// <summary>Picks something up and casts it, on a unit or on other dice where it wants them.</summary>
    public virtual void Cast(Move move)
    {
        if (move.Chosen is [var first, .. var others])
        {
            Drag(move.Thing.Object, () => PlaceOf(first.Object));
            foreach (var die in others)
                Drag(die.Object, static () => Move.PlaceOfFreeSlot);
            Wait(Move.StepsToSlot);
            Click(static () => Move.PlaceOfCastButton);
        }
        else
            Drag(move.Thing.Object, () => move.Target is { } unit ? OnStage(unit) : Move.Anywhere);
        Leave();
    }

    /// <summary>Closes or puts away whatever is open.</summary>
    public virtual void GoBack() => Tap(Key.Escape);

    /// <summary>Puts back what is in the hand for no reason.</summary>
    public virtual void PutBack() { }

    public virtual void EndTurn(EndTurnButton button)
    {
        Hold(() => PlaceOf(button.Object), StepsToEndTurn);
        Leave();
    }

    public virtual void Click(Func<Vector2> where) => Hold(where, steps: 0);

    public void Hold(Func<Vector2> where, int steps)
    {
        Press(where);
        Wait(steps);
        Do(() => mouse.Release());
    }

    public void RightClick(Func<Vector2> where)
    {
        Do(() =>
        {
            mouse.MoveTo(where());
            mouse.Press(MouseButton.Right);
        });
        Do(() => mouse.Release(MouseButton.Right));
    }

    public void Drag(SceneObject thing, Func<Vector2> where) => Drag(() => PlaceOf(thing), where);

    public void Drag(Func<Vector2> from, Func<Vector2> where)
    {
        Press(from);
        Do(() => mouse.MoveTo(from() + Lift));
        Do(() => mouse.MoveTo(where()));
        Do(() => mouse.Release());
    }

    public void Tap(Key key)
    {
        Do(() => World.Current.Devices.Press(key));
        Do(() => World.Current.Devices.Release(key));
    }

    /// <summary>The mouse points at nothing, so that no tooltip stays open.</summary>
    public virtual void Leave() => Do(mouse.Leave);

    public void Wait(int steps)
    {
        for (; steps > 0; steps--)
            Do(static () => { });
    }

    private void Press(Func<Vector2> where) =>
        Do(() =>
        {
            mouse.MoveTo(where());
            mouse.Press();
        });

    protected void Do(Action what) =>
        planned.Enqueue(() =>
        {
            what();
            return true;
        });

    protected void DoUntil(Func<bool> isDone) => planned.Enqueue(isDone);
}
