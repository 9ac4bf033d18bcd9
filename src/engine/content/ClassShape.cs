using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>What content can give an object of a class. Worlds share it, since a class never changes.</summary>
internal sealed class ClassShape
{
    private static readonly ConcurrentDictionary<Type, ClassShape> Known = [];

    /// <summary>Hundreds of classes have the same few bases, whose members are looked up only once.</summary>
    private static readonly ConcurrentDictionary<Type, Member[]> Declared = [];

    private readonly Dictionary<string, Member> members = [];
    private readonly Member[] needed;

    private ClassShape(Type type)
    {
        Type = type;
        AddMembers(type);
        var fresh = Create();
        needed = [.. members.Values.Where(member => member.IsNeeded(fresh))];
    }

    public Type Type { get; }

    public IEnumerable<PropertyInfo> Properties => members.Values.Select(static member => member.Property);

    public static ClassShape Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    /// <summary>Whether content can write out such an object; others it can only name.</summary>
    public static bool CanMake(Type type) => type.IsAbstract && type.IsClass || type.GetConstructor(Type.EmptyTypes) is not null;

    public object Create() => Activator.CreateInstance(Type)!;

    /// <summary>A new object with the stored values of another and fresh run-time ones.</summary>
    public object Copy(object from)
    {
        var copy = Create();
        Copy(from, copy);
        return copy;
    }

    /// <summary>Gives an object the stored values of another; its run-time ones stay.</summary>
    public void Copy(object from, object to)
    {
        foreach (var member in members.Values)
            member.Copy(from, to);
    }

    public Assignment[] Read(Node node, ContentReader reader)
    {
        List<Assignment> fields = [];
        foreach (var (name, value) in node.Fields)
        {
            if (name is "type" or "like")
                continue;
            if (members.TryGetValue(name, out var member))
            {
                if (member.Read(value, reader) is { } field)
                    fields.Add(field);
            }
            else if (Type.GetProperty(name) is not null)
                reader.Report(value, $"{name} of {Type.Name} lives only while the game runs");
            else
                reader.Report(value, $"{Type.Name} has no field {name}{ContentReader.Guess(name, members.Keys)}");
        }
        if (node.Fields.ContainsKey("like"))
            return [.. fields];
        foreach (var member in needed)
            if (!node.Fields.ContainsKey(member.Name))
                reader.Report(node, $"{member.Name} is missing");
        return [.. fields];
    }

    /// <summary>Fields of the base class come first.</summary>
    private void AddMembers(Type declaring)
    {
        if (declaring.BaseType is { } above && above != typeof(object))
            AddMembers(above);
        foreach (var member in Declared.GetOrAdd(declaring, MembersOf))
            members[member.Name] = member;
    }

    private static Member[] MembersOf(Type declaring) =>
        [
            .. declaring
                .GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(IsStored)
                .Select(property => Member.Of(declaring, property)),
        ];

    private static bool IsStored(PropertyInfo property) =>
        property is { GetMethod: not null, SetMethod: { } set }
        && (
            property.IsDefined(typeof(StoredAttribute)) || set.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit))
        );
}

/// <summary>A property that content can give.</summary>
internal abstract class Member
{
    private readonly Lazy<bool> isNullable;

    protected Member() => isNullable = new(() => new NullabilityInfoContext().Create(Property).WriteState == NullabilityState.Nullable);

    public PropertyInfo Property { get; private set; } = null!;

    public string Name => Property.Name;

    protected bool IsNullable => isNullable.Value;

    /// <summary>
    /// The property comes after the constructor: for each constructor that takes something the runtime writes and compiles a method,
    /// which is a tenth of a second for all members.
    /// </summary>
    public static Member Of(Type owner, PropertyInfo property)
    {
        var member = (Member)Activator.CreateInstance(typeof(Member<,>).MakeGenericType(owner, property.PropertyType))!;
        member.Property = property;
        return member;
    }

    /// <summary>Whether content must give the field: the code says so, or would find nothing where it relies on something.</summary>
    public bool IsNeeded(object fresh) => Property.IsDefined(typeof(RequiredMemberAttribute)) || IsEmptyIn(fresh) && !IsNullable;

    public abstract Assignment? Read(Node node, ContentReader reader);

    public abstract void Copy(object from, object to);

    protected abstract bool IsEmptyIn(object owner);
}

internal sealed class Member<TOwner, TValue> : Member
    where TOwner : class
{
    private Func<TOwner, TValue>? get;
    private Action<TOwner, TValue>? set;
    private Tuple<RangeAttribute?, TextKeyAttribute?>? marks;

    /// <summary>Made when they are first used, like the marks: content gives only some of all members.</summary>
    private Func<TOwner, TValue> Get => get ??= Property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();

    private Action<TOwner, TValue> Set => set ??= Property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

    public override Assignment? Read(Node node, ContentReader reader)
    {
        if (node.Kind == JsonValueKind.Null && IsNullable)
            return new Assignment<TOwner, TValue>(Set, new Constant<TValue>(default!));
        var (range, textKey) = marks ??= new(
            Property.GetCustomAttribute<RangeAttribute>(),
            Property.GetCustomAttribute<TextKeyAttribute>()
        );
        if (range is not null)
            reader.CheckRange(node, range);
        if (textKey is not null)
            reader.AddTextKeys(node, textKey);
        return Format<TValue>.Instance.Read(node, reader) is { } value ? new Assignment<TOwner, TValue>(Set, value) : null;
    }

    public override void Copy(object from, object to) => Set((TOwner)to, Format<TValue>.Instance.Copy(Get((TOwner)from)));

    protected override bool IsEmptyIn(object owner) => default(TValue) is null && Get((TOwner)owner) is null;
}

/// <summary>One field of one asset, as content gives it.</summary>
internal abstract class Assignment
{
    public abstract void Apply(object to, Linking linking);
}

internal sealed class Assignment<TOwner, TValue>(Action<TOwner, TValue> set, Given<TValue> value) : Assignment
    where TOwner : class
{
    public override void Apply(object to, Linking linking) => set((TOwner)to, value.Make(linking));
}
