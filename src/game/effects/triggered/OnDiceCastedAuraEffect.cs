/*
 * Compares each die it is told of with a name or a tier, and casts BattleAction on the owner
 * through OmenLogic if it counts. ActivateEffectWithSpecificDice does the comparing and then calls
 * ActivateEffect, which asks nothing about dice itself. With CorruptedMoonlight, Initialize also
 * casts the hexes once. The effect's amount is never used up.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Answers every die of one tier, or of one name, that the player uses.</summary>
public sealed class OnDiceCastedAuraEffect : Effect
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>
    /// Counts only while SpecificDiceName is null.
    /// </summary>
    public DiceTier? DiceTier { get; init; }

    /// <summary>The die that counts, in place of a tier.</summary>
    public string? SpecificDiceName { get; init; }

    /// <summary>Names that die in the description.</summary>
    public Tag? SpecificDiceTag { get; init; }

    /// <summary>Gets the owner as its target.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    /// <summary>The aura brings the hexes that set it off.</summary>
    public bool CorruptedMoonlight { get; init; }

    public HexAction? WoundHexAction { get; init; }

    public int WoundHexAmount { get; init; }

    /// <summary>The description says that the bearer is purified.</summary>
    public bool TargetOwnerReceive { get; init; }

    public bool CanTriggerCritical { get; init; }

    protected override bool HasOwnText => false;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        // The hexes come with WoundHexAmount, whatever the amount of the aura. Check demands the
        // action, which is why it is used here without a test for null.
        if (CorruptedMoonlight)
            WoundHexAction!.CastAmount(WoundHexAmount, owner);
    }

    public override int ActivateEffectWithSpecificDice(int effectAmount, SceneObject owner, Dice dice) =>
        Counts(dice) ? ActivateEffect(effectAmount, owner) : UNCHANGED;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        PlayEffectActivationSFX();
        // Only an amount that can be critical goes through StrikeAsPlayer; otherwise the plain
        // amount is cast. The owner is the target in both cases, so TargetOwnerReceive changes the
        // text and not the cast.
        OmenLogic.ActivateOmen(BattleAction, CanTriggerCritical ? StrikeAsPlayer(effectAmount) : effectAmount, owner);
        PopUp(owner);
        SpawnSecondVFXOn(owner);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        // A tag goes before the tier. Without a tag the tier must be set, as Check demands.
        var die = SpecificDiceTag?.GetTagName() ?? DiceTier!.GetDieInSentence();
        var whenever = WheneverYouPlay(die);
        if (CorruptedMoonlight)
            return Texts.GetLocalizedOpening("AtTheStartOfTheBattle")
                + Clause(WoundHexAction!, WoundHexAmount)
                + "\n"
                + whenever
                + Clause(BattleAction, amount);
        return whenever
            + (
                TargetOwnerReceive
                    ? Texts.GetLocalizedEffectOwnerReceiveFormatted(purify: true, InText(amount))
                    : Clause(BattleAction, amount)
            );
    }

    protected override string AppendedDescription() =>
        CanTriggerCritical ? "\n" + Texts.GetLocalizedString("ThisPurifyCanTriggerCritical") : "";

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // A name needs its tag because the description can't show the name itself.
        check.That(SpecificDiceName is null ? DiceTier is not null : SpecificDiceTag is not null, "It needs a tier, or a die with its tag");
        check.That(!CorruptedMoonlight || WoundHexAction is not null, "An action has to bring the hexes", nameof(CorruptedMoonlight));
    }

    /// <summary>
    /// A name replaces the tier and doesn't narrow it: with both set, a die of that tier but
    /// another name doesn't count.
    /// </summary>
    private bool Counts(Dice dice) => SpecificDiceName is null ? dice.DiceTier == DiceTier : dice.DiceName == SpecificDiceName;
}
