/*
 * Exercises the save slots against real files in a temporary folder. The calls come in two forms:
 * the Sync ones return their result, while the others take a state object and a callback, which
 * may be answered at once on refusal or in a later World.Step when the work is done. Tests of the
 * second form therefore collect answers in a list and step until enough have come. The slots also
 * keep a copy of earlier content and report disk trouble through World.Storage.Troubled.
 */
namespace Ondrel.Tests;

public sealed class PersistencyTests : GameTest
{
    private static readonly SaveMetaData Title = new("A slot");

    private readonly string folder = Directory.CreateTempSubdirectory("slots").FullName;

    /// <summary>
    /// The slots go into a subfolder that is not created here, while Files searches its parent.
    /// Listing therefore works even when a refused save has made no folder.
    /// </summary>
    public PersistencyTests() => World.Storage.Folder = Path.Combine(folder, "new");

    private static IZRPlatformPersistency Slots => ZRPlatformManager.Instance.Persistency;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The limit lies between 31 characters, accepted, and 32, refused. Two dots are harmless as a
    /// name because the extension makes them the file "...save", whereas a slash would lead out of
    /// the folder. The name with a line feed matters because $ in a regular expression also matches
    /// just before a final one.
    /// </summary>
    [Theory]
    [InlineData("a", true)]
    [InlineData("Slot-1.old*@", true)]
    [InlineData("..", true)]
    [InlineData("1234567890123456789012345678901", true)]
    [InlineData("12345678901234567890123456789012", false)]
    [InlineData("with_underscore", false)]
    [InlineData("with space", false)]
    [InlineData("../out", false)]
    [InlineData("line\n", false)]
    [InlineData("é", false)]
    [InlineData("", false)]
    public void A_slot_has_a_name_that_every_platform_takes(string name, bool isAccepted)
    {
        var bytes = ZRSerializer.ToByteArray("content", compress: false);
        Assert.Equal(isAccepted ? ZRSaveResult.Success : ZRSaveResult.Failure, Slots.SaveSync(name, Title, bytes));
        // A refused name gives Failure here, which differs from Success with false, the answer for
        // a good name that has no file.
        Assert.Equal((isAccepted ? ZRExistsResult.Success : ZRExistsResult.Failure, isAccepted), Slots.ExistsSync(name));
        Assert.Equal(isAccepted ? (ZRLoadResult.Success, "content") : (ZRLoadResult.Failure, null), Slots.LoadSync<string>(name));
        Assert.Equal(isAccepted ? [Path.Combine(World.Storage.Folder!, name + ".save")] : [], Files());
        Assert.Equal(isAccepted ? ZRDeleteResult.Success : ZRDeleteResult.Failure, Slots.DeleteSync(name));
        Assert.Empty(Files());
        Assert.False(Slots.IsBusy());
    }

    [Fact]
    public void A_second_save_in_the_same_frame_is_refused_and_the_first_one_finishes()
    {
        List<string> answers = [];
        Slots.Save("first", "one", Title, [1], (state, result) => answers.Add($"{state} {result}"));
        Assert.True(Slots.IsBusy());
        Slots.Save("second", "two", Title, [2], (state, result) => answers.Add($"{state} {result}"));
        Slots.Load<string, string>("third", "one", (state, result, _) => answers.Add($"{state} {result}"));
        Assert.Throws<LockRecursionException>(() => Slots.DeleteSync("one"));
        // Both refusals are answered inside the call, before any step, so they come ahead of the
        // first save, which is still under way. A synchronous call has no such answer to give and
        // throws instead.
        Assert.Equal(["second Failure", "third Failure"], answers);
        StepUntil(() => answers.Count == 3);
        Assert.Equal("first Success", answers[2]);
        Assert.False(Slots.IsBusy());
        Assert.Equal("one.save", Path.GetFileName(Assert.Single(Files())));
    }

    /// <summary>After a quit no frame comes that could tell of the end.</summary>
    [Fact]
    public void A_save_that_has_begun_is_finished_before_the_game_ends_and_the_settings_are_saved_too()
    {
        List<string> answers = [];
        ZRCore.Instance.Init(default);
        World.Step();
        ZRPreferences.SetInt("a", 1);
        Slots.Save("first", "one", Title, new byte[1 << 20], (state, result) => answers.Add($"{state} {result}"));
        // No step lies between the save and the end, so the callback has to run within End itself.
        // The steps afterwards check that it does not run a second time.
        World.End();
        Assert.Equal(["first Success"], answers);
        // Ordinal order puts capitals before small letters, hence Z before o. ZRPreferences.Save
        // is not called in this test, yet the settings must have a file.
        Assert.Equal(["ZRReservedGameSettings.save", "one.save"], Files().Select(Path.GetFileName).Order(StringComparer.Ordinal));
        World.Step(3);
        Assert.Single(answers);
    }

    [Fact]
    public void What_is_asked_for_without_waiting_answers_in_a_later_frame()
    {
        List<string> answers = [];
        Slots.SaveSync("zrIgnoreThis", Title, []);
        Slots.SaveSync("one", Title, ZRSerializer.ToByteArray("content", compress: false));
        var names = new string[3];
        // The callback reads names[0], so the buffer must be filled before the answer comes. The
        // slot whose name begins with zrIgnore is not counted, which leaves one.
        Slots.GetFiles(1, names, (state, result, count) => answers.Add($"{state} {result} {count} {names[0]}"));
        Slots.Load<int, string>(2, "one", (state, result, value) => answers.Add($"{state} {result} {value}"));
        Assert.Empty(answers);
        StepUntil(() => answers.Count == 2);
        // The delete waits until both reads have answered, because a delete during other work
        // could be refused.
        Slots.Delete(3, "one", (state, result) => answers.Add($"{state} {result}"));
        StepUntil(() => answers.Count == 3);
        // The two reads may end in either order, so the answers are sorted; their states 1, 2 and
        // 3 make that order fixed.
        Assert.Equal(["1 Success 1 one", "2 Success content", "3 Success"], answers.Order());
        Assert.Equal((ZRExistsResult.Success, false), Slots.ExistsSync("one"));
    }

