/*
 * Adds its own amount of astrium to the owner and keeps that amount for the next time.
 * AstriumEffect activates it after spending, so the gain lands on the remainder: 12 astrium with a
 * threshold of 10 leaves 2, and a catalyst of 3 makes it 5.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives astrium back each time it has gone off.</summary>
public sealed class CatalystEffect : Effect
{
    public DefaultEffectAction GainAstriumAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Effects.AddEffect(GainAstriumAction.Effect, effectAmount);
        return UNCHANGED;
    }

    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        PlayerEffectsList.Instance.AstriumEffect.DescribeWhenTriggered(
            GainAstriumAction.GetActionDescription(ForAction(amount)).LowercaseFirst()
        )
        + AppendedDescription()
        + "\n"
        + Texts.Format("Max", MaxEffectAmount);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // At least 10 is spent and at most 9 returned, so each round loses astrium.
        check.That(
            MaxEffectAmount is > 0 and <= AstriumEffect.Full,
            "A catalyst that gives back all that was spent would never let astrium rest",
            nameof(MaxEffectAmount)
        );
    }
}
