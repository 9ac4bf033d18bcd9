/*
 * Pairs a gain with a price, each with its own action, value and logic, and casts both after one
 * shared delay. An optional second blessing lives and ends with this one: Initialize and
 * OmenRemoved pass on to it, and its description is added below.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Begins each battle with something good, and with its price.</summary>
public class GainSomethingWithDrawBackOmenData : OnStartOfBattleOmenData
{
    public BattleAction GoodEffectAction { get; init; } = null!;

    public int GoodEffectValue { get; init; }

    public OmenLogic GoodEffectOmenLogic { get; init; } = null!;

    public BattleAction BadEffectAction { get; init; } = null!;

    public int BadEffectValue { get; init; }

    public OmenLogic BadEffectLogic { get; init; } = null!;

    /// <summary>A second blessing that acts through this one's icon.</summary>
    public OnEnemyOverCorruptedOmenData? OnEnemyOverCorruptedOmenData { get; init; }

    /// <summary>
    /// Makes both actions known through the inherited property, since they stand in properties of
    /// this class and not in BattleAction.
    /// </summary>
    public override IReadOnlyList<BattleAction> FurtherBattleActions => [GoodEffectAction, BadEffectAction];

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        OnEnemyOverCorruptedOmenData?.Initialize(omenInstance);
    }

    /// <summary>
    /// Undoes Initialize in reverse, the second blessing first. Without the call passed on,
    /// whatever that one had set up would outlast this blessing.
    /// </summary>
    public override void OmenRemoved()
    {
        OnEnemyOverCorruptedOmenData?.OmenRemoved();
        base.OmenRemoved();
    }

    public override string OmenConvertedDescription()
    {
        // Only the good half loses its last character, so that the bad half can follow it within
        // one sentence.
        var good = GoodEffectAction.GetActionDescription(GoodEffectValue).RemoveLast().LowercaseFirst();
        var bad = BadEffectAction.GetActionDescription(BadEffectValue).LowercaseFirst();
        var description = Join(GetStartOfBattleLocalizedDescription(), Texts.Format("GainWithDrawBackChant", good, bad));
        return OnEnemyOverCorruptedOmenData is { } second ? Lines(description, second.OmenConvertedDescription()) : description;
    }

    protected override void StartOfBattleOmenAction()
    {
        Icon?.ActivateOmenFeedback();
        After(FiringDelay, () =>
        {
            // The gain is cast before the price, so the bad action meets whatever state the good
            // one has left.
            GoodEffectOmenLogic.ActivateOmen(GoodEffectAction, GoodEffectValue);
            BadEffectLogic.ActivateOmen(BadEffectAction, BadEffectValue);
        });
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // Each logic is checked against the action it will be given, because the pairs are cast
        // separately.
        GoodEffectOmenLogic.CheckBlessingCast(check, GoodEffectAction, nameof(GoodEffectOmenLogic));
        BadEffectLogic.CheckBlessingCast(check, BadEffectAction, nameof(BadEffectLogic));
    }
}
