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
/// </summary>
public sealed class KeyStore
{
    private static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
        Converters = { new MissingTextIsEmpty() },
    };

    private readonly JsonObject values;

    public KeyStore()
        : this([]) { }

    private KeyStore(JsonObject values) => this.values = values;

    public int Count => values.Count;

    /// <summary>Reads what <see cref="ToString"/> gave. Throws a <see cref="JsonException"/> for anything else.</summary>
    public static KeyStore Parse(string text) =>
        JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false }) is JsonObject values
            ? new(values)
            : throw new JsonException("The text holds no keys.");

    public bool Has(string key) => values.ContainsKey(key);

    public T Get<T>(string key) =>
        TryGet<T>(key, out var value) ? value : throw new KeyNotFoundException($"Nothing is stored under {key}.");

    public T Get<T>(string key, T missing) => TryGet<T>(key, out var value) ? value : missing;

    public void Set<T>(string key, T value) => values[key] = JsonSerializer.SerializeToNode(value, Format);

    public bool Remove(string key) => values.Remove(key);

    public void Clear() => values.Clear();

    /// <summary>Brings the members that a stored record names into an existing object; the others stay as they are.</summary>
    public bool Overwrite(string key, object target)
    {
        if (values[key] is not JsonObject record)
            return false;
        Overwrite(record, target);
        return true;
    }

    public override string ToString() => values.ToJsonString(Format);

    private static void Overwrite(JsonObject record, object target)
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
                Overwrite(inner, part);
                set(target, part);
            }
            else
                set(target, stored.Deserialize(member.PropertyType, Format));
        }
    }

    private bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        if (!values.TryGetPropertyValue(key, out var stored))
            return false;
        if (stored is not JsonValue plain || !plain.TryGetValue(out value))
            value = stored.Deserialize<T>(Format)!;
        return true;
    }

    private sealed class MissingTextIsEmpty : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString() ?? "";

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value ?? "");
    }
}
