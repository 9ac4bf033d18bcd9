using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Ondrel.Engine;

/// <summary>
/// Values under names, kept together as one JSON text: switches, numbers, texts, lists of them, and records, whose
/// public members are stored under their own names. What is read is a copy, never the object that was stored.
/// A value of another type than the one asked for reads as missing, and a number beyond its member's
/// <see cref="RangeAttribute"/> as the nearest within it.
/// </summary>
public sealed class KeyStore
{
    private static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers = { KeepWhatMustBeThere, KeepNumbersInRange, RefuseListsWithHoles },
        },
        Converters = { new MissingTextIsEmpty() },
    };

    private readonly JsonObject values;

    public KeyStore()
        : this([]) { }

    private KeyStore(JsonObject values) => this.values = values;

    /// <summary>Names a key whose value was passed over for its type.</summary>
    public event Action<string>? WrongTypeFound;

    public int Count => values.Count;

    /// <summary>Reads what <see cref="ToString"/> gave. Throws a <see cref="JsonException"/> for anything else.</summary>
    public static KeyStore Parse(string text)
    {
        try
        {
            if (JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false }) is not JsonObject values)
                throw new JsonException("The text holds no keys.");
            // Half a character passes the parser, and would fail every later save.
            _ = values.ToJsonString(Format);
            return new(values);
        }
        catch (InvalidOperationException exception)
        {
            throw new JsonException(exception.Message);
        }
    }

    /// <summary>Whether anything at all is stored there. Before reading without a default, ask <see cref="Has{T}"/>.</summary>
    public bool Has(string key) => values.ContainsKey(key);

    public bool Has<T>(string key) => TryGet<T>(key, out _);

    public T Get<T>(string key) =>
        TryGet<T>(key, out var value) ? value : throw new KeyNotFoundException($"Nothing is stored under {key}.");

    public T Get<T>(string key, T missing) => TryGet<T>(key, out var value) ? value : missing;

    /// <summary>For a type that only the caller's data knows. Null if nothing of that type is stored there.</summary>
    public object? Find(string key, Type type) =>
        values.TryGetPropertyValue(key, out var stored) && TryConvert(key, stored, type, out var found) ? found : null;

    public void Set<T>(string key, T value) => values[key] = JsonSerializer.SerializeToNode(value, Format);

    public bool Remove(string key) => values.Remove(key);

    public void Clear() => values.Clear();

    /// <returns>Puts back what the change has replaced. What others change meanwhile stays.</returns>
    public Action Undoable(Action change)
    {
        var before = (JsonObject)values.DeepClone();
        change();
        string[] changed =
        [
            .. before
                .Concat(values)
                .Select(static value => value.Key)
                .Distinct()
                .Where(key => !JsonNode.DeepEquals(before[key], values[key])),
        ];
        return () =>
        {
            foreach (var key in changed)
                if (before.TryGetPropertyValue(key, out var value))
                    values[key] = value?.DeepClone();
                else
                    values.Remove(key);
        };
    }

    /// <summary>Brings the members that a stored record names into an existing object; the others stay as they are.</summary>
    public bool Overwrite(string key, object target)
    {
        if (values[key] is not JsonObject record)
            return false;
        Overwrite(key, record, target);
        return true;
    }

    public override string ToString() => values.ToJsonString(Format);

    /// <summary>A stored null leaves a list or an inner record as a new object has it.</summary>
    private static void KeepWhatMustBeThere(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member is { IsSetNullable: false, Set: { } set })
                member.Set = (target, value) =>
                {
                    if (value is not null)
                        set(target, value);
                };
    }

    private static void KeepNumbersInRange(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (
                member.PropertyType == typeof(int)
                && member.AttributeProvider?.GetCustomAttributes(typeof(RangeAttribute), inherit: true) is [RangeAttribute range]
            )
                member.CustomConverter = new NumberWithin(range);
    }

    /// <summary>A null is of the wrong type for any list of records: whoever reads the list would stumble over it.</summary>
    private static void RefuseListsWithHoles(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable)
            type.OnDeserialized = static list =>
            {
                if (((IEnumerable)list).Cast<object?>().Contains(null))
                    throw new JsonException("The list holds a null.");
            };
    }

    private void Overwrite(string key, JsonObject record, object target)
    {
        foreach (var member in Format.GetTypeInfo(target.GetType()).Properties)
        {
            if (member.Set is not { } set || !record.TryGetPropertyValue(member.Name, out var stored))
                continue;
            if (
                stored is JsonObject inner
                && member.Get?.Invoke(target) is { } part
                && Format.GetTypeInfo(part.GetType()).Kind == JsonTypeInfoKind.Object
            )
            {
                Overwrite(key, inner, part);
                set(target, part);
            }
            else if (TryConvert(key, stored, member.PropertyType, out var value))
                set(target, value);
        }
    }

    private bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        var found = Find(key, typeof(T));
        value = found is null ? default : (T)found;
        return found is not null;
    }

    private bool TryConvert(string key, JsonNode? stored, Type type, out object? value)
    {
        try
        {
            value = stored.Deserialize(type, Format);
            if (value is not float number || float.IsFinite(number))
                return true;
        }
        catch (JsonException)
        {
            value = null;
        }
        WrongTypeFound?.Invoke(key);
        return false;
    }

    private sealed class NumberWithin(RangeAttribute range) : JsonConverter<int>
    {
        public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            (int)Math.Clamp(reader.GetInt32(), range.Min, range.Max);

        public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
    }

    private sealed class MissingTextIsEmpty : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString() ?? "";

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value ?? "");
    }
}
