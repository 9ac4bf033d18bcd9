/*
 * Opens the title, the choice of a character and the questions before a new game. ShowLore writes
 * a character's progress, and OpenCharacters then unlocks characters, passes the title and presses
 * through to their page. Progress is written before the page that shows it opens. VeteranTitle
 * instead fills all records and loads the menu again.
 */
using Ondrel.Scenes;
using Tallbrook;

namespace Ondrel.Look;

/// <summary>The title and the choice of a character.</summary>
internal static class TitleSamples
{
    [Sample(In = "MainMenu")]
    public static void Title()
    {
        // Raised by hand so that the title is ready to be left. The start button may be gone
        // already, in which case the click is skipped.
        GameController.Instance.OnTurnContinueGameButtonOn.Raise();
        // Keys and pads have begun already when they took the lead.
        World.Current.Scenes.FindFirst<StartButton>()?.Object.Get<Button>()!.Click();
    }

    /// <summary>All is open, known and earned, so each page behind the title is at its fullest.</summary>
    [Sample(In = "MainMenu")]
    public static void VeteranTitle()
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        new Profile(OndrelLevel: 2).Save();
        CompendiumSamples.Discover(known: 1);
        AchievementSamples.Earn(AchievementsList.Instance.All);
        RecordSamples.RecordRuns();
        // The menu was loaded before any of this was earned, so it is loaded again to be built
        // from the new state.
        World.Current.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
    }

    /// <summary>The last two characters are still locked.</summary>
    [Sample(In = "MainMenu")]
    public static void Characters()
    {
        OpenCharacters(amount: 4);
    }

    [Sample(In = "MainMenu")]
    public static void LoreOfVevuvu() => ShowLore("Vevuvu", experience: 6800, anomaly: 2, goddess: 1);

    /// <summary>
    /// The empty case: no experience, and -1 on both ladders for not opened. For the goddess, 0
    /// already counts as reached.
    /// </summary>
    [Sample(In = "MainMenu")]
    public static void LoreOfVizuvodad() => ShowLore("Vizuvodad", experience: 0, anomaly: -1, goddess: -1);

    [Sample(In = "MainMenu")]
    public static void LoreOfVadorezo() => ShowLore("Vadorezo", experience: 900, anomaly: 3, goddess: 4);

    [Sample(In = "MainMenu")]
    public static void LoreOfZarove() => ShowLore("Zarove", experience: 4000, anomaly: 8, goddess: 0);

    /// <summary>The next run is to have modifiers.</summary>
    [Sample(In = "MainMenu")]
    public static void LoreOfRavavi()
    {
        new Profile(OndrelLevel: 2).Save();
        // Saved under the character's name before the page opens, so that the choice is there to
        // be found.
        SaveSystem.Instance.ChosenModifiers("Ravavi").Save(["GrimExchange", "RestlessJourney", "MaskSalesman"]);
        ShowLore("Ravavi", experience: 15000, anomaly: 11, goddess: 5);
    }

    [Sample(In = "MainMenu")]
    public static void LoreOfDuzuv() => ShowLore("Duzuv", experience: 20000, anomaly: 12, goddess: 7);

    [Sample(In = "MainMenu")]
    public static void NewGameQuestion()
    {
        // The question lies over the character page, so that page is opened first.
        LoreOfVevuvu();
        World.Current.Scenes.FindFirst<NewGamePanel>()!.Screen.Open();
    }

    [Sample(In = "MainMenu")]
    public static void WonRunQuestion()
    {
        // The won run is saved before the question is asked. The title is not passed here, as the
        // panel is added directly.
        PlayerData.Instance.IsRunWon = true;
        SaveSystem.Instance.SaveRunData();
        Questions.AddNewGame().OnEnterNewGamePanel();
    }

    private static void OpenCharacters(int amount)
    {
        // Unlocks the first characters in the data before the page opens. Their slots exist only
        // after "NewGame" is pressed and are unlocked separately below.
        foreach (var character in CharactersList.Instance.Playable.Take(amount))
            character.CharacterProgression.CharacterUnlocked = true;
        Title();
        MenuSamples.Press("Entries", "NewGame");
        foreach (var slot in World.Current.Scenes.FindFirst<CharacterSelectionScreen>()!.CharacterAvatarSlots.Take(amount))
            slot.InitializeCharacterUnlocked(unlocked: true);
    }

    private static void ShowLore(string name, int experience, int anomaly, int goddess)
    {
        var progression = CharactersList.Instance.GetCharacter(name)!.CharacterProgression;
        progression.CharacterXP = experience;
        progression.OndrelHeartReached = goddess >= 0;
        progression.Anomaly.CurrentLevel = anomaly;
        // One level beyond the current one is open, up to the hidden level: anomaly 3 gives 4 if
        // the hidden level is no lower. A negative anomaly gives -1, where adding one would
        // wrongly open level 0.
        progression.Anomaly.UnlockedLevel = anomaly < 0 ? -1 : Math.Min(anomaly + 1, DifficultyLevels.Instance.AnomalyLevel.HiddenLevel);
        progression.Anomaly.DefeatedLevels = [0, 1, 2];
        progression.Ondrel.CurrentLevel = goddess;
        progression.Ondrel.UnlockedLevel = goddess;
        // Six, not four, so that the later characters can be pressed too.
        OpenCharacters(amount: 6);
        MenuSamples.Press("Characters", name);
    }
}
