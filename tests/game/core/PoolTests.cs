/*
 * Checks the object pool through its life: AddPool registers a template under its name, GetObject
 * hands out a stored object or makes one, and StoreObject switches it off and puts it back. Take
 * draws on the Spark pool, so AddPool(Spark) has to come before it. Witness records what an object
 * knows of itself at the moment it is activated.
 */
using System.Collections;
using System.Numerics;

namespace Ondrel.Tests;

public sealed class PoolTests : GameTest
{
    private static readonly Template Spark = new("Spark", thing => thing.Add<Actor>()) { Scale = new(.5f) };

    [Fact]
    public void What_is_stored_first_is_taken_first()
    {
        Assert.Null(Pool.GetObject("Spark"));
        Pool.AddPool(Spark);
        var first = Take();
        var second = Take();
        Assert.NotSame(first, second);
        // Second goes in first and comes out first: the pool is a queue, not a stack.
        Pool.StoreObject(second);
        Pool.StoreObject(first);
        Pool.StoreObject(first);
        Assert.Equal([second, first], [Take(), Take()]);
        Pool.AddPool(Spark);
        Assert.EndsWith("Object pool already exists: Spark", Assert.Single(Lines));
    }

    [Fact]
    public void Storing_ends_routines_and_subscriptions_and_taking_again_subscribes_once()
    {
        var onFlash = new VoidEvent();
        var flashes = 0;
        var ended = 0;
        Pool.AddPool(new Template("Flash", thing => thing.When(onFlash, () => flashes++).Add<Actor>()));
        var taken = Pool.GetObject("Flash")!;
        taken.Get<Actor>()!.Run(Forever());
        onFlash.Raise();
        Pool.StoreObject(taken);
        // Storing disposes the routine, which runs its finally block. That needs a routine already
        // waiting inside its try, so Run must have started it at once, with no step between. The
        // next raise meets a stored object and counts for nothing; after the second taking one
        // raise adds 1, not 2.
        Assert.Equal((1, 1), (flashes, ended));
        onFlash.Raise();
        Assert.Same(taken, Pool.GetObject("Flash"));
        onFlash.Raise();
        Assert.Equal((2, 1), (flashes, ended));

        IEnumerator Forever()
        {
            try
            {
                while (true)
                    yield return null;
            }
            finally
            {
                ended++;
            }
        }
    }

    /// <summary>
    /// The key may stand anywhere in the name, but its case matters: HitBig(Clone) holds both keys
    /// and goes to the longer, while hit holds neither and stays active without a parent.
    /// </summary>
    [Theory]
    [InlineData("HitBig", "HitBig")]
    [InlineData("Hit", "Hit")]
    [InlineData("HitBig(Clone)", "HitBig")]
    [InlineData("A Hit by name", "Hit")]
    [InlineData("hit", null)]
    public void An_object_goes_to_the_pool_with_the_longest_key_in_its_name(string name, string? pool)
    {
        Pool.AddPool([new("Hit", _ => { }), new("HitBig", _ => { })]);
        var thing = new SceneObject(name);
        Pool.StoreObject(thing);
        Assert.Equal(pool is null ? null : pool + "Pool", thing.Parent?.Name);
        Assert.Equal(pool is null, thing.IsActive);
    }

    [Fact]
    public void A_taken_object_is_in_its_place_before_it_wakes()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.LocalScale = new(2);
        parent.Transform.LocalPosition = new(3, 0, 0);
        Pool.AddPool(new Template("Witness", thing => thing.Add<Witness>()) { Scale = new(.5f) });
        var taken = Pool.GetObject("Witness", parent)!;
        // Seen is written during activation, so a name or position set only afterwards would be
        // missed. The local scale stays the template's .5 although the parent is scaled by 2.
        Assert.Equal(("Witness", new Vector3(3, 0, 0)), taken.Get<Witness>()!.Seen);
        Assert.Equal(new Vector3(.5f), taken.Transform.LocalScale);
        Pool.StoreObject(taken);
        Assert.Equal(("Witness", new Vector3(1, 2, 0)), Pool.GetObject("Witness", new Vector3(1, 2, 0))!.Get<Witness>()!.Seen);
    }

    /// <summary>Known and relied on: the first caller's time counts, whoever holds the object by then.</summary>
    [Fact]
    public void An_object_goes_back_when_its_time_is_up()
    {
        Pool.AddPool(Spark);
        // The .1 seconds are 6 steps: 3 pass, the object is stored and taken again without a time,
        // and 3 more switch it off under its new holder.
        var taken = Pool.GetObject("Spark", returnTime: .1f)!;
        World.Step(3);
        Pool.StoreObject(taken);
        Assert.Same(taken, Take());
        World.Step(2);
        Assert.True(taken.IsActive);
        World.Step();
        Assert.False(taken.IsActive);
    }

    [Fact]
    public void What_is_gone_is_neither_stored_nor_given_out()
    {
        var table = new SceneObject("Table");
        Pool.AddPool(Spark, table);
        var kept = Take();
        var stored = Take();
        var gone = Take();
        Assert.Same(table, kept.Parent);
        kept.SetParent(null);
        Pool.StoreObject(stored);
        gone.DestroyNow();
        Pool.StoreObject(gone);
        Pool.StoreObject(null);
        // The stored object doesn't go down with the table, as the next taking shows.
        table.DestroyNow();
        Assert.Same(stored, Take());
        Assert.True(stored.IsActive);
        Pool.StoreObject(stored);
        // Clearing destroys what lies in the pools, not what has been handed out, and the key is
        // forgotten as well.
        Pool.ClearAllPools();
        Assert.Equal((true, false), (stored.IsDestroyed, kept.IsDestroyed));
        Assert.Null(Pool.GetObject("Spark"));
    }

    private SceneObject Take() => Pool.GetObject("Spark")!;

    private sealed class Witness : Component
    {
        public (string, Vector3) Seen { get; private set; }

        protected override void OnActivated() => Seen = (Object.Name, Transform.Position);
    }
}
