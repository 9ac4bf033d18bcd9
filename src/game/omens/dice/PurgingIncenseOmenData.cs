using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Destroys the die that completes the count. A die that purges itself leaves that to the next one.</summary>
public sealed class PurgingIncenseOmenData : OnSpecificDiceTierOmenData
{
    public override void ActivateOmen(SceneObject? target)
    {
        if (!CountCall())
            return;
        BattleHandler.Instance.PurgingIncenseActivated();
        BattleHandler.Instance.CastDie?.DestroyDiceDisposeAction();
    }

    protected override void CountDie()
    {
        var wouldDestroy = !EnableOmenCounter || NextCallFires;
        if (wouldDestroy && BattleHandler.Instance.CastDie?.ActionFace.BattleAction is PurgeAction)
            return;
        if (EnableOmenCounter)
            ShowAndCountCall();
        else
            ActivateOmen(target: null);
    }
}
