/*
 * Shows mods on their own page, in the sets and as sentinels made from pictures. OpenMods and
 * OpenSets walk from the title to a page by pressing its buttons, and the samples then change or
 * select something there. NewSentinel makes a companion in code for the battle and for the reward
 * card, borrowing what it lacks from an existing one.
 */
namespace Ondrel.Look;

/// <summary>What players' own pictures and words look like among the game's.</summary>
internal static class ModSamples
{
    /// <summary>All that <see cref="TitleSamples.VeteranTitle"/> has, and the mods of the page on mods.</summary>
    [Sample(In = "MainMenu", WithMods = true)]
    public static void ModdedTitle() => TitleSamples.VeteranTitle();

    /// <summary>Two of the player's own and one from somebody else.</summary>
    [Sample(In = "MainMenu", WithMods = true)]
    public static void Mods()
    {
        OpenMods();
        var mods = World.Current.Scenes.FindFirst<ModCanvas>()!;
        mods.OnCreateNewMod();
        mods.OnCreateNewMod();
        // Comes after both mods have been created, since index 1 needs at least two entries in the
        // list. One entry is switched off to show that state beside the others.
        mods.Contents[1].ToggleOnOff.Value = false;
    }

    [Sample(In = "MainMenu", WithMods = true)]
    public static void ApplyModsQuestion()
    {
        OpenMods();
        MenuSamples.Press("Mods", "ApplyMods");
    }

    /// <summary>The player has no folder for mods yet.</summary>
    [Sample(In = "MainMenu")]
    public static void ModsNotSetUp() => OpenMods();

    [Sample(In = "MainMenu", WithMods = true)]
    public static void VirtueSets() => OpenSets(SetsModsCanvas.PanelState.VirtuesSets);

    [Sample(In = "MainMenu", WithMods = true)]
    public static void StarterDiceSets() => OpenSets(SetsModsCanvas.PanelState.StarterDiceSets);

    [Sample(In = "MainMenu", WithMods = true)]
    public static void BlessingSets() => OpenSets(SetsModsCanvas.PanelState.BlessingsSets);

    [Sample(In = "MainMenu", WithMods = true)]
    public static void SentinelSets() => OpenSets(SetsModsCanvas.PanelState.SentinelsSets);

    /// <summary>
    /// Starts much earlier in the battle than other samples, so the corruption has to wait.
    /// </summary>
    [Sample(In = "BattleScene", After = .5)]
    public static void ModdedSentinels()
    {
        CurrentCompanions.Instance.AddCompanion(new(NewSentinel(), 1));
        CurrentCompanions.Instance.AddCompanion(new(NewSentinel(), 3));
        // Called after both sentinels have been added, so one call covers the two.
        CompanionPanel.Instance.OnInitializeCompanions();
        RoutineHost.Instance.WaitUntil(
            static () => BattleBot.IsFree,
            static () => CurrentCompanions.Instance.ActiveCompanions[0].Corruption.Corrupt(99)
        );
    }

    [Sample]
    public static void ModdedSentinelCard()
    {
        var screen = Widgets.NewScreen("Cards", Layers.Menu);
        CompanionRewardInstance.Add(screen, 0, 0).InitializeCompanionReward(new(NewSentinel(), 0), 0);
    }

    private static void OpenMods()
    {
        TitleSamples.Title();
        World.Current.Scenes.FindFirst<ModSettingsButton>()!.Button.Click();
    }

    private static void OpenSets(SetsModsCanvas.PanelState tab)
    {
        TitleSamples.LoreOfVevuvu();
        MenuSamples.Press("Characters", "ModSets");
        // The enum value is used as an index, so the names must stand in the order of PanelState:
        // the value 2 presses Blessings. A new panel needs a name here, or the index runs past the
        // end.
        MenuSamples.Press("Sets", ((string[])["Virtues", "Dice", "Blessings", "Sentinels"])[(int)tab]);
        // Selects the last set in the list, which must not be empty.
        World.Current.Scenes.FindFirst<SetsModsCanvas>()!.CurrentPanel.HorizontalSetList[^1].Select();
    }

    private static CompanionData NewSentinel()
    {
        // The model must exist, as its character and levels are used below. The levels are handed
        // on without being cloned here, so don't change them through the new sentinel.
        var model = CompanionsListsList.Instance.GetCompanionData("CogAnt")!;
        var looks = new AnimationData();
        looks.SetupModded(Read("animals/fox"), Read("animals/fox/blighted"));
        // A new object is made per call, so the two sentinels of ModdedSentinels don't share their
        // data.
        return new()
        {
            Name = "Paper Fox",
            CompanionNameModded = "Paper Fox",
            CompanionDescriptionModded = "It {never} blinks, <b>whoever looks.",
            Character = model.Character,
            AnimationData = looks,
            CompanionLevels = model.CompanionLevels,
            CompanionLevelsModded = model.CompanionLevels,
        };

        // Draws the named picture and reads it as a sprite; the result may be null, and is passed
        // on to SetupModded as it is.
        static Sprite? Read(string picture) => PictureFile.TryRead(picture, ModFolder.Draw(picture));
    }
}
