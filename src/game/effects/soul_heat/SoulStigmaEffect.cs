using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Answers every affliction that anybody gains by purifying a random enemy.</summary>
public sealed class SoulStigmaEffect : Effect
{
    /// <summary>Afflictions that the queued routine has to answer.</summary>
    private int timesAmount;

    /// <summary>Only lends its words.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => timesAmount = 0;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (timesAmount == 0)
            EnqueueAction(SoulStigmaRoutine(effectAmount, owner));
        timesAmount++;
        return effectAmount;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            Texts.GetLocalizedWhereXTimes(
                PurifyAction.GetActionDescription(ForAction(amount)).RemoveLast(),
                y: amount == EffectsValues.NO_VALUE,
                Texts.GetLocalizedString("UnitsThatGainedAffliction")
            )
        );

    private IEnumerator SoulStigmaRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.1);
        if (Enemies.Count > 0)
            owner.Effects.UnitFeedbackHandler.EnqueueEffectFeedbackAndPlay(this, 0, gainingEffectVFXAndSFX: false, playInstantSFX: false);
        for (var i = 0; i < timesAmount && Enemies.Count > 0; i++)
        {
            yield return Wait.Seconds(.3);
            if (Enemies.Count > 0)
                Strike(Enemies.PickRandom(seeded: true), amount);
        }
        timesAmount = 0;
    }

    private void Strike(SceneObject enemy, int amount)
    {
        SpawnSecondVFX(GetVFXOwnerPosition(enemy), 3);
        PlayEffectActivationSFX();
        enemy.Corruption.Purify(amount);
    }
}
