using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A player without a saved game, who begins at the title.</summary>
internal sealed class FirstStart : RefereedGame
{
    private readonly RandomStream luck;
    private readonly string skill;
    private readonly bool usesPad;
    private Bot bot = null!;

    public FirstStart(int seed = 1, string skill = "careful", bool usesPad = false)
        : base(seed)
    {
        luck = new(seed);
        this.skill = skill;
        this.usesPad = usesPad;
        Begin();
    }

    public static TutorialHandler? Tutorial => SpokenLesson.Current as TutorialHandler;

    /// <summary>The name of what is being said, while a click goes on.</summary>
    public static string? Line =>
        SpokenLesson.Current?.DialogueHandler is { LockNextDialogue: false } talk ? talk.CurrentDialogueData.Name : null;

    protected override int LongestWait => 20 * 60 * Clock.StepsPerSecond;

    protected override string Whereabouts => $"{base.Whereabouts} at the line {Line}";

    /// <summary>Closes the game and starts it again.</summary>
    public void Restart()
    {
        Reopen(luck.Int(0, int.MaxValue));
        Begin();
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

    private void Begin()
    {
        bot = new(World, Skill.Named(skill, luck), isHurried: false, usesPad: usesPad);
        World.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
    }
}
