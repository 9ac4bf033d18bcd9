/*
 * Reacts to an enemy becoming over-corrupted by firing the blessing on that same enemy. The base
 * class holds the subscription and the shared opening of the description, so a subclass needs to
 * override only its reaction or its text.
 */
namespace Ondrel;

/// <summary>Fires on an enemy that becomes over-corrupted.</summary>
public class OnEnemyOverCorruptedOmenData : OmenData
{
    public static string GetOverCorruptChantDescription() => Texts.GetLocalizedOpening("OverCorruptChant");

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnEnemyOverCorruptedOmenActions, OnOverCorrupted);
    }

    public override string OmenConvertedDescription() => GetOverCorruptChantDescription() + GetBaseDescription();

    /// <summary>
    /// Initialize subscribes this method, so an override is reached through the same hook without a
    /// second subscription.
    /// </summary>
    protected virtual void OnOverCorrupted(SceneObject enemy) => PopUpAndFire(enemy);
}

/// <summary>The blessing's action sets off the enemy's relief.</summary>
public sealed class RedemptionFlailOmenData : OnEnemyOverCorruptedOmenData
{
    /// <summary>
    /// Only names the effect in the description here; the reaction itself is inherited.
    /// </summary>
    public AfflictionReliefEffect ReliefEffect { get; init; } = null!;

    public override string OmenConvertedDescription() =>
        GetOverCorruptChantDescription() + Texts.Format(OmenIDDescription, Texts.GetLocalizedThenDecreaseThatEnemyEffect(ReliefEffect, 1));
}
