using System.Numerics;

namespace Ondrel.Look;

/// <summary>Plays battles with the mouse, as a player does. What to do next, its skill decides.</summary>
internal sealed class Bot
{
    private const int FastestBattle = 3;

    /// <summary>A little longer than the button wants to be held.</summary>
    private const int StepsToEndTurn = 40;

    /// <summary>So far a carried die first moves straight up: it has to leave the hand before it is aimed.</summary>
    private static readonly Vector2 Lift = new(0, .7f);

    /// <summary>Above the tray, where what needs no target is cast.</summary>
    private static readonly Vector2 Anywhere = new(-1.5f, .5f);

    private readonly Queue<Action> hand = new();
    private readonly Skill skill;
    private readonly Mouse mouse;
    private EndTurnButton? endTurnButton;

    /// <summary>One in a hurry, made before the battle's scene, has the game play as fast as it can.</summary>
    public Bot(World world, Skill skill, bool isHurried, Mouse? mouse = null)
    {
        this.skill = skill;
        this.mouse = mouse ?? new(world);
        if (!isHurried)
            return;
        using var _ = world.Enter();
        SaveSystem.Instance.SaveBattleSpeedSetting(FastestBattle);
        SaveSystem.Instance.SaveNoDiceRollingSetting(true);
    }

    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>Does the next thing, before each step of the world.</summary>
    public void Step()
    {
        if (hand.Count == 0 && IsFree())
            Decide();
        if (hand.TryDequeue(out var next))
            next();
    }

    public void Click(Func<Vector2> where)
    {
        Press(where);
        Do(mouse.Release);
    }

    /// <summary>Where something of the stage is seen.</summary>
    public static Vector2 OnStage(SceneObject unit) => World.Current.Get<View>().StageToTable(unit.Transform.Position).ConvertToVector2();

    private static bool IsFree() =>
        GameStateManager.InstanceOrNull is { IsOnChooseActionState: true }
        && BattleHandler.Instance.CurrentActionInstance is null
        && PlayerDiceHolder.Instance.HandDices.All(static die => die.DiceState == DiceState.OnHand);

    private void Decide()
    {
        if (skill.Choose(Move.FindAll()) is { } move)
            Cast(move);
        else if (States.ChooseActionState.EndTurnAvailable)
            EndTurn();
        Do(mouse.Leave);
        Wait(4);
    }

    private void Cast(Move move)
    {
        if (move.Chosen is [var first, .. var others])
        {
            Drag(move.Die, () => On(first));
            foreach (var die in others)
                Drag(die, static () => On(DiceTargetCastSpacePanel.Instance.FirstFreeSlot));
            Wait(15);
            Click(static () => On(DiceTargetCastSpacePanel.Instance.Object.GetBelow<Button>()));
        }
        else if (move.Target is { } unit)
            Drag(move.Die, () => OnStage(unit));
        else
            Drag(move.Die, static () => Anywhere);
    }

    private void EndTurn()
    {
        Press(() => On(endTurnButton = endTurnButton.OrNull() ?? World.Current.Scenes.Find("EndTurn")!.GetBelow<EndTurnButton>()));
        Wait(StepsToEndTurn);
        Do(mouse.Release);
    }

    private void Drag(DiceInstance die, Func<Vector2> where)
    {
        Press(() => On(die));
        Do(() => mouse.MoveTo(On(die) + Lift));
        Do(() => mouse.MoveTo(where()));
        Do(mouse.Release);
    }

    private void Press(Func<Vector2> where) =>
        Do(() =>
        {
            mouse.MoveTo(where());
            mouse.Press();
        });

    private void Do(Action what) => hand.Enqueue(what);

    private void Wait(int steps)
    {
        while (steps-- > 0)
            Do(static () => { });
    }

    private static Vector2 On(Component? thing) => thing?.Transform.Position.ConvertToVector2() ?? Anywhere;
}
