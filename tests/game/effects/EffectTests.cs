/*
 * Checks the rules of single effects without playing whole battles: how amounts are gained,
 * capped, lowered and kept off, what the icon shows and how the texts read. Inherited helpers make
 * a beast, give it an effect and read the amount back. Shared supplies the effects of the content,
 * while a blank Effect is used where only the general rules of amounts matter. The world is
 * stepped before a result is read wherever an effect or a manager needs time to do its work.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

public sealed class EffectTests : BattleTest
{
    [Fact]
    public void Relief_purifies_and_is_less_each_time_while_affliction_stays()
    {
        // The beast begins at 50, so Relief 3 brings it to 47 and falls to 2. The second time both
        // effects act: 47 - 2 + 4 = 49, with Relief down to 1 and Affliction still at 4.
        var beast = NewBeast();
        TurnManager.Instance.SetTurn(TurnManager.Instance.PlayerTurn);
        Give(beast.Object, Shared.ReliefEffect, 3);
        beast.UnitEffects.OnEndTurnEffects();
        World.Step(200);
        Assert.Equal((47, 2), (beast.CurrentCorruption, Amount(beast.Object, Shared.ReliefEffect)));
        Give(beast.Object, Shared.AfflictionEffect, 4);
        beast.UnitEffects.OnEndTurnEffects();
        World.Step(200);
        Assert.Equal(
            (49, 1, 4),
            (beast.CurrentCorruption, Amount(beast.Object, Shared.ReliefEffect), Amount(beast.Object, Shared.AfflictionEffect))
        );
    }

    [Fact]
    public void Relief_is_seen_beside_affliction_until_one_of_them_is_gone()
    {
        // The handler has to be there before the beast gets its effects, because PlaceOf looks
        // their visuals up in it.
        var handler = Managers.Add<VFXHandler>();
        World.Step();
        var beast = NewBeast().Object;
        Give(beast, Shared.ReliefEffect, 3);
        Assert.Equal(0, PlaceOf(Shared.ReliefEffect));
        Give(beast, Shared.AfflictionEffect, 3);
        Assert.True(PlaceOf(Shared.AfflictionEffect) < 0 && PlaceOf(Shared.ReliefEffect) > 0);
        beast.Effects.RemoveEffect(Shared.AfflictionEffect, activateFeedback: false);
        Assert.Equal(0, PlaceOf(Shared.ReliefEffect));

        // A visual that stands alone is centred at 0; of two, Affliction goes to the negative side
        // and Relief to the positive. An effect without a visual would throw here instead of
        // giving a place.
        float PlaceOf(Effect effect) => handler.GetVFXInstanceFromVFXHolders(beast, effect)!.VFXInstance.Transform.Position.X;
    }

    /// <summary>Changes of an amount in turn, and what the icon shows in the end; none once the effect is gone.</summary>
    [Theory]
    [InlineData(0, "12", "12")]
    [InlineData(10, "12", "10")]
    [InlineData(10, "8 5 -3", "7")]
    [InlineData(0, "3 -5", null)]
    [InlineData(0, "100000000 -7 5", "∞")]
    [InlineData(0, "4 100000000", "∞")]
    [InlineData(0, "-2 4", "4")]
    [InlineData(0, "-2", " ")]
    public void An_icon_counts(int max, string changes, string? shown)
    {
        var beast = NewBeast();
        var effect = new Effect { MaxEffectAmount = max };
        // The first change is given even when it is negative, since there is nothing to decrease
        // yet; later negative ones go through DecreaseEffect as positive amounts. With a maximum
        // of 10, "8 5 -3" runs 8, 10, 7. A maximum of 0 sets no limit, as 12 stays 12, and an
        // infinite amount is not changed by what follows.
        foreach (var (index, change) in changes.Split(' ').Select(int.Parse).Index())
            if (change > 0 || index == 0)
                Give(beast.Object, effect, change);
            else
                beast.UnitEffects.DecreaseEffect(effect, -change, activateFeedback: false);
        // "3 -5" drops below zero and removes the effect, so there is no instance and null is
        // compared. A lone "-2" leaves the effect active with a blank icon.
        Assert.Equal(shown, beast.UnitEffects.IsEffectActiveGetEffectInstance(effect)?.EffectAmountText!.Text);
    }

    /// <summary>A mirror of another effect is raised by a difference. An effect without a number has none to lower.</summary>
    [Theory]
    [InlineData(5, -3, 2)]
    [InlineData(5, -2, 3)]
    [InlineData(5, -5, 0)]
    [InlineData(EffectsValues.NO_VALUE, EffectsValues.NO_VALUE, EffectsValues.NO_VALUE)]
    public void A_negative_gain_lowers_what_has_a_number(int amount, int gain, int expected)
    {
        var beast = NewBeast().Object;
        var effect = new Effect();
        Give(beast, effect, amount);
        // 5 with a gain of -3 leaves 2. NO_VALUE given to an effect that already has NO_VALUE is
        // not added or subtracted, so the amount stays what it was.
        Give(beast, effect, gain);
        Assert.Equal(expected, Amount(beast, effect));
    }

    /// <summary>
    /// The text has a blank, small letters and no "Effect" ending, and must still lead to the very
    /// same instance, not to an equal copy.
    /// </summary>
    [Fact]
    public void A_saved_name_finds_its_effect_without_regard_to_blanks_and_case() =>
        Assert.Same(Shared.RockPlateEffect, Shared.GetEffect("rock plate"));

    /// <summary>The player has a dodge of 90 and dodges a blow of 30.</summary>
    [Theory]
    [InlineData(0, false, 0, 60)]
    [InlineData(5, false, 0, 55)]
    [InlineData(5, true, 0, 30)]
    [InlineData(5, true, 50, 50)]
    public void Vacuum_wings_make_a_dodge_dearer_down_to_their_minimum(int extra, bool isDouble, int minimum, int left)
    {
        // The omen has to be in the list before the dodge is triggered. A dodge of 30 costs 30, or
        // 35 with the extra 5. Doubling takes 60 and leaves out the extra, so 90 falls to 30,
        // unless a minimum of 50 stops it there.
        ZaroveOmensHandler.Instance.VacuumWingsOmenActive.Add(
            new()
            {
                DecreaseDodgeAmount = extra,
                DecreaseDoubleDodgeAmount = isDouble,
                MinimumDodgeAmount = minimum,
            }
        );
        Give(Player, Shared.DodgeEffect, 90);
        Shared.DodgeEffect.DodgeTriggered(Player.Effects, 30, normalDodge: true);
        Assert.Equal(left, Amount(Player, Shared.DodgeEffect));
    }

    [Fact]
    public void An_achievement_without_content_is_never_met()
    {
        // Unlock is called first, so that only the lack of content can keep the answer false.
        var blank = new AchievementData();
        blank.Unlock();
        Assert.False(blank.IsUnlocked());
    }

    [Fact]
    public void Protection_keeps_one_effect_after_another_off()
    {
        var beast = NewBeast().Object;
        // Only an effect marked as negatable by Protection is kept off. The first curse is stopped
        // whole, all 3 of it, and uses up the single Protection; the second one lands.
        var curse = new Effect { NegatableByEffectEnum = ProtectionHollowSkinEnum.PROTECTION };
        Give(beast, Shared.ProtectionEffect, 1);
        Give(beast, curse, 3);
        Assert.Equal((0, 0), (Amount(beast, curse), Amount(beast, Shared.ProtectionEffect)));
        Give(beast, curse, 3);
        Assert.Equal(3, Amount(beast, curse));
    }

    /// <summary>
    /// NO_VALUE is written as X. The sentence about falling by 1 is left out when the amount is too
    /// large to count down, as with 10,001, or infinite.
    /// </summary>
    [Theory]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "AfflictionEffect", 3, "At the end of its turn, the bearer takes 3 corruption.")]
    [InlineData(
        LanguagesIndexes.ENGLISH_INDEX,
        "ReliefEffect",
        3,
        "At the end of its turn, the bearer takes 3 purification, then Relief falls by 1."
    )]
    [InlineData(
        LanguagesIndexes.ENGLISH_INDEX,
        "ReliefEffect",
        EffectsValues.NO_VALUE,
        "At the end of its turn, the bearer takes X purification, then Relief falls by 1."
    )]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "LightShieldEffect", 4, "Blocks 4 corruption until the start of your next turn.")]
    [InlineData(
        LanguagesIndexes.ENGLISH_INDEX,
        "DisorientedEffect",
        2,
        "The bearer’s dice that purify or corrupt get random values from 1 to 4. Disoriented falls by 1 each turn."
    )]
    [InlineData(
        LanguagesIndexes.ENGLISH_INDEX,
        "DisorientedEffect",
        10_001,
        "The bearer’s dice that purify or corrupt get random values from 1 to 4."
    )]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "BoostEffect", EffectsValues.INFINITY, "The bearer rolls a second die every turn.")]
    [InlineData(
        LanguagesIndexes.ENGLISH_INDEX,
        "SafeguardEffect",
        2,
        "At the start of your turn, the bearer gains 2 Light Shield, then Safeguard falls by 1."
    )]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "AgonyEffect", EffectsValues.NO_VALUE, "At the end of its turn, the bearer gains X Doom.")]
    [InlineData(
        LanguagesIndexes.ENGLISH_INDEX,
        "VengefulStabEffect",
        EffectsValues.NO_VALUE,
        "Every X times you purify this enemy, it uses its die at once."
    )]
    [InlineData(LanguagesIndexes.GERMAN_INDEX, "AfflictionEffect", 3, "Der Träger erhält 3 Verderbnis am Ende seines Zuges.")]
    [InlineData(LanguagesIndexes.JAPANESE_INDEX, "AfflictionEffect", 3, "自身のターン終了時、持ち主は穢れ3を受ける。")]
    public void Effects_say_what_they_do_now(int language, string name, int amount, string description)
    {
        // The language is selected before the manager is added, and the steps give the manager
        // time to load its texts before one is asked for.
        World.Get<LocalizationSettings>().Select(language);
        new SceneObject("Texts").Add<LocalizationManager>();
        World.Step(3);
        Assert.Equal(description, World.Assets.Find<Effect>(name)!.GetEffectDescription(amount, null));
    }

    [Theory]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "AfflictionAction", "At the end of its turn, the bearer takes 3 corruption.")]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "PlayerSelfAfflictionAction", "At the end of your turn, you take 3 corruption.")]
    [InlineData(LanguagesIndexes.GERMAN_INDEX, "EnemyAfflictionAction", "Du erhältst 3 Verderbnis am Ende deines Zuges.")]
    public void What_only_the_player_can_get_is_explained_to_the_player(int language, string name, string explanation)
    {
        World.Get<LocalizationSettings>().Select(language);
        new SceneObject("Texts").Add<LocalizationManager>();
        World.Step(3);
        var action = World.Assets.Find<BattleAction>(name)!;
        // The explanation of the effect is the last line of the action's description. It speaks of
        // "the bearer" when anyone can be the target, and of "you" when the action can reach only
        // the player.
        Assert.EndsWith("\n" + explanation, action.BaseBattleActionData!.GetActionDescription(new(action, 3)));
    }
}
