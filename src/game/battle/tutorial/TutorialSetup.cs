namespace Ondrel;

/// <summary>The scene of the two battles that teach the game.</summary>
public sealed class TutorialSetup : BattleSceneSetup
{
    /// <summary>The lessons have no battles yet, so a new player is not sent into them.</summary>
    public const bool CountsAsPlayed = true;
}
