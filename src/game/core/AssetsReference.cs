using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>
/// Hands out the assets that code asks for by name, one of each for as long as the world lasts: a definition of the content,
/// or a state that starts empty.
/// </summary>
public sealed class AssetsReference
{
    private readonly Dictionary<(Type, string), DataAsset> blanks = [];

    public static AssetsReference Instance => World.Current.Get<AssetsReference>();

    public CameraReference MainCameraReference { get; } = new();

    /// <summary>
    /// A definition of the content. One that is missing, or has another class, is reported; the game goes on with a blank
    /// that nobody else can find.
    /// </summary>
    public static T Asset<T>([CallerMemberName] string name = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        where T : DataAsset
    {
        if (World.Current.Assets.Find<T>(name) is { } found)
            return found;
        var blanks = Instance.blanks;
        if (blanks.TryGetValue((typeof(T), name), out var known))
            return (T)known;
        Debug.LogMistake(Missing(typeof(T), name, file, line).ToString());
        var blank = Activator.CreateInstance<T>();
        blank.Name = name;
        blanks[(typeof(T), name)] = blank;
        return blank;
    }

    /// <summary>State that many share. It starts empty unless the content says otherwise.</summary>
    public static T State<T>([CallerMemberName] string name = "")
        where T : DataAsset, new()
    {
        var assets = World.Current.Assets;
        if (assets.Find<T>(name) is { } found)
            return found;
        var empty = new T { Name = name };
        assets.Add(empty);
        return empty;
    }

    public static Problem Missing(Type type, string name, string file, int line)
    {
        var other = World.Current.Assets.Find<DataAsset>(name);
        var what = other is null
            ? $"The content has no {type.Name} {name}"
            : $"{name} should be a {type.Name}, but the content makes it a {other.GetType().Name}";
        return new(Path.GetFileName(file), line, what);
    }
}
