namespace Ondrel.BattleActions;

/// <summary>The shark's first bite sets off the second action of the die, on every enemy. Nothing makes the bites harder.</summary>
public sealed class SharkRushAction : CorruptedLightningAction
{
    private DiceInstance? diceInstance;

    private static DiceSecondActionLogic_AllEnemies AllEnemies =>
        AssetsReference.Asset<DiceSecondActionLogic_AllEnemies>(nameof(DiceSecondActionLogic_AllEnemies));

    /// <summary>Its own text says already that nothing makes it stronger.</summary>
    public override bool Deals(BattleActionInteractionEnum kind) => false;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        diceInstance = BattleHandler.Instance.CurrentActionInstance as DiceInstance;
        CastTargetAmountWithCorruptionPurifyModifierEnum(target, amount, source, CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION);
    }

    protected override void SingleTargetCastAfterFirstCorruption(SceneObject? source)
    {
        if (diceInstance?.ActionFace is { EnableSecondAction: true } face)
            AllEnemies.OnDrop(face, target: null, source);
    }
}
