using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A player without a saved game, who begins at the title. Whatever the referee finds fails the test.</summary>
internal sealed class FirstStart : IDisposable
{
    private const int LongestWait = 20 * 60 * Clock.StepsPerSecond;

    private readonly RandomStream luck;
    private readonly string skill;
    private World.Scope scope;
    private Referee referee = null!;
    private Bot bot = null!;

    public FirstStart(int seed = 1, string skill = "careful")
    {
        luck = new(seed);
        this.skill = skill;
        Open(Game.NewWorld(seed));
    }

    public static TutorialHandler? Tutorial => SpokenLesson.Current as TutorialHandler;

    /// <summary>The name of what is being said, while a click goes on.</summary>
    public static string? Line =>
        SpokenLesson.Current?.DialogueHandler is { LockNextDialogue: false } talk ? talk.CurrentDialogueData.Name : null;

    public static bool IsOnMap => MapManager.InstanceOrNull is { IsWaitingForChoice: true };

    public World World { get; private set; } = null!;

    public void Dispose()
    {
        scope.Dispose();
        World.Dispose();
    }

    /// <summary>Closes the game and starts it again.</summary>
    public void Restart()
    {
        Dispose();
        var next = Game.NewWorld(luck.Int(0, int.MaxValue));
        next.Storage.Save(SaveSystem.SaveFileName, World.Storage.Load(SaveSystem.SaveFileName));
        Open(next);
    }

    /// <summary>The bot plays. If it has closed the game, it opens it again.</summary>
    public void PlayUntil(Func<bool> isDone) => StepUntil(isDone, () =>
        {
            if (World.HasEnded)
                Restart();
            bot.Step();
        });

    /// <summary>The test plays in the bot's place, once the bot's hands are free.</summary>
    public void Play(Action<Gestures> plan)
    {
        plan(bot.Gestures);
        WaitUntil(() => bot.Gestures.IsIdle);
    }

    public void WaitUntil(Func<bool> isDone) => StepUntil(isDone, bot.Gestures.Step);

    private void StepUntil(Func<bool> isDone, Action act)
    {
        for (var step = 0; !isDone(); step++)
        {
            Assert.True(step < LongestWait, $"Still in {GameStateManager.InstanceOrNull?.CurrentState} at the line {Line}");
            act();
            World.Step();
            referee.Step();
            Assert.True(referee.Failure is null, referee.Failure);
        }
    }

    private void Open(World world)
    {
        World = world;
        scope = world.Enter();
        world.Get<View>().IsWatched = false;
        referee = new(world);
        bot = new(world, Skill.Named(skill, luck), isHurried: false);
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
    }
}
