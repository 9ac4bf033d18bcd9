namespace Ondrel;

/// <summary>The chance, in percent, that a blow misses. Every dodge costs as much of it as the blow was worth.</summary>
public sealed class DodgeEffect : Effect
{
    /// <summary>What the description names as the cost of a dodge; zero to say that it costs the corruption dodged.</summary>
    public int DecreaseDodgeAmount { get; init; }

    public ThunderingRiposteEffect? ThunderingRiposteEffect { get; init; }

    /// <summary>Each of these that the unit carries gives it something for every dodge.</summary>
    public IReadOnlyList<DodgeIncreaseOtherEffectsEffect> DodgeIncreaseOtherEffectsEffects { get; init; } = [];

    /// <summary>What a blessing leaves the player at least.</summary>
    public int MinimumDodgeAmountOnZarove { get; init; }

    /// <summary>For dodging again and again without being hit.</summary>
    public AchievementData CantTouchThisAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    /// <param name="normalDodge">The chance is this effect's own, which then pays for the dodge.</param>
    /// <param name="corruptionAmount">What the blow would have been worth.</param>
    public bool CheckDodge(int chanceAmount, UnitEffects unitEffects, bool normalDodge, int corruptionAmount)
    {
        if (!RandomUtilities.RandomChance(chanceAmount))
            return false;
        if (normalDodge)
            unitEffects.ShowEffect(this);
        DodgeTriggered(unitEffects, corruptionAmount, normalDodge);
        return true;
    }

    /// <summary>Everything that follows when a blow has missed.</summary>
    public void DodgeTriggered(UnitEffects unitEffects, int corruptionAmount, bool normalDodge)
    {
        var owner = unitEffects.Object;
        var isPlayer = BattleHandler.Instance.IsSourcePlayer(owner);
        if (isPlayer)
        {
            CountDodge();
            LeapAside(owner);
        }
        ShowDodge(owner, isPlayer);
        if (normalDodge)
            Lower(unitEffects, isPlayer ? GetPlayersPrice(corruptionAmount) : corruptionAmount);
        unitEffects.IsEffectActiveWithActivation(PlayerEffectsList.Instance.HurricaneActiveEffect);
        ZaroveOmensHandler.Instance.OnDodgeOmenActions.Call(owner);
        if (ThunderingRiposteEffect is { } riposte && unitEffects.IsEffectActive(riposte))
            riposte.ActivateThunderingRiposte(unitEffects.IsEffectActiveGetAmount(riposte), owner, corruptionAmount);
        foreach (var effect in DodgeIncreaseOtherEffectsEffects)
            unitEffects.IsEffectActiveWithActivation(effect);
    }

    /// <summary>Takes only what blessings don't keep for the player.</summary>
    public void Lower(UnitEffects unitEffects, int amount)
    {
        var kept = BattleHandler.Instance.IsSourcePlayer(unitEffects.Object) ? GetPlayersLeast() : 0;
        amount = Math.Min(amount, unitEffects.IsEffectActiveGetAmount(this) - kept);
        if (amount > 0)
            unitEffects.DecreaseEffect(this, amount);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            InText(amount),
            DecreaseDodgeAmount > 0
                ? Texts.GetLocalizedThenDecreaseEffect(this, DecreaseDodgeAmount)
                : Texts.GetLocalizedString(IsDodgeDear ? "ThenDecreaseEffectDodgeTwice" : "ThenDecreaseEffectDodge")
        );

    private static bool IsDodgeDear =>
        Texts.SpeaksToBearer && ZaroveOmensHandler.Instance.VacuumWingsOmenActive.LastOrDefault() is { DecreaseDoubleDodgeAmount: true };

    /// <summary>The first sound is the player's own, and would clash with the player's cry from an earlier hit.</summary>
    private void ShowDodge(SceneObject owner, bool isPlayer)
    {
        if (!IsVFXEnabled())
            return;
        SpawnVFXOn(owner);
        if (isPlayer && SFXHandler.InstanceOrNull?.IsPlayerReceivingCorruptionSFXPlaying() != true)
            PlayEffectActivationSFX();
        else
            PlaySecondEffectActivationSFX();
    }

    /// <summary>A blessing makes a dodge dearer.</summary>
    private static int GetPlayersPrice(int corruptionAmount) =>
        ZaroveOmensHandler.Instance.VacuumWingsOmenActive.LastOrDefault() is not { } wings ? corruptionAmount
        : wings.DecreaseDoubleDodgeAmount ? corruptionAmount * 2
        : corruptionAmount + wings.DecreaseDodgeAmount;

    private int GetPlayersLeast()
    {
        var omens = ZaroveOmensHandler.Instance;
        return omens.VacuumWingsOmenActive.LastOrDefault() is { } wings ? wings.MinimumDodgeAmount
            : omens.ApianLampOmenDataActive.IsHeld ? MinimumDodgeAmountOnZarove
            : 0;
    }

    private void CountDodge()
    {
        if (CantTouchThisAchievementData.IsUnlocked())
            return;
        var dice = PlayerDiceHolder.Instance;
        dice.DodgeInARowAmount++;
        CantTouchThisAchievementData.UnlockAt(dice.DodgeInARowAmount);
    }

    private static void LeapAside(SceneObject player)
    {
        var sprite = player.SpriteControl;
        if (player.Corruption.IsDefeated())
            sprite.PlayAnimationForced(AnimationType.Dodge, AnimationChangeType.StayInTheNewAnimationNotLooping, () =>
                sprite.PlayAnimationForced(AnimationType.ReceiveDamage, AnimationChangeType.StayInTheNewAnimationNotLooping)
            );
        else
            sprite.PlayAnimationForced(AnimationType.Dodge, AnimationChangeType.ReturnToIdleAnimation);
    }
}
