/*
 * Invokes the responses in list order or from last to first, with one delay before them all and
 * another after each.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Calls one list of responses after another, from either end.</summary>
public sealed class DelayedCallbackInvoker : Component
{
    public float DelayAtStart { get; set; }

    public float DelayBetweenCallbacks { get; set; }

    public List<Response?> Callbacks { get; } = [];

    public void Run() => Run(CallAll(isReverse: false));

    public void RunReverse() => Run(CallAll(isReverse: true));

    private IEnumerator CallAll(bool isReverse)
    {
        if (DelayAtStart > 0)
            yield return Wait.Seconds(DelayAtStart);
        // With three entries this visits 0, 1, 2 or 2, 1, 0; an empty list ends it at once.
        for (var i = isReverse ? Callbacks.Count - 1 : 0; i >= 0 && i < Callbacks.Count; i += isReverse ? -1 : 1)
        {
            // A null entry calls nothing but still takes its pause.
            Callbacks[i]?.Invoke();
            if (DelayBetweenCallbacks > 0)
                yield return Wait.Seconds(DelayBetweenCallbacks);
        }
    }
}
