using System.Numerics;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>A value as a content file gives it, to be made anew for every world.</summary>
internal abstract class Given
{
    public abstract object? Box(Linking linking);
}

internal abstract class Given<T> : Given
{
    public abstract T Make(Linking linking);

    public sealed override object? Box(Linking linking) => Make(linking);
}

/// <summary>A value that nobody can change, so all worlds share it.</summary>
internal sealed class Constant<T>(T value) : Given<T>
{
    public override T Make(Linking linking) => value;
}

internal abstract class Format
{
    public abstract Given? ReadAny(Node node, ContentReader reader);
}

/// <summary>How the values of one type are written in content files, and copied.</summary>
internal abstract class Format<T> : Format
{
    public static Format<T> Instance { get; } = (Format<T>)Formats.Create(typeof(T));

    /// <summary>Null when the node is wrong, which has then been reported.</summary>
    public abstract Given<T>? Read(Node node, ContentReader reader);

    public sealed override Given? ReadAny(Node node, ContentReader reader) => Read(node, reader);

    /// <summary>What the copy of an asset holds: lists and records of its own, all else shared.</summary>
    public virtual T Copy(T value) => value;
}

internal sealed class PlainFormat<T>(string expected, Func<Node, Constant<T>?> read) : Format<T>
{
    public override Given<T>? Read(Node node, ContentReader reader) => read(node) ?? reader.Wrong<T>(node, expected);
}

internal sealed class NumberFormat<T>(string expected) : Format<T>
    where T : INumber<T>
{
    public override Given<T>? Read(Node node, ContentReader reader) =>
        Formats.TryNumber(node, out T number) ? new Constant<T>(number) : reader.Wrong<T>(node, expected);
}

internal sealed class EnumFormat<T> : Format<T>
    where T : struct, Enum
{
    public override Given<T>? Read(Node node, ContentReader reader) =>
        Enum.GetNames(typeof(T)).Contains(node.Text)
            ? new Constant<T>((T)Enum.Parse(typeof(T), node.Text))
            : reader.Wrong<T>(node, $"one of {string.Join(", ", Enum.GetNames(typeof(T)))}");
}

internal sealed class NullableFormat<T> : Format<T?>
    where T : struct
{
    public override Given<T?>? Read(Node node, ContentReader reader) =>
        Format<T>.Instance.Read(node, reader) is { } value ? new Some(value) : null;

    private sealed class Some(Given<T> value) : Given<T?>
    {
        public override T? Make(Linking linking) => value.Make(linking);
    }
}

/// <summary>A class that is no asset: every holder has its own.</summary>
internal sealed class RecordFormat<T> : Format<T>
    where T : class
{
    public override Given<T>? Read(Node node, ContentReader reader) => reader.ReadRecord<T>(node);

    public override T Copy(T value) => value is null ? null! : (T)ClassShape.Of(value.GetType()).Copy(value);
}

/// <summary>Another asset by its name, or one that only this place uses, written out here.</summary>
internal sealed class AssetFormat<T> : Format<T>
    where T : DataAsset
{
    public override Given<T>? Read(Node node, ContentReader reader) =>
        node.Kind switch
        {
            JsonValueKind.Object => reader.ReadRecord<T>(node),
            JsonValueKind.String => reader.Refer<T>(node),
            _ => reader.Wrong<T>(node, $"the name of a {typeof(T).Name}"),
        };
}

/// <summary>Something that code holds for all worlds and content only names, like a template or a picture.</summary>
internal sealed class NameFormat<T> : Format<T>
    where T : class
{
    public override Given<T>? Read(Node node, ContentReader reader)
    {
        if (node.Kind != JsonValueKind.String)
            return reader.Wrong<T>(node, $"the name of a {typeof(T).Name}");
        if (reader.FindFixed(typeof(T), node.Text) is T found)
            return new Constant<T>(found);
        if (reader.FindStandIn<T>(node.Text) is { } asset)
            return new StoodFor<T>(asset.Index);
        reader.Report(node, $"There is no {typeof(T).Name} {node.Text}");
        return null;
    }
}

/// <summary>What another asset of the content stands for.</summary>
internal sealed class StoodFor<T>(int index) : Given<T>
    where T : class
{
    public override T Make(Linking linking) => ((IStandsFor<T>)linking.Loaded[index]).Thing;
}

/// <summary>An asset that the world's code makes, like a shared variable.</summary>
internal sealed class Added<T>(Node node) : Given<T>
    where T : DataAsset
{
    public override T Make(Linking linking) => linking.FindAdded<T>(node)!;
}

/// <summary>Another asset of the content.</summary>
internal sealed class Loaded<T>(int index) : Given<T>
    where T : class
{
    public override T Make(Linking linking) => (T)(object)linking.Loaded[index];
}

internal sealed class Record<T>(ClassShape shape, Assignment[] fields) : Given<T>
    where T : class
{
    public override T Make(Linking linking)
    {
        var made = shape.Create();
        if (made is DataAsset asset)
            asset.Name = linking.Owner;
        foreach (var field in fields)
            field.Apply(made, linking);
        return (T)made;
    }
}
