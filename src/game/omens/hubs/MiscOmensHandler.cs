namespace Ondrel;

/// <summary>The hub for corruption, dice, virtues and shops.</summary>
public sealed class MiscOmensHandler : OmensHandler
{
    public static MiscOmensHandler Instance => OmenHubs.Current.Misc;

    public Func<int, int>? OnPlayerCorruptedDiademOfMadnessAction { get; set; }

    public Func<int, int>? OnPlayerCorruptedFinalModifierOmenAction { get; set; }

    public Func<int, int>? OnEnemyCorruptedDecimatorSkullModifierOmenAction { get; set; }

    public List<Action<DiceTier>> OnSpecificDiceUsedActions { get; } = [];

    public List<Action<DiceTier>> OnSpecificDiceUsedBeforeCastActions { get; } = [];

    public List<Action<IReadOnlyList<DiceInstance>>> OnPlayerRerollOmenActions { get; } = [];

    public List<Action<SceneObject, int>> OnPlayerCorruptEnemyOmenActions { get; } = [];

    public List<Action<SceneObject, int>> OnPlayerCorruptOmenActions { get; } = [];

    public List<Action<SceneObject>> OnEnemyOverCorruptedOmenActions { get; } = [];

    /// <summary>After each draw the player may throw the whole hand again.</summary>
    public Action? BottledAuroraOmenAction { get; set; }

    public List<Action> NewRuneOmenActions { get; } = [];

    public Action? ShuffleRunesOmenAction { get; set; }

    public List<Action<IReadOnlyList<Dice>>> OnStatusDiceDrawnOmenActions { get; } = [];

    /// <summary>Whether a used die goes back into the bag.</summary>
    public Func<bool>? StarChartAction { get; set; }

    /// <summary>Whether risky dice are drawn first.</summary>
    public Func<bool>? SingularitySextantAction { get; set; }

    public Action<int>? DivinePrismAction { get; set; }

    /// <summary>In percent.</summary>
    public int VeduzusGiftDiscountAmount { get; set; }

    /// <summary>In percent.</summary>
    public int ZavezsGiftDiscountAmount { get; set; }

    /// <summary>No star shards are earned.</summary>
    public bool CrimsonVaultOmenActive { get; set; }

    public Action? CrimsonVaultReachedGroundZeroAction { get; set; }

    /// <summary>Every sentinel that is gained starts its battles with these.</summary>
    public List<StartingEffect> SentinelStartingEffectOmenList { get; } = [];

    public bool SpectralHarvesterOmenActive { get; set; }

    public int OnPlayerCorruptedDiademOfMadness(int corruptAmount) =>
        OnPlayerCorruptedDiademOfMadnessAction?.Invoke(corruptAmount) ?? corruptAmount;

    public int OnPlayerCorruptedFinalModifier(int corruptAmount) =>
        OnPlayerCorruptedFinalModifierOmenAction?.Invoke(corruptAmount) ?? corruptAmount;

    public int OnEnemyCorruptedDecimatorSkullModifier(int corruptAmount) =>
        OnEnemyCorruptedDecimatorSkullModifierOmenAction?.Invoke(corruptAmount) ?? corruptAmount;

    public void ActivateOnDiceUsedOmens(DiceTier diceTier) => Call(OnSpecificDiceUsedActions, diceTier);

    public void ActivateOnDiceUsedOmensBeforeCast(DiceTier diceTier) => Call(OnSpecificDiceUsedBeforeCastActions, diceTier);

    public void ActivateRerollOmens(IReadOnlyList<DiceInstance> diceInstances) => Call(OnPlayerRerollOmenActions, diceInstances);

    public void ActivateOnCorruptEnemyOmens(SceneObject enemyTarget, int corruptAmount) =>
        Call(OnPlayerCorruptEnemyOmenActions, enemyTarget, corruptAmount);

    public void ActivateOnCorruptOmens(SceneObject target, int corruptAmount) => Call(OnPlayerCorruptOmenActions, target, corruptAmount);

    public void ActivateOnEnemyOverCorruptedOmens(SceneObject overCorruptedEnemy) =>
        Call(OnEnemyOverCorruptedOmenActions, overCorruptedEnemy);

    public bool IsBottledAuroraActive() => BottledAuroraOmenAction is not null;

    public void ActivateBottledAuroraOmen() => BottledAuroraOmenAction?.Invoke();

    public void ActivateNewRuneOmens() => Call(NewRuneOmenActions);

    public void ActivateShuffleRunesOmen() => ShuffleRunesOmenAction?.Invoke();

    public void ActivateRuneOmens()
    {
        ActivateNewRuneOmens();
        ActivateShuffleRunesOmen();
    }

    public void ActivateOnStatusDiceDrawnOmens(IReadOnlyList<Dice> diceList) => Call(OnStatusDiceDrawnOmenActions, diceList);

    public bool IsStarChartActiveActivateAction() => StarChartAction?.Invoke() ?? false;

    public bool IsSingularitySextantActiveActivateAction() => SingularitySextantAction?.Invoke() ?? false;

    public void OnPlayerOrSentinelsCorruptedDivinePrismAction(int corruptionAmount) => DivinePrismAction?.Invoke(corruptionAmount);

    /// <summary>What a price is multiplied by.</summary>
    public float GetVeduzusDiscountAmount() => PriceFactor(VeduzusGiftDiscountAmount);

    /// <summary>What a price is multiplied by.</summary>
    public float GetZavezsDiscountAmount() => PriceFactor(ZavezsGiftDiscountAmount);

    public bool IsCrimsomVaultActive() => CrimsonVaultOmenActive;

    public void GroundZeroReachedCrimsomVaultOmen() => CrimsonVaultReachedGroundZeroAction?.Invoke();

    private static float PriceFactor(int discount) => (100 - Math.Max(0, discount)) / 100f;
}
