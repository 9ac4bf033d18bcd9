namespace Ondrel;

/// <summary>Under this name stand the lines of the <see cref="Debug"/> log.</summary>
public sealed class ZrDebug;

/// <summary>For the log of a static class, which can't lend it its own name.</summary>
public sealed class FromStaticClass;
