/*
 * Writes one of three explanations, chosen by the effect's flags, around the text of the action
 * that it sets off.
 */
namespace Ondrel;

/// <summary>Explains a bomb or the wave.</summary>
public sealed class AreaPurifyCorruptEffectCustomTag : Tag
{
    public AreaPurifyCorruptEffect AreaPurifyCorruptEffect { get; init; } = null!;

    /// <summary>
    /// Only the radiant bomb reads the base text; the other two forms fetch theirs by key.
    /// </summary>
    protected override bool HasOwnText => AreaPurifyCorruptEffect is { RadiantBomb: true };

    public override string GetTagDescription()
    {
        var effect = AreaPurifyCorruptEffect;
        var burst = effect.BattleAction.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE);
        // Wave is tested first, so it wins over RadiantBomb if both are set.
        return effect.Wave
                ? SmartText.Format(
                    Texts.GetLocalizedString(TagID + "_D"),
                    burst.RemoveLast(),
                    Texts.GetLocalizedThenEnemyLoseAllEffect(effect),
                    Texts.GetLocalizedString("X")
                )
            : effect.RadiantBomb ? SmartText.Format(base.GetTagDescription(), burst)
            : Texts.Format("WhenEnemyDefeatedTagBase", effect.GetEffectName(), burst);
    }
}
