/*
 * Puts Storage, KeyStore, CacheFolder and LogFile to work on real files in a temporary folder.
 * xUnit builds the class anew for each test case, so the folder, the list of log lines and the
 * storage are fresh, and Dispose removes the folder afterwards. Most tests save through Write,
 * then spoil, delete or block the files directly, and judge by what Load gives back, which files
 * remain and what was logged. The kill test starts this same program again as a second process,
 * which the module initializer turns into a writer.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Ondrel.Tests;

public sealed class StorageTests : IDisposable
{
    /// <summary>
    /// WriterFolder names an environment variable. The kill test sets it for its child process, and
    /// its presence decides whether a process writes without end or runs tests.
    /// </summary>
    private const string Name = "Test.sav",
        WriterFolder = "STORAGE_TEST_WRITER";

    private readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;
    /// <summary>
    /// Receives the storage's log lines. Several tests demand a single entry, so one more message
    /// from the storage makes them fail.
    /// </summary>
    private readonly List<string> log = [];
    private readonly Storage storage;

    public StorageTests()
    {
        var lines = new Log { Sink = log.Add };
        storage = new(lines) { Folder = folder };
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    public sealed class Inner
    {
        public int levelIndex = 3;
        public string? infoNode;
    }

    /// <summary>
    /// The starting values 3, "shop" and 1.5 differ from the defaults of their types, so a test can
    /// tell a member that was left alone from one that was reset.
    /// </summary>
    public sealed class Record
    {
        public string? DiceName;
        public bool EnableSecondAction;
        public List<Inner> visitedNodes = [new()];
        public Inner Last = new() { infoNode = "shop" };
        public float Time = 1.5f;
    }

    /// <summary>
    /// The "property:" target puts the range on the generated property. Without it the attribute
    /// would belong to the constructor's parameter.
    /// </summary>
    public sealed record Face([property: Range(0, 6)] int Value);

    /// <summary>
    /// Being records, Dice and Face compare by value, so a test can check a whole nested result
    /// with one Assert.Equal.
    /// </summary>
    public sealed record Dice
    {
        [Range(1, 99)]
        public int Copies { get; init; }

        public Face? Face { get; init; }
    }

    /// <summary>
    /// The expected text also fixes that null strings are written as "", that quotes are escaped,
    /// and that letters beyond ASCII stand as they are.
    /// </summary>
    [Fact]
    public void Records_are_stored_under_their_own_names_in_the_order_of_their_members()
    {
        var store = new KeyStore();
        store.Set("Record", new Record());
        store.Set("Names", new List<string> { "Vévuvu \"the owl\"", "龍" });
        Assert.Equal(
            """
            {"Record":{"DiceName":"","EnableSecondAction":false,"visitedNodes":[{"levelIndex":3,"infoNode":""}],"Last":{"levelIndex":3,"infoNode":"shop"},"Time":1.5},"Names":["Vévuvu \"the owl\"","龍"]}
            """,
            store.ToString()
        );
        Assert.Equal(["Vévuvu \"the owl\"", "龍"], KeyStore.Parse(store.ToString()).Get<List<string>>("Names"));
    }

    /// <summary>
    /// Last.infoNode must still be "shop" although the record names Last: a fresh Inner would have
    /// null there, so the nested object is filled in and not replaced. "Gone" has no member and is
    /// passed over. A key that is absent gives false.
    /// </summary>
    [Fact]
    public void Reading_into_an_object_changes_only_what_the_record_names()
    {
        var store = KeyStore.Parse("""{"Record":{"DiceName":"thorn","Last":{"levelIndex":8},"Gone":1}}""");
        var record = new Record { Time = 9 };
        Assert.True(store.Overwrite("Record", record));
        Assert.Equal(
            ("thorn", 8, "shop", 9f, 1),
            (record.DiceName, record.Last.levelIndex, record.Last.infoNode, record.Time, record.visitedNodes.Count)
        );
        Assert.False(store.Overwrite("Other", record));
    }

    [Fact]
    public void A_missing_key_gives_the_callers_value_or_a_failure_and_creates_nothing()
    {
        var store = new KeyStore();
        Assert.Equal(7, store.Get("Hearts", 7));
        Assert.Throws<KeyNotFoundException>(() => store.Get<int>("Hearts"));
        Assert.False(store.Has("Hearts"));
    }

    /// <summary>
    /// The cases are an empty file, one cut short, a list at the top, zero bytes, a key given
    /// twice, and half of a surrogate pair.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"Number\":1")]
    [InlineData("[1]")]
    [InlineData("\0\0\0\0")]
    [InlineData("{\"Number\":1,\"Number\":2}")]
    [InlineData("{\"Name\":\"\\ud800\"}")]
    public void A_file_that_cannot_be_read_is_put_aside_and_the_copy_before_it_is_used(string damage)
    {
        // Two saves are needed: the second moves the file with 1 to ".previous", which is what
        // Load falls back on once the file with 2 is spoilt.
        Write(1);
        Write(2);
        File.WriteAllText(PathOf(Name), damage);
        Assert.Equal(1, storage.Load(Name).Get<int>("Number"));
        Assert.Contains("can't be read", Assert.Single(log));
        Write(3);
        File.WriteAllText(PathOf(Name), "again");
        // With the copy gone as well there is nothing to fall back on, so the next Load gives an
        // empty store.
        File.Delete(PathOf(Name + ".previous"));
        Assert.Equal(0, storage.Load(Name).Count);
        // The second spoilt file gets a number in its name, so the first one put aside is not
        // overwritten.
        Assert.Equal([damage, "again"], [File.ReadAllText(PathOf(Name + ".unreadable")), File.ReadAllText(PathOf(Name + ".unreadable2"))]);
    }

    /// <summary>
    /// 1e999 is well-formed JSON but too large for an int or a float, so it has to count as a wrong
    /// type like the others.
    /// </summary>
    [Theory]
    [InlineData("\"loud\"")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("1e999")]
    public void A_value_of_the_wrong_type_reads_as_missing_and_is_told_once(string value)
    {
        // With $$ a value goes in double braces and single braces are plain text. The space
        // between the last two braces keeps them from being read as the end of a value.
        File.WriteAllText(PathOf(Name), $$"""{"Bad":{{value}},"Good":3,"Record":{"Time":{{value}},"EnableSecondAction":true} }""");
        var store = storage.Load(Name);
        Assert.Equal((7, 7f, true), (store.Get("Bad", 7), store.Get("Bad", 7f), store.Get("Bad", missing: true)));
        Assert.False(store.Has<int>("Bad"));
        Assert.Equal(3, store.Get<int>("Good"));
        // Three reads and a Has of "Bad" leave one line. This is checked before the record is
        // read, whose own bad member might add another.
        Assert.Contains("Bad", Assert.Single(log));

        var record = new Record();
        store.Overwrite("Record", record);
        // The bad Time keeps its initial 1.5, and the member after it is still read.
        Assert.Equal((1.5f, true), (record.Time, record.EnableSecondAction));
    }

    [Fact]
    public void A_null_in_a_record_leaves_no_hole_where_the_game_relies_on_a_list() =>
        Assert.NotNull(KeyStore.Parse("""{"Record":{"visitedNodes":null}}""").Get<Record>("Record").visitedNodes);

    /// <summary>
    /// 3L &lt;&lt; 30 is 3 GiB. The L matters, as the same shift on an int would overflow to a
    /// negative length.
    /// </summary>
    [Fact]
    public void A_huge_file_is_put_aside_unread_and_the_player_hears_what_became_of_it()
    {
        List<StorageTrouble> troubles = [];
        storage.Troubled += (trouble, _) => troubles.Add(trouble);
        using (var huge = File.Create(PathOf(Name)))
            huge.SetLength(3L << 30);
        Assert.Equal(0, storage.Load(Name).Count);
        Assert.Contains("too large", Assert.Single(log));
        Write(1);
        Write(2);
        File.WriteAllText(PathOf(Name), "");
        storage.Load(Name);
        // The first Load had no copy to turn to, hence Lost. The second found the copy holding 1,
        // hence Restored.
        Assert.Equal([StorageTrouble.Lost, StorageTrouble.Restored], troubles);
    }

    /// <summary>
    /// The claim belongs to the Storage object and not to the process: two objects in one process
    /// exclude each other until the holder is disposed.
    /// </summary>
    [Fact]
    public void Only_one_game_has_a_folder_at_a_time()
    {
        using var second = new Storage(new Log()) { Folder = folder };
        Assert.True(storage.Claim());
        Assert.False(second.Claim());
        storage.Dispose();
        Assert.True(second.Claim());
    }

    /// <summary>
    /// A changedPlace of 0 means that no byte is altered and the length alone does the damage. The
    /// last case stretches the file to 1 GiB.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(600, 0)]
    [InlineData(1032, 700)]
    [InlineData(1 << 30, 0)]
    public void A_cache_file_that_is_empty_cut_changed_or_huge_counts_as_missing(int length, int changedPlace)
    {
        var cache = new CacheFolder(folder, new Log { Sink = log.Add });
        var text = new string('a', 1000);
        cache.Write("Song", stream => stream.Write(System.Text.Encoding.ASCII.GetBytes(text)));
        // The untouched file must read back first, or the nulls below would prove nothing about
        // the damage.
        Assert.Equal(text, Read());
        using (var file = File.OpenWrite(PathOf("Song")))
        {
            file.SetLength(length);
            file.Position = changedPlace;
            if (changedPlace > 0)
                file.WriteByte(0);
        }
        Assert.Null(Read());
        // The second read must give null again without a second line in the log.
        Assert.Null(Read());
        Assert.Contains("made anew", Assert.Single(log));

        string? Read() => cache.TryRead("Song", static stream => new StreamReader(stream).ReadToEnd());
    }

    [Fact]
    public void A_disk_that_refuses_is_reported_and_the_old_file_stays()
    {
        Write(1);
        // Save writes to ".new" before it touches the real file. A directory of that name makes
        // this first step fail, so the file holding 1 is never reached.
        Directory.CreateDirectory(PathOf(Name + ".new"));
        Assert.False(storage.Save(Name, new KeyStore()));
        Assert.Contains("could not be written", Assert.Single(log));
        Assert.Equal(1, storage.Load(Name).Get<int>("Number"));
    }

    [Fact]
    public void A_full_disk_keeps_no_half_of_a_file()
    {
        Write(1);
        // On Linux each write to /dev/full fails for lack of space, although opening it succeeds.
        // The failure therefore comes in the middle of Save and not at its start.
        File.CreateSymbolicLink(PathOf(Name + ".new"), "/dev/full");
        Assert.False(storage.Save(Name, new KeyStore()));
        // The ".new" entry must be gone after the failure. Were the link left behind, the next
        // Save would write into /dev/full again and fail too.
        Assert.Equal([PathOf(Name)], Directory.GetFiles(folder));
        Assert.True(storage.Save(Name, new KeyStore()));
    }

    [Fact]
    public void A_linked_file_is_written_where_it_lies_and_the_link_stays()
    {
        var synchronised = Path.Combine(Directory.CreateDirectory(PathOf("Cloud")).FullName, Name);
        // The link's target does not exist yet, so the first Write has to create it through a
        // dangling link.
        File.CreateSymbolicLink(PathOf(Name), synchronised);
        Write(1);
        Write(2);
        Assert.Equal("""{"Number":2}""", File.ReadAllText(synchronised));
        // It may be another drive, and some systems exchange files only within one.
        Assert.True(File.Exists(synchronised + ".previous"));
        File.WriteAllText(synchronised, "");
        Assert.Equal(1, storage.Load(Name).Get<int>("Number"));
        Write(3);
        Assert.Equal("""{"Number":3}""", File.ReadAllText(synchronised));
        Assert.True(storage.Delete(Name));
        // Two saves had left a copy beside the target. A count of 0 shows that Load does not bring
        // it back after Delete.
        Assert.Equal((false, 0), (File.Exists(synchronised), storage.Load(Name).Count));
    }

    /// <summary>
    /// Opening a pipe for reading normally blocks until somebody opens its other end. The calls
    /// therefore run in a task, and the wait of 20 seconds turns a hang into a failed test.
    /// </summary>
    [Theory, InlineData(Name), InlineData(Name + ".previous"), InlineData("Running.lock")]
    public async Task A_pipe_in_place_of_a_file_stops_nobody(string name)
    {
        await Process.Start("mkfifo", PathOf(name)).WaitForExitAsync(TestContext.Current.CancellationToken);
        var start = Task.Run(() => storage.Claim() && storage.Load(Name).Count == 0 && storage.Save(Name, new()));
        Assert.True(await start.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
        Assert.Equal("{}", File.ReadAllText(PathOf(Name)));
    }

    /// <summary>
    /// 2147483647 comes down to 99 and -9 goes up to 0, so the limits hold in nested records too.
    /// </summary>
    [Fact]
    public void A_number_beyond_its_members_range_becomes_the_nearest_within()
    {
        var store = KeyStore.Parse("""{"Dice":{"Copies":2147483647,"Face":{"Value":-9}}}""");
        Assert.Equal(new Dice { Copies = 99, Face = new(0) }, store.Get<Dice>("Dice"));
    }

    [Fact]
    public void A_deleted_file_does_not_come_back_from_its_copy()
    {
        // Saving twice leaves a copy holding 1, which Load would return if Delete removed just the
        // main file.
        Write(1);
        Write(2);
        Assert.True(storage.Delete(Name));
        Assert.Equal(0, storage.Load(Name).Count);
    }

    /// <summary>Another process writes as fast as it can and is killed again and again, at any moment.</summary>
    [Fact]
    public async Task A_game_killed_while_it_writes_leaves_the_old_state_or_the_new_one()
    {
        var moments = new Random(5);
        // Goes on until at least 200 saves and 12 kills have happened. The number carries over,
        // since each new writer continues from the file the last one left.
        for (int number = 0, kills = 0; number < 200 || kills < 12; kills++)
        {
            using var writer = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!, Environment.GetCommandLineArgs()[0])
                {
                    Environment = { [WriterFolder] = folder },
                    RedirectStandardOutput = true,
                }
            )!;
            // Waiting for the first line makes sure that the writer has loaded the state and saved
            // once, so it must report one more than the last loaded number.
            var written = int.Parse((await writer.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken))!);
            Assert.Equal(number + 1, written);
            await Task.Delay(TimeSpan.FromMilliseconds(moments.NextDouble() * 60), TestContext.Current.CancellationToken);
            writer.Kill();
            // Lines printed before the kill may still lie in the pipe. Reading to its end gives
            // the last number the writer reported.
            while (await writer.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken) is { } line)
                written = int.Parse(line);
            await writer.WaitForExitAsync(TestContext.Current.CancellationToken);
            var store = storage.Load(Name);
            number = store.Get<int>("Number");
            // The writer prints after saving, so a kill between the two leaves the file one ahead:
            // with 41 reported, it holds 41 or 42.
            Assert.InRange(number, written, written + 1);
            // A file mixed from two saves would hold two different numbers in this list.
            Assert.All(store.Get<List<int>>("Numbers"), value => Assert.Equal(number, value));
        }
        Assert.Empty(log);
    }

#pragma warning disable CA2255
    /// <summary>What the killed process does in place of running tests.</summary>
    [ModuleInitializer]
    internal static void WriteUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(WriterFolder) is not { } folder)
            return;
        var storage = new Storage(new Log { Sink = Console.Error.WriteLine }) { Folder = folder };
        for (var store = storage.Load(Name); ; )
        {
            var number = store.Get("Number", 0) + 1;
            store.Set("Number", number);
            // The long list makes each file large, which gives a kill more time to strike during
            // the writing.
            store.Set("Numbers", Enumerable.Repeat(number, 20_000).ToList());
            if (!storage.Save(Name, store))
                Environment.Exit(1);
            // Printed only after Save succeeded. The parent's range check rests on this order.
            Console.WriteLine(number);
        }
    }
#pragma warning restore CA2255

    /// <summary>
    /// Starts from an empty store, so the file holds nothing but this number. A file already there
    /// becomes the ".previous" copy.
    /// </summary>
    private void Write(int number)
    {
        var store = new KeyStore();
        store.Set("Number", number);
        Assert.True(storage.Save(Name, store));
    }

    private string PathOf(string name) => Path.Combine(folder, name);

    [Fact]
    public void A_new_log_keeps_the_one_before_and_names_no_personal_folder()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        // The block closes the first log before the second is opened, which then moves it to
        // PreviousName.
        using (var first = new LogFile(folder))
            first.Write($"Nothing can be copied from {home}/Ondrel to {folder}/Mods");
        using var second = new LogFile(folder);
        second.Write("All is well");
        second.Dispose();
        // Writing after Dispose must neither throw nor reach the file. The using disposes the log
        // once more at the end, so that has to be harmless too.
        second.Write("Too late");
        Assert.Equal(
            $"Nothing can be copied from ~/Ondrel to {Path.GetFileName(folder)}/Mods",
            File.ReadAllText(Path.Combine(folder, LogFile.PreviousName)).TrimEnd()
        );
        Assert.Equal("All is well", File.ReadAllText(Path.Combine(folder, LogFile.Name)).TrimEnd());
    }
}