    [Fact]
    public void A_thread_that_runs_no_game_is_refused_at_once()
    {
        // The property goes through ZRPlatformManager.Instance, so it is read here, on the thread
        // that runs the game.
        var slots = Slots;
        // It starts with the opposite of both expected values, so a callback that never runs fails
        // the test.
        var answer = (Result: ZRSaveResult.Success, IsBusy: true);
        var other = new Thread(() => slots.Save(0, "one", Title, [], (_, result) => answer = (result, slots.IsBusy())));
        other.Start();
        other.Join();
        Assert.Equal((ZRSaveResult.Failure, false), answer);
    }

    [Fact]
    public void A_save_needs_a_title_and_only_the_preferences_may_have_theirs()
    {
        var answer = ZRSaveResult.Success;
        // An empty title and the one kept for the preferences are both refused. The synchronous
        // save throws, the other answers Failure before it returns and must not leave the slots
        // busy.
        foreach (var title in (string[])["", "Game Settings"])
        {
            Assert.Throws<ArgumentException>(() => Slots.SaveSync("one", new(title), []));
            Slots.Save(0, "one", new(title), [], (_, result) => answer = result);
            Assert.Equal((ZRSaveResult.Failure, false), (answer, Slots.IsBusy()));
        }
        Assert.Empty(Files());
    }

    [Fact]
    public void A_list_leaves_out_the_games_own_slots_and_stops_where_the_buffer_ends()
    {
        Assert.Equal((ZRGetFilesResult.Success, 0), Slots.GetFilesSync(new string[2]));
        ZRPreferences.Save();
        foreach (var name in (string[])["a", "b", "c", "zrIgnoreMe"])
            Slots.SaveSync(name, Title, []);
        var names = new string[5];
        Assert.Equal((ZRGetFilesResult.Success, 3), Slots.GetFilesSync(names));
        // Sorting puts null first: five places with three names leave two nulls. The slots of the
        // preferences and zrIgnoreMe are missing from the list.
        Assert.Equal([null, null, "a", "b", "c"], names.Order());
        // Three slots and room for two still give Success, so a caller cannot tell from the result
        // that the list was cut short.
        Assert.Equal((ZRGetFilesResult.Success, 2), Slots.GetFilesSync(new string[2]));
    }

    /// <summary>A folder in the place of the file is what a disk that refuses looks like.</summary>
    [Fact]
    public void What_the_disk_refuses_is_a_failure_and_told_to_the_player()
    {
        List<StorageTrouble> told = [];
        World.Storage.Troubled += (trouble, _) => told.Add(trouble);
        Directory.CreateDirectory(Path.Combine(World.Storage.Folder!, "one.save"));
        Assert.Equal(ZRSaveResult.Failure, Slots.SaveSync("one", Title, [1]));
        Assert.Equal(ZRLoadResult.Failure, Slots.LoadSync<string>("one").Result);
        Assert.Equal(ZRDeleteResult.Failure, Slots.DeleteSync("one"));
        Assert.Equal(ZRLoadResult.Failure, Slots.LoadSync<string>("missing").Result);
        World.Step();
        // Only the failed save and the failed delete are reported. Neither the load that met a
        // folder nor the one that found nothing adds to the list.
        Assert.Equal([StorageTrouble.NotWritten, StorageTrouble.NotDeleted], told);
    }

    [Fact]
    public void In_place_of_a_damaged_slot_comes_the_copy_from_before()
    {
        List<StorageTrouble> told = [];
        World.Storage.Troubled += (trouble, _) => told.Add(trouble);
        foreach (var text in (string[])["older", "newer"])
            Slots.SaveSync("one", Title, ZRSerializer.ToByteArray(text, compress: false));
        // Asking for the wrong type fails but is no sign of damage: the next load must still find
        // "newer", not the older copy.
        Assert.Equal(ZRLoadResult.Failure, Slots.LoadSync<List<string>>("one").Result);
        Assert.Equal("newer", Slots.LoadSync<string>("one").Value);
        File.WriteAllText(Path.Combine(World.Storage.Folder!, "one.save"), "half a fi");
        Assert.Equal("older", Slots.LoadSync<string>("one").Value);
        Assert.Equal((ZRExistsResult.Success, true), Slots.ExistsSync("one"));
        // The second load finds the restored content without another report, so Restored is told
        // once for one damaged file. The damaged text itself is kept beside it under .unreadable.
        Assert.Equal("older", Slots.LoadSync<string>("one").Value);
        World.Step();
        Assert.Equal([StorageTrouble.Restored], told);
        Assert.Equal("half a fi", File.ReadAllText(Path.Combine(World.Storage.Folder!, "one.save.unreadable")));
    }

    private string[] Files() => Directory.GetFiles(folder, "*", SearchOption.AllDirectories);

    /// <summary>
    /// Slot work takes real time, so each step is followed by a sleep of a millisecond. After 2000
    /// tries the final assertion fails instead of letting the test hang.
    /// </summary>
    private void StepUntil(Func<bool> condition)
    {
        for (var tries = 0; !condition() && tries < 2000; tries++)
        {
            World.Step();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }
}
