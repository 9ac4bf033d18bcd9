using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Ondrel;

/// <summary>
/// Reads what a <see cref="GraphWriter"/> wrote. A file that names any other type is refused before anything is made of it.
/// </summary>
internal static class GraphReader
{
    public static object? Read(byte[] bytes)
    {
        try
        {
            var root = NrbfDecoder.Decode(new MemoryStream(bytes));
            return root is ClassRecord dictionary && dictionary.TypeNameMatches(typeof(Dictionary<string, object>))
                ? PairsOf(dictionary)
                : ValueOf(root);
        }
        catch (InvalidCastException error)
        {
            // A wrong cast tells the caller that a sound slot holds something else than was asked for, and this one is damaged.
            throw new SerializationException("A record leads to one of the wrong kind.", error);
        }
    }

    /// <summary>No dictionaries: one that holds itself would never end.</summary>
    private static object? ValueOf(object? stored) =>
        stored switch
        {
            null or int or float or string => stored,
            PrimitiveTypeRecord { Value: int or float or string } plain => plain.Value,
            ClassRecord list when list.TypeNameMatches(typeof(List<string>)) => TextsOf(list),
            SerializationRecord other => throw new SerializationException($"A slot can't hold a {other.TypeName.FullName}."),
            _ => throw new SerializationException($"A slot can't hold a {stored.GetType()}."),
        };

    private static List<string> TextsOf(ClassRecord list) =>
        [.. ((SZArrayRecord<string>)list.GetArrayRecord("_items")!).GetArray(allowNulls: false).OfType<string>()];

    private static Dictionary<string, object> PairsOf(ClassRecord dictionary)
    {
        var values = new Dictionary<string, object>();
        foreach (var pair in ((SZArrayRecord<SerializationRecord>)dictionary.GetArrayRecord("KeyValuePairs")!).GetArray(allowNulls: false))
        {
            var record = (ClassRecord)pair!;
            var value = ValueOf(record.GetRawValue("value"));
            values.Add(record.GetString("key")!, value ?? throw new SerializationException("A slot can't hold nothing under a key."));
        }
        return values;
    }
}
