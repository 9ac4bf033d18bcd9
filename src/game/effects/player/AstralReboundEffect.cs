namespace Ondrel;

/// <summary>The next die that the player uses goes back into the bag. The one that has given the effect doesn't count.</summary>
public sealed class AstralReboundEffect : Effect
{
    private bool astralReboundJustApplied;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        astralReboundJustApplied = BattleHandler.Instance.CurrentActionInstance?.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    /// <summary>Whether the die at hand has given the effect. True only for the first who asks.</summary>
    public bool CheckAstralReboundJustApplied()
    {
        var answer = astralReboundJustApplied;
        astralReboundJustApplied = false;
        return answer;
    }
}
