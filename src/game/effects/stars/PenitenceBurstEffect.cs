/*
 * Flashes on each active enemy, hands the amount to OmenLogic, which does the casting, and leaves
 * the effect's own amount as it was.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Purifies the enemies each time a debt of karma is paid.</summary>
public sealed class PenitenceBurstEffect : Effect
{
    public OmenLogic OmenLogic { get; init; } = null!;

    /// <summary>Only quoted in the description.</summary>
    public BattleAction PurifyAction { get; init; } = null!;

    public KarmaEffect KarmaEffect { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        foreach (var enemy in Enemies.ActiveCorruptedAnimals)
            SpawnSecondVFXOn(enemy);
        PlayEffectActivationSFX();
        // No action goes along, so PurifyAction never reaches the cast. Whoever changes what
        // OmenLogic casts has to change PurifyAction too, or the description tells something else.
        OmenLogic.ActivateOmen(battleAction: null, effectAmount);
        SpawnVFXOnPlayerPosition();
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        KarmaEffect.DescribeWhenTriggered(PurifyAction.GetActionDescription(ForAction(amount)));

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // An asset without its logic passes over this line instead of throwing.
        OmenLogic?.CheckBlessingCast(check, null, nameof(OmenLogic));
    }
}
