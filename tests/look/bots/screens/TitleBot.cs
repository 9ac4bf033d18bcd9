/*
 * Gets the bot from the main menu into a run by one small action at a time. Each call of Play
 * reads afresh which screens are open, clicks at most one button and then waits, so no progress is
 * kept between calls. The path leads from the title through Entries to Characters, where
 * NextChoice settles the character, then both ladders, then the start.
 */
namespace Ondrel.Look;

/// <summary>Continues the saved run, or chooses the bot's character and levels and begins one.</summary>
internal sealed class TitleBot : ScreenBot
{
    private const int StepsBetweenClicks = 15;

    /// <summary>A screen or a question is open that lies on no way into the run.</summary>
    public static bool IsLost =>
        GameScenesUtils.IsMainMenu() && Tops.Any(static top => top is { Name: not ("Entries" or "Characters" or "Daily") } && IsOpen(top));

    public override bool IsUp => GameScenesUtils.IsMainMenu();

    private static IEnumerable<SceneObject> Tops => World.Current.Scenes.Active.Objects;

    public override void Play()
    {
        var hasRun = SaveSystem.Instance.HasRunSeedKey() && SaveSystem.Instance.PlayedTutorial.Load();
        var newRun = Bot.Profile.Day is null ? "NewGame" : "DailyRun";
        var characters = Top("Characters");
        // With a saved run the character screen is a wrong turn, so Back leads to Entries, where
        // ContinueGame is found. A null here means no click in this call, only the wait.
        var next =
            !IsOpen(characters) ? Find("Entries", hasRun ? "ContinueGame" : newRun)
            : hasRun ? Find("Characters", "Back")
            : NextChoice(characters);
        if (Find("Logo", "TitleButton") is { } anyButton)
            Gestures.GoOn(() => Gestures.PlaceOf(anyButton));
        else if (next is not null)
            Gestures.Click(next);
        Gestures.Leave();
        Gestures.Wait(StepsBetweenClicks);
    }

    private static bool IsOpen(SceneObject top) => top.Get<Screen>() is { IsOpen: true };

    private static SceneObject Top(string name) => Tops.First(top => top.Name == name);

    private static SceneObject? Find(string screen, string button) =>
        Top(screen).AllBelow<Button>().Find(found => found.Object.Name == button)?.Object;

    /// <summary>
    /// Moves one level per call: at level 2 with 5 wanted, three calls return the next button and
    /// the fourth returns null, which lets NextChoice go on.
    /// </summary>
    private static SceneObject? ArrowTowards(DifficultyLevelPanel ladder, int level) =>
        ladder.GetUnlockedLevel() < 0 || ladder.GetCurrentDifficultyLevel() == level ? null
        : ladder.GetCurrentDifficultyLevel() < level ? ladder.NextDifficultyLevelButton
        : ladder.PreviousDifficultyLevelButton;

    private SceneObject? NextChoice(SceneObject characters)
    {
        if (characters.Get<MouseInputBlockerCanvasCharacterSelection>()!.IsBlocking)
            return null;
        var chosen = PlayerData.Instance.CurrentCharacter.Name;
        var wanted = Bot.Character ?? chosen;
        if (!characters.Get<CharacterSelectionScreen>()!.IsCharacterShown || chosen != wanted)
            return Find("Characters", wanted);
        var lore = characters.GetBelow<CharacterLorePanel>()!;
        // The second ladder is touched only once the first needs no arrow, and Play is pressed
        // only when neither does.
        return ArrowTowards(lore.AnomalyDifficultyLevelPanel, Bot.Profile.AnomalyLevel)
            ?? ArrowTowards(lore.OndrelDifficultyLevelPanel, Bot.Profile.OndrelLevel)
            ?? Find("Characters", "Play");
    }
}
