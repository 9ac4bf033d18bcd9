/*
 * Turns the nodes of the content files into entries that know their class, their place and their
 * field values. `Read` works in passes that must keep their order: gather the entries of the
 * folders, index them by name, merge each with its `like`, number those with a class, and then
 * read the fields. The last pass hands the reader to `ClassShape.Read`, whose formats call back
 * into `ReadRecord`, `Refer`, `FindFixed` and the checks here. Mistakes go to the shared
 * `Problems`, and a null result tells the caller to leave the value out.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>An asset as its file defines it.</summary>
internal sealed class Entry(string name, Type[] family, Node node)
{
    public string Name => name;

    /// <summary>The classes that its folder is for.</summary>
    public Type[] Family => family;

    /// <summary>The asset's fields; once the asset is complete, with those of the asset it is like.</summary>
    public Node Node { get; set; } = node;

    /// <summary>
    /// True while `Complete` follows the entry's `like`; meeting an open entry again means that the
    /// chain runs in a circle.
    /// </summary>
    public bool IsOpen { get; set; }

    /// <summary>
    /// Set even when the `like` or the class was wrong, so the entry is merged, and its mistakes
    /// reported, just once.
    /// </summary>
    public bool IsComplete { get; set; }

    /// <summary>None as long as its class is not known.</summary>
    public ClassShape? Shape { get; set; }

    /// <summary>
    /// Position among the entries that have a class, which `Loaded` and `StoodFor` use at linking.
    /// It stays 0 until `Read` numbers them, so take it only after that pass.
    /// </summary>
    public int Index { get; set; }

    public Assignment[] Fields { get; set; } = [];
}

/// <summary>
/// Reads all content files in one go. Whatever is wrong is noted and left out, so a single run names every mistake.
/// </summary>
internal sealed class ContentReader
{
    private readonly Func<Type, string, object?> findElsewhere;
    /// <summary>
    /// By bare name without namespace, so one key can hold several classes; `Choose` sorts that
    /// out.
    /// </summary>
    private readonly ILookup<string, Type> classes;
    private readonly Lazy<ILookup<string, PropertyInfo>> constants;
    /// <summary>
    /// Ordinal order of folders keeps the numbering of the assets the same from run to run.
    /// </summary>
    private readonly SortedDictionary<string, Type[]> families = new(StringComparer.Ordinal);
    /// <summary>
    /// A list per name, since assets of different folders may share one.
    /// </summary>
    private readonly Dictionary<string, List<Entry>> entries = [];

    public ContentReader(IEnumerable<Assembly> code, Func<Type, string, object?> findElsewhere)
    {
        this.findElsewhere = findElsewhere;
        // Static classes are abstract to reflection: they stay in `known`, where the constants are
        // looked up, but drop out of `classes`.
        var known = code.SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => type is { IsClass: true, IsGenericTypeDefinition: false })
            .ToArray();
        classes = known.Where(static type => !type.IsAbstract).ToLookup(static type => type.Name);
        constants = new(() =>
            known
                .SelectMany(static type => type.GetProperties(BindingFlags.Static | BindingFlags.Public))
                .Where(static property => !property.CanWrite)
                .ToLookup(static property => property.Name)
        );
        // They are needed only when the fields are read, and take long to collect.
        Task.Run(() => constants.Value);
        // The attribute isn't inherited, so a family lists just the classes that carry the mark
        // themselves; `Choose` accepts those derived from them. Classes without a mark fall under
        // the null key.
        foreach (var family in known.GroupBy(static type => type.GetCustomAttribute<KindAttribute>()?.Folder))
            if (family.Key is not null)
                families[family.Key] = [.. family];
    }

    public List<Problem> Problems { get; } = [];

    public List<(string Key, Node Node)> TextKeys { get; } = [];

    /// <summary>Every asset whose class is known, in the order of folders, files and lines.</summary>
    public Entry[] Read(ContentFiles files)
    {
        List<Entry> all = [];
        foreach (var (folder, family) in families)
            all.AddRange(ReadFolder(files, folder, family));
        foreach (var entry in all)
        {
            if (!entries.TryGetValue(entry.Name, out var same))
                entries[entry.Name] = same = [];
            same.Add(entry);
        }
        // The index by name must be full by now, as an asset may be like one that comes later.
        foreach (var entry in all)
            Complete(entry);
        // Entries without a class stay in `entries`, where `Refer` recognizes them.
        Entry[] sound = [.. all.Where(static entry => entry.Shape is not null)];
        for (var i = 0; i < sound.Length; i++)
            sound[i].Index = i;
        // Fields refer to other assets by `Index`, so reading them has to wait until all are
        // numbered.
        foreach (var entry in sound)
            entry.Fields = entry.Shape!.Read(entry.Node, this);
        return sound;
    }

    public void Report(Node node, string what) => Problems.Add(new(node.File, node.Line, what));

    /// <summary>
    /// The null lets a format report and give up in one expression.
    /// </summary>
    public Given<T>? Wrong<T>(Node node, string expected)
    {
        Report(node, $"{(node.Text.Length > 0 ? $"\"{node.Text}\"" : "This")} should be {expected}");
        return null;
    }

    public Given<T>? ReadRecord<T>(Node node)
        where T : class
    {
        if (node.Kind != JsonValueKind.Object)
            return Wrong<T>(node, $"the fields of a {typeof(T).Name}, in braces");
        if (node.Fields.TryGetValue("like", out var like))
            Report(like, "Only a whole asset can be like another");
        // With `T` as the whole family, a concrete `T` needs no `type`, while an abstract one
        // does.
        return Choose([typeof(T)], node) is { } shape ? new Record<T>(shape, shape.Read(node, this)) : null;
    }

    /// <summary>An asset of the content, or one that code will have made by the time a world is set up.</summary>
    public Given<T>? Refer<T>(Node node)
        where T : DataAsset
    {
        var named = entries.GetValueOrDefault(node.Text) ?? [];
        // The mistake that cost this entry its class is already reported; a second message at each
        // reference would only hide it.
        if (named.Exists(static entry => entry.Shape is null))
            return null;
        // The wanted class narrows the namesakes. None left means that linking must look for an
        // asset made by code, one is taken by its place, and two or more are ambiguous.
        return named.FindAll(static entry => entry.Shape!.Type.IsAssignableTo(typeof(T))) switch
        {
            [] => new Added<T>(node),
            [var only] => new Loaded<T>(only.Index),
            _ => Wrong<T>(node, $"the name of a single {typeof(T).Name}"),
        };
    }

    /// <summary>What a static property of that name holds, or what the game finds elsewhere.</summary>
    public object? FindFixed(Type type, string name)
    {
        try
        {
            // The property must have exactly this type, not a derived one. A missing property and
            // one that holds null both pass the question on to `findElsewhere`.
            return constants.Value[name].FirstOrDefault(property => property.PropertyType == type)?.GetValue(null)
                ?? findElsewhere(type, name);
        }
        catch (ContentException mistake)
        {
            Problems.Add(mistake.Problem);
            return null;
        }
    }

    /// <summary>An asset that content may name where it needs a <typeparamref name="T"/>.</summary>
    public Entry? FindStandIn<T>(string name)
        where T : class =>
        entries.GetValueOrDefault(name)?.Find(static entry => entry.Shape?.Type.IsAssignableTo(typeof(IStandsFor<T>)) == true);

    public void CheckRange(Node node, RangeAttribute range)
    {
        foreach (var item in node.Items)
            CheckRange(item, range);
        // Something that is no number passes here, since the format of the property reports it.
        // Both ends are allowed: with 0 to 1, 1 passes and 1.5 is reported.
        if (Formats.TryNumber(node, out double number) && (number < range.Min || number > range.Max))
            Report(node, string.Create(CultureInfo.InvariantCulture, $"{node.Text} is not within {range.Min} to {range.Max}"));
    }

    public void AddTextKeys(Node node, TextKeyAttribute textKey)
    {
        foreach (var item in node.Items)
            AddTextKeys(item, textKey);
        if (node.Text.Length > 0)
            TextKeys.AddRange(textKey.Endings.Select(ending => (node.Text + ending, node)));
    }

    /// <summary>The known name that was probably meant.</summary>
    public static string Guess(string name, IEnumerable<string> known)
    {
        // `DefaultIfEmpty` keeps `MinBy` from throwing when nothing is known; the name is then
        // null, which the next step checks.
        var nearest = known
            .Select(each => (Name: each, Distance: Distance(name.ToLowerInvariant(), each.ToLowerInvariant())))
            .DefaultIfEmpty()
            .MinBy(static each => each.Distance);
        // Longer names may differ more: 3 letters allow a distance of 1, 8 letters allow 3. "nmae"
        // is 2 away from "name" and 4 letters allow 2, so it is suggested.
        return nearest.Name is not null && nearest.Distance <= 1 + name.Length / 4 ? $"; did you mean {nearest.Name}?" : "";

        static int Distance(string a, string b)
        {
            // Edit distance with a single row: `row[j]` is the cost of turning the letters of `a`
            // seen so far into the first `j` of `b`. Before any letter that is `j` insertions.
            int[] row = [.. Enumerable.Range(0, b.Length + 1)];
            for (var i = 1; i <= a.Length; i++)
            {
                var diagonal = row[0]++;
                // `diagonal` carries the old `row[j - 1]`, which the previous step has
                // overwritten. The right side is evaluated before either target changes, so the
                // old `row[j]` is saved for the next step.
                for (var j = 1; j <= b.Length; j++)
                    (diagonal, row[j]) = (row[j], Math.Min(diagonal + (a[i - 1] == b[j - 1] ? 0 : 1), 1 + Math.Min(row[j], row[j - 1])));
            }
            return row[^1];
        }
    }

    private IEnumerable<Entry> ReadFolder(ContentFiles files, string folder, Type[] family)
    {
        // Names must be unique within a folder; the first in file order stays and later ones are
        // left out.
        Dictionary<string, Node> known = [];
        foreach (var file in files.In(folder, Problems))
        {
            foreach (var (name, node) in file)
            {
                if (node.Kind != JsonValueKind.Object)
                    Report(node, $"{name} needs its fields, in braces");
                else if (!known.TryAdd(name, node))
                    Report(node, $"{name} already stands in {known[name].File}:{known[name].Line}");
                else
                    yield return new(name, family, node);
            }
        }
    }

    /// <summary>Fills in what the asset has from the one it is like, and finds its class.</summary>
    private void Complete(Entry entry)
    {
        if (entry.IsComplete)
            return;
        entry.IsOpen = true;
        if (entry.Node.Fields.TryGetValue("like", out var like))
        {
            // A folder's entries share one family array, so comparing the references finds a model
            // in the same folder.
            var model = entries.GetValueOrDefault(like.Text)?.Find(other => other.Family == entry.Family);
            if (model is null)
                Report(like, $"There is no {like.Text} to be like{Guess(like.Text, entries.Keys)}");
            else if (model.IsOpen)
                Report(like, $"{entry.Name} is like itself in the end");
            else
            {
                // The model comes first, so that its node already holds what it takes from its own
                // model.
                Complete(model);
                var whole = entry.Node.Over(model.Node);
                // A `like` that remains marks a broken chain. `Choose` then doesn't ask for a
                // type, nor `ClassShape.Read` for missing fields, as either may stem from the
                // mistake already reported.
                if (!model.Node.Fields.ContainsKey("like"))
                    whole.Fields.Remove("like");
                entry.Node = whole;
            }
        }
        entry.IsOpen = false;
        entry.IsComplete = true;
        // Chosen after merging, because the `type` may come from the model.
        entry.Shape = Choose(entry.Family, entry.Node);
    }

    private ClassShape? Choose(Type[] family, Node node)
    {
        if (node.Fields.TryGetValue("type", out var choice))
        {
            Type[] fitting = [.. classes[choice.Text].Where(type => family.Any(type.IsAssignableTo))];
            if (fitting is [var type])
                return Shape(type);
            var others = classes
                .SelectMany(static same => same)
                .Where(other => family.Any(other.IsAssignableTo))
                .Select(static other => other.Name);
            Report(
                choice,
                fitting is []
                    ? $"There is no such class here as {choice.Text}{Guess(choice.Text, others)}"
                    : $"Several classes are called {choice.Text}"
            );
        }
        else if (family is [{ IsAbstract: false } only])
            return Shape(only);
        else if (!node.Fields.ContainsKey("like"))
            Report(node, "It needs a \"type\", the name of its class");
        return null;

        ClassShape? Shape(Type type)
        {
            try
            {
                // Building a shape creates an object of the class, which fails without a
                // parameterless constructor or when that constructor throws.
                return ClassShape.Of(type);
            }
            catch (Exception exception) when (exception is MissingMethodException or TargetInvocationException)
            {
                Report(node, $"A {type.Name} can't be made: {(exception.InnerException ?? exception).Message}");
                return null;
            }
        }
    }
}
