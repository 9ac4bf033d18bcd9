namespace Ondrel;

/// <summary>Only tells why the enemies of an ambush are hidden for good.</summary>
public sealed class AmbushEffect : EnemyEffect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            Texts.GetLocalizedOpening("AtTheStartOfTheBattle")
                + Texts.GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(
                    CorruptedAnimalEffectsList.Instance.HiddenEffect,
                    EffectsValues.INFINITY
                )
        );
}
