/*
 * Carries an asset's stored properties to JSON and back, one property at a time. DataOf picks them
 * by type through IsData, and KeepData applies the same test inside nested objects. AssetsByName
 * replaces a reference to another asset by its name and looks it up in World.Current, so the right
 * world must be current for writing and reading alike.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Ondrel.Engine;

/// <summary>
/// Writes what an asset stores as JSON, and brings such a text back into it. Other assets stand there by their names. What
/// code holds, such as pictures and templates, is left out.
/// </summary>
public static class AssetText
{
    /// <summary>
    /// Named literals let NaN and the infinities through; without them the writer throws an
    /// ArgumentException, which TryWrite doesn't catch.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepData } },
        Converters = { new JsonStringEnumConverter(), new AssetsByName() },
    };

    public static string Write(DataAsset asset)
    {
        var fields = new JsonObject();
        foreach (var property in DataOf(asset))
            if (TryWrite(property.GetValue(asset), property.PropertyType, out var value))
                fields[property.Name] = value;
        return fields.ToJsonString(Format);
    }

    /// <summary>
    /// Fields that the text doesn't name stay as they are. Throws a <see cref="JsonException"/> for a text that is none of these.
    /// </summary>
    public static void Overwrite(DataAsset asset, string text)
    {
        if (JsonNode.Parse(text) is not JsonObject fields)
            throw new JsonException("The text holds no fields.");
        // ToArray reads every value before the first one is set, so a text with a bad value throws
        // while the asset is still unchanged.
        var values = DataOf(asset)
            .Where(property => fields.ContainsKey(property.Name))
            .Select(property => (property, fields[property.Name].Deserialize(property.PropertyType, Format)))
            .ToArray();
        foreach (var (property, value) in values)
            property.SetValue(asset, value);
    }

    private static IEnumerable<PropertyInfo> DataOf(DataAsset asset) =>
        ClassShape.Of(asset.GetType()).Properties.Where(static property => IsData(property.PropertyType));

    /// <summary>
    /// False leaves the whole property out, even if only one asset in a list can't be named. A null
    /// value counts as written and stands in the text as null.
    /// </summary>
    private static bool TryWrite(object? value, Type type, out JsonNode? written)
    {
        try
        {
            written = JsonSerializer.SerializeToNode(value, type, Format);
            return true;
        }
        catch (NotSupportedException)
        {
            written = null;
            return false;
        }
    }

    private static void KeepData(JsonTypeInfo type)
    {
        // Runs backwards, since RemoveAt moves up what comes after it.
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (!IsData(type.Properties[i].PropertyType))
                type.Properties.RemoveAt(i);
    }

    /// <summary>
    /// Arrays and generic collections are judged by what they hold, other classes by whether a
    /// public constructor without parameters can make them. A delegate has none and is dropped.
    /// Assets are tested before that, so abstract asset classes pass too.
    /// </summary>
    private static bool IsData(Type type) =>
        type.IsValueType
        || type == typeof(string)
        || type.IsAssignableTo(typeof(DataAsset))
        || (type.IsArray && IsData(type.GetElementType()!))
        || (type.IsGenericType && type.IsAssignableTo(typeof(System.Collections.IEnumerable)) && type.GenericTypeArguments.All(IsData))
        || (type is { IsClass: true, IsAbstract: false, IsArray: false } && type.GetConstructor(Type.EmptyTypes) is not null);

    private sealed class AssetsByName : JsonConverter<DataAsset>
    {
        /// <summary>
        /// Without this the converter would serve only DataAsset itself and not the classes derived
        /// from it.
        /// </summary>
        public override bool CanConvert(Type type) => type.IsAssignableTo(typeof(DataAsset));

        public override DataAsset Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            World.Current.Assets.Find(type, reader.GetString()!)
            ?? throw new JsonException($"There is no {type.Name} {reader.GetString()}");

        public override void Write(Utf8JsonWriter writer, DataAsset asset, JsonSerializerOptions options)
        {
            // The name must lead back to this very object; otherwise reading the text would bring
            // in another asset or none. TryWrite catches the exception and skips the property.
            if (World.Current.Assets.Find(asset.GetType(), asset.Name) != asset)
                throw new NotSupportedException($"{asset.Name} can't be found by its name.");
            writer.WriteStringValue(asset.Name);
        }
    }
}
