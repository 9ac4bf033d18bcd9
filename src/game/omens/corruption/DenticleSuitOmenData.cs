/*
 * Hooks into two calculations of VizuvodadOmensHandler: Shift adjusts the corruption the player
 * takes, and a small function adds ActionValue to light shields.
 */
namespace Ondrel;

/// <summary>Rough on the outside, smooth within: enemies corrupt the player more, everything else less. Light shields grow.</summary>
public sealed class DenticleSuitOmenData : OmenData
{
    private static VizuvodadOmensHandler Hub => VizuvodadOmensHandler.Instance;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(Hub.OnPlayerCorruptedDenticleSuit, Shift);
        Subscribe(Hub.DenticleSuitLightShieldOmenAction, amount => amount + ActionValue);
    }

    private int Shift(int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        // Shows even when the amount comes back unchanged.
        PopUp();
        // From an enemy 3 becomes 4, unless the modifier forbids an increase.
        if (BattleHandler.Instance.IsSourceEnemy(source))
            return modifier == CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION ? amount : amount + 1;
        // From elsewhere 3 becomes 2 and 0 stays 0; anomalies keep their full amount.
        return modifier == CorruptionPurifyModifierEnum.ANOMALY ? amount : Math.Max(0, amount - 1);
    }
}
