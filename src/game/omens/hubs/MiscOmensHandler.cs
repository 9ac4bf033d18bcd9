namespace Ondrel;

/// <summary>Asked by the battle whenever a blessing might have a say.</summary>
public sealed class MiscOmensHandler
{
    public static MiscOmensHandler Instance => World.Current.Get<MiscOmensHandler>();

    /// <summary>Nothing more is earned.</summary>
    public bool CrimsonVaultOmenActive { get; set; }

    /// <summary>After each draw the player may throw his whole hand again.</summary>
    public bool IsBottledAuroraActive() => false;

    public void ActivateBottledAuroraOmen() { }

    public void ActivateOnStatusDiceDrawnOmens(IReadOnlyList<Dice> dice) { }

    public int OnPlayerCorruptedDiademOfMadness(int corruptAmount) => corruptAmount;

    public int OnPlayerCorruptedFinalModifier(int corruptAmount) => corruptAmount;

    public void OnPlayerOrSentinelsCorruptedDivinePrismAction(int corruptionAmount) { }

    public int OnEnemyCorruptedDecimatorSkullModifier(int corruptAmount) => corruptAmount;

    public void ActivateOnEnemyOverCorruptedOmens(SceneObject enemy) { }

    public void ActivateOnCorruptEnemyOmens(SceneObject target, int corruptAmount) { }

    public void ActivateOnCorruptOmens(SceneObject target, int corruptAmount) { }

    public void ActivateRerollOmens(IReadOnlyList<DiceInstance> diceInstances) { }

    /// <summary>Risky dice are drawn first.</summary>
    public bool IsSingularitySextantActiveActivateAction() => false;

    /// <summary>Used dice go back into the bag.</summary>
    public bool IsStarChartActiveActivateAction() => false;

    public void ActivateOnDiceUsedOmensBeforeCast(DiceTier diceTier) { }

    public void ActivateOnDiceUsedOmens(DiceTier diceTier) { }
}
