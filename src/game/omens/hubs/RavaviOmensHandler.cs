namespace Ondrel;

/// <summary>Asked for the blessings of the desert fighter.</summary>
public sealed class RavaviOmensHandler
{
    public static RavaviOmensHandler Instance => World.Current.Get<RavaviOmensHandler>();

    /// <summary>Affliction passes through a light shield.</summary>
    public bool BehenianHourglassActive { get; set; }

    /// <summary>What a gained relief becomes.</summary>
    public Func<int, int>? TaintedKhepreshReliefOmenAction { get; set; }

    public bool ActivateEtherealPlumeOmenActiveOmen() => false;

    public bool IsEtherealPlumeOmenActiveAndAfflictionCorruption(CorruptionPurifyModifierEnum modifier) => false;

    /// <summary>Whether enemies are relieved as the player's turn ends. It acts when asked to.</summary>
    public bool ActivateTaintedKhepreshOmen(bool activateOmen) => false;

    public void ActivateGoddessCartoucheOmen() { }

    public void ActivateSlateOfPlentyOmen(int exceedPurifyAmount) { }

    public void ActivateOnCorruptAfflictionSingleTimeOmens(int corruptAfflictionAmount) { }

    public void ActivateOnCorruptAfflictionMultipleTimesOmens(SceneObject target, int corruptAfflictionAmount) { }

    public void ActivateOnCorruptAfflictionEnemyMultipleTimesOmens(int corruptAfflictionAmount) { }

    /// <summary>The chance, in hundredths, that the sands of time keep a sentinel's die.</summary>
    public int IsHourglassModuleOmenActiveGetAdditionalSandsOfTimeChance() => 0;
}
