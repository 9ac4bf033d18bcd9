using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Where an action goes that no die casts: one of a blessing, or one that comes along with another.</summary>
public abstract class OmenLogic : ActionLogic
{
    public abstract void ActivateOmen(BattleAction battleAction, int actionValue, SceneObject? target, SceneObject? source);
}

public sealed class BattleActionToPlayerOmenLogic : OmenLogic
{
    public override void ActivateOmen(BattleAction battleAction, int actionValue, SceneObject? target, SceneObject? source)
    {
        if (Player is { } player)
            battleAction.CastTargetAmount(player, actionValue, source);
    }
}
