/*
 * Reads a struct from a list by position: each item goes to the format of the constructor
 * parameter in the same place, and Struct calls that constructor when the value is made.
 */
using System.Reflection;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>A small value like a vector or a range: a list of what its constructor takes.</summary>
internal sealed class StructFormat<T> : Format<T>
    where T : struct
{
    /// <summary>
    /// The longest public constructor decides how many items a list must have and in what order.
    /// </summary>
    private readonly ConstructorInfo constructor = typeof(T).GetConstructors().MaxBy(static each => each.GetParameters().Length)!;
    private readonly Format[] formats;

    public StructFormat() => formats = [.. constructor.GetParameters().Select(static each => Formats.Create(each.ParameterType))];

    public override Given<T>? Read(Node node, ContentReader reader)
    {
        var parameters = constructor.GetParameters();
        if (node.Kind != JsonValueKind.Array || node.Items.Count != parameters.Length)
            return reader.Wrong<T>(node, $"[{string.Join(", ", parameters.Select(static each => each.Name))}]");
        // All items are read before a null counts, so one bad item doesn't keep the rest from
        // being checked.
        var values = new Given?[parameters.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = formats[i].ReadAny(node.Items[i], reader);
        return values.Contains(null) ? null : new Struct(constructor, values!);
    }

    private sealed class Struct(ConstructorInfo constructor, Given[] values) : Given<T>
    {
        public override T Make(Linking linking) => (T)constructor.Invoke([.. values.Select(value => value.Box(linking))]);
    }
}
