using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>An enemy as the careful bot reads it from its gauge, its dice and its icons.</summary>
internal sealed class Foe(SceneObject unit)
{
    private readonly CorruptedAnimalCorruptionStats stats = (CorruptedAnimalCorruptionStats)unit.Corruption;

    public SceneObject Unit => unit;

    /// <summary>No purification frees this enemy.</summary>
    public bool IsEndless => stats.InfinityCorruption;

    /// <summary>The others leave with this enemy.</summary>
    public bool IsSource => unit.EnemyData.CorruptionSource;

    /// <summary>One of the goddess's copies, which returns unless the others fall soon after.</summary>
    public bool IsCopy => !IsEndless && unit.Effects.IsEffectActive(Own.OmniSoulEffect);

    /// <summary>The purification that would free the enemy.</summary>
    public float Left => Math.Max(1, stats.CurrentCorruption - AmountOf(Own.WaveEffect));

    /// <summary>What it costs the player to purify the enemy.</summary>
    public int Thorns => AmountOf(EffectsList.Instance.ThornEffect);

    /// <summary>What the enemy's blows gain whenever the enemy is corrupted.</summary>
    public int Vendetta => AmountOf(EffectsList.Instance.VendettaEffect);

    /// <summary>The part of the enemy's blow that purification takes off again.</summary>
    public int LooseDoom => unit.Effects.IsEffectActive(Own.AphoticInstinctEffect) ? AmountOf(EffectsList.Instance.DoomEffect) : 0;

    /// <summary>What the enemy is about to do to the player, the extra attack that its decay brings on included.</summary>
    public int Blow => Move.DiceOf(unit).Sum(static die => BlowOf(die.ActionFace)) + (Room <= 0 ? ExtraBlow : 0);

    /// <summary>The corruption that would bring on the extra attack before the player's next turn.</summary>
    public float Room => stats.MaxOverCorruption - stats.CurrentOverCorruption - AmountOf(Own.DecayEffect);

    public int ExtraBlow
    {
        get
        {
            var extra = CorruptedAnimalData.AtCurrentLevel(unit.EnemyData.OverCorruptionActionList);
            return extra.BattleAction is CorruptAction ? extra.ActionAmount : 1;
        }
    }

    private static CorruptedAnimalEffectsList Own => CorruptedAnimalEffectsList.Instance;

    /// <summary>Whatever else an enemy's face does counts as one point.</summary>
    public static int BlowOf(ActionFace face)
    {
        var value = Math.Max(1, face.ModifiedActionValue);
        return face.BattleAction switch
        {
            LightningAction { IsPurifying: false } lightning => value * lightning.CorruptPurifyAmountWithModifier,
            CorruptAction { Name: not "EnemySelfCorruptAction" } => value,
            _ => 1,
        };
    }

    private int AmountOf(Effect effect) => unit.Effects.IsEffectActiveGetAmount(effect);
}
