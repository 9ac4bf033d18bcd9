using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A whole run with certain modifiers, which can be closed and continued in a fresh world.</summary>
internal sealed class ModifiedRun : IDisposable
{
    private const int LongestWait = 120 * Clock.StepsPerSecond;

    private World world = null!;
    private World.Scope scope;
    private Referee referee = null!;

    public ModifiedRun(params string[] modifiers)
    {
        Open(seed: 1);
        new Profile { Modifiers = modifiers }.Save();
        Bot.Hurry();
        NodeVisit.SkipLessons();
        SaveSystem.Instance.SetPlayedTutorial();
        world.Scenes.Load("BattleScene");
    }

    public static bool IsOnMap => MapManager.InstanceOrNull is { IsWaitingForChoice: true };

    public static List<Dice> Dice => AssetsReference.Instance.DicePool.GetAllDices();

    public void Dispose()
    {
        scope.Dispose();
        world.Dispose();
    }

    /// <summary>A bot plays whatever comes before.</summary>
    public ModifiedRun PlayUntil(Func<bool> isDone, string skill = "careless")
    {
        var bot = new Bot(world, Skill.Named(skill, new(1)), isHurried: false);
        return Until(isDone, bot.Step);
    }

    public ModifiedRun ToMap() => PlayUntil(static () => IsOnMap);

    public ModifiedRun Until(Func<bool> isDone) => Until(isDone, static () => { });

    public ModifiedRun Do(Action<Gestures> plan)
    {
        var gestures = new Gestures(new Mouse(world));
        plan(gestures);
        return Until(() => gestures.IsIdle, gestures.Step);
    }

    public ModifiedRun Continue()
    {
        Dispose();
        var file = world.Storage.Load(SaveSystem.SaveFileName);
        Open(seed: 2);
        world.Storage.Save(SaveSystem.SaveFileName, file);
        world.Scenes.Load("MainMenu");
        world.Step(Clock.StepsPerSecond / 2);
        GameController.Instance.ContinueGame();
        return Until(static () => GameStateManager.InstanceOrNull is not null);
    }

    private ModifiedRun Until(Func<bool> isDone, Action beforeStep)
    {
        for (var steps = 0; !isDone(); steps++)
        {
            Assert.True(steps < LongestWait, $"The run stands still in {GameStateManager.InstanceOrNull?.CurrentState?.Name}");
            beforeStep();
            world.Step();
            referee.Step();
            Assert.True(referee.Failure is null, referee.Failure);
        }
        return this;
    }

    private void Open(int seed)
    {
        world = Game.NewWorld(seed);
        scope = world.Enter();
        world.Get<View>().IsWatched = false;
        referee = new(world);
    }
}
