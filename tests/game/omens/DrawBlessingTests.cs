using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Blessings that step into the draw.</summary>
public sealed class DrawBlessingTests
{
    [Theory]
    [InlineData(true, 14)]
    [InlineData(false, 20)]
    public void The_aurora_holds_every_draw_until_it_is_answered_and_its_reroll_counts_as_one(bool rerolls, int left)
    {
        using var battle = Arena.With("Vevuvu").Holding("BottledAurora", "SpinningTop").AgainstDummy(20);
        battle.Give(battle.Player, "PlayerBoostEffect", 1);
        var panel = BottledAuroraBot.Panel!;
        Press(panel.HideButton);
        Assert.True(panel.IsPutAside);
        Press(panel.UnhideButton);
        Press(rerolls ? panel.RerollButton : panel.CancelButton);
        Assert.True(BattleBot.IsFree);
        Assert.Equal((5, 0), (battle.Hand.Count, battle.Amount(battle.Player, "PlayerBoostEffect")));
        Assert.Equal(left, battle.Enemy.Corruption.CurrentCorruption);

        battle.Cast("Draw", 1);
        Assert.False(panel.IsAsking);
        battle.EndTurn();
        Assert.True(panel.IsAsking);

        void Press(Button button) => battle.Play(gestures => BottledAuroraBot.Press(gestures, button)).Do(static () => { });
    }

    [Fact]
    public void The_sextant_takes_the_risky_dice_for_the_first_hand_only()
    {
        using var battle = Arena.With("Vevuvu").Holding("SingularitySextant");
        battle.Carrying(DieOf(battle, DiceTier.Risky), 4).Carrying(DieOf(battle, DiceTier.Safe), 30);
        Assert.Equal(4, Count(battle, DiceTier.Risky));
        Assert.False(MiscOmensHandler.Instance.IsSingularitySextantActiveActivateAction());
    }

    [Fact]
    public void The_sages_card_adds_a_die_for_each_hex_to_the_throw_that_is_under_way()
    {
        using var battle = Arena.With("Vevuvu").Holding("SagesCard");
        battle.Carrying("WoundDie", 4).Carrying(DieOf(battle, DiceTier.Balanced), 8);
        var hexes = battle.Hand.Count - Count(battle, DiceTier.Balanced);
        Assert.NotEqual(0, hexes);
        Assert.Equal(5 + hexes, battle.Hand.Count);
        Assert.False(GameStateManager.Instance.DrawDiceState.SagesCardBlessingTriggered);
    }

    private static string DieOf(Arena battle, string tier) =>
        battle.World.Assets.All<PlayerDice>().First(die => die.DiceTier.Name == tier).Name;

    private static int Count(Arena battle, string tier) => battle.Hand.Count(die => die.Dice.DiceTier.Name == tier);
}
