/*
 * Keeps shared values behind a setter that can be closed. The base class holds the value and
 * decides about writes, while the sealed classes below only settle the type, the start value and
 * the label for the log. A write through SetValue passes the check of the two flags, is logged,
 * and only then replaces the value. The constructor stores the start value directly, so that one
 * is neither checked nor logged.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

/// <summary>A shared value whose writes leave a line in the log and are told to nobody.</summary>
public abstract class LoggedVariable<T> : DataAsset
{
    /// <summary>
    /// Only words the log line; some subclasses pass the name of the value's type, others their
    /// own.
    /// </summary>
    private readonly string kind;

    protected LoggedVariable(T start, string name, string kind)
    {
        Value = start;
        Name = name;
        this.kind = kind;
    }

    public T Value { get; private set; }

    /// <summary>Off, writes are refused.</summary>
    public bool ExternalSet { get; set; } = true;

    /// <summary>Accepts writes all the same.</summary>
    public bool AllowBothSets { get; init; }

    public void SetValue(T value)
    {
        // A write is refused only if both flags are off. The old value then stays, and the caller
        // learns of it from the log alone.
        if (!ExternalSet && !AllowBothSets)
        {
            Debug.LogMistake($"Cannot set {Name} from external source, because bool externalSet is false");
            return;
        }
        Debug.LogFormat("Setting {0} Value to {1}", kind, value);
        Value = value;
    }
}

public sealed class AnimationCurveReference(Curve start, [CallerMemberName] string name = "")
    : LoggedVariable<Curve>(start, name, "AnimationCurve");

public sealed class ColorReference(Color start, [CallerMemberName] string name = "") : LoggedVariable<Color>(start, name, "ColorReference");

public sealed class GradientReference(Gradient start, [CallerMemberName] string name = "")
    : LoggedVariable<Gradient>(start, name, "Gradient");

/// <summary>
/// Holds the list itself, so adding to or removing from Value changes it without the check and
/// without a line in the log.
/// </summary>
public sealed class StringListReference(List<string> start, [CallerMemberName] string name = "")
    : LoggedVariable<List<string>>(start, name, "StringListReference");

public sealed class StringReference(string start = "", [CallerMemberName] string name = "")
    : LoggedVariable<string>(start, name, "StringReference");

public sealed class Vector3Reference(Vector3 start = default, [CallerMemberName] string name = "")
    : LoggedVariable<Vector3>(start, name, "Vector3");
