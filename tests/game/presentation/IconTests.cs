using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>
/// Compares icons at the smallest size at which they are seen. The least difference of each kind was found by looking:
/// those that came nearer could hardly be told apart.
/// </summary>
public sealed class IconTests : WholeGameTest
{
    /// <summary>They do what another action of the same name does, and share its icon.</summary>
    private static readonly string[] Doubles =
    [
        "EnemyAfflictionAction",
        "EnemyHollowSkinAction",
        "EnemySelfCorruptAction",
        "EnemySelfShrinkAction",
        "MandatoryConfuseAction",
        "RushAreaPurifyAction",
    ];

    /// <summary>All that dice, virtues and the extra attacks of enemies can show.</summary>
    private IEnumerable<BattleAction> Faces =>
        world
            .Assets.All<Dice>()
            .SelectMany(static die => die.GetDiceFaces())
            .Concat<ActionFace>(world.Assets.All<Character>().SelectMany(static character => character.CharacterRunes.DefaultRunes))
            .Concat(
                world
                    .Assets.All<RandomVirtuesPool>()
                    .SelectMany(static pool => pool.RandomVirtuesPoolCharacter)
                    .SelectMany(static entry => entry.DailyRunVirtuesPoolSlotIndexes)
                    .SelectMany(static slot => slot.RandomVirtuesRunes)
                    .Select(static candidate => candidate.Rune)
            )
            .SelectMany(static face => new[] { face.BattleAction, face.SecondBattleAction })
            .Concat(
                world
                    .Assets.All<CorruptedAnimalData>()
                    .SelectMany(static enemy => enemy.OverCorruptionActionList)
                    .Select(static extra => extra.BattleAction)
            )
            .OfType<BattleAction>()
            .Distinct();

    [Fact]
    public void No_two_effects_look_alike() =>
        ExpectApart(
            world.Assets.All<Effect>().Select(static effect => (effect.Name, effect.EffectSprite)),
            IconSheet.SmallestEffect,
            least: .07
        );

    [Fact]
    public void No_two_faces_look_alike() =>
        ExpectApart(
            Faces.Where(static action => !Doubles.Contains(action.Name)).Select(static action => (action.Name, action.BattleActionSprite)),
            IconSheet.SmallestFace,
            least: .1
        );

    [Fact]
    public void No_two_blessings_look_alike() =>
        ExpectApart(
            world.Assets.All<OmenData>().Select(static omen => (omen.OmenID, omen.OmenSprite)),
            IconSheet.SmallestBlessing,
            least: .118
        );

    private static void ExpectApart(IEnumerable<(string Name, Sprite? Icon)> things, int size, double least)
    {
        var seen = things
            .Where(static thing => thing.Icon is not null)
            .AsParallel()
            .Select(thing => (thing.Name, Look: See(thing.Icon!, size)))
            .ToList();
        Assert.True(seen.Count > 100);
        Expect.None(
            from pair in seen.SelectMany((one, index) => seen.Skip(index + 1).Select(other => (one, other)))
            let difference = Difference(pair.one.Look, pair.other.Look)
            where difference < least
            orderby difference
            select $"{pair.one.Name} and {pair.other.Name} ({difference:0.000})"
        );
    }

    /// <summary>As an eye that can't tell red from green: one tone of both, and blue. Around the icon lies grey.</summary>
    private static float[] See(Sprite icon, int size)
    {
        var pixels = Gallery.Shared.Picture(icon.Name).Paint(Gallery.Shared, size / icon.Size.X, out var width, out var height);
        Assert.Equal((size, size), (width, height));
        return
        [
            .. pixels
                .Chunk(4)
                .SelectMany(static pixel =>
                {
                    var grey = (255 - pixel[3]) / 2f;
                    return new[] { .35f * pixel[0] + .65f * pixel[1] + grey, pixel[2] + grey };
                }),
        ];
    }

    /// <summary>From 0 to 1, which is black against white.</summary>
    private static double Difference(float[] one, float[] other)
    {
        var sum = 0f;
        for (var i = 0; i < one.Length; i++)
            sum += (one[i] - other[i]) * (one[i] - other[i]);
        return Math.Sqrt(sum / one.Length) / 255;
    }
}
