using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

/// <summary>
/// A value that many read and write without knowing each other, and a channel at the same time: every accepted write is
/// raised, also one that changes nothing.
/// </summary>
public abstract class ChannelVariable<T>(T start, string name) : GameEvent<T>(name)
{
    public T Value { get; private set; } = start;

    /// <summary>Off, writes are refused.</summary>
    public bool ExternalSet { get; init; } = true;

    /// <summary>Lets values be set, but not changed by an amount, while other writes are refused.</summary>
    public bool AllowBothSets { get; init; }

    public void SetValue(T value) => Write(value, ExternalSet || AllowBothSets);

    protected void Write(T value, bool isAllowed)
    {
        if (!isAllowed)
        {
            Debug.LogMistake($"Cannot set {Name} from external source, because bool externalSet is false");
            return;
        }
        Value = value;
        Raise(value);
    }
}

public sealed class BoolReference(bool start = false, [CallerMemberName] string name = "") : ChannelVariable<bool>(start, name);

public sealed class FloatReference(float start = 0, [CallerMemberName] string name = "") : ChannelVariable<float>(start, name);

public sealed class IntReference(int start = 0, [CallerMemberName] string name = "") : ChannelVariable<int>(start, name)
{
    public void ChangeAmount(int amount) => Write(Value + amount, ExternalSet);
}
