namespace Ondrel;

/// <summary>Asked for the blessings of the mantis.</summary>
public sealed class ZaroveOmensHandler
{
    public static ZaroveOmensHandler Instance => World.Current.Get<ZaroveOmensHandler>();

    public bool ApianLampOmenDataActive { get; set; }

    public bool HiveModuleOmenActive { get; set; }

    public Func<VacuumWingsValues>? VacuumWingsOmenActive { get; set; }

    public VacuumWingsValues? IsVacuumWingsOmenActiveGetVacuumWingsValues() => VacuumWingsOmenActive?.Invoke();

    public void ActivateSafeCriticalOmen() { }

    public void DeactivateSafeCriticalOmen() { }

    public bool PlayerHaveActivateMeteorShieldOmenAndActivateIt() => false;

    public void ActivateOnDodgeOmen(SceneObject unitThatDodged) { }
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
