using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Throws copies of a die into the hand. They stay until the battle ends.</summary>
public sealed class MagistralReplicationAction : ChooseDiceAction
{
    public InvokeAction InvokeAction { get; init; } = null!;

    /// <summary>Says how much Astrium the player must have.</summary>
    public BattleActionWithMinimumAstriumAction MagistralReplicationLogicAction { get; init; } = null!;

    /// <summary>Only an action with a visual effect takes it.</summary>
    public int DecreaseAstriumAmount { get; init; }

    /// <summary>Seconds from the visual effect to the copies.</summary>
    public float VfxDelay { get; init; }

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        MagistralReplicationLogicAction.CheckAstriumAmount(0) && HasAnotherDie(playerHand);

    public override void CastAmount(int amount, SceneObject? source)
    {
        var model = DiceList[0];
        ResetVariables();
        // The content decides: switching effects off in the settings must not make the copies free.
        if (BaseBattleActionData?.VfxTemplate is null)
            CopyAtOnce(model, amount, source);
        else
            Queue.EnqueueAction(MagistralReplicationRoutine(model, amount, source));
    }

    private static Dice CopyOf(DiceInstance model)
    {
        var copy = model.Dice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        copy.SetDiceFaces(model.Dice.CopyDiceFacesAsNewInstances());
        return copy;
    }

    private IEnumerator MagistralReplicationRoutine(DiceInstance model, int amount, SceneObject? source)
    {
        PlaySFX();
        SpawnVFXOnPlayerPosition();
        SendHome([model]);
        yield return Wait.Seconds(VfxDelay);
        var copy = CopyOf(model);
        foreach (var face in copy.GetDiceFaces())
            face.RecordActions();
        copy.RemoveAfterBattle = true;
        InvokeAction.Spawn3DDice(copy, amount, externalRemoveAfterBattle: true);
        BattleHandler.Instance.PlayerEffects!.IsPlayerAstriumDecreaseEffect(DecreaseAstriumAmount);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }

    /// <summary>Forged faces lose their mark on such a copy.</summary>
    private void CopyAtOnce(DiceInstance model, int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        SendHome([model]);
        var copy = CopyOf(model);
        foreach (var face in copy.GetDiceFaces())
        {
            face.KeepChanges = false;
            face.KeepChangesForBattle = true;
        }
        InvokeAction.Spawn3DDice(copy, amount, externalRemoveAfterBattle: true);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }
}
