/*
 * Sets up a world with a table and a number of dice, and rolls them to the end for a test. The
 * constructor enters the world, so an instance must be disposed to leave it again. Run may then be
 * called, with a callback that can watch or disturb the dice before each step.
 */
namespace Ondrel.Tests;

/// <summary>Dice hanging over the table, and the pull of the ground as a battle sets it.</summary>
public sealed class DiceThrow : IDisposable
{
    /// <summary>Dice roll alike however round they are.</summary>
    private static readonly float[] Bevels = [.12f, .07f, .2f, .16f];

    private readonly World.Scope scope;

    public DiceThrow(int dice, int seed = 1)
    {
        World = new(seed);
        scope = World.Enter();
        var managers = new SceneObject("Managers");
        managers.Add<RoutineHost>();
        managers.Add<PoolHandler>();
        DiceTable.Template.Create();
        for (var i = 0; i < dice; i++)
        {
            var die = DiceTemplates.DiceInstance3D.Create().Get<DiceInstance>()!;
            die.DiceVisuals.DiceModel.DiceMesh = new() { Bevel = Bevels[i % Bevels.Length] };
            die.SetDice(new() { DiceFaces = [.. Enumerable.Range(0, 6).Select(static _ => new DiceFace())] });
            // Nine dice make a row: number 10 hangs at x -3.75 and y 1.5.
            die.Transform.Position = new(-5 + i % 9 * 1.25f, i / 9 * 1.5f, DiceTable.Instance.DiceRollingZPosition.Value);
            Dice.Add(die);
        }
    }

    public World World { get; }

    public List<DiceInstance> Dice { get; } = [];

    public float Seconds { get; private set; }

    /// <summary>Throws all dice and waits until each has settled.</summary>
    public DiceThrow Run(Action<DiceInstance>? everyStep = null)
    {
        Seconds = 0;
        foreach (var die in Dice)
            die.SetupDiceToRoll();
        // These steps lie between setting up and rolling and do not count in Seconds.
        World.Step(30);
        foreach (var die in Dice)
            die.DiceRolling.RollDice();
        // The limit of 10 seconds keeps a die that never finishes from hanging the test; the
        // assertion below then fails.
        while (Dice.Exists(static die => die.DiceState != DiceState.FinishedRolling) && Seconds < 10)
        {
            if (Seconds >= DiceTable.Instance.TimeToIncreaseGravity.Value)
                World.Physics.Gravity = new(0, 0, DiceTable.Instance.ZGravity.Value);
            if (everyStep is not null)
                Dice.ForEach(everyStep);
            World.Step();
            Seconds += World.Clock.Delta;
        }
        Assert.All(Dice, die => Assert.Equal(DiceState.FinishedRolling, die.DiceState));
        return this;
    }

    public void Dispose()
    {
        // The scope is left before its world is disposed.
        scope.Dispose();
        World.Dispose();
    }
}
