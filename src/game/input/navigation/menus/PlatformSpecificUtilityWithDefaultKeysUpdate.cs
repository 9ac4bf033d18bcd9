/*
 * Turns held default keys into single steps for each direction that has no key assigned. The
 * HasDefaultKeyboard questions only ask IsStepDue, which starts or advances the shared repeat.
 * UpdateDefaultKeysInput then counts the step and must run once after them, or the delays never
 * pass and a fresh press goes on answering true.
 */
namespace Ondrel;

/// <summary>
/// Keeps a menu usable for a player who has left a direction without any key: there the usual keys stand in. A held one steps at
/// once, and after a while again and again, also while the game is paused.
/// </summary>
public abstract class PlatformSpecificUtilityWithDefaultKeysUpdate : PlatformSpecificUtility
{
    public const float CONFIRM_FIRST_INPUT_DELAY = .3f,
        CONFIRM_INPUT_DELAY = .035f;

    /// <summary>
    /// Idle until a key steps, FirstDelay until the second step, Repeating from then on until a
    /// default key is released.
    /// </summary>
    private Repeat repeat;
    private int stepsHeld;
    private bool isDelayOver,
        waitNextFrame;

    private enum Repeat
    {
        Idle,
        FirstDelay,
        Repeating,
    }

    public ControlMapperManager ControlMapperManager { get; set; } = new();

    private Devices Devices => World.Devices;

    public bool HasDefaultKeyboardUp() => IsStepDue(Arrow.Up);

    public bool HasDefaultKeyboardDown() => IsStepDue(Arrow.Down);

    public bool HasDefaultKeyboardLeft() => IsStepDue(Arrow.Left);

    public bool HasDefaultKeyboardRight() => IsStepDue(Arrow.Right);

    /// <summary>
    /// Select answers on release, unlike the directions, which answer while held.
    /// </summary>
    public bool HasDefaultKeyboardSelect() =>
        !ControlMapperManager.HasAnyKeyAssignedOnSelectAction && (Devices.WasReleased(Key.Space) || Devices.WasReleased(Key.Return));

    public bool HasReleasedAnyDefaultKey() =>
        !Devices.AreKeysAndPadsAtRest
        && Array.Exists(UpDownLeftRight, way => !IsAssigned(way) && Array.Exists(KeysOf(way), Devices.WasReleased));

    /// <summary>Once a step, after all questions about the keys.</summary>
    public void UpdateDefaultKeysInput()
    {
        if (repeat != Repeat.Idle)
        {
            var delay = repeat == Repeat.FirstDelay ? CONFIRM_FIRST_INPUT_DELAY : CONFIRM_INPUT_DELAY;
            stepsHeld++;
            // Time is counted in steps. At 60 steps a second the first delay is 18 steps, and .035
            // * 60 = 2.1 rounds to 2 between later ones.
            isDelayOver = stepsHeld >= MathF.Round(delay * Clock.StepsPerSecond);
        }
        // Releasing one key resets the repeat even if another is still held; that one then steps
        // at once and waits the long delay again.
        if (HasReleasedAnyDefaultKey())
        {
            repeat = Repeat.Idle;
            stepsHeld = 0;
        }
        waitNextFrame = false;
    }

    private static Key[] KeysOf(Arrow way) =>
        way switch
        {
            Arrow.Up => [Key.UpArrow, Key.W],
            Arrow.Down => [Key.DownArrow, Key.S],
            Arrow.Left => [Key.LeftArrow, Key.A],
            _ => [Key.RightArrow, Key.D],
        };

    private bool IsAssigned(Arrow way) =>
        way switch
        {
            Arrow.Up => ControlMapperManager.HasAnyKeyAssignedOnUpAction,
            Arrow.Down => ControlMapperManager.HasAnyKeyAssignedOnDownAction,
            Arrow.Left => ControlMapperManager.HasAnyKeyAssignedOnLeftAction,
            _ => ControlMapperManager.HasAnyKeyAssignedOnRightAction,
        };

    /// <summary>All directions share one repeat.</summary>
    private bool IsStepDue(Arrow way)
    {
        if (IsAssigned(way) || !Array.Exists(KeysOf(way), Devices.IsHeld))
            return false;
        // Once a press has stepped, further questions in the same step get the same answer instead
        // of running into the delay just begun.
        if (waitNextFrame)
            return true;
        if (repeat != Repeat.Idle && !isDelayOver)
            return false;
        stepsHeld = 0;
        if (repeat == Repeat.Repeating)
            return true;
        repeat = repeat == Repeat.Idle ? Repeat.FirstDelay : Repeat.Repeating;
        waitNextFrame = true;
        return true;
    }
}
