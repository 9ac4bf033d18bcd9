/*
 * Gives arrays seeded picks by way of the list extensions, shallow copies and group switching of
 * scene objects.
 */
namespace Ondrel;

public static class ArrayExtensions
{
    /// <summary>Always from the seeded generator.</summary>
    public static T PickRandom<T>(this T[] array) => array.PickRandom(seeded: true);

    /// <summary>
    /// Only the array is new; elements of a reference type stay shared.
    /// </summary>
    public static T[] Duplicate<T>(this T[] array) => [.. array];

    public static List<T> DuplicateAsList<T>(this T[] array) => [.. array];

    public static void SetActive(this SceneObject[] goArray, bool toggle)
    {
        foreach (var thing in goArray)
            thing.SetActive(toggle);
    }
}
