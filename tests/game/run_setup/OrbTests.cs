using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class OrbTests
{
    private static string? OrbInStar => Constellation.Own.StarAbilityReference.Value?.Name;

    [Fact]
    public void Two_steps_back_wake_the_knowledge_orb_and_then_the_karmic_one()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(20);
        battle.Cast("RetrogradeAction", 2);
        Assert.Equal("KarmicOrb", OrbInStar);
        Assert.Equal(3, battle.Amount(battle.Player, "AstriumEffect"));
        Assert.Equal(1, battle.Amount(battle.Player, "KarmaEffect"));
        Assert.Equal(17, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void No_orb_acts_after_the_last_enemy_is_purified()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(3);
        battle.Cast("RetrogradeAction", 4);
        Assert.True(battle.IsWon);
        Assert.Equal("KarmicOrb", OrbInStar);
    }

    [Fact]
    public void A_battle_begins_with_the_first_orb_and_wakes_none_on_the_way()
    {
        using var battle = Arena.With("Duzuv").Holding("AquarianOrbsOmenData").AgainstDummy(20);
        Constellation.Own.ActiveStarIndexIntReference.SetValue(2);
        Assert.Equal(0, battle.Amount(battle.Player, "AstriumEffect"));
        Assert.Equal(0, DuzuvZizadudav.Instance.ActiveStarIndex);
        Assert.Equal(20, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void A_sacrament_turns_the_devotion_orb_on_the_player_once()
    {
        using var battle = Arena.With("Duzuv");
        battle
            .Give(battle.Player, "ProtectiveSacramentEffect", 2)
            .Give(battle.Player, "VowReinforcementEffect", 1)
            .Cast("MoveOrbsAction", 1);
        Assert.Equal(6, battle.Amount(battle.Player, "LightShieldEffect"));
        Assert.Equal(6, PlayerDiceHolder.Instance.GoddessVerdictAmount);
        Assert.Equal(0, battle.Amount(battle.Player, "ProtectiveSacramentEffect"));
    }

    [Fact]
    public void A_catalyst_can_set_astrium_off_again()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(20);
        battle.Give(battle.Player, "CatalystEffect", 3).Cast("GainAstriumAction", 17, on: battle.Player);
        Assert.Equal(10, battle.Enemy.Corruption.CurrentCorruption);
        Assert.Equal(3, battle.Amount(battle.Player, "AstriumEffect"));
    }

    [Fact]
    public void Karma_pays_all_its_debts_and_guilt_calls_in_the_rest()
    {
        using var battle = Arena.With("Duzuv").Corrupted(0, of: 20);
        battle.Give(battle.Player, "KarmaEffect", 11);
        Assert.Equal((4, 3), (battle.Player.Corruption.CurrentCorruption, battle.Amount(battle.Player, "KarmaEffect")));
        battle.Give(battle.Player, "GuiltEffect", 1);
        Assert.Equal((6, 0), (battle.Player.Corruption.CurrentCorruption, battle.Amount(battle.Player, "KarmaEffect")));
    }
}
