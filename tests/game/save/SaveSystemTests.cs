/*
 * Runs the save system on a real temporary folder and reads the resulting file back. SaveKey alone
 * changes only what is held in memory; with saveAndStoreCache the file is written when World.Step
 * ends, or at the latest when the world is disposed. Restart builds the cache and the preferences
 * anew from the folder, as a new start of the game would. The folder is set in the constructor,
 * before a test saves anything.
 */
namespace Ondrel.Tests;

public sealed class SaveSystemTests : GameTest
{
    private const string Name = "SaveFile.sav";

    private readonly string folder = Directory.CreateTempSubdirectory("save").FullName;

    public SaveSystemTests() => World.Storage.Folder = folder;

    private static SaveSystem Save => SaveSystem.Instance;

    public override void Dispose()
    {
        // The folder goes last, so that whatever is written while the base class is disposed still
        // has a place to go.
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Many_keys_in_one_step_are_one_write_at_its_end()
    {
        Save.SaveKey("Quiet", 1);
        World.Step();
        // Without saveAndStoreCache a key stays in memory, even over the end of a step.
        Assert.Null(OnDisk());
        for (var number = 0; number < 10; number++)
            Save.SaveKey($"Number{number}", number, saveAndStoreCache: true);
        Assert.Null(OnDisk());
        World.Step();
        // Eleven are ten numbers and "Quiet": a write takes the whole cache along, not just the
        // keys that asked for it.
        Assert.Equal(11, KeyStore.Parse(OnDisk()!).Count);
        // A second write would have left a copy of the first.
        Assert.False(File.Exists(PathOf(Name + ".previous")));
        // With the file gone, five more steps would bring it back if a write were still pending.
        File.Delete(PathOf(Name));
        World.Step(5);
        Assert.Null(OnDisk());
    }

    [Fact]
    public void A_deleted_key_leaves_the_file_at_once_and_takes_nothing_else_there()
    {
        Save.SaveKey("Seed", 5);
        Save.SaveKey("Hearts", 3, saveAndStoreCache: true);
        World.Step();
        Save.SaveKey("Hearts", 2);
        Save.DeleteKey("Seed", "Never");
        // Hearts is still 3 here, as the 2 is only in memory: deleting takes keys out of the file
        // without storing the cache. "Never" was never saved and must not disturb the rest.
        Assert.Equal("""{"Hearts":3}""", OnDisk());
        Assert.Equal((false, 2), (Save.HasKey("Seed"), Save.LoadKey("Hearts", 0)));
    }

    [Fact]
    public void An_erased_game_leaves_the_settings_and_can_come_back_only_from_its_backup()
    {
        Save.SaveKey("Seed", 5, saveAndStoreCache: true);
        Save.MasterVolume.Save(.5f);
        World.Step();
        Save.StoreBackupFile();
        Save.DeleteFile();
        Restart();
        Assert.Equal((false, .5f), (Save.HasKey("Seed"), Save.MasterVolume.Load()));
        Assert.True(Save.TryToRestoreBackupFile());
        Restart();
        Assert.Equal(5, Save.LoadKey<int>("Seed"));
    }

    [Fact]
    public void What_is_saved_as_the_game_ends_is_on_the_disk()
    {
        Save.SaveKey("Seed", 5, saveAndStoreCache: true);
        World.Dispose();
        Assert.Equal("""{"Seed":5}""", OnDisk());
    }

    /// <summary>
    /// A readable answer replaces the local seed of 5, with 9 or, for an empty text without any
    /// key, with the default 0. Text that breaks off and a missing answer leave the 5.
    /// </summary>
    [Theory]
    [InlineData("""{"Seed":9}""", 9)]
    [InlineData("", 0)]
    [InlineData("{\"See", 5)]
    [InlineData(null, 5)]
    public void Nothing_is_written_before_the_cloud_has_answered_and_a_readable_answer_wins(string? answer, int seed)
    {
        const string local = """{"Seed":5}""";
        File.WriteAllText(PathOf(Name), local);
        var cloud = new SlowCloud { IsSignedIn = true };
        World.Set<GamesService>(cloud);
        Save.SetUp();
        Save.StoreCachedFile();
        World.Step();
        Assert.Equal(local, OnDisk());
        Assert.Contains(Lines, static line => line.EndsWith("before cloud save being loaded"));

        cloud.Answer(answer);
        Assert.Equal((seed, seed), (Save.LoadKey("Seed", 0), KeyStore.Parse(OnDisk()!).Get("Seed", 0)));
        Save.SaveKey("Hearts", 2, saveAndStoreCache: true);
        World.Step();
        Assert.Equal(OnDisk(), cloud.Committed);
    }

    [Fact]
    public void A_save_that_the_disk_refused_is_tried_again_as_the_game_ends()
    {
        // A folder in the place of the ".new" file makes the write fail until it is deleted.
        var obstacle = Directory.CreateDirectory(PathOf(Name + ".new"));
        Save.SaveKey("Seed", 5, saveAndStoreCache: true);
        World.Step();
        obstacle.Delete();
        World.Dispose();
        Assert.Equal("""{"Seed":5}""", OnDisk());
    }

    [Fact]
    public void In_a_folder_that_was_removed_the_next_save_brings_the_whole_game_back()
    {
        Save.SaveKey("Seed", 5, saveAndStoreCache: true);
        World.Step();
        Directory.Delete(folder, recursive: true);
        Save.MasterVolume.Save(.5f);
        World.Step();
        // The save has to create the folder again, which Dispose relies on too: deleting a missing
        // folder throws.
        Assert.Equal("""{"Seed":5}""", OnDisk());
    }

    private static void Restart()
    {
        Save.CreateCache();
        Save.CreatePreferences();
    }

    private string? OnDisk() => File.Exists(PathOf(Name)) ? File.ReadAllText(PathOf(Name)) : null;

    private string PathOf(string name) => Path.Combine(folder, name);
}
