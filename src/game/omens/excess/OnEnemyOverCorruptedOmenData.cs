using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Fires on an enemy that becomes over-corrupted.</summary>
public class OnEnemyOverCorruptedOmenData : OmenData
{
    public static string GetOverCorruptChantDescription() => Texts.GetLocalizedString("OverCorruptChant") + Texts.GetLocalizedSpace();

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnEnemyOverCorruptedOmenActions, OnOverCorrupted);
    }

    public override string OmenConvertedDescription() => GetOverCorruptChantDescription() + GetBaseDescription();

    protected virtual void OnOverCorrupted(SceneObject enemy)
    {
        Icon?.EnqueueOmenFeedbackAndPlay();
        ActivateOmen(enemy);
    }
}

/// <summary>Strikes the enemy once for each point of soul heat.</summary>
public sealed class PyramidalAnomalyOmenData : OnEnemyOverCorruptedOmenData
{
    public PurifiedLightningAction PurifiedLightningAction { get; init; } = null!;

    public override string OmenConvertedDescription()
    {
        var strike = GetLocalizedOmenLogicDescription().RemoveLast();
        var strikes = Texts.GetLocalizedWhereXTimes(strike, y: false, Texts.GetLocalizedString("Sandstorm_D"));
        return Lines(GetOverCorruptChantDescription() + strikes, GetOmenRawLocalizedDescription());
    }

    protected override void OnOverCorrupted(SceneObject enemy)
    {
        var strikes = SoulHeat.Instance.SoulHeatCounter;
        if (strikes <= 0)
            return;
        var player = BattleHandler.Instance.PlayerEffects!;
        PurifiedLightningAction.SingleTargetCastDefaultBeforeMainActionRoutine(
            enemy,
            strikes,
            ActionValue,
            source: null,
            onEachPurifyAction: player.IsFlammableChakramActive() ? () => player.IsFlammableChakramActiveApplyRelief(enemy) : null,
            startAction: () => Icon?.EnqueueOmenFeedbackAndPlay()
        );
    }
}

/// <summary>Its action sets off the enemy's relief.</summary>
public sealed class RedemptionFlailOmenData : OnEnemyOverCorruptedOmenData
{
    public AfflictionReliefEffect ReliefEffect { get; init; } = null!;

    public override string OmenConvertedDescription() =>
        GetOverCorruptChantDescription() + Format(OmenIDDescription, Texts.GetLocalizedThenDecreaseThatEnemyEffect(ReliefEffect, 1));
}
