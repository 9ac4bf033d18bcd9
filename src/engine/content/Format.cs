using System.Globalization;
using System.Numerics;
using System.Reflection;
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

internal static class Formats
{
    public static Format Create(Type type)
    {
        if (type == typeof(string)) return new PlainFormat<string>("a text", static node => node.Kind == JsonValueKind.String ? new(node.Text) : null);
        if (type == typeof(bool)) return new PlainFormat<bool>("true or false", static node => node.Kind is JsonValueKind.True or JsonValueKind.False ? new(node.Kind == JsonValueKind.True) : null);
        if (type == typeof(int)) return new NumberFormat<int>("a whole number");
        if (type == typeof(long)) return new NumberFormat<long>("a whole number");
        if (type == typeof(float)) return new NumberFormat<float>("a number");
        if (type == typeof(double)) return new NumberFormat<double>("a number");
        if (type == typeof(Color)) return new PlainFormat<Color>("a colour like \"#FF8000\"", static node => node.Text.StartsWith('#') && Color.TryHex(node.Text, out var color) ? new(color) : null);
        if (type == typeof(Curve)) return new PlainFormat<Curve>("a curve like [[0, 0], [1, 1]]", static node => ReadCurve(node) is { } curve ? new(curve) : null);
        if (type.IsEnum) return Make(typeof(EnumFormat<>), type);
        if (Nullable.GetUnderlyingType(type) is { } value) return Make(typeof(NullableFormat<>), value);
        if (type.IsValueType) return Make(typeof(StructFormat<>), type);
        if (type.IsArray) return Make(typeof(ListFormat<,>), type, type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() is var list && (list == typeof(List<>) || list == typeof(IReadOnlyList<>))) return Make(typeof(ListFormat<,>), type, type.GenericTypeArguments[0]);
        if (type.IsAssignableTo(typeof(DataAsset))) return Make(typeof(AssetFormat<>), type);
        return Make(ClassShape.CanMake(type) ? typeof(RecordFormat<>) : typeof(NameFormat<>), type);

        static Format Make(Type format, params Type[] types) => (Format)Activator.CreateInstance(format.MakeGenericType(types))!;
    }

    public static bool TryNumber<T>(Node node, out T number) where T : INumber<T>
    {
        number = T.Zero;
        return node.Kind == JsonValueKind.Number && T.TryParse(node.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out number!);
    }

    /// <summary>Keys are [time, value], then smooth, or [time, value, slope before, slope after].</summary>
    private static Curve? ReadCurve(Node node)
    {
        var keys = new CurveKey[node.Items.Count];
        for (var i = 0; i < keys.Length; i++)
        {
            var numbers = new float[node.Items[i].Items.Count];
            for (var n = 0; n < numbers.Length; n++)
                if (!TryNumber(node.Items[i].Items[n], out numbers[n])) return null;
            if (numbers.Length is not (2 or 4)) return null;
            keys[i] = numbers is [var time, var value, var before, var after] ? new(time, value, before, after) : new(numbers[0], numbers[1], float.NaN, float.NaN);
        }
        if (keys.Length == 0) return null;
        var smooth = Curve.Smooth([.. keys.Select(static key => (key.Time, key.Value))]).Keys;
        return new([.. keys.Select((key, i) => float.IsNaN(key.In) ? smooth[i] : key)]);
    }
}

internal sealed class PlainFormat<T>(string expected, Func<Node, Constant<T>?> read) : Format<T>
{
    public override Given<T>? Read(Node node, ContentReader reader) => read(node) ?? reader.Wrong<T>(node, expected);
}

internal sealed class NumberFormat<T>(string expected) : Format<T> where T : INumber<T>
{
    public override Given<T>? Read(Node node, ContentReader reader) =>
        Formats.TryNumber(node, out T number) ? new Constant<T>(number) : reader.Wrong<T>(node, expected);
}

internal sealed class EnumFormat<T> : Format<T> where T : struct, Enum
{
    public override Given<T>? Read(Node node, ContentReader reader) =>
        Enum.GetNames<T>().Contains(node.Text) ? new Constant<T>(Enum.Parse<T>(node.Text)) : reader.Wrong<T>(node, $"one of {string.Join(", ", Enum.GetNames<T>())}");
}

internal sealed class NullableFormat<T> : Format<T?> where T : struct
{
    public override Given<T?>? Read(Node node, ContentReader reader) => Format<T>.Instance.Read(node, reader) is { } value ? new Some(value) : null;

    private sealed class Some(Given<T> value) : Given<T?>
    {
        public override T? Make(Linking linking) => value.Make(linking);
    }
}

