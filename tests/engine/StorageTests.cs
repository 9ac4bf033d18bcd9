using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Ondrel.Tests;

public sealed class StorageTests : IDisposable
{
    private const string Name = "Test.sav",
        WriterFolder = "STORAGE_TEST_WRITER";

    private readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;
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

    public sealed class Record
    {
        public string? DiceName;
        public bool EnableSecondAction;
        public List<Inner> visitedNodes = [new()];
        public Inner Last = new() { infoNode = "shop" };
        public float Time = 1.5f;
    }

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

    [Theory]
    [InlineData("")]
    [InlineData("{\"Number\":1")]
    [InlineData("[1]")]
    [InlineData("\0\0\0\0")]
    [InlineData("{\"Number\":1,\"Number\":2}")]
    public void A_file_that_cannot_be_read_is_put_aside_and_the_copy_before_it_is_used(string damage)
    {
        Write(1);
        Write(2);
        File.WriteAllText(PathOf(Name), damage);
        Assert.Equal(1, storage.Load(Name).Get<int>("Number"));
        Assert.Contains("can't be read", Assert.Single(log));
        Write(3);
        File.WriteAllText(PathOf(Name), "again");
        File.Delete(PathOf(Name + ".previous"));
        Assert.Equal(0, storage.Load(Name).Count);
        Assert.Equal([damage, "again"], [File.ReadAllText(PathOf(Name + ".unreadable")), File.ReadAllText(PathOf(Name + ".unreadable2"))]);
    }

    [Fact]
    public void A_disk_that_refuses_is_reported_and_the_old_file_stays()
    {
        Write(1);
        Directory.CreateDirectory(PathOf(Name + ".new"));
        Assert.False(storage.Save(Name, new KeyStore()));
        Assert.Contains("could not be written", Assert.Single(log));
        Assert.Equal(1, storage.Load(Name).Get<int>("Number"));
    }

    [Fact]
    public void A_deleted_file_does_not_come_back_from_its_copy()
    {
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
        for (int number = 0, kills = 0; number < 200 || kills < 12; kills++)
        {
            using var writer = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!, Environment.GetCommandLineArgs()[0])
                {
                    Environment = { [WriterFolder] = folder },
                    RedirectStandardOutput = true,
                }
            )!;
            var written = int.Parse((await writer.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken))!);
            Assert.Equal(number + 1, written);
            await Task.Delay(TimeSpan.FromMilliseconds(moments.NextDouble() * 60), TestContext.Current.CancellationToken);
            writer.Kill();
            while (await writer.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken) is { } line)
                written = int.Parse(line);
            await writer.WaitForExitAsync(TestContext.Current.CancellationToken);
            var store = storage.Load(Name);
            number = store.Get<int>("Number");
            Assert.InRange(number, written, written + 1);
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
            store.Set("Numbers", Enumerable.Repeat(number, 20_000).ToList());
            if (!storage.Save(Name, store))
                Environment.Exit(1);
            Console.WriteLine(number);
        }
    }
#pragma warning restore CA2255

    private void Write(int number)
    {
        var store = new KeyStore();
        store.Set("Number", number);
        Assert.True(storage.Save(Name, store));
    }

    private string PathOf(string name) => Path.Combine(folder, name);
}
