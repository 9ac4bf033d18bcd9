using Tallbrook.Events;
using Tallbrook.Variables;

namespace Ondrel.Look;

/// <summary>One run of a bot without a window: from the title to its end, or to the first thing that goes wrong.</summary>
internal sealed class BotRun(int seed, string skill, string character)
{
    /// <summary>
    /// The longest sitting, for a start. It doubles while the run gets no further, since a battle that is left begins anew.
    /// </summary>
    private const int UsualSitting = 120 * Clock.StepsPerSecond;

    private readonly RandomStream luck = new(seed);
    private readonly RunMemory memory = new();
    private int? stepsSinceTurnEnded;
    private int hearts;
    private int longestSitting = UsualSitting;
    private (int Area, int Level) lastPlace;

    public int Seed => seed;

    /// <summary>The daily run brings its own.</summary>
    public string Character { get; private set; } = character;

    /// <summary>Off, the game is played at its default speed, and <see cref="Waits"/> are measured.</summary>
    public bool IsHurried { get; init; } = true;

    public Profile Profile { get; init; } = new();

    /// <summary>
    /// Played on in place of the <see cref="Profile"/>'s, which then only names the rungs. Afterwards, as the run has left it.
    /// </summary>
    public KeyStore? SavedGame { get; set; }

    /// <summary>The share of their corruption that enemies lack, without the run counting as modified.</summary>
    public float EnemyWeakness { get; init; }

    /// <summary>Without a mouse.</summary>
    public bool UsesPad { get; init; }

    /// <summary>The game is closed at random moments, and the run is continued in a fresh world.</summary>
    public bool Reloads { get; init; }

    /// <summary>The game is closed at each of these moments in turn, and the run is continued in a fresh world.</summary>
    public IReadOnlyList<Func<bool>> ClosesWhen { get; init; } = [];

    /// <summary>After so many the run is left unfinished.</summary>
    public int MostSittings { get; init; } = int.MaxValue;

    /// <summary>By name.</summary>
    public IReadOnlyList<string> Modifiers { get; private set; } = [];

    public int TimesReloaded { get; private set; }

    public bool IsWon { get; private set; }

    /// <summary>The area in which the run has ended.</summary>
    public int Area { get; private set; }

    public List<FoughtBattle> Battles { get; } = [];

    /// <summary>The one that took the last heart, if any did.</summary>
    public FoughtBattle? LostBattle { get; private set; }

    /// <summary>By name, minions and later phases too.</summary>
    public HashSet<string> EnemiesMet { get; } = [];

    public List<Offer> Offers { get; } = [];

    /// <summary>Steps from the end of each turn to the next free choice of the same battle.</summary>
    public List<int> Waits { get; } = [];

    /// <summary>Every channel that was raised, and whether anybody ever heard it.</summary>
    public List<(string Name, bool WasHeard)> Channels { get; } = [];

    public string? Failure { get; private set; }

    /// <summary>The tutorial has a scene of its own, which ends before the run begins.</summary>
    private static bool IsPastTutorial => SaveSystem.Instance.PlayedTutorial.Load() && SpokenLesson.Current is not TutorialHandler;

    public BotRun Play()
    {
        while (TimesReloaded < MostSittings && !PlaySitting())
            TimesReloaded++;
        return this;
    }

    /// <summary>Such a value tells of its changes too, but mostly it is just read when it is needed.</summary>
    private static bool IsSharedValue(Channel channel) => channel.GetType().Namespace == typeof(IntReference).Namespace;

