namespace Ondrel.Engine;

/// <summary>Something wrong in a content file, and where to mend it.</summary>
public readonly record struct Problem(string File, int Line, string What)
{
    public override string ToString() => $"{File}:{Line}: {What}";
}
