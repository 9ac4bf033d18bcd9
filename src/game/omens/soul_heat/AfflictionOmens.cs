using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Answers when the player's side corrupts or afflicts by enough.</summary>
public abstract class OnPlayerCorruptAfflictionOmenData : OmenData
{
    public int MinimunCorruptAfflictionAmount { get; init; }

    public bool IsMinimunCorruptAmount(int amount) => amount >= MinimunCorruptAfflictionAmount;

    public override string OmenConvertedDescription() =>
        Join(
            Format(
                MinimunCorruptAfflictionAmount < 2 ? "CorruptAfflictionChant" : "CorruptAfflictionMinimunChant",
                MinimunCorruptAfflictionAmount
            ),
            GetBaseDescription()
        );
}

/// <summary>Once for each such cast, the soul grows warmer.</summary>
public sealed class GhostlyLampOmenData : OnPlayerCorruptAfflictionOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        base.OmenConvertedDescription() + Texts.GetLocalizedIncreasesSoulHeatHeatID(1).LowercaseFirst();

    private void OmenAction(int amount)
    {
        if (!IsMinimunCorruptAmount(amount))
            return;
        Icon?.EnqueueOmenFeedbackAndPlay();
        SoulHeat.Instance.MoreSoulHeat();
    }
}

/// <summary>Fires on every unit that such a cast hits.</summary>
public sealed class OnPlayerCorruptAfflictionMultipleTimesOmenData : OnPlayerCorruptAfflictionOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions, OmenAction);
    }

    private void OmenAction(SceneObject target, int amount)
    {
        if (!IsMinimunCorruptAmount(amount))
            return;
        Icon?.EnqueueOmenFeedbackAndPlay();
        ActivateOmen(target);
    }
}

/// <summary>Fires for every enemy that the player's side corrupts or afflicts.</summary>
public sealed class OnPlayerCorruptAfflictionEnemyOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        Join(Texts.GetLocalizedString("CorruptAfflictionEnemyChant"), GetBaseDescription());

    private void OmenAction(int amount)
    {
        Icon?.EnqueueOmenFeedbackAndPlay();
        ActivateOmen(null);
    }
}

/// <summary>Affliction corrupts enemies twice as much, and never over-corrupts them.</summary>
public sealed class EtherealPlumeOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action>(static slot => RavaviOmensHandler.Instance.EtherealPlumeOmenAction = slot, () => Icon?.EnqueueOmenFeedbackAndPlay());
    }
}
