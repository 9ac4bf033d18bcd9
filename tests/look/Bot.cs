using System.Numerics;

namespace Ondrel.Look;

/// <summary>Plays battles with the mouse, as a player does. What to do next, its skill decides.</summary>
internal sealed class Bot
{
    private const int FastestBattle = 3;

    /// <summary>So far a carried die first moves straight up: it has to leave the hand before it is aimed.</summary>
    private static readonly Vector2 Lift = new(0, .7f);

    /// <summary>Above the tray, where what needs no target is cast.</summary>
    private static readonly Vector2 Anywhere = new(-1.5f, .5f);

    private readonly Queue<Action> hand = new();
    private readonly World world;
    private readonly Skill skill;

    /// <summary>One in a hurry, made before the battle's scene, has the game play as fast as it can.</summary>
    public Bot(World world, Skill skill, bool isHurried)
    {
        (this.world, this.skill) = (world, skill);
        if (!isHurried) return;
        using var _ = world.Enter();
        SaveSystem.Instance.SaveBattleSpeedSetting(FastestBattle);
        SaveSystem.Instance.SaveNoDiceRollingSetting(true);
    }

    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>Does the next thing, before each step of the world.</summary>
    public void Step()
    {
        if (hand.Count == 0 && IsFree()) Decide();
        if (hand.TryDequeue(out var next)) next();
    }

    private static bool IsFree() => States is { IsOnChooseActionState: true } && BattleHandler.Instance.CurrentActionInstance is null
        && PlayerDiceHolder.Instance.HandDices.All(static die => die.DiceState == DiceState.OnHand);

    private void Decide()
    {
        if (skill.Choose(Move.FindAll()) is { } move) Cast(move);
        else if (States.ChooseActionState.EndTurnAvailable) EndTurn();
        Do(world.Devices.TakeMouseAway);
        Wait(4);
    }

    private void Cast(Move move)
    {
        if (move.Chosen is [var first, .. var others])
        {
            Drag(move.Die, () => On(first));
            foreach (var die in others) Drag(die, static () => On(DiceTargetCastSpacePanel.Instance.FirstFreeSlot));
            Wait(15);
            Click(static () => On(DiceTargetCastSpacePanel.Instance.Object.GetBelow<Button>()));
        }
        else if (move.Target is { } unit) Drag(move.Die, () => OnStage(unit));
        else Drag(move.Die, static () => Anywhere);
    }

    private void EndTurn()
    {
        Do(() => world.Devices.Press(Key.Space));
        Wait(Clock.StepsPerSecond);
        Do(() => world.Devices.Release(Key.Space));
    }

    private void Drag(DiceInstance die, Func<Vector2> where)
    {
        Press(() => On(die));
        Do(() => MoveTo(On(die) + Lift));
        Do(() => MoveTo(where()));
        Do(() => world.Devices.Release(MouseButton.Left));
    }

    private void Click(Func<Vector2> where)
    {
        Press(where);
        Do(() => world.Devices.Release(MouseButton.Left));
    }

    private void Press(Func<Vector2> where) => Do(() =>
    {
        MoveTo(where());
        world.Devices.Press(MouseButton.Left);
    });

    private void Do(Action what) => hand.Enqueue(what);

    private void Wait(int steps)
    {
        while (steps-- > 0) Do(static () => { });
    }

    private void MoveTo(Vector2 place) => world.Devices.MoveTo(960 + place.X * 100, 540 + place.Y * 100);

    private static Vector2 On(Component? thing) => thing?.Transform.Position is { } place ? new(place.X, place.Y) : Anywhere;

    private static Vector2 OnStage(SceneObject unit)
    {
        var place = World.Current.Get<View>().StageToTable(unit.Transform.Position);
        return new(place.X, place.Y);
    }
}
