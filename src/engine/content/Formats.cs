/*
 * Picks the format that reads and copies the values of a type, and parses the numbers and curves
 * that formats share. `Format<T>.Instance` calls `Create` once for its type and casts the result
 * to `Format<T>`, so each branch must return a format of exactly the type asked for. The parsers
 * report nothing themselves: they return false or null, and the calling format names the mistake.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;

namespace Ondrel.Engine;

internal static class Formats
{
    /// <summary>
    /// The order of the tests matters. Enums and nullables are value types too and must come before
    /// the general struct case, and an asset class would otherwise pass for a record.
    /// </summary>
    public static Format Create(Type type)
    {
        if (type == typeof(string))
            return new PlainFormat<string>("a text", static node => node.Kind == JsonValueKind.String ? new(node.Text) : null);
        if (type == typeof(bool))
            return new PlainFormat<bool>("true or false", static node =>
                node.Kind is JsonValueKind.True or JsonValueKind.False ? new(node.Kind == JsonValueKind.True) : null
            );
        if (type == typeof(int))
            return new NumberFormat<int>("a whole number");
        if (type == typeof(long))
            return new NumberFormat<long>("a whole number");
        if (type == typeof(float))
            return new NumberFormat<float>("a number");
        if (type == typeof(double))
            return new NumberFormat<double>("a number");
        if (type == typeof(Color))
            return new PlainFormat<Color>("a colour like \"#FF8000\"", static node =>
                node.Text.StartsWith('#') && Color.TryHex(node.Text, out var color) ? new(color) : null
            );
        if (type == typeof(Curve))
            return new PlainFormat<Curve>("a curve like [[0, 0], [1, 1]]", static node => ReadCurve(node) is { } curve ? new(curve) : null);
        if (type.IsEnum)
            return Make(typeof(EnumFormat<>), type);
        if (Nullable.GetUnderlyingType(type) is { } value)
            return Make(typeof(NullableFormat<>), value);
        if (type.IsValueType)
            return Make(typeof(StructFormat<>), type);
        if (type.IsArray)
            return Make(typeof(ListFormat<,>), type, type.GetElementType()!);
        if (
            type.IsGenericType
            && type.GetGenericTypeDefinition() is var list
            && (list == typeof(List<>) || list == typeof(IReadOnlyList<>))
        )
            return Make(typeof(ListFormat<,>), type, type.GenericTypeArguments[0]);
        if (type.IsAssignableTo(typeof(DataAsset)))
            return Make(typeof(AssetFormat<>), type);
        // Abstract classes count as makeable, since content names a concrete one by `type`.
        // Interfaces and classes without a public parameterless constructor can only be named.
        return Make(ClassShape.CanMake(type) ? typeof(RecordFormat<>) : typeof(NameFormat<>), type);

        static Format Make(Type format, params Type[] types) => (Format)Activator.CreateInstance(format.MakeGenericType(types))!;
    }

    public static bool TryNumber<T>(Node node, out T number)
        where T : INumber<T>
    {
        number = T.Zero;
        // The style allows a fraction and an exponent even for whole numbers: for an int, 2.0
        // gives 2 and 2e3 gives 2000, but 2.5 fails, as does 3000000000, which is too large. A
        // number in quotes is refused by its kind.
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
                if (!TryNumber(node.Items[i].Items[n], out numbers[n]))
                    return null;
            if (numbers.Length is not (2 or 4))
                return null;
            // NaN marks slopes still to be worked out; JSON has no way to write it, so it can't
            // clash with a given slope.
            keys[i] = numbers is [var time, var value, var before, var after]
                ? new(time, value, before, after)
                : new(numbers[0], numbers[1], float.NaN, float.NaN);
        }
        if (keys.Length == 0)
            return null;
        // Smoothing takes all keys, also those with slopes of their own, so that neighbours count
        // and the indices match. In [[0, 0], [1, 1, 0, 0]] the first key is replaced by its smooth
        // one and the second stays as given.
        var smooth = Curve.Smooth([.. keys.Select(static key => (key.Time, key.Value))]).Keys;
        return new([.. keys.Select((key, i) => float.IsNaN(key.In) ? smooth[i] : key)]);
    }
}
