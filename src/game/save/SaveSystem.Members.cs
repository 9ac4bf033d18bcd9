using System.Reflection;

namespace Ondrel;

/// <summary>
/// A save holds the member under this key. A number reaches from zero to <see cref="SaveSystem.MostCounted"/>, unless its
/// <see cref="RangeAttribute"/> says otherwise.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SavedAttribute(string key) : Attribute
{
    public string Key => key;
}

/// <summary>Objects whose members say themselves under which keys they are saved.</summary>
public sealed partial class SaveSystem
{
    private static string KeyOf(MemberInfo member) => member.GetCustomAttribute<SavedAttribute>()!.Key;

    private static IEnumerable<PropertyInfo> SavedMembers(object owner) =>
        owner.GetType().GetProperties().Where(static member => member.IsDefined(typeof(SavedAttribute)));

    /// <param name="prefix">Tells objects of the same class apart.</param>
    private void SaveMembers(object owner, string prefix = "")
    {
        foreach (var member in SavedMembers(owner))
            SaveKey(prefix + KeyOf(member), member.GetValue(owner));
    }

    private void DeleteMembers(object owner, string prefix) => DeleteKey([.. SavedMembers(owner).Select(member => prefix + KeyOf(member))]);

    /// <summary>What the save lacks is as in a new object, and a number out of its range becomes the nearest within.</summary>
    private void LoadMembers(object owner, string prefix = "")
    {
        var fresh = Activator.CreateInstance(owner.GetType());
        foreach (var member in SavedMembers(owner))
        {
            var value = Cache.Find(prefix + KeyOf(member), member.PropertyType) ?? member.GetValue(fresh);
            if (value is int number)
            {
                var range = member.GetCustomAttribute<RangeAttribute>() ?? new(0, MostCounted);
                value = (int)Math.Clamp(number, range.Min, range.Max);
            }
            member.SetValue(owner, value);
        }
    }
}
