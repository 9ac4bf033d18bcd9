/*
 * Writes one value as a chain of numbered records which GraphReader can read back. Write puts down
 * the header and the root record, then works through a queue of records that were only referred to
 * so far, and closes with an end mark. Refer is what fills that queue: it gives out an id, writes
 * a reference to it and leaves the record for later. All ids come from one counter, so a reference
 * and its record agree.
 */
using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Ondrel;

/// <summary>
/// Writes plain values in the Remoting Binary Format, under the names of .NET's own lists and dictionaries. The format takes
/// no array in the middle of a record, so a record names its arrays and lists, and they follow it.
/// </summary>
internal sealed class GraphWriter(Stream stream)
{
    /// <summary>
    /// These names go into the bytes, and the reader recognises a type by them. Changing one
    /// changes the format of the saves.
    /// </summary>
    private const string Library = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089",
        Text = $"[System.String, {Library}]",
        TextAndObject = $"{Text},[System.Object, {Library}]",
        ListName = $"System.Collections.Generic.List`1[{Text}]",
        DictionaryName = $"System.Collections.Generic.Dictionary`2[{TextAndObject}]",
        ComparerName = $"System.Collections.Generic.GenericEqualityComparer`1[{Text}]",
        PairName = $"System.Collections.Generic.KeyValuePair`2[{TextAndObject}]";

    private readonly BinaryWriter writer = new(stream);
    private readonly Queue<Action> following = new();
    /// <summary>
    /// The last id given out. It is raised before use, so the first record is 1.
    /// </summary>
    private int lastId;

    /// <summary>What a member of a class or an array can hold.</summary>
    private enum MemberKind : byte
    {
        /// <summary>
        /// The numbers go into the stream as single bytes, so they have to stay as the format sets
        /// them.
        /// </summary>
        Primitive = 0,
        Text = 1,
        Object = 2,
        SystemClass = 3,
        TextArray = 6,
    }

    private enum Primitive : byte
    {
        /// <summary>
        /// Also written as a byte, either in a class's description or ahead of a single value.
        /// </summary>
        Int32 = 8,
        Single = 11,
    }

    /// <summary>
    /// A value that can't be held is refused only when it is reached, after the header at least has
    /// been written. The caller has to discard the stream then.
    /// </summary>
    public void Write(object graph)
    {
        var id = ++lastId;
        Begin(SerializationRecordType.SerializedStreamHeader, id);
        // After the root's id the header takes its own id, -1, and the format's version as major 1
        // and minor 0.
        writer.Write(-1);
        writer.Write(1);
        writer.Write(0);
        WriteRoot(id, graph);
        // A queued record can queue others, as the pairs of a dictionary do with the lists they
        // hold, so this goes on until none is left.
        while (following.TryDequeue(out var write))
            write();
        writer.Write((byte)SerializationRecordType.MessageEnd);
    }

    private static SerializationException Refusal(object value) => new($"A slot can't hold a {value.GetType()}.");

    private void WriteRoot(int id, object graph)
    {
        switch (graph)
        {
            case int number:
                // At the root a number is written as a record of its struct with one member.
                // WriteValue uses a shorter form, which has no id.
                BeginClass(id, "System.Int32", new Member("m_value", Primitive.Int32));
                writer.Write(number);
                break;
            case float number:
                BeginClass(id, "System.Single", new Member("m_value", Primitive.Single));
                writer.Write(number);
                break;
            case string text:
                WriteText(id, text);
                break;
            case List<string> texts:
                WriteList(id, texts);
                break;
            case Dictionary<string, object> values:
                WriteDictionary(id, values);
                break;
            default:
                throw Refusal(graph);
        }
    }

    /// <summary>
    /// Takes the values within a dictionary. Another dictionary is refused here, as the reader
    /// wouldn't accept it either.
    /// </summary>
    private void WriteValue(object value)
    {
        switch (value)
        {
            case int number:
                BeginPrimitive(Primitive.Int32);
                writer.Write(number);
                break;
            case float number:
                BeginPrimitive(Primitive.Single);
                writer.Write(number);
                break;
            case string text:
                WriteText(++lastId, text);
                break;
            case List<string> texts:
                Refer(id => WriteList(id, texts));
                break;
            default:
                throw Refusal(value);
        }
    }

