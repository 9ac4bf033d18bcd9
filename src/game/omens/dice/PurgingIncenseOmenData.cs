using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Destroys the die that completes the count. A die that purges itself leaves that to the next one.</summary>
public sealed class PurgingIncenseOmenData : OnSpecificDiceTierOmenData
{
    private static DiceInstance? CastDie => BattleHandler.Instance.CurrentActionInstance as DiceInstance;

    public override void ActivateOmen(SceneObject? target)
    {
        if (!CountCall())
            return;
        BattleHandler.Instance.PurgingIncenseActivated();
        CastDie?.DestroyDiceDisposeAction();
    }

    protected override void CountDie()
    {
        var wouldDestroy = !EnableOmenCounter || NextCallFires;
        if (wouldDestroy && CastDie?.ActionFace.BattleAction is PurgeAction)
            return;
        if (EnableOmenCounter)
            ShowAndCountCall();
        else
            ActivateOmen(target: null);
    }
}
