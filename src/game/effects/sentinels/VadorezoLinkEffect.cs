namespace Ondrel;

/// <summary>While a sentinel carries it, the player has its mirror.</summary>
public class VadorezoLinkEffect : Effect
{
    /// <summary>The mirror on the player.</summary>
    public VadorezoVadorezoLinkEffect Effect { get; init; } = null!;

    /// <summary>The mirror is the sum over all sentinels, and not the amount of the one whose link last grew.</summary>
    public bool StackableEffects { get; init; }

    /// <summary>The linked sentinel takes more corruption.</summary>
    public bool IncreaseCorruptionReceived { get; init; }

    /// <summary>Without it, the increase is the amount of the link.</summary>
    public int? IncreaseCorruptionReceivedFixedAmount { get; init; }

    /// <summary>The mirror comes and shrinks without pop-ups.</summary>
    public bool NoFeeback { get; set; }

    protected override bool HasOwnText => false;

    private static UnitEffects PlayerEffects => CurrentActiveUnits.Instance.PlayerSceneObject!.Effects;

    public int GetCorruptionIncreaseAmount(int effectAmount) =>
        IncreaseCorruptionReceived ? IncreaseCorruptionReceivedFixedAmount ?? effectAmount : 0;

    public override bool Suits(SceneObject unit) => unit.Get<CompanionInitializer>() is not null;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        PlayerEffects.AddEffect(Effect, effectAmount, gain: NoFeeback ? EffectGain.Unnoticed : EffectGain.NameOnly);
        VadorezoOmensHandler.Instance.LinkDuplicateAction.Call(this, effectAmount, owner, source);
        ShowLink(owner);
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        var wanted = StackableEffects ? CurrentCompanions.Instance.IsCompanionsWithEffectGetAmount(this) : effectAmount;
        var difference = wanted - PlayerEffects.IsEffectActiveGetAmount(Effect);
        PlayerEffects.AddEffect(Effect, difference, gain: EffectGain.NameOnly);
        VadorezoOmensHandler.Instance.LinkDuplicateAction.Call(this, difference, owner, source);
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        Debug.Log($"VADOREZO LINK: {Effect.Name} {effectAmount}");
        // The one visual of a sentinel belongs to whichever of its links came first.
        if (owner.Sentinel.CompanionEffects.IsLinksActiveGetAmount() == 0)
            foreach (var link in CompanionEffectsList.Instance.Links)
                link.StoreLastingVFX(owner);
        if (!HideEffectValue)
        {
            PlayerEffects.IsEffectActiveAndDecreaseEffect(Effect, effectAmount, activateFeedback: !NoFeeback);
            return;
        }
        Debug.Log($"VADOREZO LINK HIDE EFFECT VALUE: {Effect.Name} {effectAmount}");
        if (CurrentCompanions.Instance.GetOtherCompanion(owner)?.Effects.ShowEffect(this) != true)
            PlayerEffects.RemoveEffect(Effect);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var text = Texts.Format("LinkWhileSentinelActive", InText(amount), Effect.VadorezoLinkEffect.GetEffectName());
        return IncreaseCorruptionReceived
            ? $"{text}\n{EffectsList.Instance.TormentEffect.GetEffectDescription(GetCorruptionIncreaseAmount(amount), owner)}"
            : text;
    }

    private void ShowLink(SceneObject owner)
    {
        if (
            !IsVFXEnabled()
            || VFXHandler.Instance.GetVFXHolders().Any(held => held.VFXOwner == owner && held.EffectVFX is VadorezoLinkEffect)
        )
            return;
        var visual = GetVFX(GetVFXOwnerPosition(owner), 0);
        VFXHandler.Instance.AddToVFXHolders(new(owner, this, visual));
        visual.Get<ParticleEmissionController>()?.SetActive(true);
        owner.Sentinel.TurnToPlace(visual);
    }
}
