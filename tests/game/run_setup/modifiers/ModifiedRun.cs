/*
 * Starts the battle scene under a chosen set of modifiers and drives it with a bot or with planned
 * mouse gestures. PlayUntil, ToMap, Until and Do end in the private Until, which steps the world
 * until the condition holds and hands back the same run, so calls can be chained. Continue reopens
 * the run from the main menu.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A whole run with certain modifiers, which can be closed and continued in a fresh World.</summary>
internal sealed class ModifiedRun : RefereedGame
{
    public ModifiedRun(params string[] modifiers)
        : base(seed: 1)
    {
        // The modifiers reach the run through the saved profile, so it is written before
        // BattleScene loads.
        new Profile { Modifiers = modifiers }.Save();
        Bot.Hurry();
        NodeVisit.SkipLessons();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        World.Scenes.Load("BattleScene");
    }

    public static List<Dice> Dice => PlayerDiceHolder.Instance.DicePool.GetAllDices();

    protected override int LongestWait => 120 * Clock.StepsPerSecond;

    /// <summary>A bot plays whatever comes before.</summary>
    public ModifiedRun PlayUntil(Func<bool> isDone, string skill = "careless")
    {
        var bot = new Bot(World, Skill.Named(skill, new(1)), isHurried: false);
        return Until(isDone, bot.Step);
    }

    public ModifiedRun ToMap() => PlayUntil(static () => IsOnMap);

    public ModifiedRun Until(Func<bool> isDone) => Until(isDone, static () => { });

    public ModifiedRun Do(Action<Gestures> plan)
    {
        var gestures = new Gestures(new Mouse(World));
        plan(gestures);
        return Until(() => gestures.IsIdle, gestures.Step);
    }

    public ModifiedRun Continue()
    {
        // The seed differs from the first world's 1, so what still matches afterwards was not
        // merely drawn alike.
        Reopen(seed: 2);
        World.Scenes.Load("MainMenu");
        World.Step(Clock.StepsPerSecond / 2);
        GameController.Instance.ContinueGame();
        return Until(static () => GameStateManager.InstanceOrNull is not null);
    }

    private ModifiedRun Until(Func<bool> isDone, Action beforeStep)
    {
        StepUntil(isDone, beforeStep);
        return this;
    }
}