    private void WriteText(int id, string text)
    {
        Begin(SerializationRecordType.BinaryObjectString, id);
        writer.Write(text);
    }

    private void WriteList(int id, List<string> texts)
    {
        // The values have to follow in the order of these members: the reference to the items, the
        // count, and 0 for _version.
        BeginClass(id, ListName, new("_items", MemberKind.TextArray), new("_size", Primitive.Int32), new("_version", Primitive.Int32));
        Refer(items =>
        {
            Begin(SerializationRecordType.ArraySingleString, items);
            writer.Write(texts.Count);
            foreach (var text in texts)
                WriteText(++lastId, text);
        });
        writer.Write(texts.Count);
        writer.Write(0);
    }

    /// <summary>
    /// With one pair of texts in a root dictionary the ids run: dictionary 1, comparer 2, array of
    /// pairs 3, pair 4, key 5, value 6. A number as the value would take no id.
    /// </summary>
    private void WriteDictionary(int id, Dictionary<string, object> values)
    {
        BeginClass(
            id,
            DictionaryName,
            new("Version", Primitive.Int32),
            new("Comparer", MemberKind.SystemClass, ComparerName),
            new("HashSize", Primitive.Int32),
            new("KeyValuePairs", MemberKind.SystemClass, PairName + "[]")
        );
        writer.Write(0);
        // The comparer has no members, so its record is little more than a name.
        Refer(comparer => BeginClass(comparer, ComparerName));
        writer.Write(values.Count);
        Refer(pairs => WritePairs(pairs, values));
    }

    private void WritePairs(int id, Dictionary<string, object> values)
    {
        Begin(SerializationRecordType.BinaryArray, id);
        // Describes the array before its elements: a plain one, of one dimension, its length, and
        // the class of what it holds.
        writer.Write((byte)0);
        writer.Write(1);
        writer.Write(values.Count);
        writer.Write((byte)MemberKind.SystemClass);
        writer.Write(PairName);
        // The first pair carries the description of the class, and each later one only names the
        // first one's id. An empty dictionary writes neither.
        int? first = null;
        foreach (var (key, value) in values)
        {
            var pair = ++lastId;
            if (first is null)
                BeginClass(pair, PairName, new("key", MemberKind.Text), new("value", MemberKind.Object));
            else
            {
                Begin(SerializationRecordType.ClassWithId, pair);
                writer.Write(first.Value);
            }
            first ??= pair;
            WriteText(++lastId, key);
            WriteValue(value);
        }
    }

    private void Refer(Action<int> write)
    {
        // The id is fixed now and kept for the queued write, whatever other ids are given out in
        // between.
        var id = ++lastId;
        Begin(SerializationRecordType.MemberReference, id);
        following.Enqueue(() => write(id));
    }

    private void Begin(SerializationRecordType record, int id)
    {
        writer.Write((byte)record);
        writer.Write(id);
    }

    private void BeginPrimitive(Primitive type)
    {
        writer.Write((byte)SerializationRecordType.MemberPrimitiveTyped);
        writer.Write((byte)type);
    }

    /// <summary>
    /// Names come first, then kinds, then details for the kinds that need them; the format wants
    /// each group whole. For a list the kinds are 6, 0, 0 and the details 8, 8, since an array of
    /// texts needs none. The caller writes the members' values right afterwards.
    /// </summary>
    private void BeginClass(int id, string name, params ReadOnlySpan<Member> members)
    {
        Begin(SerializationRecordType.SystemClassWithMembersAndTypes, id);
        writer.Write(name);
        writer.Write(members.Length);
        foreach (var member in members)
            writer.Write(member.Name);
        foreach (var member in members)
            writer.Write((byte)member.Kind);
        foreach (var member in members)
            if (member.Kind == MemberKind.Primitive)
                writer.Write((byte)member.Primitive);
            else if (member.ClassName is not null)
                writer.Write(member.ClassName);
    }

    /// <summary>
    /// ClassName belongs to a SystemClass member, and Primitive counts only when Kind is Primitive.
    /// </summary>
    private readonly record struct Member(string Name, MemberKind Kind, string? ClassName = null, Primitive Primitive = default)
    {
        public Member(string name, Primitive primitive)
            : this(name, MemberKind.Primitive, Primitive: primitive) { }
    }
}
