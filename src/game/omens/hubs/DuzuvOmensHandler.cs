namespace Ondrel;

/// <summary>The hub for Duzuv's blessings: orbs and astrium.</summary>
public sealed class DuzuvOmensHandler : OmensHandler
{
    public static DuzuvOmensHandler Instance => OmenHubs.Current.Duzuv;

    public List<Action> AstriumActivatedOmenActions { get; } = [];

    /// <summary>Changes the karmic orb.</summary>
    public bool CrystallizedMemoryOmenActive { get; set; }

    /// <summary>Changes the cosmic orb.</summary>
    public bool PlatinumStarOmenActive { get; set; }

    public Action? ShootingStarOmenAction { get; set; }

    public Action? ShootingStarOmenFeedbackAction { get; set; }

    /// <summary>The karmic orb enters the star.</summary>
    public Action? MirrorOfThoughtOmenAction { get; set; }

    /// <summary>The karmic orb leaves the star.</summary>
    public Action? OnDeactivatingKarmicOrbMirrorOfThoughtOmenAction { get; set; }

    public Action? HeartFragmentMovingAction { get; set; }

    public Action? HeartFragmentStartOfBattleAction { get; set; }

    public void ActivateAstriumActivatedOmens() => Call(AstriumActivatedOmenActions);

    public void OnActivateShootingStarOmen() => ShootingStarOmenAction?.Invoke();

    public bool IsShootingStarOmenActive(bool activateFeedback)
    {
        var isHeld = ShootingStarOmenAction is not null;
        if (isHeld && activateFeedback)
            ShootingStarOmenFeedbackAction?.Invoke();
        return isHeld;
    }

    public void OnActivateMirrorOfThoughtOmen() => MirrorOfThoughtOmenAction?.Invoke();

    public void OnDeactivatingKarmicOrbActivateMirrorOfThoughtOmen() => OnDeactivatingKarmicOrbMirrorOfThoughtOmenAction?.Invoke();

    public void ActivateHeartFragmentMovingOmen() => HeartFragmentMovingAction?.Invoke();

    public bool IsHeartFragmentActiveAndActivateStartOfBattle() => TryCall(HeartFragmentStartOfBattleAction);
}
