using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Brings hex dice, and is the chance, in percent, that a used one is thrown again and comes back.</summary>
public sealed class CursedSandsEffect : EnemyEffect
{
    [Range(0)]
    public int LoseCursedSandsOnActivationAmount { get; init; }

    /// <summary>Returning dice never take the effect below this.</summary>
    [Range(0)]
    public int MinCursedSandsAmount { get; init; }

    public HexAction MadnessHexAction { get; init; } = null!;

    public int MadnessHexAmount { get; init; }

    /// <summary>The player's own sands lend their words, and their way of throwing a die back.</summary>
    public SandsOfTimeEffect SandsOfTimeEffect { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        MadnessHexAction.CastAmount(MadnessHexAmount, owner);

    /// <summary>Whether the hex die that was just cast stays in play.</summary>
    public bool CheckCursedSands(DiceInstance diceInstance, int chanceAmount, UnitEffects unitEffects)
    {
        if (!RandomUtilities.RandomChance(chanceAmount))
            return false;
        var owner = unitEffects.Object;
        SandsOfTimeEffect.LoseLater(unitEffects, this, LoseCursedSandsOnActivationAmount, MinCursedSandsAmount);
        SpawnEffectSecondVFX(owner);
        owner.SpriteControl.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.ReturnToIdleAnimation);
        SandsOfTimeEffect.BringBack(diceInstance);
        return true;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var chance = SmartText.Format(
            SandsOfTimeEffect.GetLocalizedDescription(),
            InText(amount),
            Texts.GetLocalizedThenDecreaseEffect(this, LoseCursedSandsOnActivationAmount),
            MinCursedSandsAmount,
            Certain
        );
        var rule = WheneverYouPlay(DiceTier.WithinSentence(Texts.GetLocalizedString("HexDie"))) + chance;
        return amount == EffectsValues.NO_VALUE
            ? rule
            : $"{Texts.GetLocalizedOpening("AtTheStartOfTheBattle")}{Clause(MadnessHexAction, MadnessHexAmount)}\n{rule}";
    }
}
