/*
 * Stores a value and sends both ways of setting it through Put, which limits it, ignores it if
 * unchanged, and otherwise calls ShowValue; only the Value setter also notifies.
 */
namespace Ondrel.Engine;

/// <summary>A control that holds a value.</summary>
public abstract class ValueControl<T> : Control
    where T : struct, IEquatable<T>
{
    private T value;

    public Response<T> OnValueChanged { get; } = new();

    public T Value
    {
        get => value;
        set
        {
            if (Put(value))
                OnValueChanged.Invoke(this.value);
        }
    }

    public void SetValueWithoutNotify(T value) => Put(value);

    protected internal override void OnActivated() => ShowValue();

    /// <summary>The nearest value that is allowed.</summary>
    protected virtual T Limit(T value) => value;

    protected abstract void ShowValue();

    private bool Put(T wanted)
    {
        wanted = Limit(wanted);
        // Compared after limiting, so pushing past a limit already reached neither redraws nor
        // notifies.
        if (wanted.Equals(value))
            return false;
        value = wanted;
        ShowValue();
        return true;
    }
}
