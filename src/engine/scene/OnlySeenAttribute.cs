namespace Ondrel.Engine;

/// <summary>What such a component does in its steps changes nothing but its looks.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OnlySeenAttribute : Attribute;
