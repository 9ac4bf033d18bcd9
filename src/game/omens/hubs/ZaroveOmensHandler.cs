namespace Ondrel;

/// <summary>Asked for the blessings of the mantis.</summary>
public sealed class ZaroveOmensHandler
{
    public static ZaroveOmensHandler Instance => World.Current.Get<ZaroveOmensHandler>();

    public bool ApianLampOmenDataActive { get; set; }

    public bool HiveModuleOmenActive { get; set; }

    public void ActivateSafeCriticalOmen() { }

    public void DeactivateSafeCriticalOmen() { }

    public bool PlayerHaveActivateMeteorShieldOmenAndActivateIt() => false;

    public void ActivateOnDodgeOmen(SceneObject unitThatDodged) { }
}
