/*
 * Turns a content file into a tree of nodes that know their file and line, so that later steps can
 * say where a problem lies. ReadFile has Parser walk the tokens once and gives the outermost
 * fields; a syntax error or an unreadable file becomes a problem in the caller's list. Over lays
 * one finished tree on another without changing either.
 */
using System.Text;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>One value of a content file and where it stands.</summary>
internal sealed class Node(JsonValueKind kind, string file, int line)
{
    /// <summary>
    /// Shared by nodes without fields and given back for unreadable files, so nothing may be added
    /// to it.
    /// </summary>
    private static readonly OrderedDictionary<string, Node> None = [];

    public JsonValueKind Kind => kind;

    public string File => file;

    public int Line => line;

    /// <summary>What a string says, or a number's digits.</summary>
    public string Text { get; init; } = "";

    public IReadOnlyList<Node> Items { get; init; } = [];

    public OrderedDictionary<string, Node> Fields { get; init; } = None;

    /// <summary>
    /// This node with the fields that only <paramref name="below"/> has. Records within are filled up alike, unless
    /// they choose their own class; lists are not.
    /// </summary>
    public Node Over(Node below)
    {
        if (Kind != JsonValueKind.Object || below.Kind != JsonValueKind.Object)
            return this;
        // A copy, since the fields below still belong to their own node. Their order stays and new
        // names follow: { a: 1, b: { c: 2 } } over { b: { c: 3, d: 4 }, e: 5 } gives { b: { c: 2,
        // d: 4 }, e: 5, a: 1 }.
        OrderedDictionary<string, Node> fields = new(below.Fields);
        foreach (var (name, value) in Fields)
            fields[name] = fields.TryGetValue(name, out var old) && !value.Fields.ContainsKey("type") ? value.Over(old) : value;
        return new(Kind, File, Line) { Fields = fields };
    }

    /// <summary>
    /// Reads a file <c>{ "name": …, … }</c>: JSON, with comments and trailing commas. One that can't be read has no names.
    /// </summary>
    public static OrderedDictionary<string, Node> ReadFile(string root, string path, List<Problem> problems)
    {
        var file = Path.GetRelativePath(Path.Combine(root, ".."), path).Replace('\\', '/');
        try
        {
            ReadOnlySpan<byte> json = System.IO.File.ReadAllBytes(path);
            // Utf8JsonReader refuses a byte order mark. Its three bytes hold no line break, so
            // lines still count right.
            var node = new Parser(json.StartsWith(Encoding.UTF8.Preamble) ? json[3..] : json, file, problems).Whole();
            if (node.Kind == JsonValueKind.Object)
                return node.Fields;
            problems.Add(new(file, node.Line, "A file begins with { and a name") { LosesFile = true });
        }
        catch (JsonException exception)
        {
            problems.Add(Problem.OfSyntax(file, exception));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            problems.Add(new(file, 1, exception.Message) { LosesFile = true });
        }
        return None;
    }

    private ref struct Parser(ReadOnlySpan<byte> json, string file, List<Problem> problems)
    {
        private readonly ReadOnlySpan<byte> json = json;
        private Utf8JsonReader reader = new(
            json,
            new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }
        );
        private int line = 1,
            counted;

        /// <summary>The line of the token read last.</summary>
        public int Line
        {
            get
            {
                // Counts only the line breaks since the last call, so the file is gone through
                // once. This works because the reader only moves forward: start is never before
                // counted.
                var start = (int)reader.TokenStartIndex;
                line += json[counted..start].Count((byte)'\n');
                counted = start;
                return line;
            }
        }

        public Node Whole()
        {
            reader.Read();
            var node = Value();
            // Nothing may follow the value: at the end this gives false, and anything but space or
            // comments throws a JsonException.
            reader.Read();
            return node;
        }

        /// <summary>
        /// Expects the reader on the value's first token and leaves it on the last, so that the
        /// next Read in the loops finds what follows.
        /// </summary>
        private Node Value()
        {
            var at = Line;
            switch (reader.TokenType)
            {
                case JsonTokenType.StartObject:
                    OrderedDictionary<string, Node> fields = [];
                    while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                    {
                        var name = Text();
                        var nameLine = Line;
                        reader.Read();
                        // Value runs even for a name already there, which moves the reader past
                        // it. The first value stays.
                        if (!fields.TryAdd(name, Value()))
                            problems.Add(new(file, nameLine, $"{name} stands here twice"));
                    }
                    return new(JsonValueKind.Object, file, at) { Fields = fields };
                case JsonTokenType.StartArray:
                    List<Node> items = [];
                    while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                        items.Add(Value());
                    return new(JsonValueKind.Array, file, at) { Items = items };
                case JsonTokenType.String:
                    return new(JsonValueKind.String, file, at) { Text = Text() };
                case JsonTokenType.Number:
                    return new(JsonValueKind.Number, file, at) { Text = Encoding.UTF8.GetString(reader.ValueSpan) };
                case JsonTokenType.True:
                    return new(JsonValueKind.True, file, at);
                case JsonTokenType.False:
                    return new(JsonValueKind.False, file, at);
                default:
                    return new(JsonValueKind.Null, file, at);
            }
        }

        private string Text()
        {
            try
            {
                return reader.GetString()!;
            }
            catch (InvalidOperationException exception)
            {
                // GetString throws this for broken UTF-8 or half a surrogate pair. As a
                // JsonException it reaches ReadFile like other syntax errors; its lines count from
                // 0, and OfSyntax adds the 1 again.
                throw new JsonException(exception.Message, null, Line - 1, null);
            }
        }
    }
}
