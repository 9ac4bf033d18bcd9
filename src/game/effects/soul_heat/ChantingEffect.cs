/*
 * Builds the chanting texts and passes the effect's amount on at two moments: a rise offers it to
 * an achievement, and a removal hands it to the singing urn omen.
 */
namespace Ondrel;

/// <summary>Each chant is stronger than the last, until another purifying interrupts the song.</summary>
public sealed class ChantingEffect : Effect
{
    public static string IncreasesChantingPurifyChanting => Texts.GetLocalizedString(nameof(IncreasesChantingPurifyChanting));

    public string IfYouDealPurifyNotChantingLoseLocalized =>
        Texts.Format("IfYouDealPurifyNotChantingLose", Texts.GetLocalizedLoseAllEffect(this).LowercaseFirst());

    private static AchievementData RoyalChoirAchievementData => AssetsReference.Asset<AchievementData>();

    /// <summary>
    /// The text shows one more than the amount given, so 3 reads as 4 and 0 as 1, while a negative
    /// amount goes through as it is.
    /// </summary>
    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        string.Join(
            '\n',
            IncreasesChantingPurifyChanting,
            Describe(InText(amount < 0 ? amount : amount + 1)),
            IfYouDealPurifyNotChantingLoseLocalized
        );

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source) =>
        RoyalChoirAchievementData.UnlockAt(effectAmount);

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        // The omen is called only after the base removal has run.
        base.RemoveEffect(effectAmount, owner);
        RavaviOmensHandler.Instance.SingingUrnOmenAction.Call(effectAmount);
    }
}
