/*
 * Fires shots at random enemies from a coroutine. ActivateEffect hands the routine to the volley,
 * and PurifyRandomEnemy shoots until it reaches the volley's amount or finds no target. Initialize
 * and the end of the routine clear the volley, so that no count is carried over.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The player answers every meteor of a rain with a shot at a random enemy.</summary>
public sealed class SkyPiercerEffect : Effect
{
    private readonly Volley volley = new();

    /// <summary>Seconds from the sight of a shot to its blow.</summary>
    public float TimeBetweenPurifiesVFX { get; init; }

    /// <summary>Seconds between shots that aren't seen.</summary>
    public float TimeBetweenPurifies { get; init; }

    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => volley.Clear();

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        volley.Add(PurifyRandomEnemy(effectAmount, owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            Texts.GetLocalizedWhereXTimes(
                PurifyAction.GetActionDescription(ForAction(amount)).RemoveLast(),
                y: amount == EffectsValues.NO_VALUE,
                thirdArgument: "",
                removeThirdArgument: true
            )
        );

    protected override string AppendedDescription() => "\n" + Texts.GetLocalizedString("ThisPurifyCanTriggerCritical");

    private IEnumerator PurifyRandomEnemy(int purifyAmount, SceneObject owner)
    {
        yield return Wait.Seconds(.05);
        // Without enemies the feedback and its wait are skipped, but the routine still runs on to
        // clear the volley.
        if (Enemies.ActiveCorruptedAnimals.Count > 0)
        {
            owner.Effects.ShowEffectAtOnce(this);
            yield return Wait.Seconds(.3);
        }
        // Amount and target are read anew before each shot, so an amount that grows during a wait
        // lengthens the loop.
        for (var i = 0; i < volley.Amount && Enemies.ActiveCorruptedAnimals.PickStanding() is { } target; i++)
        {
            // Kept for the whole shot: were the setting read again below, switching it off during
            // the wait would make the shot pause twice.
            var isSeen = IsVFXEnabled();
            if (isSeen)
            {
                ShowActivation(target);
                yield return Wait.Seconds(TimeBetweenPurifiesVFX);
            }
            target.Corruption.Purify(StrikeAsPlayer(purifyAmount), playSFX: true);
            // No pause follows the last shot: with an amount of 3, only the first two are followed
            // by one.
            if (!isSeen && i < volley.Amount - 1)
                yield return Wait.Seconds(TimeBetweenPurifies);
        }
        volley.Clear();
    }
}
