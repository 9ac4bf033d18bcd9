namespace Ondrel;

/// <summary>The chance, in percent, that a purifying is worth a multiple.</summary>
public sealed class CriticalEffect : Effect
{
    /// <summary>Some blow of the confusing cast at hand was critical, be it the first or the last.</summary>
    private bool hasConfusedCritically;

    /// <summary>The player's amount of this effect adds to the multiplier.</summary>
    public Effect CriticalMultiplierEffect { get; init; } = null!;

    [Range(1)]
    public int CriticalMultiplierStartingAmount { get; init; } = 2;

    /// <summary>Adds to the multiplier of one confusing cast.</summary>
    public Effect CriticalMultiplierConfuseEffect { get; init; } = null!;

    public CelestialDewOmenData CelestialDewOmenData { get; init; } = null!;

    /// <summary>The cast at hand is critical for certain.</summary>
    public bool CriticalIridescentLight { get; set; }

    /// <summary>The celestial dew covers the die at hand.</summary>
    public bool CriticalSafeDie { get; set; }

    /// <summary>The player confuses: what makes such casts stronger counts.</summary>
    public bool CriticalMultiplierConfuseAction { get; set; }

    private static ZaroveOmensHandler Omens => ZaroveOmensHandler.Instance;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        CriticalIridescentLight = false;
        CriticalSafeDie = false;
        CriticalMultiplierConfuseAction = false;
    }

    public int GetCriticalMultiplierAmount()
    {
        if (BattleHandler.InstanceOrNull?.PlayerEffects is not { } player)
            return CriticalMultiplierStartingAmount;
        var multiplier = CriticalMultiplierStartingAmount + player.IsEffectActiveGetAmount(CriticalMultiplierEffect);
        return CriticalMultiplierConfuseAction ? multiplier + player.ShowEffectGetAmount(CriticalMultiplierConfuseEffect) : multiplier;
    }

    /// <summary>Rolls for a critical. Without a source, the purifying is the player's.</summary>
    public int GetPurifyAmount(
        int chanceAmount,
        int purifyAmount,
        PlayerEffects playerEffects,
        bool fierceSquall,
        bool sentPur,
        SceneObject? source
    )
    {
        var isForced = playerEffects.IsPlayerHurricane() || CriticalIridescentLight;
        var isForetold = !isForced && playerEffects.IsPlayerEolicDivinationAndDecreaseIt();
        if (isForetold)
            chanceAmount = Certain;
        else if (!isForced && source is not null)
            chanceAmount = AddHiveModuleChance(chanceAmount);
        var isLucky = RandomUtilities.RandomChance(chanceAmount);
        if (!isLucky && !isForced)
            return purifyAmount;
        hasConfusedCritically |= CriticalMultiplierConfuseAction;
        if (!isForced && !isForetold)
            ShowCause(playerEffects, fierceSquall);
        if (source is null)
            Lunge(playerEffects.Object);
        source ??= playerEffects.Object;
        ShowActivation(source);
        HeldMoment.OnCritical();
        return GetCriticalPurify(purifyAmount, sentPur, source);
    }

    /// <param name="sentPur">The tempest pollen sends the purifying, and no die.</param>
    public int GetCriticalPurify(int amount, bool sentPur, SceneObject source)
    {
        var bonus =
            CriticalSafeDie && !sentPur ? CelestialDewOmenData.MultiplierIncreaseAmount
            : BattleHandler.Instance.IsSourcePlayer(source) ? 0
            : Omens.HiveModuleOmenCriticalMultiplierAction.Change(0);
        return amount * (bonus + GetCriticalMultiplierAmount());
    }

    public void CheckConfuseCriticalAndRemoveCriticalMultiplierConfuseEffect()
    {
        if (hasConfusedCritically)
            BattleHandler.Instance.PlayerEffects!.RemoveEffect(CriticalMultiplierConfuseEffect);
        CriticalMultiplierConfuseAction = false;
        hasConfusedCritically = false;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), GetCriticalMultiplierAmount());

    private static int AddHiveModuleChance(int chanceAmount)
    {
        Debug.Log($"chanceAmount before hive module: {chanceAmount}");
        chanceAmount += Omens.HiveModuleOmenChanceAction.Sum();
        Debug.Log($"chanceAmount after hive module: {chanceAmount}");
        chanceAmount = Math.Min(chanceAmount, Certain);
        Debug.Log($"chanceAmount final: {chanceAmount}");
        return chanceAmount;
    }

    private void ShowCause(PlayerEffects playerEffects, bool fierceSquall)
    {
        playerEffects.ShowEffectAtOnce(fierceSquall ? PlayerEffectsList.Instance.FierceSquallEffect : this);
    }

    private static void Lunge(SceneObject player)
    {
        var sprite = player.SpriteControl;
        if (player.Corruption.IsDefeated())
            sprite.PlayAnimationForcedIfSpecificAnimationIsNotPlaying(
                AnimationType.Critical,
                AnimationType.Dodge,
                AnimationChangeType.StayInTheNewAnimationNotLooping,
                () => sprite.PlayAnimationForced(AnimationType.ReceiveDamage, AnimationChangeType.StayInTheNewAnimationNotLooping)
            );
        else
            sprite.PlayAnimationForcedIfSpecificAnimationIsNotPlaying(
                AnimationType.Critical,
                AnimationType.Dodge,
                AnimationChangeType.ReturnToIdleAnimation
            );
    }
}

/// <summary>What the player corrupts can be critical too.</summary>
public sealed class FierceSquallEffect : Effect;
