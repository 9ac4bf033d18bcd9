/*
 * Loads small folders of content into a world and compares the assets, findings and copies that
 * come out. The nested classes are the schema: their properties and attributes decide what the
 * JSON may say, and the findings quote their names and limits. A test reads a folder through Read,
 * loads it, then fetches assets with Find or gathers findings with Check. Classes, JSON and
 * expected texts depend on each other, so a change to one may need the others changed.
 */
namespace Ondrel.Tests;

public sealed class ContentTests : IDisposable
{
    public enum Size
    {
        Large,
        Small,
    }

    [Kind("animals")]
    public class Animal : DataAsset
    {
        public required Animal Prey { get; init; }

        [Range(0, 8)]
        public int Legs { get; init; } = 4;

        public Color Coat { get; init; } = Color.Black;

        public Size Size { get; init; }

        public Cry? Voice { get; init; } = new("Bark");

        public Curve? Gait { get; init; }

        /// <summary>
        /// Stored lets content fill a property that can still be set later.
        /// </summary>
        [Stored]
        public List<Habit> Habits { get; private set; } = [];

        public Den? Den { get; init; }

        /// <summary>
        /// Settable but not Stored: content may not give it, and a copy starts again at 1.
        /// </summary>
        public int Age { get; set; } = 1;

        /// <summary>
        /// Runs on a value out of range as well: 9 legs bring both the finding about 0 to 8 and
        /// this one, since 9 % 2 is 1. The name of the field leads the finding to its line.
        /// </summary>
        protected override void Check(AssetCheck check) => check.That(Legs % 2 == 0, "Legs come in pairs", nameof(Legs));
    }

    public sealed class Bird : Animal
    {
        public double Wingspan { get; init; }

        public Song? Tune { get; init; }
    }

    public abstract class Habit;

    public sealed class Hunt : Habit
    {
        [Range(0, 1)]
        public float Chance { get; init; }

        [Stored]
        public Animal? Target { get; set; }
    }

    public sealed class Sleep : Habit
    {
        public Span Hours { get; init; }
    }

    /// <summary>
    /// Content writes it as two numbers in brackets, [From, To].
    /// </summary>
    public readonly record struct Span(int From, int To);

    public sealed class Den
    {
        public Song? Song { get; init; }

        public string[] Places { get; init; } = [];
    }

    [Kind("songs")]
    public abstract class Song : DataAsset
    {
        [TextKey("_N")]
        public string Key { get; init; } = null!;
    }

    public sealed class Solo : Song;

    public sealed class Duet : Song
    {
        public IReadOnlyList<Animal> Voices { get; init; } = [];
    }

    /// <summary>Known to content by name only.</summary>
    public sealed class Cry(string name)
    {
        public static Cry Squeak { get; } = new("squeaks");

        public string Name => name;
    }

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Assets_know_each_other_and_take_what_they_do_not_say_from_the_one_they_are_like()
    {
        world.Assets.Load(Read("sound"));
        Assert.Empty(world.Assets.Check(_ => true));

        var fox = Find("Fox");
        var arctic = Find("Arctic Fox");
        var hare = Find("Hare");
        var owl = (Bird)Find("Owl");
        // Birds count as animals here, and the order is part of the expectation.
        Assert.Equal([fox, arctic, hare, owl], world.Assets.All<Animal>());
        // The prey lead back to the fox. In such a ring no order of reading has every asset ready
        // before another refers to it.
        Assert.Same(fox, fox.Prey.Prey.Prey);
        Assert.Same(hare, Assert.IsType<Hunt>(fox.Habits[0]).Target);
        Assert.Equal(new(22, 6), Assert.IsType<Sleep>(fox.Habits[1]).Hours);
        Assert.Equal((4, "Bark", "squeaks", "Hoot", Size.Small), (fox.Legs, fox.Voice!.Name, hare.Voice!.Name, owl.Voice!.Name, hare.Size));
        Assert.Equal(.5f, fox.Gait!.Evaluate(.5f));
        Assert.Equal([owl, fox], Assert.IsType<Duet>(owl.Tune).Voices);

        // 80 is about half alpha in hexadecimal, 128 of 255. The null voice has to win over the
        // Bark that Animal starts with.
        Assert.Equal(("FFFFFF80", null), (arctic.Coat.ToHex(), arctic.Voice));
        Assert.Equal("Lullaby", arctic.Den!.Song!.Name);
        Assert.Equal(["Snow"], arctic.Den.Places);
        // The two share no record, so a change to a habit of one leaves the other alone.
        Assert.NotSame(fox.Habits[0], arctic.Habits[0]);
    }

