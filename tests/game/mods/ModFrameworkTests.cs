/*
 * Checks the mod framework without going through its screen: parsing numbers, making projects,
 * switching mods on and off, and showing folders through the system. Apart from the parsing, each
 * test writes what it needs into the test folder, opens the title with folder.OpenTitle and then
 * asks the loader or the current workshop. Published, Projects and Loader fetch the ModLoaderMod
 * instance at each use, so they share one state, and the order of switching, applying and
 * reopening the title decides what a test sees.
 */
namespace Ondrel.Tests;

public sealed class ModFrameworkTests : ModTest
{
    private static DisabledMods Published => ModLoaderMod.Instance.PublishedMods;

    private static DisabledMods Projects => ModLoaderMod.Instance.ModProjects;

    /// <summary>
    /// Blanks are dropped even between digits, so " 1 2 " gives 12 and "- 5" gives -5. A fraction,
    /// an empty text, null and 99999999999, which is beyond an int, give NO_VALUE instead of an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData(" 1 2 ", 12)]
    [InlineData("- 5", -5)]
    [InlineData("x", EffectsValues.NO_VALUE)]
    [InlineData("1.5", EffectsValues.NO_VALUE)]
    [InlineData("99999999999", EffectsValues.NO_VALUE)]
    [InlineData("", EffectsValues.NO_VALUE)]
    [InlineData(null, EffectsValues.NO_VALUE)]
    public void BlanksDontCountInANumberAndWhatIsNoneIsNoValue(string? text, int value) =>
        Assert.Equal(value, DiceModificationMod.GetActionValueParsed(text));

    [Fact]
    public void ANewProjectTakesTheLowestFreeNumberAndIsSwitchedOn()
    {
        folder.OpenTitle();
        var projects = Mods.CurrentWorkshop;
        foreach (var taken in (string[])["Mod 1", "Mod 3"])
            Directory.CreateDirectory(Path.Combine(projects.YourModProjectsPath, taken));
        // Numbers 1 and 3 are taken by folders, so 2 is the lowest free one. Its name is already
        // among the switched-off projects, and making the project has to take it out again, which
        // the last assertion checks.
        Projects.Add(["Mod 2"]);
        projects.CreateNewLocalModFolder();
        var made = folder.PathOf("YourModProjects/Mod 2");
        Assert.Equal("new mod title 2", projects.GetManifest(made)!.Title);
        Assert.Equal((512, 512), SizeOf(Path.Combine(made, "modPreviewImage.png")));
        Assert.Equal(8, Directory.GetDirectories(made).Count(static part => File.Exists(Path.Combine(part, "README.txt"))));
        Assert.Empty(Projects.Ids);
    }

    [Fact]
    public void WhatIsSwitchedIsWrittenWhenTheTitleIsLeft()
    {
        world.Storage.Folder = folder.Path;
        Published.Add(["1", "2"]);
        folder.OpenTitle();
        // Switch turns an id over: from 1 and 2, the 2 goes, 3 comes, and 4 comes and goes again,
        // which leaves 1 and 3.
        foreach (var id in (string[])["2", "3", "4", "4"])
            Published.Switch(id);
        // Without verifyToggleOnOff the answer is the state the title was opened with; with it,
        // the switches made since count.
        Assert.Equal(
            (true, false),
            (Loader.IsDisabledMod("2", verifyToggleOnOff: false), Loader.IsDisabledMod("2", verifyToggleOnOff: true))
        );
        // Opening the title again leaves the first one, and the file is read after that.
        folder.OpenTitle();
        Assert.Equal("1\n3\n", File.ReadAllText(folder.PathOf("mods-disabled.txt")));
    }

    /// <summary>
    /// The id is the folder's name and not the publishedId: "Mods/Renamed" with 77 is switched as
    /// "Renamed". The Mods folder itself stands for the loader.
    /// </summary>
    [Theory]
    [InlineData("Mods", "0", ModLoaderMod.Id)]
    [InlineData("Mods/Frost", "0", "Frost")]
    [InlineData("Mods/77", "77", "77")]
    [InlineData("Mods/Renamed", "77", "Renamed")]
    [InlineData("YourModProjects/Mod 1", "77", "Mod 1")]
    public void AModIsSwitchedOffByItsFolder(string mod, string publishedId, string id)
    {
        if (id != ModLoaderMod.Id)
            folder.Write(ModBase.ManifestName, $$"""{ "publishedId": {{publishedId}}, "title": "T" }""", mod);
        folder.OpenTitle();
        Loader.EnableDisableMod(folder.PathOf(mod));
        // A folder that isn't there adds no id behind the real one, or the check on the last id
        // would fail.
        Loader.EnableDisableMod(folder.PathOf("Mods/Gone"));
        Loader.ApplyEnableDisableMod();
        Assert.Equal(id, Loader.GetAllDisabledIdMods()[^1]);
        if (mod.StartsWith("Mods/", StringComparison.Ordinal))
            Assert.Equal(id, Assert.Single(Mods.CurrentWorkshop.GetAllModsInstalledFolderInfo([])).ModInfo.PublishedId);
        Assert.Empty(Mods.CurrentWorkshop.GetAllModsInstalledFolderInfo([id]));
    }

    [Fact]
    public void NoSingleModCanPassItselfOffAsAllMods()
    {
        // The project claims the loader's own id. If that were believed, switching this one
        // project would switch the loader off.
        folder.Write(ModBase.ManifestName, $$"""{ "publishedId": "{{ModLoaderMod.Id}}" }""", mod: "YourModProjects/Mod 1");
        folder.OpenTitle();
        Assert.Empty(Loader.GetAllDisabledIdMods());
        Loader.EnableDisableMod(folder.PathOf("YourModProjects/Mod 1"));
        Loader.ApplyEnableDisableMod();
        Assert.Empty(Loader.GetAllDisabledIdMods());
    }

    [Fact]
    public void OnlyModsAndThePageOnThemAreShownByTheSystem()
    {
        List<string> shown = [];
        SystemShell.Current.Start = shown.Add;
        // The id leads out of the mods folder, so OpenMod must show nothing for it; only the call
        // for Frost leaves a path in shown.
        folder.Write(ModBase.ManifestName, """{ "publishedId": "../.." }""");
        folder.OpenTitle();
        var workshop = Mods.CurrentWorkshop;
        workshop.OpenMod("../..");
        workshop.OpenMod("Frost");
        workshop.OpenHowToMod();
        Assert.Equal([folder.PathOf("Mods/Frost"), WorkshopBase.ModsPage], shown);
        Assert.True(File.Exists(WorkshopBase.ModsPage));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatTheSystemCannotShowIsNamedOnTheScreen(bool isThere)
    {
        // The notice has to name the path both where the system fails on a folder that exists and
        // where the folder is missing.
        SystemShell.Current.Start = static _ => throw new System.ComponentModel.Win32Exception();
        folder.OpenTitle();
        var mod = folder.PathOf(isThere ? "Mods" : "Mods/Gone");
        Mods.CurrentWorkshop.OpenModLocalFolder(mod);
        Assert.Equal(new("NoticeNotOpened", mod), world.Get<Notices>().Current);
    }

    private static ModLoaderMod Loader => ModLoaderMod.Instance;

    private static (int, int) SizeOf(string file)
    {
        using var picture = SkiaSharp.SKBitmap.Decode(file);
        return (picture.Width, picture.Height);
    }
}
