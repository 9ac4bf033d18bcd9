/*
 * Uses the mods screen and the screen of sets the way a player does, by pressing named buttons and
 * stepping the world. Start points storage at the test folder and opens the title; OpenMods and
 * OpenSets go on from there to their screens. Press looks only at the topmost screen, so the order
 * of presses has to follow what is open. Tests about a restart dispose the world and enter a new
 * one on the same folder, and the helpers use World.Current so that they work in either.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The list of mods, and the sets that they bring, as a player uses them.</summary>
public sealed class ModScreenTests : ModTest
{
    /// <summary>
    /// Searched at each use, so it finds the canvas of the world that is current then.
    /// </summary>
    private static SetsModsCanvas Sets => World.Current.Scenes.FindFirst<SetsModsCanvas>()!;

    /// <summary>
    /// The ids in the order shown, so tests can check order and filter at once.
    /// </summary>
    private static string[] Listed => [.. Mods.Contents.Select(static mod => mod.Id)];

    [Fact]
    public void ANewProjectStandsFirstIsOnAndCountsFromTheNextStart()
    {
        folder.FollowPage();
        folder.Write("README.txt", "", mod: "YourModProjects/Mod 1");
        folder.Write("README.txt", "", mod: "YourModProjects/Mod 3");
        // A folder without any content, which must not appear in the list counted below.
        Directory.CreateDirectory(folder.PathOf("YourModProjects/Notes"));
        OpenMods();
        // The last entry is Frost, as the list after the restart shows.
        Mods.Contents[^1].ToggleOnOff.Value = false;
        // Filter 2 shows projects only. Making a new mod has to drop it, since the five entries
        // expected next are the loader, Mod 2, Mod 1, Mod 3 and Frost.
        Mods.DropdownFilter.Value = 2;
        Press("NewMod");
        Assert.Equal((5, "Mod 2", true), (Listed.Length, Listed[1], Mods.Contents[1].ToggleOnOff.Value));
        Assert.True(File.Exists(folder.PathOf("YourModProjects/Mod 2/StarterDiceSets/README.txt")));

        Mods.Contents[1].ToggleOnOff.Value = false;
        // The switches are only on the screen so far; the loader still goes by the state of its
        // start.
        Assert.Empty(ModLoaderMod.Instance.GetAllDisabledIdMods());
        world.Dispose();
        using var next = Game.NewWorld(2);
        using var _ = next.Enter();
        OpenMods();
        // Both switches survived the restart, the one made before the list was rebuilt by the new
        // project and the one made after it.
        Assert.Equal(["Mod 2", "Frost"], Mods.Contents.Where(static mod => !mod.ToggleOnOff.Value).Select(static mod => mod.Id));
        Assert.Empty(AllPlayerDicesList.Instance.DiceMods);
    }

    [Fact]
    public void TheFilterKeepsItsKindAndNothingCanBeSwitchedWhileAllIsOff()
    {
        folder.FollowPage();
        folder.Write("README.txt", "", mod: "YourModProjects/Mod 1");
        OpenMods();
        Mods.DropdownFilter.Value = 1;
        // Filter 1 keeps the loader and the installed mods, while filter 2 shows projects without
        // the loader.
        Assert.Equal([ModLoaderMod.Id, "Frost"], Listed);
        Mods.DropdownFilter.Value = 2;
        Assert.Equal(["Mod 1"], Listed);
        Mods.DropdownFilter.Value = 0;
        Mods.Contents[0].ToggleOnOff.Value = false;
        // With the loader off, the other entries have a single option and can't be changed. The
        // loader keeps two, or there would be no way back.
        Assert.Equal(("ModsAreOff", 2, 1), (Mods.WarningText.Key, Mods.Contents[0].Options.Count, Mods.Contents[1].Options.Count));
        Press("RefreshMods");
        // Refreshing gives the other entries their two options back and the usual text returns.
        Assert.Equal(("ModsEarnNothing", 2), (Mods.WarningText.Key, Mods.Contents[1].Options.Count));
    }

    /// <summary>Whoever switches all mods off, plays and comes back still plays with what they have brought.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ModsStayOnOrOffUntilTheNextStart(bool areOn)
    {
        folder.FollowPage();
        // The loader's id in this file means that all mods are off. It has to be there before the
        // title is opened for the first time.
        File.WriteAllText(folder.PathOf("mods-disabled.txt"), areOn ? "" : ModLoaderMod.Id);
        OpenMods();
        Assert.False(Mods.ChangesNote.IsActive);
        Mods.Contents[0].ToggleOnOff.Value = !areOn;
        // Goes back through the title in the same world, so this is no new start.
        OpenMods();
        // The switch and the note show the player's wish, while the next assertion shows that the
        // loaded dice and IsModEnabled keep the state of the start.
        Assert.Equal((!areOn, true), (Mods.Contents[0].ToggleOnOff.Value, Mods.ChangesNote.IsActive));
        Assert.Equal((areOn, areOn), (GameController.Instance.IsModEnabled, AllPlayerDicesList.Instance.DiceMods.Count > 0));
    }

    [Fact]
    public void AProjectTakesThePlaceOfItsPublishedCopy()
    {
        // The project's publishedId equals the folder name of the installed copy, and that is what
        // ties the two together.
        folder.Write(ModBase.ManifestName, """{ "publishedId": "77", "title": "Mine" }""", mod: "YourModProjects/Mod 1");
        folder.Write(
            "DiceModifications/Sun.json",
            $$"""{ "DieName": "Moonbeam", "DieFaces": [{{Faces("Purify", "9")}}] }""",
            mod: "Mods/77"
        );
        OpenMods();
        // The copy in Mods/77 is neither listed nor applied, so its change to Moonbeam must not be
        // there.
        Assert.Equal(
            (false, "ModLoader, Mod 1"),
            (AllPlayerDicesList.Instance.GetDice("MoonbeamDie")!.IsModdedDie(), string.Join(", ", Listed))
        );
    }

    [Fact]
    public void ModsAreSetUpFromTheScreen()
    {
        // Without the folder there is nothing to list, not even the loader, and the first lower
        // button is off until mods are set up.
        Directory.Delete(folder.PathOf("Mods"));
        OpenMods();
        Assert.Equal((0, false), (Listed.Length, Mods.LowerButtons[0].Interactable));
        Press("SetUpMods");
        Assert.Equal((1, "ModsSetUpQuestion"), (Listed.Length, ScreenStack.Current.Top!.Object.Name));
        // The question lies on top and has to be closed first, because Press wouldn't find NewMod
        // beneath it.
        Press("Later");
        Press("NewMod");
        // The folder vanishes while its entry is still listed, so opening it must lead to a
        // warning. Refreshing then drops the entry.
        Directory.Delete(Mods.Contents[1].ModFolderPath, recursive: true);
        Mods.Contents[1].OpenFolderButton.Click();
        Assert.Equal("ModFolderWarning", ScreenStack.Current.Top!.Object.Name);
        Press("RefreshMods");
        Assert.Equal([ModLoaderMod.Id], Listed);
    }

    [Fact]
    public void WhereTheDiskRefusesANewModThePlayerIsToldAndTheListIsThere()
    {
        // A file stands where the projects' folder should be, so no directory can be made there
        // and the new mod fails on the disk.
        File.WriteAllText(folder.PathOf("YourModProjects"), "");
        OpenMods();
        Press("NewMod");
        Assert.Equal([ModLoaderMod.Id], Listed);
        Assert.Equal("NoticeNotSaved", world.Get<Notices>().Current?.Key);
    }

    [Fact]
    public void OnlyWhereModsCanBeSharedAreTheyOfferedForIt()
    {
        folder.Write("README.txt", "", mod: "YourModProjects/Mod 1");
        Start();
        var workshop = new SharingWorkshop();
        workshop.Initialize(Mods, ModLoaderMod.Instance);
        // Exchanged after the title is open and before the mods screen is. OpenMods isn't used
        // here, as it would open the title again.
        Mods.CurrentWorkshop = workshop;
        World.Current.Scenes.FindFirst<ModSettingsButton>()!.Button.Click();
        World.Current.Step(60);
        Mods.Contents[1].PublishButton.OnPointerClick(default);
        Press("BrowseMods");
        Assert.Equal([folder.PathOf("YourModProjects/Mod 1"), "browser"], workshop.Asked);
    }

    [Fact]
    public void ChosenSetsAreThereInTheRunAndAfterARestart()
    {
        folder.FollowPage();
        Start();
        OpenSets();
        foreach (var tab in (ReadOnlySpan<string>)["Dice", "Blessings", "Sentinels", "Virtues"])
        {
            Press(tab);
            // Null means that no mod's set is chosen: the first row is the character's own.
            Assert.Null(Sets.CurrentPanel.CurrentHorizontalSetSelected!.Set);
            var set = Sets.CurrentPanel.HorizontalSetList[1];
            set.Toggle.OnPointerClick(default);
            // The second click must not undo the choice, since one row of a panel has to stay on.
            set.Toggle.OnPointerClick(default);
            Assert.Equal((true, false), (set.Toggle.Value, Sets.CurrentPanel.HorizontalSetList[0].Toggle.Value));
        }
        Press("Back");
        Press("Play");
        World.Current.Step(3 * Clock.StepsPerSecond);
        Assert.Equal("BattleScene", World.Current.Scenes.Active.Name);
        Assert.Equal("Frostbite", PlayerDiceHolder.Instance.DicePool.InventoryItems[0].Dice.DiceName);
        Assert.Equal(2, CurrentCompanions.Instance.RuntimeCompanions.Count);

        world.Dispose();
        using var next = Game.NewWorld(2);
        using var _ = next.Enter();
        Start();
        OpenSets();
        // No tab is pressed here: the screen opens with the virtues, whose stored choice is Clear.
        Assert.Equal(new("Frost", "Clear"), Sets.CurrentPanel.CurrentHorizontalSetSelected!.Set);
    }

    [Fact]
    public void AChosenSetWhoseModIsGoneGivesWayToTheCharactersOwn()
    {
        folder.FollowPage();
        Start();
        // The choice names a mod that isn't installed. The screen falls back to the first row, and
        // leaving it also removes the stored choice.
        Saves.ModSetSelection(ModSetKind.Virtues, "Vevuvu").Save(new("Gone", "Ice"));
        OpenSets();
        Assert.True(Sets.CurrentPanel.HorizontalSetList[0].Toggle.Value);
        Press("Back");
        Assert.False(Saves.ModSetSelection(ModSetKind.Virtues, "Vevuvu").Exists);
    }

    /// <summary>Right leads into a set and left out of it, and a die that is opened steps through its own set only.</summary>
    [Fact]
    public void APadChoosesASetAndLooksAtItsDice()
    {
        folder.FollowPage();
        Start();
        OpenSets();
        Press("Dice");
        // The focus is followed from here on, so the input has to be switched to keys before the
        // walk begins.
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        World.Current.Step(10);
        var walk = new FocusWalk(World.Current);
        // Down goes from the character's own row to the set, Space chooses it, Right leads into
        // its dice and Space opens the preview of the first.
        foreach (var key in (ReadOnlySpan<Key>)[Key.DownArrow, Key.Space, Key.RightArrow, Key.Space])
            walk.Press(key);
        var panel = Sets.CurrentPanel;
        Assert.Equal("Ice", panel.CurrentHorizontalSetSelected!.Set!.SetId);
        var preview = World.Current.Scenes.FindFirst<ChooseStarterDiceSetsPanelDicePreview>()!;
        Assert.Equal((2, "Frostbite"), (preview.ListDiceItems.Sum(static line => line.Count), preview.CurrentDiceItem!.Dice!.DiceName));
        // Moves on within the set of two, so the focus must return to the die shown last and not
        // to the one that was opened.
        preview.OnNextButtonFakeClick();
        walk.Press(Key.Backspace);
        World.Current.Step(30);
        Assert.Same(preview.CurrentDiceItem.Object, World.Current.Focus.Shown!.Object);
        // Each step back leaves one level: from the die to its set's row, and then out of the
        // screen.
        walk.Press(Key.Backspace);
        Assert.Same(panel.HorizontalSetList[1].Toggle, World.Current.Focus.Shown);
        walk.Press(Key.Backspace);
        World.Current.Step(30);
        Assert.False(Sets.IsOnSetsModsCanvas);
    }

    /// <summary>The sets' rows are of different heights, and the focus goes down to the last and up again.</summary>
    [Fact]
    public void AmongManySetsTheOneInFocusIsSeen()
    {
        string[] names = ["Moonbeam", "Daybreak", "Night Breeze", "Dark Side"];
        // Numbers 10 to 69 give 60 sets: the first 20 have one die and the other 40 have twelve,
        // which makes rows of different heights.
        foreach (var number in Enumerable.Range(10, 60))
        {
            var dice = Enumerable.Range(0, number < 30 ? 1 : 12).Select(die => $$"""{ "DieName": "{{names[die % 4]}}", "DieAmount": 1 }""");
            folder.Write($"StarterDiceSets/{number}.json", $$"""{ "Character": "neutral", "Dice": [{{string.Join(", ", dice)}}] }""");
        }
        Start();
        OpenSets();
        Press("Dice");
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        World.Current.Step(10);
        var panel = Sets.CurrentPanel;
        var walk = new FocusWalk(World.Current);
        List<string> hidden = [];
        // Row 0 is the character's own, so the last of the 60 sets has index 60. The walk goes
        // down to it and then up to 0.
        foreach (var (key, last) in (ReadOnlySpan<(Key, int)>)[(Key.DownArrow, 60), (Key.UpArrow, 0)])
            while (World.Current.Focus.Shown != panel.HorizontalSetList[last].Toggle)
            {
                walk.Press(key);
                World.Current.Step(12);
                var place = panel.ScrollView.Position;
                // Reveal moves the view only as far as needed. If it still moves after the 12
                // steps, the focused row wasn't fully in view. It also corrects the position, so
                // one miss doesn't cause the next.
                panel.ScrollView.Reveal(World.Current.Focus.Shown!.Rect);
                if (Math.Abs(panel.ScrollView.Position - place) > .0001f)
                    hidden.Add($"{key} {panel.HorizontalSetList.Index().First(set => set.Item.Toggle == World.Current.Focus.Shown).Index}");
            }
        Expect.None(hidden);
    }

    [Fact]
    public void WithoutModsTheTitleHasNoWayToSets()
    {
        Start();
        ShowVevuvu();
        Assert.False(World.Current.Scenes.FindFirst<CharacterLorePanel>()!.SetsModsButton.IsActive);
    }

    private static void Press(string name)
    {
        var top = ScreenStack.Current.Top!;
        // Throws if the topmost screen has no button of that name, which stops a test that is on
        // the wrong screen. The 60 steps afterwards let the screens change before the next press.
        top.Content.AllBelow<Button>().First(button => button.Object.Name == name).Click();
        World.Current.Step(60);
    }

    private void Start()
    {
        // The folder is set before anything is saved or read, so that saves and mods lie in the
        // same place and outlast the world.
        World.Current.Storage.Folder = folder.Path;
        Saves.PlayedTutorial.Save(value: true);
        folder.OpenTitle();
        MenuSamples.Press("Logo", "TitleButton");
        World.Current.Step(60);
    }

    private void OpenMods()
    {
        Start();
        World.Current.Scenes.FindFirst<ModSettingsButton>()!.Button.Click();
        World.Current.Step(60);
    }

    private static void ShowVevuvu()
    {
        Press("NewGame");
        Press("Vevuvu");
    }

    private static void OpenSets()
    {
        // The sets belong to a character, so one has to be picked before their button can be
        // pressed.
        ShowVevuvu();
        Press("ModSets");
    }

    /// <summary>Would share mods, and only notes what it is asked.</summary>
    private sealed class SharingWorkshop : WorkshopBase
    {
        public List<string> Asked { get; } = [];

        public override bool CanShare => true;

        /// <summary>
        /// Reports the loader as installed, with an empty path, so that no real installation is
        /// needed.
        /// </summary>
        public override ModFolderInfo? GetModLoaderInstalledFolderInfo() => new(new() { PublishedId = ModLoaderMod.Id }, "");

        public override void CreateItem(string modFolderPath) => Asked.Add(modFolderPath);

        public override void OpenModBrowser() => Asked.Add("browser");
    }
}
