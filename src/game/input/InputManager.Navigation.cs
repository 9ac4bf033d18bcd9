namespace Ondrel;

/// <summary>What those who lead keys or a pad through the panels of a run have in common.</summary>
public sealed partial class InputManager
{
    private long pressAnsweredAt = -1;

    /// <summary>A panel has given the focus back in this step: the release that did it must not do anything else.</summary>
    public bool IsPressAnswered => pressAnsweredAt == World.Clock.Steps;

    public void AnswerPress() => pressAnsweredAt = World.Clock.Steps;

    /// <summary>The one that leads keys or a pad through its kind of panel.</summary>
    public T Navigation<T>()
        where T : BaseJoystickInput, new() => Object.Get<T>() ?? Object.Add<T>();

    /// <summary>
    /// For a panel that hands itself to its lead. One that opens while the mouse plays gets none until it is opened again.
    /// </summary>
    public void Lead<T>(Action<T> start)
        where T : BaseJoystickInput, new()
    {
        if (IsJoystickBeingUsed)
            start(Navigation<T>());
    }
}
