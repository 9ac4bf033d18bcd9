/*
 * Rolls for a dodge and carries out what follows from it. CheckDodge makes the roll and passes a
 * success to DodgeTriggered, which can also be called directly for a dodge that needs no roll.
 * Decrease then takes the price from the unit's amount of this effect.
 */
namespace Ondrel;

/// <summary>The chance, in percent, that a blow misses. Every dodge costs as much of it as the blow was worth.</summary>
public sealed class DodgeEffect : Effect
{
    /// <summary>What a blessing leaves the player at least.</summary>
    public int MinimumDodgeAmountOnZarove { get; init; }

    /// <summary>For dodging again and again without being hit.</summary>
    public AchievementData CantTouchThisAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    public bool CheckDodge(int chanceAmount, UnitEffects unitEffects, bool normalDodge, int corruptionAmount, SceneObject? source)
    {
        if (!RandomUtilities.RandomChance(chanceAmount))
            return false;
        // Called for its feedback alone; the answer is dropped.
        if (normalDodge)
            unitEffects.IsEffectActive(this, activateFeedback: true);
        DodgeTriggered(unitEffects, corruptionAmount, normalDodge, source);
        return true;
    }

    /// <summary>Everything that follows when a blow has missed.</summary>
    public void DodgeTriggered(UnitEffects unitEffects, int corruptionAmount, bool normalDodge, SceneObject? source)
    {
        var owner = unitEffects.Object;
        var isPlayer = BattleHandler.Instance.IsSourcePlayer(owner);
        if (isPlayer)
            CountDodge(owner);
        ShowActivation(owner, 2);
        // Only a normal dodge pays, and only the player, with the Apian Lamp omen active, has a
        // minimum to keep.
        if (normalDodge)
            Decrease(
                unitEffects,
                corruptionAmount,
                isPlayer && ZaroveOmensHandler.Instance.ApianLampOmenDataActive ? MinimumDodgeAmountOnZarove : 0
            );
        // Reached by dodges that cost nothing too, as are the omens below.
        unitEffects.IsEffectActiveWithActivation(PlayerEffectsList.Instance.HurricaneActiveEffect, activateFeedback: false);
        ZaroveOmensHandler.Instance.ActivateOnDodgeOmen(owner);
    }

    private void Decrease(UnitEffects unitEffects, int amount, int minimum)
    {
        // With 30 held, a blow of 40 and a minimum of 10, 20 is taken. With 8 held the result is
        // -2, and the test below keeps it from reaching DecreaseEffect.
        amount = Math.Min(amount, unitEffects.IsEffectActiveGetAmount(this) - minimum);
        if (amount > 0)
            unitEffects.DecreaseEffect(this, amount, activateFeedback: true);
    }

    private void CountDodge(SceneObject player)
    {
        // The count rises before it is compared, so a goal of 3 is met on the third dodge. Once
        // the achievement is unlocked, the count no longer moves.
        if (
            !CantTouchThisAchievementData.IsUnlocked()
            && ++PlayerDiceHolder.Instance.DodgeInARowAmount >= CantTouchThisAchievementData.AchievementVariableAmount
        )
            CantTouchThisAchievementData.Unlock();
        var sprite = player.Get<SpriteControl>()!;
        // A defeated player must not return to idle, so the dodge is followed by the damage
        // animation, which stays.
        if (player.Corruption.IsDefeated())
            sprite.PlayAnimationForced(AnimationType.Dodge, AnimationChangeType.StayInTheNewAnimationNotLooping, () =>
                sprite.PlayAnimationForced(AnimationType.ReceiveDamage, AnimationChangeType.StayInTheNewAnimationNotLooping)
            );
        else
            sprite.PlayAnimationForced(AnimationType.Dodge, AnimationChangeType.ReturnToIdleAnimation);
    }
}
