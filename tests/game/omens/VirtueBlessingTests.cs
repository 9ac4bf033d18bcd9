/*
 * Checks that blessings which add, replace or shuffle virtues give the row back as it was. The
 * constructor's Arena starts with two virtues, and the tests change the meter, shuffle it and
 * compare Shown, the row as text, with an expected row. Most end by removing the blessing and
 * expecting Own, because a blessing has to undo its own change and nothing else.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Blessings that change the virtues on the meter.</summary>
public sealed class VirtueBlessingTests : IDisposable
{
    /// <summary>
    /// One entry for each of the seven slots, written as Shown writes them: the action's name
    /// without its suffix and the value, or a dash for an empty slot.
    /// </summary>
    private const string Own = "Reroll1 - Draw2 - - - -";

    /// <summary>
    /// The test framework makes a new instance of the class for each test, so this battle is not
    /// shared.
    /// </summary>
    private readonly Arena battle = Arena.With("Vevuvu").WithVirtue(0, "Reroll", 1).WithVirtue(2, "Draw", 2);

    private static RunesPanelInitializer Meter => RunesPanelInitializer.Instance;

    private static string Shown =>
        string.Join(
            ' ',
            Meter.RuneInstances.Select(static virtue =>
                virtue is null ? "-" : virtue.Rune.BattleAction!.Name.Replace("Action", "") + virtue.Rune.ActionValue
            )
        );

    public void Dispose() => battle.Dispose();

    [Fact]
    public void The_oracle_who_lends_a_virtue_undoes_a_shuffle_on_the_meter_too()
    {
        var lender = AssetsReference.Asset<DeepnessPresenceEffect>(nameof(DeepnessPresenceEffect));
        battle.AgainstDummy().Do(static () => Meter.ShuffleVirtues());
        // The shuffle must really have moved something, or the check of the order below would
        // prove nothing.
        Assert.NotEqual(Own, Shown);
        battle.Give(battle.Enemy, lender.Name, EffectsValues.NO_VALUE);
        Assert.Equal(
            ["1", $"{lender.RuneActionValue}", "2"],
            Meter.Virtues.Select(static virtue => virtue.ActionFaceInstance2D.ActionValue.Text)
        );
    }

    [Fact]
    public void A_twisted_scroll_has_shuffled_the_virtues_when_the_battle_begins_and_gives_them_back_when_it_is_lost()
    {
        battle.Holding("TwistedScroll").AgainstDummy().Do(static () => Assert.NotEqual(Own, Shown));
        battle.Do(LoseOldest);
        Assert.Equal(Own, Shown);
    }

    /// <summary>
    /// An added virtue takes the free slot nearest the front with MostRight and the last slot
    /// without it. If a virtue is lost as well, its slot is free first and is taken at once, so
    /// Draw1 stands where Reroll1 was.
    /// </summary>
    [Theory]
    [InlineData(NewRuneType.AddRune, true, false, "Reroll1 Draw1 Draw2 - - - -")]
    [InlineData(NewRuneType.AddRune, false, false, "Reroll1 - Draw2 - - - Draw1")]
    [InlineData(NewRuneType.AddRune, true, true, "Draw1 - Draw2 - - - -")]
    [InlineData(NewRuneType.ReplaceSpecificRune, true, false, "Draw1 - Draw2 - - - -")]
    [InlineData(NewRuneType.ReplaceAllRunes, true, false, "Draw1 - Draw1 - - - -")]
    public void A_change_undoes_a_shuffle_and_is_taken_back_with_its_blessing(NewRuneType type, bool mostRight, bool loses, string changed)
    {
        battle.Do(static () => Meter.ShuffleVirtues());
        OnNewRuneOmenData omen = new()
        {
            NewRuneType = type,
            MostRight = mostRight,
            LoseRune = loses,
            SpecificRuneBattleAction = AssetsReference.Asset<BattleAction>("RerollAction"),
            BattleAction = AssetsReference.Asset<BattleAction>("DrawAction"),
            ActionValue = 1,
        };
        battle.Do(() => omen.Initialize(null));
        Assert.Equal(changed, Shown);
        // A second shuffle comes between the change and the loss, so taking back must also work on
        // a row that has moved.
        battle.Do(Meter.ShuffleVirtues).Do(omen.OmenRemoved);
        Assert.Equal(Own, Shown);
    }

    /// <summary>
    /// Both blessings may have touched the same slots. When the older goes, the row must not return
    /// to what it first found but to what the younger would have made of the player's own virtues.
    /// </summary>
    [Theory]
    [InlineData("LastBeacon", "BookOfOneWord", "Purify4 - Purify4 - - - -")]
    [InlineData("BookOfOneWord", "LastBeacon", "Reroll1 - Draw2 - - - AreaPurify5")]
    [InlineData("BarteredSpoon", "UncannyCandle", "Reroll1 PlayerSelfLightShield8 Draw2 - - - -")]
    public void Losing_the_older_of_two_blessings_leaves_the_row_as_the_other_alone_makes_it(string older, string other, string left)
    {
        battle.Holding(older, other).Do(static () => Meter.ShuffleVirtues()).Do(LoseOldest);
        Assert.Equal(left, Shown);
        battle.Do(LoseOldest);
        Assert.Equal(Own, Shown);
    }

    /// <summary>
    /// Slot 0 is emptied by hand before the cubes are initialized again and removed. Reroll1 must
    /// stay gone, so what was remembered the first time may not be put back.
    /// </summary>
    [Fact]
    public void A_blessing_that_found_no_slot_brings_back_no_virtue_of_an_earlier_run()
    {
        battle.Holding("TwinCubes").Do(static () => Meter.ReplaceRuneWithNewRune(null, 0, 0, dontModifyNonShuffledRunes: false));
        var cubes = PlayerCurrentOmens.Instance.RuntimeOmens[0].OmenData;
        battle.Do(() => cubes.Initialize(null)).Do(cubes.OmenRemoved);
        Assert.Equal("- - Draw2 - - - -", Shown);
    }

    private static void LoseOldest() => OmenChannels.Current.OnDestroyOmen.Raise(PlayerCurrentOmens.Instance.RuntimeOmens[0].OmenData);
}
