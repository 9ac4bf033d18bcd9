/*
 * Gives a unit part of an effect for a limited time and takes that part back later. The base class
 * holds the effect to lower, builds the description and offers TakeBack; its subclasses decide
 * when TakeBack runs. LoseEffectOnActivationEffect calls it on activation and then reports 0,
 * while DecreaseEmpowerEffect calls it on its own removal.
 */
namespace Ondrel;

/// <summary>Takes back, as the turn ends, an effect that was given for that turn only.</summary>
public abstract class LoseEffectEndOfTurnEffect : Effect
{
    public Effect Effect { get; init; } = null!;

    /// <summary>The description names the player's turn, not that of the enemies.</summary>
    public bool AtTheEndOfPlayerTurn { get; init; }

    protected override bool HasOwnText => false;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var lead = AtTheEndOfPlayerTurn
            ? Texts.GetLocalizedOpening("AtTheEndOfYourTurn")
            : Texts.GetLocalizedOpening("AtTheEndOfEnemiesTurn");
        // The opening already starts the sentence, so the text after it begins in lower case.
        return lead + Texts.Format("DecreaseEffect", Effect.GetEffectName(), InText(amount)).LowercaseFirst();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            NegatableByEffectEnum == ProtectionHollowSkinEnum.NONE,
            "What keeps this off would leave the unit with the loan, and what doubles it would cost the unit its own",
            nameof(NegatableByEffectEnum)
        );
    }

    /// <summary>
    /// Lowers the effect by the lent amount only, so what the unit had besides stays: with 5 points
    /// of which 2 were lent, 3 remain.
    /// </summary>
    protected virtual void TakeBack(int amount, SceneObject owner) => owner.Effects.IsEffectActiveAndDecreaseEffect(Effect, amount);
}

/// <summary>Takes back when the battle activates it, and is gone.</summary>
public abstract class LoseEffectOnActivationEffect : LoseEffectEndOfTurnEffect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        TakeBack(effectAmount, owner);
        return 0;
    }
}

public sealed class InspiredEffect : LoseEffectOnActivationEffect;

public sealed class GlimmeringBreezeEffect : LoseEffectOnActivationEffect
{
    /// <summary>
    /// Lowers the shared DodgeEffect directly, so the Effect property only supplies the name in the
    /// description here.
    /// </summary>
    protected override void TakeBack(int amount, SceneObject owner) => EffectsList.Instance.DodgeEffect.Lower(owner.Effects, amount);
}

public sealed class DecreaseEmpowerEffect : LoseEffectEndOfTurnEffect
{
    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        Debug.Log("=====REMOVING APEX INSTINCT====");
        TakeBack(effectAmount, owner);
    }
}
