/*
 * Each activation adds a routine to one shared volley, and the volley's Amount decides how many
 * strikes are made. The routine clears the volley when it ends, and Initialize clears it when the
 * effect begins, so old strikes are not counted again.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Answers every affliction that anybody gains by purifying a random enemy.</summary>
public sealed class SoulStigmaEffect : Effect
{
    private readonly Volley volley = new();

    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => volley.Clear();

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        volley.Add(SoulStigmaRoutine(effectAmount, owner));
        return UNCHANGED;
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
        if (Enemies.ActiveCorruptedAnimals.Count > 0)
            PopUpSilently(owner);
        // Both conditions are read again on each pass, so a volley that changes during the pauses
        // changes the number of strikes, and the loop stops early once no enemy is active.
        for (var i = 0; i < volley.Amount && Enemies.ActiveCorruptedAnimals.Count > 0; i++)
        {
            yield return Wait.Seconds(.3);
            // Picked after the pause, as an enemy may have fallen meanwhile. If none is standing,
            // this strike is used up without effect.
            if (Enemies.ActiveCorruptedAnimals.PickStanding() is { } enemy)
                Strike(enemy, amount);
        }
        volley.Clear();
    }

    private void Strike(SceneObject enemy, int amount)
    {
        SpawnSecondVFXOn(enemy);
        PlayEffectActivationSFX();
        enemy.Corruption.Purify(amount);
    }
}
