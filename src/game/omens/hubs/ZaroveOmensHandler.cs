namespace Ondrel;

/// <summary>The hub for Zarove's blessings: dodges, criticals and lightning.</summary>
public sealed class ZaroveOmensHandler
{
    public static ZaroveOmensHandler Instance => OmenHubs.Current.Zarove;

    /// <summary>Dodge never runs out, and random purifies strike twice.</summary>
    public Hook<OmenData> ApianLampOmenDataActive { get; } = new();

    /// <summary>Any unit has dodged.</summary>
    public Hook<Action<SceneObject>> OnDodgeOmenActions { get; } = new();

    /// <summary>Before the first meteor of the player's side falls.</summary>
    public Hook<Action> MeteorShieldOmenAction { get; } = new();

    /// <summary>Before the player purifies.</summary>
    public Hook<Action> ActivateSafeCriticalOmenAction { get; } = new();

    /// <summary>After anybody has purified.</summary>
    public Hook<Action> DeactivateSafeCriticalOmenAction { get; } = new();

    /// <summary>A sentinel's purify can be critical.</summary>
    public Hook<OmenData> HiveModuleOmenActive { get; } = new();

    /// <summary>How much likelier that is, in percent.</summary>
    public Hook<int> HiveModuleOmenChanceAction { get; } = new();

    /// <summary>Whenever it is: by how much more than the player's it is multiplied.</summary>
    public Hook<Func<int, int>> HiveModuleOmenCriticalMultiplierAction { get; } = new();

    /// <summary>What the player pays for a dodge.</summary>
    public Hook<VacuumWingsValues> VacuumWingsOmenActive { get; } = new();

    /// <summary>The player's side purifies a sentinel by so much.</summary>
    public Hook<Action<int>> TempestPollenOmenAction { get; } = new();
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
