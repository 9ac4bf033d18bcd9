/*
 * Mirrors a minion's link onto the corruption source. Initialize adds the paired effect there with
 * the same amount, and RemoveEffect takes it back, wholly or by that amount. When there is no
 * source, both leave it at that.
 */
namespace Ondrel;

/// <summary>A minion's end of a link: while the minion carries it, the source of all corruption carries the other end.</summary>
public sealed class CorruptionLinkEffect : EnemyEffect
{
    public const string CorruptedSentinelID = "CorruptedSentinel",
        CorruptedAssistantID = "CorruptedAssistant_N";

    public CorruptionSourceCorruptionLinkEffect Effect { get; init; } = null!;

    /// <summary>The source keeps its end while another minion carries this link.</summary>
    public bool CheckIfOtherSentinelWithSameEffect { get; init; }

    protected override bool HasOwnText => false;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        Enemies.GetCorruptionSource()?.Effects.AddEffect(Effect, effectAmount);

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        Debug.Log($"CORRUPTION LINK: {Effect.Name} {effectAmount}");
        if (CheckIfOtherSentinelWithSameEffect && Enemies.IsAnyMinionWithEffect(this))
            return;
        var linked = Enemies.GetCorruptionSource()?.Effects;
        // A link without a shown value is either there or not, so the source's end goes entirely.
        // Otherwise only this minion's share is taken: from 5 on the source, an amount of 2 leaves
        // 3.
        if (HideEffectValue)
        {
            Debug.Log($"CORRUPTION LINK HIDE EFFECT VALUE: {Effect.Name} {effectAmount}");
            linked?.RemoveEffect(Effect);
        }
        else
            linked?.DecreaseEffect(Effect, effectAmount);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var format = Texts.GetLocalizedString("CorruptedLinkWhileSentinelActive");
        var minion = owner?.EnemyData is { CorruptedAnimalName: "CorruptedAssistant" } assistant
            ? assistant.GetLocalizedName()
            : Texts.GetLocalizedString(CorruptedSentinelID);
        var master =
            owner is not null && Enemies.GetCorruptionSource() is { } source
                ? source.EnemyData.GetLocalizedName()
                : Texts.GetLocalizedString("CorruptedAssembler_N");
        // Without an amount its placeholder is cut out, first together with the space before it,
        // so that no double space is left, then bare for texts without that space.
        if (amount == EffectsValues.NO_VALUE)
            format = format.Replace(" {2}", "").Replace("{2}", "");
        return SmartText.Format(format, minion, master, InText(amount), Effect.Effect.GetEffectName());
    }
}
