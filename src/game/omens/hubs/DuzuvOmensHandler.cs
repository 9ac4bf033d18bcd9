namespace Ondrel;

/// <summary>The hub for Duzuv's blessings: orbs and astrium.</summary>
public sealed class DuzuvOmensHandler
{
    public static DuzuvOmensHandler Instance => OmenHubs.Current.Duzuv;

    /// <summary>Before the astrium itself does something.</summary>
    public Hook<Action> AstriumActivatedOmenActions { get; } = new();

    /// <summary>Changes the karmic orb.</summary>
    public Hook<OmenData> CrystallizedMemoryOmenActive { get; } = new();

    /// <summary>Changes the cosmic orb.</summary>
    public Hook<OmenData> PlatinumStarOmenActive { get; } = new();

    /// <summary>The orbs have moved, but the star still shines on the last one. The cosmic orb strikes at random.</summary>
    public Hook<Action> ShootingStarOmenAction { get; } = new();

    /// <summary>The cosmic orb's description tells of the blessing.</summary>
    public Hook<Action> ShootingStarOmenFeedbackAction { get; } = new();

    /// <summary>The karmic orb acts.</summary>
    public Hook<Action> MirrorOfThoughtOmenAction { get; } = new();

    /// <summary>The karmic orb leaves the star.</summary>
    public Hook<Action> OnDeactivatingKarmicOrbMirrorOfThoughtOmenAction { get; } = new();

    /// <summary>The orbs have moved.</summary>
    public Hook<Action> HeartFragmentMovingAction { get; } = new();

    public Hook<Action> HeartFragmentStartOfBattleAction { get; } = new();
}
