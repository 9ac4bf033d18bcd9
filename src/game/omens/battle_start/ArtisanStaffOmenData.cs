namespace Ondrel;

/// <summary>
/// Every sentinel begins its battles with an effect, for the price of a die. Is offered only to a player who has sentinels.
/// </summary>
public sealed class ArtisanStaffOmenData : DrawAdditionalDieOmenData
{
    public StartingEffect StartingEffect { get; init; } = null!;

    /// <summary>The sentinels keep what they were given when the blessing is lost.</summary>
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.SentinelStartingEffectOmenList, StartingEffect);
        foreach (var sentinel in CurrentCompanions.Instance.RuntimeCompanions)
            sentinel.MergeStartingEffect(new(StartingEffect));
        foreach (var unit in CurrentCompanions.Instance.ActiveCompanions)
            unit.Sentinel.InitializeCompanionEffects(effectFeedback: false);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format("SentinelsGainEffect", Texts.Format("Infinity", StartingEffect.Effect!.GetEffectName())),
            GetDrawAdditionalDieDescription(AdditionalDieAmount)
        );

    /// <summary>Every continued run gives the effect again, so a finite amount would grow.</summary>
    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(StartingEffect.EffectAmount >= EffectsValues.INFINITY, "The effect has to be endless", nameof(StartingEffect));
    }

    /// <summary>The sentinels bring the effect into the battle themselves, so the staff needs nothing to cast.</summary>
    protected override void StartOfBattleOmenAction()
    {
        if (EnableOmenLogic)
            base.StartOfBattleOmenAction();
        else
            Icon?.ActivateOmenFeedback();
    }
}
