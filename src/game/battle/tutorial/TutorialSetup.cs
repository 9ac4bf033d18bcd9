namespace Ondrel;

/// <summary>The scene of the two battles that teach the game. Every player counts as having played them.</summary>
public sealed class TutorialSetup : BattleSceneSetup;
