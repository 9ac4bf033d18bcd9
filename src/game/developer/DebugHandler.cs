namespace Ondrel;

/// <summary>The developers' keys in a run.</summary>
public sealed class DebugHandler : DeveloperKeys
{
    private bool debugOpened,
        debugStateOpened;

    /// <summary>The panel from which battles, events, dice, blessings and sentinels are reached.</summary>
    public BoolEvent OnToggleDebug { get; } = new();

    /// <summary>What the battle's states are doing.</summary>
    public BoolEvent OnToggleDebugState { get; } = new();

    public void ToggleDebug() => Flip(ref debugOpened, OnToggleDebug);

    protected override void Step()
    {
        base.Step();
        var input = InputManager.Instance;
        if (WasPressed(Key.F1) || (input.GetLeftShoulderButtonHeld() && input.GetPlayButtonUp()))
            ToggleDebug();
        if (WasPressed(Key.F2))
            Flip(ref debugStateOpened, OnToggleDebugState);
        var isWinning = World.Devices.IsHeld(Key.Q) && World.Devices.IsHeld(Key.R);
        if (isWinning || (input.GetLeftShoulderButtonHeld() && input.GetInspectButtonDown()))
        {
            LeaveEveryEnemyOnePoint();
            // Q alone lays the bag open.
            input.ForgetPress(InputConsts.Action.DrawPool);
        }
    }

    private static void LeaveEveryEnemyOnePoint()
    {
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            enemy.EnemyCorruption.LeaveOnePoint();
    }
}
