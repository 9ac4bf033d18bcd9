namespace Ondrel;

/// <summary>The next used die comes back into the bag; not the one that has brought the effect.</summary>
public sealed class AstralReboundEffect : Effect
{
    private bool astralReboundJustApplied;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        astralReboundJustApplied = BattleHandler.Instance.CurrentActionInstance?.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    /// <summary>True once.</summary>
    public bool CheckAstralReboundJustApplied()
    {
        var answer = astralReboundJustApplied;
        astralReboundJustApplied = false;
        return answer;
    }
}
