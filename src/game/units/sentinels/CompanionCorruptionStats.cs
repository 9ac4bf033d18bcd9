/*
 * Keeps a sentinel's corruption and maximum, and passes each change on to gauge, sprite and
 * effects. Corrupt and Purify adjust or report the amount around the base class, whose hooks then
 * choose between a flinch, a purify reaction and a break. A break first saves the effects, so that
 * a repair can give them back. The maximum is the original one plus a bonus, and the end of a
 * battle returns to the original.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A sentinel's corruption. When it is full, the sentinel breaks.</summary>
public sealed class CompanionCorruptionStats : CorruptionStats
{
    /// <summary>
    /// The first is the maximum without the bonus, and the second is how much of the bonus has
    /// already been added as corruption.
    /// </summary>
    private int originalMaxCorruption,
        currentAugmentedWeldingAmount;

    /// <summary>The break is still being played.</summary>
    private bool completelyCorrupted;

    public CompanionCorruptionGauge CompanionCorruptionGauge { get; set; } = null!;

    /// <summary>What is there while the sentinel is broken. A card has none.</summary>
    public SceneObject? FaintedCompanion { get; set; }

    private CompanionEffects Effects => Object.Sentinel.CompanionEffects;

    private CompanionSpriteControl Sprite => Object.Sentinel.CompanionSpriteControl;

    public void Initialize(int companionMaxCorruption, int currentCorruption)
    {
        SetCorruption(currentCorruption, companionMaxCorruption);
        originalMaxCorruption = companionMaxCorruption;
        CompanionCorruptionGauge.Initialize(companionMaxCorruption);
    }

    public void EndOfBattleInitialize()
    {
        Sprite.InitializeSkeletonAndLight();
        SetCorruption(0, originalMaxCorruption);
        UpdateGauge();
    }

    public override int Purify(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        amount = base.Purify(amount, source, modifier, playSFX);
        // Purification from another source is still returned, but the omen does not hear of it.
        if (BattleHandler.Instance.IsSourcePlayerOrCompanions(source))
            ZaroveOmensHandler.Instance.TempestPollenOmenAction.Call(amount);
        return amount;
    }

    public override int Corrupt(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        // NOT_LANDED is a marker and not a quantity, so the links must not add to it.
        if (amount != NOT_LANDED && CanGrow(modifier))
            amount += Effects.GetLinksCorruptionIncreaseAmount();
        return base.Corrupt(amount, source, modifier, playSFX);
    }

    /// <summary>
    /// This is an exact comparison, so corruption above the maximum would not count as a defeat.
    /// </summary>
    public override bool IsDefeated() => CurrentCorruption == MaxCorruption;

    public void CompanionCompletelyCorrupted()
    {
        Debug.Log($"**** CompanionCompletelyCorrupted: {completelyCorrupted} ****");
        // The last blows of a volley may find the sentinel broken already.
        if (completelyCorrupted || Object.Sentinel.IsBroken)
        {
            Sprite.OnReceiveCorruption();
            return;
        }
        Effects.SavePreviousEffects();
        // The effects are saved by now, but a sentinel about to be replaced is neither counted as
        // broken nor given the fatal animation.
        if (Effects.JustRecycled)
            return;
        // Set before the animation, so that further blows take the early way out above even while
        // the sentinel is not yet listed as broken.
        completelyCorrupted = true;
        PlayerDiceHolder.Instance.BrokenSentinelAmount++;
        Sprite.OnReceiveFatalDamage();
    }

    public void InstantlyDefeatCompanionScrapping(CompanionScrappingAction companionScrappingAction)
    {
        Effects.SavePreviousEffects();
        // Set directly and not through Corrupt, so the links add nothing to it.
        CurrentCorruption = MaxCorruption;
        UpdateCorruption();
        Sprite.PlayReceiveFatalDamageInstantlyDefeatCompanionScrapping(companionScrappingAction);
        PlayerDiceHolder.Instance.BrokenSentinelAmount++;
    }

    public void ToggleAliveCompanion(bool value) => Object.SetActive(value);

    public void ToggleAliveAndFaintedCompanion(bool value)
    {
        ToggleAliveCompanion(value);
        FaintedCompanion?.SetActive(!value);
    }

    public void DisableAliveCompanion(bool playerCompletelyCorrupted)
    {
        Object.Sentinel.SentinelAutoRepairHUD.Initialize(playerCompletelyCorrupted);
        ToggleAliveAndFaintedCompanion(value: false);
    }

    /// <summary>The sentinels fall with the player.</summary>
    public void OnPlayerCompletelyCorruptedAnimation()
    {
        DisableAliveCompanion(playerCompletelyCorrupted: true);
        Sprite.PlayReceiveFatalDamage();
    }

    public void ResetCompletelyCorrupted() => completelyCorrupted = false;

    public void InitializeAugmentedWelding() => currentAugmentedWeldingAmount = 0;

    /// <summary>The amount is the whole bonus. It comes as corruption too, so that it has to be purified to be of use.</summary>
    public void IncreaseMaxCorruption(int amount)
    {
        // Only the difference from the last bonus is added, so repeating an amount changes
        // nothing. With 30 of 40, a bonus of 5 gives 35 of 45, and a later 8 gives 38 of 48; the
        // room left stays 10.
        CurrentCorruption += amount - currentAugmentedWeldingAmount;
        currentAugmentedWeldingAmount = amount;
        MaxCorruption = originalMaxCorruption + amount;
        UpdateGauge();
    }

    protected override void UpdateCorruption()
    {
        // Below zero means more was purified than there was. At -2 the omens are told 2, and this
        // is read before the base class handles the value.
        if (CurrentCorruption < 0)
            PurifyOmensHandler.Instance.OnPlayerAndSentinelsExceededPurify.Call((int)-CurrentCorruption);
        base.UpdateCorruption();
        UpdateGauge();
    }

    protected override void CorruptedMoreThanPurified()
    {
        if (IsDefeated())
            CompanionCompletelyCorrupted();
        else
            Sprite.OnReceiveCorruption();
    }

    protected override void PurifiedMoreThanCorrupted() => Sprite.OnReceivePurify();

    private void UpdateGauge() => CompanionCorruptionGauge.UpdateMaxCorruption(CurrentCorruption, (int)MaxCorruption);
}