/// <summary>A small value like a vector or a range: a list of what its constructor takes.</summary>
internal sealed class StructFormat<T> : Format<T> where T : struct
{
    private readonly ConstructorInfo constructor = typeof(T).GetConstructors().MaxBy(static each => each.GetParameters().Length)!;
    private readonly Format[] formats;

    public StructFormat() => formats = [.. constructor.GetParameters().Select(static each => Formats.Create(each.ParameterType))];

    public override Given<T>? Read(Node node, ContentReader reader)
    {
        var parameters = constructor.GetParameters();
        if (node.Kind != JsonValueKind.Array || node.Items.Count != parameters.Length)
            return reader.Wrong<T>(node, $"[{string.Join(", ", parameters.Select(static each => each.Name))}]");
        var values = new Given?[parameters.Length];
        for (var i = 0; i < values.Length; i++) values[i] = formats[i].ReadAny(node.Items[i], reader);
        return values.Contains(null) ? null : new Struct(constructor, values!);
    }

    private sealed class Struct(ConstructorInfo constructor, Given[] values) : Given<T>
    {
        public override T Make(Linking linking) => (T)constructor.Invoke([.. values.Select(value => value.Box(linking))]);
    }
}

internal sealed class ListFormat<TList, TItem> : Format<TList> where TList : class, IReadOnlyList<TItem>
{
    public override Given<TList>? Read(Node node, ContentReader reader)
    {
        if (node.Kind != JsonValueKind.Array) return reader.Wrong<TList>(node, "a list");
        return new Items([.. node.Items.Select(item => Format<TItem>.Instance.Read(item, reader)).OfType<Given<TItem>>()]);
    }

    public override TList Copy(TList value) => value is null ? null! : Wrap([.. value.Select(Format<TItem>.Instance.Copy)]);

    private static TList Wrap(TItem[] items) => typeof(TList) == typeof(List<TItem>) ? (TList)(object)new List<TItem>(items) : (TList)(object)items;

    private sealed class Items(Given<TItem>[] items) : Given<TList>
    {
        public override TList Make(Linking linking)
        {
            var made = new TItem[items.Length];
            for (var i = 0; i < made.Length; i++) made[i] = items[i].Make(linking);
            return Wrap(made);
        }
    }
}

/// <summary>A class that is no asset: every holder has its own.</summary>
internal sealed class RecordFormat<T> : Format<T> where T : class
{
    public override Given<T>? Read(Node node, ContentReader reader) => reader.ReadRecord<T>(node);

    public override T Copy(T value) => value is null ? null! : (T)ClassShape.Of(value.GetType()).Copy(value);
}

/// <summary>Another asset by its name, or one that only this place uses, written out here.</summary>
internal sealed class AssetFormat<T> : Format<T> where T : DataAsset
{
    public override Given<T>? Read(Node node, ContentReader reader) => node.Kind switch
    {
        JsonValueKind.Object => reader.ReadRecord<T>(node),
        JsonValueKind.String => reader.Refer<T>(node),
        _ => reader.Wrong<T>(node, $"the name of a {typeof(T).Name}"),
    };
}

/// <summary>Something that code holds for all worlds and content only names, like a template or a picture.</summary>
internal sealed class NameFormat<T> : Format<T> where T : class
{
    public override Given<T>? Read(Node node, ContentReader reader)
    {
        if (node.Kind != JsonValueKind.String) return reader.Wrong<T>(node, $"the name of a {typeof(T).Name}");
        if (reader.FindFixed(typeof(T), node.Text) is T found) return new Constant<T>(found);
        if (reader.FindStandIn<T>(node.Text) is { } asset) return new StoodFor<T>(asset.Index);
        reader.Report(node, $"There is no {typeof(T).Name} {node.Text}");
        return null;
    }
}

/// <summary>What another asset of the content stands for.</summary>
internal sealed class StoodFor<T>(int index) : Given<T> where T : class
{
    public override T Make(Linking linking) => ((IStandsFor<T>)linking.Loaded[index]).Thing;
}

/// <summary>An asset that the world's code makes, like a shared variable.</summary>
internal sealed class Added<T>(Node node) : Given<T> where T : DataAsset
{
    public override T Make(Linking linking) => linking.FindAdded<T>(node)!;
}

/// <summary>Another asset of the content.</summary>
internal sealed class Loaded<T>(int index) : Given<T> where T : class
{
    public override T Make(Linking linking) => (T)(object)linking.Loaded[index];
}

internal sealed class Record<T>(ClassShape shape, Assignment[] fields) : Given<T> where T : class
{
    public override T Make(Linking linking)
    {
        var made = shape.Create();
        if (made is DataAsset asset) asset.Name = linking.Owner;
        foreach (var field in fields) field.Apply(made, linking);
        return (T)made;
    }
}
