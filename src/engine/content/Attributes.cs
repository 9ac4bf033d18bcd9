namespace Ondrel.Engine;

/// <summary>
/// Names the folder of <c>content/</c> that holds the assets of this class and those derived from it.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindAttribute(string folder) : Attribute
{
    public string Folder => folder;
}

/// <summary>
/// Marks a property that content gives and the game changes later. One with <c>init</c> needs no mark; one with
/// <c>set</c> alone lives only while the game runs.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StoredAttribute : Attribute;

/// <summary>The numbers that content may give, both ends included; in a list, each of them.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RangeAttribute(double min = double.NegativeInfinity, double max = double.PositiveInfinity) : Attribute
{
    public double Min => min;

    public double Max => max;
}

/// <summary>The string is the key of a text, alone or with each of these endings.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class TextKeyAttribute(params string[] endings) : Attribute
{
    public IReadOnlyList<string> Endings => endings is [] ? [""] : endings;
}
