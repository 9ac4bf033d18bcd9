using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Erasing the save from the settings.</summary>
public sealed class EraseTests : TitleTest
{
    private static SaveSystem Saves => SaveSystem.Instance;

    /// <summary>What a restart would find.</summary>
    private string OnDisk
    {
        get
        {
            Saves.StoreCachedFile();
            world.Step();
            return world.Storage.Load("SaveFile.sav").ToString();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_progress_is_left_in_the_files_or_in_memory_and_the_sound_stays_as_set(bool isInRun)
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        var achievement = AchievementsList.Instance.All.First();
        achievement.Unlock();
        Saves.SaveVolume(SaveSystem.BgmVolumeSaveString, .25f);
        Saves.SaveLanguage(5);
        Saves.PerformSave();
        Saves.StoreBackupFile();
        if (isInRun)
        {
            Gauntlet.Load(world);
            world.Step(12 * Clock.StepsPerSecond);
            Press(Key.Escape);
        }
        else
            OpenTitleAgain();
        Click("Settings", "Accessibility", "EraseSave");
        Find("EraseSaveYes")!.Get<Button>()!.Click();
        // The scene that is being left goes on for a moment, with all that it knows.
        world.Step(2);
        Saves.SaveUnlockedAchievements(saveAndStoreCache: true);
        world.Step(3 * Clock.StepsPerSecond);

        Assert.Equal((true, false, 1), (GameScenesUtils.IsMainMenu(), InputManager.Instance.IsPaused, world.Clock.TimeScale));
        Assert.Equal((false, false, false), (Saves.HasRunSeedKey(), achievement.IsUnlocked(), Saves.TryToRestoreBackupFile()));
        Assert.Equal(["Vevuvu"], CharactersList.Instance.Playable.Where(IsOpen).Select(static character => character.Name));
        Assert.Equal(LanguagesIndexes.AUTO_INDEX, LanguagesIndexes.LanguageIndex);
        Assert.DoesNotMatch("Seed|Achievements|XPSave|Discovered|Tutorial|LanguageSave", OnDisk);
        Assert.Contains("VevuvuUnlocked", OnDisk);
        Assert.Equal(.25f, world.Storage.Load("Preferences.sav").Get<float>(SaveSystem.BgmVolumeSaveString));

        static bool IsOpen(Character character) => character.CharacterProgression.CharacterUnlocked;
    }

    [Fact]
    public void Escape_declines_and_leaves_the_settings_open()
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        var before = OnDisk;
        Click("Settings", "Accessibility", "EraseSave");
        Press(Key.Escape);
        Assert.Equal(("Settings", before), (ScreenStack.Current.Top!.Object.Name, OnDisk));
    }

    [Theory]
    [InlineData(SavedGameRequestStatus.Success, null)]
    [InlineData(SavedGameRequestStatus.InternalError, "NoticeCloudNotErased")]
    public void The_cloud_is_emptied_too_or_the_player_is_told(SavedGameRequestStatus status, string? notice)
    {
        var cloud = new SlowCloud { IsSignedIn = true, CommitStatus = status };
        world.Set<GamesService>(cloud);
        Click("Settings", "Accessibility", "EraseSave");
        Find("EraseSaveYes")!.Get<Button>()!.Click();
        world.Step(2);
        Assert.Equal(notice, world.Get<Notices>().Current?.Key);
        Assert.DoesNotContain("Vevuvu", cloud.Committed);
    }

    private void OpenTitleAgain()
    {
        Saves.DeleteKey("LanguageSave");
        OpenTitle();
        Saves.SaveLanguage(5);
    }
}
