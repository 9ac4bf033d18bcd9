using Tallbrook.Events;
using Tallbrook.Variables;

namespace Ondrel.Look;

/// <summary>One run of a bot without a window: from the title to its end, or to the first thing that goes wrong.</summary>
internal sealed class BotRun(int seed, string skill, string character)
{
    private int? stepsSinceTurnEnded;

    public int Seed => seed;

    public string Character => character;

    /// <summary>Off, the game is played at its default speed, and <see cref="Waits"/> are measured.</summary>
    public bool IsHurried { get; init; } = true;

    public bool IsWon { get; private set; }

    /// <summary>The area in which the run has ended.</summary>
    public int Area { get; private set; }

    /// <summary>How many turns each battle took.</summary>
    public List<int> Turns { get; } = [];

    /// <summary>Steps from the end of each turn to the next free choice of the same battle.</summary>
    public List<int> Waits { get; } = [];

    /// <summary>Every channel that was raised, and whether anybody ever heard it.</summary>
    public List<(string Name, bool WasHeard)> Channels { get; } = [];

    public string? Failure { get; private set; }

    public BotRun Play()
    {
        using var world = Game.NewWorld(seed);
        using var _ = world.Enter();
        world.Get<View>().IsWatched = false;
        try
        {
            Failure = Play(world);
        }
        catch (Exception exception)
        {
            Failure = exception is ArenaException ? exception.Message : exception.ToString();
        }
        Area = MapHandler.Instance.CurrentAreaIndex;
        Turns.AddRange(
            PlayerRunData.Instance.TurnsAreas.SelectMany(static area => area.TurnsBattles).Select(static battle => battle.BattleTurnCounter)
        );
        var raised = world.Get<RaisedChannels>().All.Where(static channel => !IsSharedValue(channel));
        Channels.AddRange(raised.Select(static channel => (channel.Name, channel.WasHeard)));
        return this;
    }

    /// <summary>Such a value tells of its changes too, but mostly it is just read when it is needed.</summary>
    private static bool IsSharedValue(Channel channel) => channel.GetType().Namespace == typeof(IntReference).Namespace;

    private string? Play(World world)
    {
        var referee = new Referee(world);
        var bot = new Bot(world, Skill.Named(skill, new(seed)), IsHurried, character: character);
        GameStateManager? states = null;
        world.Scenes.Load("MainMenu");
        // A wild bot may give the run up, or close the game.
        while (referee.Failure is null && !world.HasEnded && states is null or { RunEnded: false, IsDestroyed: false })
        {
            bot.Step();
            world.Step();
            referee.Step();
            if (states is not null)
                MeasureWait(states);
            else if (GameStateManager.InstanceOrNull is { } begun)
                states = Watch(begun);
        }
        IsWon = states is { RunEnded: true, IsOnDeathState: false };
        return referee.Failure;
    }

    private GameStateManager Watch(GameStateManager states)
    {
        if (!IsHurried)
            states.EndPlayerTurnState.OnStateChangeVoid.EventListeners += _ => stepsSinceTurnEnded ??= 0;
        return states;
    }

    private void MeasureWait(GameStateManager states)
    {
        if (stepsSinceTurnEnded is not { } steps)
            return;
        if (states.IsOnChooseActionState)
            Waits.Add(steps);
        stepsSinceTurnEnded = states.IsOnChooseActionState || states.EndOfBattleStateAlreadyCalled ? null : steps + 1;
    }
}
