/*
 * Purifies through an inner PurifyAction and makes the die that cast it stronger when the blow
 * frees the target. The cast itself only starts a routine, stored in the die's Forging, which
 * judges the target some frames later. The raise then goes to two dice, the one in play and a copy
 * made from its original, and the copy is handed to the dice pool.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Purifies, and grows stronger for good whenever it frees its target.</summary>
public sealed class PurgingAnchorAction : BattleAction
{
    /// <summary>A face that has come onto another die stays as it is.</summary>
    private const string GrowingDieName = "Purging Anchor";

    public PurifyAction PurifyAction { get; init; } = null!;

    public int PurifyAmountToIncrease { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new PurgingAnchorCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, amount, source);
        var battle = BattleHandler.Instance;
        if (battle.IsSourcePlayer(source) && battle.CurrentActionInstance is DiceInstance die)
            die.Forging = RoutineHost.Instance.Run(StrengthenIfFreed(die, target));
    }

    private IEnumerator StrengthenIfFreed(DiceInstance die, SceneObject target)
    {
        // Corruption needs some frames to update, so reading it right after the blow could still
        // show the old value.
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption + 1);
        if (die.OriginalDice.DiceName.Contains(GrowingDieName) && target.Corruption.CurrentCorruption <= 0)
            Strengthen(die);
    }

    private void Strengthen(DiceInstance die)
    {
        var forged = die.OriginalDice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        // Faces are paired by position, so the copy has to list its faces in the same order as the
        // die in play.
        foreach (var (face, lastingFace) in die.Dice.GetDiceFaces().Zip(forged.GetDiceFaces()))
        {
            // Other actions on the die stay as they are. With an increase of 1, a face of 4 that
            // holds this action becomes 5 on both dice.
            if (face.BattleAction != this)
                continue;
            Raise(face);
            face.UpdateActionValueModifier();
            Raise(lastingFace);
        }
        PlayerDiceHolder.Instance.DicePool.DiceForged(die, forged);
    }

    private void Raise(DiceFace face)
    {
        face.ActionValue += PurifyAmountToIncrease;
        face.KeepForRun();
    }
}
