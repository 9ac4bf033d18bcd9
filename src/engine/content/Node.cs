using System.Text;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>One value of a content file and where it stands.</summary>
internal sealed class Node(JsonValueKind kind, string file, int line)
{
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
        if (Kind != JsonValueKind.Object || below.Kind != JsonValueKind.Object) return this;
        OrderedDictionary<string, Node> fields = new(below.Fields);
        foreach (var (name, value) in Fields)
            fields[name] = fields.TryGetValue(name, out var old) && !value.Fields.ContainsKey("type") ? value.Over(old) : value;
        return new(Kind, File, Line) { Fields = fields };
    }

    /// <summary>Reads a file of named things: JSON, with comments and trailing commas.</summary>
    public static Node? ParseFile(string root, string path, List<Problem> problems)
    {
        ReadOnlySpan<byte> json = System.IO.File.ReadAllBytes(path);
        var file = Path.GetRelativePath(Path.Combine(root, ".."), path).Replace('\\', '/');
        var parser = new Parser(json.StartsWith(Encoding.UTF8.Preamble) ? json[3..] : json, file, problems);
        try
        {
            return parser.Whole();
        }
        catch (JsonException exception)
        {
            problems.Add(new(file, (int)(exception.LineNumber ?? 0) + 1, exception.Message.Split(" LineNumber:")[0]));
        }
        catch (InvalidOperationException exception)
        {
            problems.Add(new(file, parser.Line, exception.Message));
        }
        return null;
    }

    private ref struct Parser(ReadOnlySpan<byte> json, string file, List<Problem> problems)
    {
        private readonly ReadOnlySpan<byte> json = json;
        private Utf8JsonReader reader = new(json, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        private int line = 1, counted;

        /// <summary>The line of the token read last.</summary>
        public int Line
        {
            get
            {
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
            reader.Read();
            return node;
        }

        private Node Value()
        {
            var at = Line;
            switch (reader.TokenType)
            {
                case JsonTokenType.StartObject:
                    OrderedDictionary<string, Node> fields = [];
                    while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                    {
                        var (name, nameLine) = (reader.GetString()!, Line);
                        reader.Read();
                        if (!fields.TryAdd(name, Value())) problems.Add(new(file, nameLine, $"{name} stands here twice"));
                    }
                    return new(JsonValueKind.Object, file, at) { Fields = fields };
                case JsonTokenType.StartArray:
                    List<Node> items = [];
                    while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(Value());
                    return new(JsonValueKind.Array, file, at) { Items = items };
                case JsonTokenType.String:
                    return new(JsonValueKind.String, file, at) { Text = reader.GetString()! };
                case JsonTokenType.Number:
                    return new(JsonValueKind.Number, file, at) { Text = Encoding.UTF8.GetString(reader.ValueSpan) };
                case JsonTokenType.True: return new(JsonValueKind.True, file, at);
                case JsonTokenType.False: return new(JsonValueKind.False, file, at);
                default: return new(JsonValueKind.Null, file, at);
            }
        }
    }
}
