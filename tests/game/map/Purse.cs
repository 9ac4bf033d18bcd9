/*
 * Takes a snapshot of the player's belongings from the live singletons and subtracts two of them
 * to get a change. Purses compare by value and counts default to 0, so an expected change names
 * just what differs.
 */
namespace Ondrel.Tests;

/// <summary>What the player owns, as far as events trade in it.</summary>
internal readonly record struct Purse(
    int Shards = 0,
    int Hearts = 0,
    int Dice = 0,
    int Blessings = 0,
    int Sentinels = 0,
    int Levels = 0,
    int Faces = 0,
    int Effects = 0
)
{
    public static Purse Now
    {
        get
        {
            var player = PlayerData.Instance;
            var sentinels = CurrentCompanions.Instance.RuntimeCompanions;
            // Arguments go by position and the parameters are all ints, so a swapped pair would
            // still compile.
            return new(
                player.CurrentGold,
                player.CurrentPlayerHearts,
                NodeTest.Dice,
                NodeTest.Blessings,
                sentinels.Count,
                sentinels.Sum(static sentinel => sentinel.CompanionLevel),
                player.DiceFacesForgedAmount,
                sentinels.Sum(static sentinel => sentinel.StartingEffectsAdded.Count)
            );
        }
    }

    /// <summary>
    /// Later minus earlier: 2 hearts after 3 give -1.
    /// </summary>
    public static Purse operator -(Purse a, Purse b) =>
        new(
            a.Shards - b.Shards,
            a.Hearts - b.Hearts,
            a.Dice - b.Dice,
            a.Blessings - b.Blessings,
            a.Sentinels - b.Sentinels,
            a.Levels - b.Levels,
            a.Faces - b.Faces,
            a.Effects - b.Effects
        );
}
