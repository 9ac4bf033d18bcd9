/*
 * Erases a save full of progress through the settings and checks what is left on disk, in memory
 * and in the cloud. The constructor fills the save before the title opens; each test then confirms
 * or declines the question, or calls DeleteFile directly. Progress is compared as one tuple, read
 * from the world that is entered at the time. A full erasure has to end at (0, 1, false, false),
 * and a refused one has to leave the tuple as it was.
 */
using System.Text.RegularExpressions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Erasing the save from the settings, in a real data folder.</summary>
public sealed class EraseTests : TitleTest
{
    /// <summary>In a newcomer's save, all else is false, zero or empty.</summary>
    private const string NewcomersSave = """{"VevuvuUnlockedCharacterSave":true,"IntroductionCutsceneSave":true}""";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("erase");

    public EraseTests()
    {
        world.Storage.Folder = folder.FullName;
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        PlayerProgressionData.Instance.UnlockAllProgression();
        AchievementsList.Instance.All.First().Unlock();
        RecordSamples.Record(CharactersList.Instance.GetCharacter("Zarove")!, isVictory: true, number: 1);
        Saves.BgmVolume.Save(.25f);
        world.Get<WindowSettings>().HasFinePictures = false;
        Saves.StoreCachedFile();
        OpenTitle();
        // The backup is stored last, so that it too holds progress which erasing has to remove.
        Saves.StoreBackupFile();
    }

    private static SaveSystem Saves => SaveSystem.Instance;

    private static string OnTop => ScreenStack.Current.Top!.Object.Name;

    /// <summary>Characters, experience, ladders, achievements and discoveries all count towards the percentage.</summary>
    private static (float Percentage, int Characters, bool HasRun, bool HasHistory) Progress
    {
        // The percentage is a stored value, so it is calculated anew before it is read.
        get
        {
            var progression = PlayerProgressionData.Instance;
            progression.CalculatePlayerProgressionPercentage();
            var characters = CharactersList.Instance.Playable.Count(static character => character.CharacterProgression.CharacterUnlocked);
            return (progression.PlayerProgressionPercentage, characters, Saves.HasRunSeedKey(), Saves.HasRunStats());
        }
    }

    private string SavePath => Path.Combine(folder.FullName, SaveSystem.SaveFileName);

    public override void Dispose()
    {
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_progress_is_left_in_the_files_or_in_memory_and_sound_and_picture_stay_as_set(bool isInRun)
    {
        // Erasing out of a paused run must also end the pause: the main menu is expected, with
        // time running at scale 1.
        if (isInRun)
        {
            Gauntlet.Load(world);
            world.Step(12 * Clock.StepsPerSecond);
            Press(Key.Escape);
        }
        Saves.Language.Save(LanguagesIndexes.GERMAN_INDEX);
        world.Speak(LanguagesIndexes.GERMAN_INDEX);
        Click("Settings", "Accessibility", "EraseSave");
        Find("EraseSaveYes")!.Get<Button>()!.Click();
        // The scene that is being left goes on for a moment, with all that it knows.
        world.Step(2);
        // Achievements are written and the cache is stored after the erasure was confirmed. None
        // of that may reach the new save, or the checks of the files below fail.
        Saves.SaveUnlockedAchievements(saveAndStoreCache: true);
        world.Step(3 * Clock.StepsPerSecond);

        Assert.Equal((true, false, 1), (GameScenesUtils.IsMainMenu(), InputManager.Instance.IsPaused, world.Clock.TimeScale));
        // The language falls back to automatic, unlike volume and picture quality, which are
        // checked after the restart.
        Assert.Equal(LanguagesIndexes.AUTO_INDEX, LanguagesIndexes.LanguageIndex);
        Assert.Equal((0, 1, false, false), Progress);
        // The pattern strips pairs whose value is false, 0, -1 or an empty array, with the comma
        // after them: {"A":0,"B":true} becomes {"B":true}. Other values stay and break the
        // equality. A volume of 0.25 would leave .25 behind, so the volume must be kept outside
        // this file.
        Assert.Equal(NewcomersSave, Regex.Replace(File.ReadAllText(SavePath), @"[^{,]+:(false|0|-1|\[\]),?", ""));
        Assert.All(folder.GetFiles("SaveFile*"), static file =>
            Assert.DoesNotMatch("Zarove|Achievements|Discovered", File.ReadAllText(file.FullName))
        );

        // A second world on the same folder knows only what is on disk, which tells a real erasure
        // from one in memory alone. Progress and Saves refer to this world once it is entered.
        using var restarted = Game.NewWorld(2);
        using var _ = restarted.Enter();
        restarted.Storage.Folder = folder.FullName;
        restarted.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        restarted.Step(5);
        Assert.Equal((0, 1, false, false), Progress);
        Assert.Equal((.25f, 0), (restarted.Sounds.Fader("vca:/music_fader").Volume, Saves.Quality.Load()));
    }

    [Fact]
    public void What_an_interrupted_write_has_left_goes_too()
    {
        File.Copy(SavePath, SavePath + ".new");
        Saves.DeleteFile();
        Assert.False(File.Exists(SavePath + ".new"));
    }

    [Fact]
    public void Where_the_disk_refuses_the_player_is_told_and_keeps_the_game()
    {
        var before = Progress;
        Click("Settings", "Accessibility", "EraseSave");
        // Nobody may delete a folder as if it were a file, not even the administrator.
        Directory.CreateDirectory(SavePath + ".new");
        // Erasing also removes the .new file, so a folder of that name makes it fail. The save
        // itself must still be there afterwards, with its record of Zarove.
        Click("EraseSaveYes");

        Assert.Equal(("NoticeNotErased", "Settings", before), (world.Get<Notices>().Current?.Key, OnTop, Progress));
        Assert.Contains("Zarove", File.ReadAllText(SavePath));
    }

    [Fact]
    public void Escape_declines_and_leaves_the_settings_open()
    {
        var before = File.ReadAllText(SavePath);
        Click("Settings", "Accessibility", "EraseSave");
        Press(Key.Escape);
        // The whole text is compared, so declining may not change even one value in the save.
        Assert.Equal(("Settings", before), (OnTop, File.ReadAllText(SavePath)));
    }

    [Theory]
    [InlineData(SavedGameRequestStatus.Success, 0, null)]
    [InlineData(SavedGameRequestStatus.InternalError, 0, "NoticeCloudNotErased")]
    [InlineData(null, 10, "NoticeCloudNotErased")]
    public void The_cloud_is_emptied_too_or_the_player_is_told(SavedGameRequestStatus? status, int secondsOfWaiting, string? notice)
    {
        var cloud = new SlowCloud { IsSignedIn = true, CommitStatus = status };
        world.Set<GamesService>(cloud);
        Click("Settings", "Accessibility", "EraseSave");
        Find("EraseSaveYes")!.Get<Button>()!.Click();
        // With 0 seconds this is two steps, enough for a cloud that has a status to give. With no
        // status, the notice is looked for after ten seconds and two steps.
        world.Step(secondsOfWaiting * Clock.StepsPerSecond + 2);
        Assert.Equal(notice, world.Get<Notices>().Current?.Key);
        // This holds for a failed commit as well: what was handed to the cloud may not name
        // Vevuvu.
        Assert.DoesNotContain("Vevuvu", cloud.Committed);
        world.Step(3 * Clock.StepsPerSecond);
        Assert.Equal((0, 1, false, false), Progress);
    }
}
