/*
 * Guards that worlds are independent of each other and repeatable. One test searches the static
 * fields of the game's assemblies by reflection and lets IsFixed judge their types. Another plays
 * the same seed on two threads and a different one on a third, and compares what Play and Throw
 * tell of the end. A last one follows the closing of the window.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;

namespace Ondrel.Tests;

public sealed class WorldTests
{
    /// <summary>The thread's world, and what is filled once and only read from then on.</summary>
    private static readonly string[] Known = ["World.current", "Content.None", "Node.None"];

    /// <summary>Else two games in one process would notice each other.</summary>
    [Fact]
    public void Nothing_static_changes()
    {
        // Constants are left out, and a readonly field passes if its type is fixed. The name of an
        // automatic property's field is trimmed, so that "<None>k__BackingField" in Content
        // becomes "Content.None" and can be matched with Known.
        var changing =
            from type in new[] { typeof(World).Assembly, typeof(PoolHandler).Assembly }.SelectMany(assembly => assembly.GetTypes())
            where !type.FullName!.Contains('<')
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsLiteral && !(field.IsInitOnly && IsFixed(field.FieldType, []))
            select $"{type.Name}.{field.Name.Replace("<", "").Replace(">k__BackingField", "")}";
        Assert.Empty(changing.Except(Known));
    }

    [Fact]
    public void Two_worlds_on_two_threads_end_alike_while_a_third_plays_something_else()
    {
        // Each thread writes only its own slot, and the slots are read after all have been joined.
        // Threads 0 and 1 play seed 7, thread 2 plays 99.
        var results = new (string State, int Seed)[3];
        Thread[] threads =
        [
            .. Enumerable.Range(0, 3).Select(i => new Thread(() => results[i] = (Play(i == 2 ? 99 : 7) + Throw(i == 2 ? 99 : 7), i))),
        ];
        foreach (var thread in threads)
            thread.Start();
        foreach (var thread in threads)
            thread.Join();
        Assert.Equal(results[0].State, results[1].State);
        Assert.NotEqual(results[0].State, results[2].State);
    }

    [Fact]
    public void The_title_says_goodbye_before_the_window_closes()
    {
        using var world = Game.NewWorld(1);
        world.Scenes.Load("MainMenu");
        world.Step(120);
        world.AskToClose();
        world.Step(10);
        // The world must live on for at least 10 steps after the request and be over after 30.
        Assert.False(world.HasEnded);
        world.Step(20);
        Assert.True(world.HasEnded);
    }

    /// <summary>Six dice tumble against each other.</summary>
    private static string Throw(int seed)
    {
        using var dice = new DiceThrow(6, seed).Run();
        return string.Join(' ', dice.Dice.Select(die => $"{die.Transform.Position}{die.Transform.Rotation}"));
    }

    /// <summary>Sparks fly about, shake, fade and go back to their pool, all by chance.</summary>
    private static string Play(int seed)
    {
        using var world = new World(seed);
        var pool = new SceneObject("Pool").Add<PoolHandler>();
        var host = new SceneObject("Host").Add<RoutineHost>();
        var onLanded = new IntReference();
        var landed = 0;
        host.Object.When(onLanded, count => landed += count);
        pool.AddPool(new Template("Spark", thing => thing.Add<SpriteRenderer>()));
        host.Run(Throw());
        world.Step(600);
        // The states of the random generators are part of the result, so a run that drew
        // differently is noticed even where the objects end up alike.
        return $"{landed} {world.Random.Seeded.State} {world.Random.Free.State} {world.Random.Looks.State} "
            + string.Join(' ', world.Scenes.Active.Objects.Select(thing => $"{thing.Name}{thing.Transform.Position}"));

        IEnumerator Throw()
        {
            // This never ends by itself; the 600 steps of the caller bound it. At 60 steps a
            // second and pauses of .05 to .2 seconds, that makes roughly 50 to 200 sparks.
            while (true)
            {
                var spark = pool.GetObject("Spark", returnTime: RandomUtilities.RandomInt(1, 4))!;
                var target = new Vector3(RandomUtilities.RandomFloatWithSeed(-5, 5), 0, 0);
                host.Run(spark.Get<SpriteRenderer>()!.FadeSprite(0, 1));
                RoutineUtility.ShakeRoutine(host, host.Transform);
                host.Run(
                    RoutineUtility.MoveRoutineWithArc(.5f, RoutineUtility.LinearCurve(), null, spark.Transform, default, target, 2, () =>
                        onLanded.ChangeAmount(1)
                    )
                );
                yield return Wait.Seconds(RandomUtilities.RandomFloatWithSeed(.05f, .2f));
            }
        }
    }

    /// <summary>
    /// Nothing in it can be replaced, added or taken away. A concurrent dictionary passes: it remembers what is the same
    /// in every world.
    /// </summary>
    private static bool IsFixed(Type type, HashSet<Type> seen)
    {
        // A type that has been seen counts as fixed, which ends the recursion where types refer to
        // each other. This hides nothing, since the first type that isn't fixed already makes the
        // whole answer false.
        if (!seen.Add(type) || type.IsPrimitive || type.IsEnum || type.IsPointer)
            return true;
        // An array is judged by the type of its elements alone, so string[] passes.
        if (type.IsArray)
            return IsFixed(type.GetElementType()!, seen);
        // IReadOnlyList passes as an interface, List and HashSet fail. The type arguments aren't
        // looked at.
        if (type.Namespace is "System.Collections.Generic" or "System.Collections.Concurrent")
            return type.IsInterface || type.Name == "ConcurrentDictionary`2";
        if (type.Namespace!.StartsWith("System"))
            return type != typeof(System.Text.StringBuilder);
        // The fields of a struct needn't be readonly themselves, because the readonly field that
        // holds the struct already protects them. Those of a class must be.
        return type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .All(field => (field.IsInitOnly || type.IsValueType) && IsFixed(field.FieldType, seen));
    }
}
