namespace Ondrel;

/// <summary>The hub for Ravavi's blessings: affliction, relief, soul heat and sand.</summary>
public sealed class RavaviOmensHandler : OmensHandler
{
    public static RavaviOmensHandler Instance => OmenHubs.Current.Ravavi;

    /// <summary>Giving affliction counts as corrupting, and affliction passes through a light shield.</summary>
    public bool BehenianHourglassActive { get; set; }

    /// <summary>Once for each cast.</summary>
    public List<Action<int>> OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions { get; } = [];

    /// <summary>Once for each target.</summary>
    public List<Action<SceneObject, int>> OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions { get; } = [];

    /// <summary>Once for each enemy that is hit.</summary>
    public List<Action<int>> OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions { get; } = [];

    /// <summary>Enemies are relieved as the player's turn ends.</summary>
    public Action? TaintedKhepreshOmenAction { get; set; }

    /// <summary>What a gained relief becomes.</summary>
    public Func<int, int>? TaintedKhepreshReliefOmenAction { get; set; }

    public Action? GoddessCartoucheOmenAction { get; set; }

    public Action<int>? BoneKhopeshOmenAction { get; set; }

    public Action? EtherealPlumeOmenAction { get; set; }

    public Action<int>? SingingUrnOmenAction { get; set; }

    public Action<int>? SlateOfPlentyOmenAction { get; set; }

    public Action? HourglassModuleOmenAction { get; set; }

    /// <summary>In percent; the blessing sets it together with its action.</summary>
    public int HourglassModuleAdditionalChance { get; set; }

    public Action? FervorousSundialOmenAction { get; set; }

    public bool IsBehenianHourglassActive() => BehenianHourglassActive;

    public void ActivateOnCorruptAfflictionSingleTimeOmens(int corruptAfflictionAmount) =>
        Call(OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions, corruptAfflictionAmount);

    public void ActivateOnCorruptAfflictionMultipleTimesOmens(SceneObject target, int corruptAfflictionAmount) =>
        Call(OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions, target, corruptAfflictionAmount);

    public void ActivateOnCorruptAfflictionEnemyMultipleTimesOmens(int corruptAfflictionAmount) =>
        Call(OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions, corruptAfflictionAmount);

    /// <summary>Tells whether the blessing is held.</summary>
    public bool ActivateTaintedKhepreshOmen(bool activateFeedback) =>
        activateFeedback ? TryCall(TaintedKhepreshOmenAction) : TaintedKhepreshOmenAction is not null;

    public void ActivateGoddessCartoucheOmen() => GoddessCartoucheOmenAction?.Invoke();

    public bool IsBoneKhopeshOmenActive() => BoneKhopeshOmenAction is not null;

    public void ActivateBoneKhopeshOmen(int soulHeatCounter) => BoneKhopeshOmenAction?.Invoke(soulHeatCounter);

    public bool ActivateEtherealPlumeOmenActiveOmen() => TryCall(EtherealPlumeOmenAction);

    public bool IsEtherealPlumeOmenActiveAndAfflictionCorruption(CorruptionPurifyModifierEnum modifier) =>
        modifier == CorruptionPurifyModifierEnum.AFFLICTIONRELIEF && EtherealPlumeOmenAction is not null;

    public void ActivateSingingUrnOmen(int sequenceAmount) => SingingUrnOmenAction?.Invoke(sequenceAmount);

    public void ActivateSlateOfPlentyOmen(int exceedPurifyAmount) => SlateOfPlentyOmenAction?.Invoke(exceedPurifyAmount);

    public void ActivateHourglassModuleAction() => HourglassModuleOmenAction?.Invoke();

    public bool IsHourglassModuleOmenActive() => HourglassModuleOmenAction is not null;

    public int IsHourglassModuleOmenActiveGetAdditionalSandsOfTimeChance() =>
        IsHourglassModuleOmenActive() ? HourglassModuleAdditionalChance : 0;

    public bool IsFervorousSundialOmenActive() => FervorousSundialOmenAction is not null;

    public bool IsFervorousSundialOmenActiveActivateAction() => TryCall(FervorousSundialOmenAction);
}
