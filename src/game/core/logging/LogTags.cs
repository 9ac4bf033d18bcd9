namespace Ondrel;

/// <summary>Under this name stand the lines of the <see cref="Debug"/> log.</summary>
public sealed class ZrDebug;
