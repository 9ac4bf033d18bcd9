namespace Ondrel.BattleActions;

/// <summary>Purifies, and grows stronger for good whenever it frees its target.</summary>
public sealed class PurgingAnchorAction : BattleAction
{
    /// <summary>A face that has come onto another die stays as it is.</summary>
    private const string GrowingDieName = "Purging Anchor";

    public PurifyAction PurifyAction { get; init; } = null!;

    public int PurifyAmountToIncrease { get; init; } = 1;

    /// <summary>Whether the blow has freed anybody is not known yet; until then its die lies on no pile.</summary>
    public bool IsCasted { get; private set; }

    /// <summary>Where the die goes once it is known; nowhere, if it was not thrown away.</summary>
    public PlayerDiceInventoryData? Pile { get; set; }

    protected override CustomBattleActionDescription DefaultDescription => new PurgingAnchorCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, amount, source);
        var battle = BattleHandler.Instance;
        if (!battle.IsSourcePlayer(source) || battle.CurrentActionInstance is not DiceInstance die)
            return;
        IsCasted = true;
        Pile = null;
        InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, BattleHandler.FramesToWaitToUpdateCorruption + 1, () =>
        {
            IsCasted = false;
            if (die.OriginalDice.DiceName.Contains(GrowingDieName) && target.Corruption.CurrentCorruption <= 0)
                Strengthen(die);
            Pile?.IncreaseDiceAmount(die.OriginalDice, 1, insertAsFirst: false, updateDicePoolText: true);
        });
    }

    private void Strengthen(DiceInstance die)
    {
        var forged = die.OriginalDice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        foreach (var (face, lastingFace) in die.Dice.GetDiceFaces().Zip(forged.GetDiceFaces()))
        {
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
