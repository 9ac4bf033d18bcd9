/*
 * Checks which preferences outlive a restart and in what form they come back. Each test writes in
 * its own world, and AfterRestart opens a second one on the same folder, so that nothing but the
 * files can carry a value across. Small files kept through ZRPreferencesFiles and the save on
 * quitting are checked as well.
 */
namespace Ondrel.Tests;

public sealed class PreferencesTests : GameTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    public PreferencesTests() => World.Storage.Folder = folder;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Values_are_kept_until_the_next_save_and_then_for_good()
    {
        Assert.False(ZRPreferences.HasKey("a"));
        Assert.Equal(
            (3, 0, .5f, "", "x"),
            (
                ZRPreferences.GetInt("a", 3),
                ZRPreferences.GetInt("a"),
                ZRPreferences.GetFloat("a", .5f),
                ZRPreferences.GetString("a"),
                ZRPreferences.GetString("a", "x")
            )
        );
        ZRPreferences.SetInt("a", 1);
        ZRPreferences.SetFloat("b", 2.5f);
        ZRPreferences.SetString("c", "three");
        ZRPreferences.Save();
        ZRPreferences.SetString("lost", "");
        ZRPreferences.DeleteKey("a");
        // Everything after Save is lost: "a" is back with its 1 although it was deleted, and
        // "lost" was never stored.
        AfterRestart(() =>
        {
            Assert.Equal(
                (1, 2.5f, "three", false),
                (ZRPreferences.GetInt("a"), ZRPreferences.GetFloat("b"), ZRPreferences.GetString("c"), ZRPreferences.HasKey("lost"))
            );
            // No Save follows, yet the next restart must find these lines. The same holds for
            // DeleteAll below.
            ZRPreferences.SetGameSettings(["x=1", "y=2"]);
        });
        AfterRestart(() =>
        {
            Assert.Equal(["x=1", "y=2"], ZRPreferences.GetGameSettings());
            ZRPreferences.DeleteAll();
        });
        AfterRestart(() => Assert.False(ZRPreferences.HasGameSettings() || ZRPreferences.HasKey("a")));
    }

    /// <summary>
    /// A value is read back only as the type it was set with; even an int is not widened to a
    /// float. Game settings that were never stored throw, so HasGameSettings has to be asked first.
    /// </summary>
    [Fact]
    public void Nothing_is_converted()
    {
        ZRPreferences.SetInt("a", 1);
        Assert.Throws<InvalidCastException>(() => ZRPreferences.GetFloat("a"));
        Assert.Throws<InvalidCastException>(() => ZRPreferences.GetString("a"));
        Assert.Throws<KeyNotFoundException>(() => ZRPreferences.GetGameSettings());
    }

    [Fact]
    public void Small_files_can_lie_among_the_preferences()
    {
        Assert.Throws<FileNotFoundException>(() => ZRPreferencesFiles.Read("a/b"));
        ZRPreferencesFiles.Append("a/b", [1, 2]);
        ZRPreferencesFiles.Append("a/b", [3]);
        // A draft can be read at once under the name with .tmp added, but is gone after a restart.
        // The appended bytes 1, 2 and 3 stay, with a time in ticks stored as text beside them.
        ZRPreferencesFiles.WriteDraft("a/b", [4]);
        Assert.Equal([4], ZRPreferencesFiles.Read("a/b.tmp"));
        AfterRestart(() =>
        {
            Assert.Equal([1, 2, 3], ZRPreferencesFiles.Read("a/b"));
            Assert.False(ZRPreferences.HasKey("a/b.tmp"));
            Assert.InRange(long.Parse(ZRPreferences.GetString("timestamp_a/b")), 1, DateTime.UtcNow.Ticks);
        });
    }

    [Fact]
    public void A_quit_saves_what_an_initiated_library_holds()
    {
        ZRCore.Instance.Init(new() { CustomSaveFileExtension = ".slot" });
        World.Step();
        ZRPreferences.SetInt("a", 1);
        World.End();
        Assert.Contains(Lines, static line => line.EndsWith("OnRequestQuit finished 1/1 tasks"));
        // The extension given to Init takes the place of .save, for the reserved settings slot
        // too.
        Assert.True(File.Exists(Path.Combine(folder, "ZRReservedGameSettings.slot")));
    }

    /// <summary>
    /// The new world shares only the folder with the old one, which is still alive. At the end the
    /// using declarations are undone in reverse, so the world is left before it is disposed of.
    /// </summary>
    private void AfterRestart(Action act)
    {
        using var world = new World();
        world.Storage.Folder = folder;
        using var _ = world.Enter();
        act();
    }
}
