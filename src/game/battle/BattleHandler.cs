namespace Ondrel;

/// <summary>Starts a battle and does what every cast needs before and after it.</summary>
public sealed class BattleHandler : ReferenceSingleton<BattleHandler>
{
    /// <summary>Frames in which blows on a unit are judged together.</summary>
    public const int FramesToWaitToUpdateCorruption = 6;

    /// <summary>What is being cast.</summary>
    public ActionInstance? CurrentActionInstance { get; private set; }

    /// <summary>What the open tooltip describes.</summary>
    public ActionInstance? ActionDescriptionActionInstance { get; set; }

    public SceneObject? PlayerSceneObject { get; set; }

    public PlayerEffects? PlayerEffects { get; set; }

    public bool Boost { get; set; }

    public bool LinkBoost { get; set; }

    public bool RollingStars { get; set; }

    public bool BottledAuroraTriggered { get; set; }

    public void BeforeActionCasted() { }

    public void ActionCasted() { }

    /// <summary>Tells everybody concerned that a die or a virtue was used.</summary>
    public void OnDiceCastedOrOnRuneCasted() { }
}
