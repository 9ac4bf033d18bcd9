using System.Reflection;

namespace Ondrel;

/// <summary>
/// A save holds the member under this key. A number needs a <see cref="RangeAttribute"/> as well: one that is stored beyond it
/// becomes the nearest within.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SavedAttribute(string key) : Attribute
{
    public string Key => key;
}

/// <summary>Objects whose members say themselves under which keys they are saved.</summary>
public sealed partial class SaveSystem
{
    private static IEnumerable<(PropertyInfo Member, string Key)> SavedMembers(object owner, Func<string, string>? nameKey)
    {
        foreach (var member in owner.GetType().GetProperties())
            if (member.GetCustomAttribute<SavedAttribute>() is { Key: var key })
                yield return (member, nameKey is null ? key : nameKey(key));
    }

    /// <param name="nameKey">Tells objects of the same class apart.</param>
    private void SaveMembers(object owner, Func<string, string>? nameKey = null)
    {
        foreach (var (member, key) in SavedMembers(owner, nameKey))
            SaveKey(key, member.GetValue(owner));
    }

    private void DeleteMembers(object owner, Func<string, string> nameKey) =>
        DeleteKey([.. SavedMembers(owner, nameKey).Select(static saved => saved.Key)]);

    /// <summary>What the save lacks is as in a new object.</summary>
    private void LoadMembers(object owner, Func<string, string>? nameKey = null)
    {
        var fresh = Activator.CreateInstance(owner.GetType());
        foreach (var (member, key) in SavedMembers(owner, nameKey))
        {
            var value = Cache.Find(key, member.PropertyType) ?? member.GetValue(fresh);
            if (value is int number)
            {
                var range = member.GetCustomAttribute<RangeAttribute>()
                    ?? throw new InvalidOperationException($"{owner.GetType().Name}.{member.Name} is saved, and lacks its [Range].");
                value = (int)Math.Clamp(number, range.Min, range.Max);
            }
            member.SetValue(owner, value);
        }
    }
}
