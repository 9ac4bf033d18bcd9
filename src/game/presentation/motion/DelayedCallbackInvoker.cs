using System.Collections;

namespace Ondrel;

/// <summary>Calls one list of responses after another, from either end.</summary>
public sealed class DelayedCallbackInvoker : Component
{
    public float DelayAtStart { get; set; }

    public float DelayBetweenCallbacks { get; set; }

    public List<Response?> Callbacks { get; } = [];

    public void Run() => Run(CallAll(0, 1));

    public void RunReverse() => Run(CallAll(Callbacks.Count - 1, -1));

    private IEnumerator CallAll(int first, int next)
    {
        if (DelayAtStart > 0)
            yield return Wait.Seconds(DelayAtStart);
        for (var i = first; i >= 0 && i < Callbacks.Count; i += next)
        {
            Callbacks[i]?.Invoke();
            if (DelayBetweenCallbacks > 0)
                yield return Wait.Seconds(DelayBetweenCallbacks);
        }
    }
}
