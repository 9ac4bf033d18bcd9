namespace Ondrel.BattleActions;

/// <summary>The Wave's bonus comes on top of the purifying.</summary>
public abstract class PurifyMinimunWaveAction : PurifyMinimunWaveBaseAction
{
    /// <summary>The Wave is added or spent before the target is purified.</summary>
    public bool PurifyAfterMinimunWaveAction { get; init; }

    /// <summary>Seconds in which the visual effect is seen before anything happens.</summary>
    public float VfxDelay { get; init; }

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        ShowThenLand(VfxDelay, () => ShowOn(target), Land);

        void Land()
        {
            if (PurifyAfterMinimunWaveAction)
                TryTriggeringMinimumWaveAction(target, source);
            PurifyAction.CastTargetAmount(target, purifyAmount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
            if (!PurifyAfterMinimunWaveAction)
                TryTriggeringMinimumWaveAction(target, source);
        }
    }

    /// <summary>What the player gets when the target holds enough Wave.</summary>
    protected abstract void MinimunWaveAction(SceneObject? source);

    private void TryTriggeringMinimumWaveAction(SceneObject target, SceneObject? source)
    {
        if (!HasEnoughWave(target))
        {
            ApplyWave(target);
            return;
        }
        MinimunWaveAction(source);
        SpendWave(target);
    }
}

public sealed class GeyserUppercutAction : PurifyMinimunWaveAction
{
    public DrawAction DrawAction { get; init; } = null!;

    public int DrawDiceAmount { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new GeyserUppercutCustomDescription();

    protected override void MinimunWaveAction(SceneObject? source) => DrawAction.CastAmount(DrawDiceAmount, source);
}

public sealed class RefreshingHeadbuttAction : PurifyMinimunWaveAction
{
    public RefreshAction RefreshAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new RefreshingHeadbuttCustomDescription();

    protected override void MinimunWaveAction(SceneObject? source) => RefreshAction.OnResetUsedRunes.Raise();
}