    [Fact]
    public void Every_mistake_is_named_with_its_place_in_a_single_run()
    {
        // Faults do not stop the loading; they are kept until Check hands them out. Files that
        // fail as a whole come first, which is why songs/other.json stands ahead of
        // animals/mistakes.json.
        world.Assets.Load(Read("faulty"));
        Assert.Equal(
            """
            faulty/animals/broken.json:4: '"' is invalid after a value. Expected either ',', '}', or ']'.
            faulty/songs/other.json:1: A file begins with { and a name
            faulty/animals/mistakes.json:3: There is no Animal Hair; did you mean Hare?
            faulty/animals/mistakes.json:4: 9 is not within 0 to 8
            faulty/animals/mistakes.json:4: Legs come in pairs
            faulty/animals/mistakes.json:5: Animal has no field Leggs; did you mean Legs?
            faulty/animals/mistakes.json:6: "orange" should be a colour like "#FF8000"
            faulty/animals/mistakes.json:7: "Smal" should be one of Large, Small
            faulty/animals/mistakes.json:8: Age of Animal lives only while the game runs
            faulty/animals/mistakes.json:10: Prey is missing
            faulty/animals/mistakes.json:11: There is no Lion to be like
            faulty/animals/mistakes.json:13: Egg is like itself in the end
            faulty/animals/mistakes.json:13: "none" should be a whole number
            faulty/animals/mistakes.json:14: There is no such class here as Brid; did you mean Bird?
            faulty/animals/mistakes.json:18: This should be a number
            faulty/animals/mistakes.json:19: It needs a "type", the name of its class
            faulty/animals/mistakes.json:21: This should be [From, To]
            faulty/animals/mistakes.json:22: 2 is not within 0 to 1
            faulty/animals/mistakes.json:25: Legs come in pairs
            faulty/animals/mistakes.json:26: There is no Cry Growl
            faulty/animals/mistakes.json:27: Fox stands here twice
            faulty/songs/songs.json:2: There is no text Silence_N
            faulty/songs/songs.json:3: Hum needs its fields, in braces
            """,
            string.Join('\n', world.Assets.Check(static key => key != "Silence_N"))
        );
    }

    [Fact]
    public void A_copy_has_its_own_records_and_a_fresh_life_but_the_same_name_and_neighbours()
    {
        world.Assets.Load(Read("sound"));
        var fox = Find("Fox");
        fox.Age = 7;
        // Put in by code, so the copy has to take the habits as they are now and not as content
        // gave them. The target is the fox itself, to show that a reference to an asset is kept
        // and not turned towards the copy.
        fox.Habits[1] = new Hunt { Chance = 1, Target = fox };
        var copy = fox.Copy();
        Assert.Equal(("Fox", 1, 2), (copy.Name, copy.Age, copy.Habits.Count));
        Assert.Same(fox.Prey, copy.Prey);
        Assert.NotSame(fox.Habits[1], copy.Habits[1]);
        Assert.Same(fox, Assert.IsType<Hunt>(copy.Habits[1]).Target);
        Assert.NotSame(fox.Den!.Places, copy.Den!.Places);
        Assert.DoesNotContain(copy, world.Assets.All<Animal>());
    }

    /// <summary>
    /// The function answers for what content knows by name only. It makes Hoot; its null for Growl
    /// ends as the finding that there is no such Cry. Squeak needs no answer from it, as Cry has a
    /// static property for that.
    /// </summary>
    private static Content Read(string folder) =>
        Content.Read(Path.Combine(AppContext.BaseDirectory, "engine", "content", folder), [typeof(Animal).Assembly], static (type, name) =>
            type == typeof(Cry) && name == "Hoot" ? new Cry(name) : null
        );

    private Animal Find(string name) => world.Assets.Find<Animal>(name)!;
}
