/*
 * Turns byte counts into readable sizes, text into Base64 and back, and paths and scene objects
 * into names, and searches arrays and scenes. The methods keep no state; those that look at scenes
 * read World.Current or the world of the component handed in. Several overloads only convert their
 * argument and pass it to the one that does the work.
 */
using System.Text;

namespace Ondrel;

public static class ZRExtensions
{
    private const int BytesPerUnit = 1024;

    private static readonly string[] Sizes = ["B", "KB", "MB", "GB", "TB"];

    public static string ToHumanReadable(this uint bytes) => ToHumanReadable((long)bytes);

    public static string ToHumanReadable(this int bytes) => ToHumanReadable((long)bytes);

    /// <summary>In the largest unit that fills, with at most two decimals.</summary>
    public static string ToHumanReadable(this long bytes)
    {
        double size = bytes;
        var unit = 0;
        // Divides until the number is below 1024 or the last unit is reached: 1536 becomes 1.5 KB,
        // while 5000 TB stays in TB. A negative count never enters the loop and is shown in B.
        for (; size >= BytesPerUnit && unit < Sizes.Length - 1; unit++)
            size /= BytesPerUnit;
        return $"{size:0.##} {Sizes[unit]}";
    }

    public static string Base64Encode(this string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    public static string Base64Decode(this string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    public static Scene[] GetAllOpenScenes() => [World.Current.Scenes.Active];

    /// <summary>From the root down, as in "Canvas/Panel/Label".</summary>
    public static string GetFullHierarchyName(this SceneObject thing) =>
        thing.Parent is null ? thing.Name : $"{thing.Parent.GetFullHierarchyName()}/{thing.Name}";

    public static string GetFullHierarchyName(this Transform transform) => transform.Object.GetFullHierarchyName();

    /// <summary>
    /// Cuts at the last dot, so "a/b.c.png" gives "a/b.c"; without a dot the path comes back
    /// unchanged.
    /// </summary>
    public static string GetFullPathWithoutExtension(this string path) => path.LastIndexOf('.') is >= 0 and var dot ? path[..dot] : path;

    /// <summary>Looks no further than the first <paramref name="indexLimit"/> elements.</summary>
    public static bool Contains<T>(this T[] array, T item, int indexLimit) =>
        Array.IndexOf(array, item, 0, Math.Clamp(indexLimit, 0, array.Length)) >= 0;

    /// <summary>Everything of a kind that is loaded, in play or not.</summary>
    public static List<T> FindAllObjectsLikeRuntime<T>(this Component component)
        where T : Component => FindAll<T>(component.World);

    /// <inheritdoc cref="FindAllObjectsLikeRuntime{T}"/>
    public static List<T> FindAllObjectsLikeRuntimeR<T>()
        where T : Component => FindAll<T>(World.Current);

    /// <summary>
    /// Joins the objects of the active scene with those kept across scene changes and searches down
    /// from each, inactive ones included.
    /// </summary>
    private static List<T> FindAll<T>(World world)
        where T : Component =>
        [.. world.Scenes.Active.Objects.Concat(world.Scenes.Kept.Objects).SelectMany(static top => top.AllBelow<T>(withInactive: true))];
}