    /// <returns>Whether the run is over.</returns>
    private bool PlaySitting()
    {
        var worldSeed = TimesReloaded == 0 ? seed : luck.Int(0, int.MaxValue);
        using var world = Game.NewWorld(worldSeed);
        using var _ = world.Enter();
        world.Get<View>().IsWatched = false;
        // A bot that presses anything must not open pages and folders on the machine that it plays on.
        world.Get<SystemShell>().Start = static _ => { };
        if (TimesReloaded > 0)
            memory.Reopen(world);
        else if (SavedGame is not null)
            world.Storage.Save(SaveSystem.SaveFileName, SavedGame);
        else
            Profile.Save();
        var isOver = true;
        try
        {
            isOver = Play(world, worldSeed, steps: Reloads ? luck.Int(1, longestSitting) : long.MaxValue);
        }
        catch (Exception exception)
        {
            Failure = exception is ArenaException ? exception.Message : exception.ToString();
        }
        Count(world);
        if (isOver)
        {
            KeepSavedGame(world);
            return true;
        }
        var place = (Area, MapHandler.Instance.CurrentAreaLevelIndex);
        longestSitting = place == lastPlace ? 2 * longestSitting : UsualSitting;
        lastPlace = place;
        memory.Close(world);
        return false;
    }

    private void KeepSavedGame(World world)
    {
        if (SavedGame is null)
            return;
        world.Dispose();
        SavedGame = world.Storage.Load(SaveSystem.SaveFileName);
    }

    private void Count(World world)
    {
        Area = MapHandler.Instance.CurrentAreaIndex;
        Modifiers = RunModifiersHandler.Instance.ActiveRunModifiers.ConvertAll(static modifier => modifier.Name);
        var raised = world.Get<RaisedChannels>().All.Where(static channel => !IsSharedValue(channel));
        Channels.AddRange(raised.Select(static channel => (channel.Name, channel.WasHeard)));
    }

    /// <param name="steps">How long the run's scene is played before the game is closed.</param>
    /// <returns>Whether the run is over.</returns>
    private bool Play(World world, int worldSeed, long steps)
    {
        var referee = new Referee(world) { IsWholeRun = true };
        var bot = new Bot(world, Skill.Named(skill, new(worldSeed)), IsHurried, character: Character, usesPad: UsesPad)
        {
            Profile = Profile,
            Offers = Offers,
        };
        GameStateManager? states = null;
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        // A wild bot may give the run up, or close the game.
        while (Failure is null && !world.HasEnded && states?.IsDestroyed != true && !RunEndBot.IsRunClosed)
        {
            if (!RunEndBot.IsScoreOpen && (steps <= 0 || TimesReloaded < ClosesWhen.Count && ClosesWhen[TimesReloaded]()))
                return false;
            bot.Step();
            world.Step();
            referee.Step();
            Failure = referee.Failure;
            if (states is { IsDestroyed: false })
            {
                steps--;
                FollowBattle(states);
                MeasureWait(states);
                Failure ??= Reloads ? memory.Step() : null;
            }
            else if (GameStateManager.InstanceOrNull is { } begun && IsPastTutorial)
                states = Watch(begun);
        }
        IsWon = PlayerLoseVictoryPanel.InstanceOrNull is { Victory: true };
        return true;
    }

    private GameStateManager Watch(GameStateManager states)
    {
        if (Profile.Day is not null)
            Character = PlayerData.Instance.CurrentCharacter.Name;
        RunModifiersManager.Instance.MonstrousVitalityRunModifierAmount -= EnemyWeakness;
        if (!IsHurried)
            states.EndPlayerTurnState.OnStateChangeVoid.EventListeners += _ => stepsSinceTurnEnded ??= 0;
        return states;
    }

    private void FollowBattle(GameStateManager states)
    {
        if (PlayerRunData.Instance.CurrentBattle is not { } course)
            return;
        if (Battles is [] || Battles[^1].Course != course)
            Battles.Add(new(MapHandler.Instance.CurrentAreaIndex, course));
        var heartsBefore = hearts;
        hearts = PlayerData.Instance.CurrentPlayerHearts;
        if (hearts < heartsBefore && !course.IsBattleEnded)
            Battles[^1].HeartsLost += heartsBefore - hearts;
        if (states.IsOnDeathState)
            LostBattle = Battles[^1];
        if (!states.IsOnChooseActionState)
            return;
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            EnemiesMet.Add(enemy.EnemyData.Name);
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
