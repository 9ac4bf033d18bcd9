using System.Collections;

namespace Ondrel;

/// <summary>A player of effects or sounds, and whether the sequence plays it backwards.</summary>
public sealed record FXSequencerStep(IPlayableComponent? Player, bool IsReverse = false);

/// <summary>Starts one player after another. It waits for none of them, only for its own delays.</summary>
public sealed class FXSequencer : Component
{
    public float DelayAtStart { get; set; }

    public float DelayBetweenCallbacks { get; set; }

    public IReadOnlyList<FXSequencerStep> Steps { get; set; } = [];

    public void Play() => Run(PlayAll(isInverted: false));

    /// <summary>In the same order, with every direction turned round.</summary>
    public void PlayInverted() => Run(PlayAll(isInverted: true));

    private IEnumerator PlayAll(bool isInverted)
    {
        if (DelayAtStart > 0)
            yield return Wait.Seconds(DelayAtStart);
        foreach (var (player, isReverse) in Steps)
        {
            if (isReverse != isInverted)
                player?.PlayReverse();
            else
                player?.Play();
            if (DelayBetweenCallbacks > 0)
                yield return Wait.Seconds(DelayBetweenCallbacks);
        }
    }
}
