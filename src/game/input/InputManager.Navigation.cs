namespace Ondrel;

/// <summary>What those who lead keys or a pad through the panels of a run have in common.</summary>
public sealed partial class InputManager
{
    private long pressAnsweredAt = -1;

    /// <summary>A panel has given the focus back in this step: the release that did it must not do anything else.</summary>
    public bool IsPressAnswered => pressAnsweredAt == World.Clock.Steps;

    public void AnswerPress() => pressAnsweredAt = World.Clock.Steps;

    /// <summary>A panel that opens while the mouse plays gets no lead until it is opened again.</summary>
    private void Lead<T>(Action<T> start, bool check = true)
        where T : BaseJoystickInput, new()
    {
        if (!check || IsJoystickBeingUsed)
            start(Navigation<T>());
    }
}
