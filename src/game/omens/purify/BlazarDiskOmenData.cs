/*
 * Counts through ActivateOmen and changes the amount of a purify on its way through the hook. A
 * Counter back at zero means that this purify has completed the count and is doubled; otherwise
 * the player and the icon are marked if the next one will be.
 */
namespace Ondrel;

/// <summary>Counts the player's purifies, and doubles the one that completes the count.</summary>
public sealed class BlazarDiskOmenData : OmenData
{
    /// <summary>Marks the player while the next purify will be doubled.</summary>
    public Effect BlazarDiskEffect { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // A counter kept between battles can already stand one short when a battle starts, so the
        // mark is checked then as well.
        Subscribe(StartEndHub.BlazarDiskStartOfBattleOmenAction, AnnounceIfNext);
        Subscribe(PurifyOmensHandler.Instance.OnPlayerDealPurifyFactors, CountPurify);
        if (!KeepOmenCounterBetweenBattles)
            RestartAtEndOfBattle();
    }

    private int CountPurify(int amount)
    {
        // This must come before Counter is read, since the result below depends on the count with
        // this purify in it. With a count of three, purifies of 10 leave as 10, 10 and 20.
        ActivateOmen(target: null);
        Icon?.UpdateOmenCounter();
        if (Counter != 0)
        {
            AnnounceIfNext();
            return amount;
        }
        PopUp();
        Icon?.StopBlinkingFeedback();
        Player.Effects.IsEffectActiveRemoveEffect(BlazarDiskEffect, activateFeedback: false);
        return 2 * amount;
    }

    private void AnnounceIfNext()
    {
        if (!NextCallFires)
            return;
        Player.Effects.AddEffect(BlazarDiskEffect, EffectsValues.NO_VALUE);
        Player.Effects.IsEffectActiveGetEffectInstance(BlazarDiskEffect)?.PlayBlinkingFeedback();
        Icon?.PlayBlinkingFeedback();
    }
}
