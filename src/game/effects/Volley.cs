using System.Collections;

namespace Ondrel;

/// <summary>How often an effect has still to answer. One routine gives all the answers, also those that come while it runs.</summary>
public sealed class Volley
{
    public int Amount { get; private set; }

    public void Add(IEnumerator answers)
    {
        Amount++;
        if (Amount == 1)
            GameStateManager.Instance.ActionsQueueState.EnqueueAction(answers);
    }

    public void Clear() => Amount = 0;
}
