/*
 * Puts a test into a running battle and gives it hands to play with. The constructor enters the
 * world, loads the table and steps until an action can be chosen; from then on the static
 * shortcuts find their managers. The helpers for the mouse set the device and then step the world
 * themselves, so each call also lets game time pass.
 */
using System.Numerics;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A battle with a hand of dice, played with the mouse and without a window.</summary>
public abstract class TableTest : IDisposable
{
    private readonly World.Scope scope;

    protected TableTest()
    {
        // World is set by its initializer, which runs before this body.
        scope = World.Enter();
        World.Scenes.Load("DiceTable");
        UntilChoice();
    }

    protected World World { get; } = Workshop.NewWorld(7);

    protected static GameStateManager States => GameStateManager.Instance;

    protected static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    protected static List<DiceInstance> Hand => PlayerDiceManager.Instance.GetAllDicesFromHand();

    protected static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    protected static SceneObject Player => BattleHandler.Instance.PlayerSceneObject!;

    public void Dispose()
    {
        scope.Dispose();
        World.Dispose();
    }

    protected static T Action<T>(string name)
        where T : BattleAction => (T)BattleActionsList.Instance.GetBattleAction(name)!;

    /// <summary>Puts this on the face that the die has rolled.</summary>
    protected static void Show(DiceInstance die, string action, int value, string? second = null, int secondValue = 0)
    {
        // Without a second action its slot is emptied, so nothing stays from an earlier call.
        var face = die.ActionFace;
        face.BattleAction = Action<BattleAction>(action);
        face.ActionValue = value;
        face.EnableSecondAction = second is not null;
        face.SecondBattleAction = second is null ? null : Action<BattleAction>(second);
        face.SecondActionValue = secondValue;
    }

    protected static Vector2 PlaceOf(Component thing) => thing.Transform.Position.ConvertToVector2();

    protected void Press(DiceInstance die, Vector2 thenMove)
    {
        // The button is still down at the end: Click or Drop has to release it. The place is read
        // before the step, so the second move starts from where the die lay.
        var place = PlaceOf(die);
        MoveTo(place);
        World.Devices.Press(MouseButton.Left);
        World.Step();
        MoveTo(place + thenMove);
    }

    /// <summary>The button comes up.</summary>
    protected void Click()
    {
        World.Devices.Release(MouseButton.Left);
        World.Step(2);
    }

    protected void ClickOn(SceneObject thing)
    {
        MoveTo(thing.Transform.Position.ConvertToVector2());
        World.Devices.Press(MouseButton.Left);
        World.Step();
        Click();
    }

    /// <summary>Drags the die there and lets it go.</summary>
    protected void Drop(DiceInstance die, Vector2 place)
    {
        // The die is first moved by a single unit with the button down, and only then to its goal.
        Press(die, new(0, 1));
        MoveTo(place);
        Click();
    }

    protected void MoveTo(Vector2 place)
    {
        new Mouse(World).MoveTo(place);
        World.Step(2);
    }

    protected void Draw()
    {
        TurnManager.Instance.InitializeTurn();
        UntilChoice();
    }

    /// <summary>
    /// A second has 60 steps and fractions are cut off: .5 gives 30 steps, .99 gives 59.
    /// </summary>
    protected void Wait(double seconds) => World.Step((int)(seconds * 60));

    protected void UntilChoice() => Until(static () => GameStateManager.InstanceOrNull?.IsOnChooseActionState == true);

    protected void Until(Func<bool> condition)
    {
        // The condition is asked before each step, so one that already holds costs no time. After
        // 3000 steps, 50 seconds of play, the test fails and names the state.
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 3000, $"Still in {GameStateManager.InstanceOrNull?.CurrentState?.Name}");
            World.Step();
        }
    }
}
