namespace Ondrel;

/// <summary>The hub for Zarove's blessings: dodges, criticals and lightning.</summary>
public sealed class ZaroveOmensHandler : OmensHandler
{
    public static ZaroveOmensHandler Instance => OmenHubs.Current.Zarove;

    /// <summary>Dodge never runs out, and random purifies strike twice.</summary>
    public bool ApianLampOmenDataActive { get; set; }

    public List<Action<SceneObject>> OnDodgeOmenActions { get; } = [];

    public Action? MeteorShieldOmenAction { get; set; }

    public Action? ActivateSafeCriticalOmenAction { get; set; }

    public Action? DeactivateSafeCriticalOmenAction { get; set; }

    /// <summary>A sentinel's purify can be critical.</summary>
    public bool HiveModuleOmenActive { get; set; }

    public Func<int>? HiveModuleOmenCriticalMultiplierAction { get; set; }

    public Func<int>? HiveModuleOmenChanceAction { get; set; }

    public Func<VacuumWingsValues>? VacuumWingsOmenActive { get; set; }

    /// <summary>A sentinel is purified by so much.</summary>
    public Action<int>? TempestPollenOmenAction { get; set; }

    public void ActivateOnDodgeOmen(SceneObject unitThatDodged) => Call(OnDodgeOmenActions, unitThatDodged);

    public bool PlayerHaveActivateMeteorShieldOmenAndActivateIt() => TryCall(MeteorShieldOmenAction);

    public void ActivateSafeCriticalOmen() => ActivateSafeCriticalOmenAction?.Invoke();

    public void DeactivateSafeCriticalOmen() => DeactivateSafeCriticalOmenAction?.Invoke();

    public int IsHiveModuleOmenActivateGetCriticalMultiplierModifierAmountAndPlayFeedback() =>
        HiveModuleOmenCriticalMultiplierAction?.Invoke() ?? 0;

    public int IsHiveModuleOmenActivateGetCriticalChanceModifierAmount() => HiveModuleOmenChanceAction?.Invoke() ?? 0;

    public VacuumWingsValues? IsVacuumWingsOmenActiveGetVacuumWingsValues() => VacuumWingsOmenActive?.Invoke();
}

/// <summary>What a dodge costs the player with the vacuum wings, and how much of the chance always stays.</summary>
public sealed class VacuumWingsValues
{
    public int MinimumDodgeAmount { get; init; }

    /// <summary>On top of the corruption dodged.</summary>
    public int DecreaseDodgeAmount { get; init; }

    /// <summary>A dodge costs twice the corruption instead.</summary>
    public bool DecreaseDoubleDodgeAmount { get; init; }
}
