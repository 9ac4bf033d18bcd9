namespace Ondrel;

/// <summary>Every sentinel begins its battles with an effect, for the price of a die. Is offered only to a player who has sentinels.</summary>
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
            unit.Sentinel.InitializeCompanionEffects(effectFeedback: false, isPreviewCompanion: false);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Format("SentinelsGainEffect", Format("Infinity", StartingEffect.Effect!.GetEffectName())),
            GetDrawAdditionalDieDescription(AdditionalDieAmount)
        );

    /// <summary>The sentinels bring the effect into the battle themselves: the staff has nothing to cast.</summary>
    protected override void StartOfBattleOmenAction() => Icon?.ActivateOmenFeedback();
}
